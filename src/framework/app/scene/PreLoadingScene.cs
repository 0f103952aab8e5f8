using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace ProjectBase.Common;

public enum ScreenDir { LANDSCAPE, PORTRAIT }

/// <summary>
/// Runs before a game's own scene: shows the splash and updates the game's packs, with one retry without the
/// zip pack. Changes to the game when loading is done and the splash has had its time.
/// </summary>
public class PreLoadingScene : BaseScene
{
    const string PLS_DISPATHCER = "PreSceneDispathcer";
    const int ShortSide = 720, LongestLongSide = 1560;
    const int StallSeconds = 8;
    const float SplashSeconds = 1.6f;
    const int Stages = 6;
    const int HeldAssets = 99, UnzipStage = 2;

    ScreenDir m_ScreenOrientation;
    string m_strGameSceneName;
    List<string> m_strXMLFileNames = [], m_strSectionNames = [];
    string m_strZipFilePath = "", m_strSkipZipTag = "";
    int m_iGameID, m_iLoadErrorCount;
    bool IsAlreadyShowMinTime, IsLoadingEnd, IsSwithScene, IsHoldLoadedRes = true;

    public void SetSceneConf(ScreenDir screenOrientation, string strSceneName, List<string> lisFileNames, List<string> lisSectionNames,
        string strZipFilePath, string strSkipZipTag, bool bHoldLoadedRes)
    {
        m_ScreenOrientation = screenOrientation;
        m_strGameSceneName = strSceneName;
        m_strXMLFileNames = lisFileNames;
        m_strSectionNames = lisSectionNames;
        m_strZipFilePath = strZipFilePath;
        m_strSkipZipTag = strSkipZipTag;
        IsHoldLoadedRes = bHoldLoadedRes;
    }

    public override void InitInfo()
    {
        SetLoadingStackTimeOut(StallSeconds);
        Run(CheckShowMinTime());
    }

    IEnumerator<Wait> CheckShowMinTime()
    {
        yield return Wait.RealSeconds(SplashSeconds);
        IsAlreadyShowMinTime = true;
        TrySwithToDstScene();
    }

    public override void InitBefore()
    {
        GDUtil.init();
        var parameters = GDUtil.globalParams;
        var player = GDUtil.myPlay;
        var start = GlobeData.GetInstance().GetMobrixUserLoginData();
        parameters.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        m_iGameID = start.iGameID;
        player.iUserID = start.iUserID;
        player.szUserToken = start.szUserToken;
        parameters.m_iLanguageType = start.iLaguageType;
        parameters.m_iCountryID = start.iCountryID;

        // This object survives the scene change, because the last report is sent during the change.
        var pump = new SceneObject("pre_load_Dispatch") { Stays = true }.Add<SimpleMsgDispatch>();
        pump.Init(DispatcherInfo.Web(PLS_DISPATHCER));
        pump.StartAction(false);
        Report(AppBehaviorDefine.V_COMM_PRE_SCENE_SHOW);
        InitScreenOrientation(m_ScreenOrientation == ScreenDir.LANDSCAPE, true, LongestLongSide);
    }

    void Report(int value)
    {
        BaseHttpSendMsg.UseDispatcherKey(PLS_DISPATHCER);
        var version = AppInfo.GetAppVersion_Int();
        BaseHttpSendMsg.SendRecordGameState(AppBehaviorDefine.T_COMMON, value, m_iGameID, version, 0, "", AppBehaviorDefine.GetTmpD());
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.Init([.. m_strXMLFileNames], [.. m_strSectionNames]);
        mode.Set_GameTag_Of_SkipZip(m_strSkipZipTag);
        if (BRK_CommMethod.IsUseStreamingAsset())
            mode.SetStreamAssetMode();
        else
            mode.SetDownloadMode(true, m_strZipFilePath);
        var step = ResourceData.InWarehouse("pre_load_wearseHouse", mode, HeldAssets);
        step.wearhouses.Stays = IsHoldLoadedRes;
        var info = new SceneInitInfo { m_bLoadAsset = true, m_sUIAssetRootName = "UI_Root", m_iUIAssetType = 2 };
        info.m_lisResourceDataInfos.Add(step);
        return info;
    }

    public override void CallBackLoadingBefor()
    {
        if (m_iCurAssetLoadNum > 0)
            return;
        var splash = Packaged.Copy("Prefabs/SplashPanel");
        TransformUtil.setChildParent(SceneObject.Find("UI_Root").Child("UI Canvas/100"), splash, false);
        splash.MoveLast();
        var (width, height) = m_ScreenOrientation == ScreenDir.PORTRAIT ? (ShortSide, LongestLongSide) : (LongestLongSide, ShortSide);
        SplashPanel.GetInstance().ShowSplash(m_iCurScreenOrientation, width, height);
    }

    public override void CallBackLoadingProcess(int iType, float process)
    {
        var steps = m_sceneInitInfo?.m_lisResourceDataInfos.Count ?? 0;
        if (steps == 0)
            return;
        var stepsDone = m_iCurAssetLoadNum < steps ? m_iCurAssetLoadNum + (iType + process) / Stages : steps;
        SplashPanel.GetInstance().SetProcess(stepsDone / steps);
    }

    public override void CallBaclLoadingError(string error, int iType)
    {
        if (m_iLoadErrorCount++ == 0)
            TryAgain(iType);
        else
            GiveUp(error, iType);
    }

    void TryAgain(int stage)
    {
        var steps = m_sceneInitInfo.m_lisResourceDataInfos;
        if (stage is >= 0 and <= UnzipStage)
            foreach (var later in steps.Skip(m_iCurAssetLoadNum))
                (later.assetLoadMode as BRK_AssetLoadXmlMode)?.SetSkipZip(true);
        var step = steps[m_iCurAssetLoadNum];
        step.assetLoad.ReLoad(step.assetLoadMode, this, step.iType, step.wearhouses, true, false);
    }

    void GiveUp(string error, int stage)
    {
        var (code, detail) = stage switch
        {
            < 1 => ("P3", error),
            UnzipStage => ("P4", $"Pre Unzip[{m_iCurAssetLoadNum}] too long time"),
            _ => ("P6", $"Pre loading too long time[type:{stage}][asset{m_iCurAssetLoadNum}]"),
        };
        AppBackCocosManager.QuitGame_ErrMsgOnly($"Failed loading game data![Err {code}]", $"[{code}][{m_iGameID}]{detail}");
    }

    /// <summary>Does nothing, since this scene has no game server.</summary>
    public override void InitMsgForwardCenter() { }

    public override void InitFinal()
    {
        IsLoadingEnd = true;
        Report(AppBehaviorDefine.V_COMM_PRE_SCENE_LOAD_OK);
        TrySwithToDstScene();
    }

    /// <summary>Changes to the game's scene, once, when the loading has ended and the splash has been shown long enough.</summary>
    void TrySwithToDstScene()
    {
        if (IsSwithScene || !IsLoadingEnd || !IsAlreadyShowMinTime)
            return;
        IsSwithScene = true;
        if (!Scenes.Exists(m_strGameSceneName))
        {
            AppBackCocosManager.QuitGame_ErrMsgOnly("Gagal memulai permainan!\n[Err P1]");
            return;
        }
        Report(AppBehaviorDefine.V_COMM_PRE_SCENE_TRY_CHANGE_SCENE);
        Run(AsynChangeScene());
    }

    IEnumerator<Wait> AsynChangeScene()
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(0.1f);
        Scenes.Load(m_strGameSceneName);
    }

    protected override void ReleaseAssets()
    {
        if (!IsHoldLoadedRes)
            AssetUtil.DestoryAsset();
    }
}
