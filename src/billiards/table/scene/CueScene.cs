using System.Collections;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>The scene of either table: its link to the game server, its place on the screen, and its stays in the background.</summary>
public abstract partial class CueScene : BilliardsScene, IWalkPlayer
{
    const float NarrowestShape = 16 / 9f, WidestShape = 13 / 6f;
    const string TestVersion = "V1.03", Config = "BLD_AB_Path_Lobby";

    /// <summary>What both tables load before their own pack.</summary>
    protected static readonly AssetGroup[] SharedGroups =
    [
        new(Config, "billiards_game_loading_sound", 0.05f),
        new("AssetBundlesPath", "common", 0.15f, Downloads: false),
        new("A_Game_AB_Path", "a_game_comm", 0.25f, Downloads: false),
        new(Config, "billiards_common", 0.35f, Downloads: false),
        new(Config, "billiards_game_comm", 0.7f),
    ];

    bool m_bHaveFocus = true, m_bBeginConnectNet, connectsOnReturn;
    float m_fEnterBackGroundTime;
    int m_iGameID;

    public static CueScene Instance { get; private set; }

    /// <summary>In pixels. A narrower screen shows the table between bars above and below.</summary>
    public static float TableHeight => Math.Min(Screen.Height, Screen.Width / NarrowestShape);

    protected static CueMediator Mediator => CueMediator.Current;

    TableCamera Cameras => Object.Get<TableCamera>();

    /// <summary>Makes the game's own records with <c>GDUtil.init</c>, its sender and its mediator.</summary>
    protected abstract void InitGame();

    protected abstract CueLogicCommand AddCommand();

    /// <summary>Places the panels and hands them to the mediator.</summary>
    protected abstract void PlacePanels();

    public static void BackToLobby() => BLD_LoadingLayer.Instance.ShowWhenChangeScene(BLD_LoadingLayer.ShowType.ST_LOBBY);

    public override void InitInfo()
    {
        Instance = this;
        JustClosed.Enabled = false;
        Log.Info($"Screen {Screen.Width} x {Screen.Height}");
        base.InitInfo();
    }

    public override void InitBefore()
    {
        InitGame();
        m_iGameID = GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;
        ReadEnterServer();
        AG_GameText.ClearText();
        if (AgentProfiles.IsTest())
            BaseGameSendMsg.m_strGameVersion = TestVersion;
        BaseGameSendMsg.m_iNewGameVer = 1;
        CheckScreen_Step1();
        Screen.Resized += CheckScreen_Step1;
        base.InitBefore();
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = base.GetSceneInitInfo();
        info.dispatcherInfo = GameSocket();
        info.m_lisGameLogicCommand.Add(AddCommand());
        info.m_lisGameLogicMediator.Add(Mediator);
        return info;
    }

    public override void InitAsset()
    {
        Prefs.SetInt($"{GDUtil.myPlay.iUserID}_{Setup.FirstLoadKey}", 1);
        Prefs.Save();
        AG_GameText.ReadText(true);
        ApplyCameraAndQuality();
        SceneObject.Find("UI_Root").Child("UI Canvas/0/WhiteBg").Destroy();
        base.InitAsset();
    }

    public override void InitMediator()
    {
        base.InitMediator();
        Mediator.m_cameraController = Cameras;
        PlacePanels();
        TableScene3D.Instance.InitMediator();
        PhysicsManager.Instance.Game = Mediator;
        PhysicsManager.Instance.InitMediator();
    }

    /// <summary>A table that is ready while the player is away connects when he is back. Otherwise a match would begin without him.</summary>
    public override void InitMsgForwardCenter()
    {
        connectsOnReturn = !m_bHaveFocus;
        if (m_bHaveFocus)
            base.InitMsgForwardCenter();
    }

    public override void InitOtherMsgForwardCenter() => m_bBeginConnectNet = true;

    public override void InitFinal() => CallBackLoadingFinal();

    /// <summary>Shows the waiting tip. The mediator closes it when the server has a seat for the player.</summary>
    public override void CallBackLoadingFinal() => Boxes.ShowWaiting();

    public override void Destory()
    {
        Screen.Resized -= CheckScreen_Step1;
        JustClosed.Enabled = true;
        AG_SendMsg.DestoryInstance();
        CueMediator.DestoryInstance();
        StopSounds();
    }

    /// <summary>
    /// Scales the panels by the screen's height, like the table. The cameras' area is never narrower than the panels' design.
    /// </summary>
    public override void AdaptUI_Default()
    {
        foreach (var canvas in SceneObject.Find("UI_Root").GetAllBelow<Canvas>())
            canvas.Match = 1;
    }

    public void ApplyCameraAndQuality()
    {
        TableQuality.Instance.ApplyQualityWithAssets();
        Cameras.ApplyQelCamera();
    }

    /// <summary>Connects to another server, after the stored address has changed.</summary>
    public void ChangeServer()
    {
        ReadEnterServer();
        m_defaultMsgDispatch.Destroy();
        m_sceneInitInfo.dispatcherInfo = GameSocket();
        base.InitMsgForwardCenter();
    }

    public void SimulateBackForceGround(bool bFocus)
    {
        if (!bFocus)
            StopSounds();
        if (bFocus == m_bHaveFocus)
            return;
        m_bHaveFocus = bFocus;
        if (bFocus)
            ComeBack(Time.Real - m_fEnterBackGroundTime);
        else
            GoAway();
    }

    IEnumerable IWalkPlayer.Play(string move) => new CueHand(CueMediator.Current).Play(move);

    protected override void OnFocus(bool focused) => SimulateBackForceGround(focused);

    protected override void Leave()
    {
        if (m_bBeginConnectNet)
            Mediator.AnswerResult();
        base.Leave();
    }

    /// <summary>A screen narrower than 16:9 shows everything in a band across its middle.</summary>
    void CheckScreen_Step1()
    {
        var shape = (float)Screen.Width / Screen.Height;
        var type = shape < NarrowestShape ? ScreenAdaptType.SAT_WIDTH_TOO_SMALL
            : shape > WidestShape ? ScreenAdaptType.SAT_WIDTH_TOO_BIG
            : ScreenAdaptType.SAT_DEFAULT;
        var share = Math.Min(1, shape / NarrowestShape);
        SceneObject.Find("UI_Root").Child("UI Camera").Get<Camera>().Viewport = TableCamera.Band(share);
        Cameras.AdaptScreen(type, share);
    }

    void GoAway()
    {
        m_fEnterBackGroundTime = Time.Real;
        if (m_bBeginConnectNet)
            Mediator.CallBack_OnBackGround();
    }

    void ComeBack(float secondsAway)
    {
        if (secondsAway > m_iBackGroundMaxTime)
        {
            AppBackCocosManager.QuitGame_ToLogin();
            return;
        }
        if (m_iCurAssetLoadNum > 0)
            PlayMusic();
        if (m_bBeginConnectNet)
            Mediator.CallBack_OnForeGround(secondsAway);
        else if (connectsOnReturn)
            InitMsgForwardCenter();
    }

    static void StopSounds()
    {
        SoundFactory.GetInstance().StopAllEffectSound();
        SoundFactory.GetInstance().StopBackGroundMusic();
    }

    static void ReadEnterServer()
    {
        var server = GlobeData.GetInstance().GetEnterServerInfo();
        var parameters = GDUtil.globalParams;
        parameters.SetGameInfo(
            Tools.GetStrIP(server.iServerIP), (uint)server.iServerPort, Tools.GetStrIP(server.iServerIP2), (uint)server.iServerPort2);
        CueSendMsg.GetInstance().SetDefaultSendMsgKey(parameters.m_strMainKey);
    }

    static DispatcherInfo GameSocket() => new()
    {
        m_dispatcherKey = GDUtil.globalParams.m_strMainKey,
        m_strIp = GDUtil.globalParams.m_strIP,
        m_iPort = GDUtil.globalParams.m_iMainPort,
        m_strIntranetIp = GDUtil.globalParams.m_strIntranetIP,
        m_iIntranetPort = GDUtil.globalParams.m_iIntranetMainPort,
        m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
    };
}
