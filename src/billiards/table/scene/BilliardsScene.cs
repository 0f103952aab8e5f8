using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>
/// What the lobby and the table scenes do alike: landscape, the web pump, the asset groups behind the loading layer,
/// the message box, and a coded way out when something fails.
/// </summary>
public abstract partial class BilliardsScene : BaseScene
{
    const int StallSeconds = 8, LongestSide = 1560, PackagedText = -1;
    const float LongestMoneyCheck = 1;

    /// <summary>The scenes that have finished a load in this run.</summary>
    static readonly HashSet<Type> loadedOnce = [];

    protected bool m_bLoadingOk;

    protected abstract SceneSetup Setup { get; }

    protected override bool AnswersExceptions => true;

    /// <summary>
    /// Asks for the player's money. It is the first command, or the purchase command would take the answer for a purchase.
    /// </summary>
    protected MoneyCheck MoneyCheck { get; } = new();

    /// <summary>Only a scene's first start downloads and reports.</summary>
    protected bool m_bFirstStart => !loadedOnce.Contains(GetType());

    /// <summary>Leaves the scene with a text for the player and one for the error report.</summary>
    protected abstract void LeaveWithLoadError(string error, string exception);

    protected abstract void LeaveWithException(string error, string exception);

    public override void InitInfo()
    {
        BLD_SoundManage.Init();
        SoundFactory.GetInstance().SetAssetType(BLD_Define.SceneAssets);
        Log.Written += Application_logMessageReceived;
        SetLoadingStackTimeOut(StallSeconds);
        if (AgentProfiles.IsTest())
            Object.GetOrAdd<DebugConsole>();
        InitScreenOrientation(true, true, LongestSide);
        AppInfo.SetDesignInfo();
    }

    /// <summary>A scene calls it once it has made its records with <c>GDUtil.init</c>.</summary>
    public override void InitBefore()
    {
        HeadIcon.ApkType = AgentProfiles.GetAgentInfo().m_iApkType;
        var parameters = GDUtil.globalParams;
        parameters.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        GlobeText.ReadBaseText($"Configs/Common/base_text_{parameters.m_iLanguageType}", PackagedText);
        StartWebPump(NewWebPump());
        Report(AppBehaviorDefine.V_COMM_GAME_SHOW, Setup.ReportTag);
        AdaptUI_Default();
        AddBlackMask_OutSafeArea(LongestSide);
        AddLoadingLayer();
    }

    /// <summary>Gives the pump of the web service its commands and mediators, and starts it.</summary>
    protected abstract void StartWebPump(SimpleMsgDispatch pump);

    /// <summary>Called when the last group is loaded. The loading layer decides when the scene is shown.</summary>
    public override void InitStart()
    {
        Report(AppBehaviorDefine.V_COMM_GAME_LOAD_OK, Setup.ReportTag);
        loadedOnce.Add(GetType());
        m_bLoadingOk = true;
        Prefs.SetInt(Setup.FirstLoadKey, 1);
        Prefs.Save();
        if (BLD_LoadingLayer.Instance != null)
            BLD_LoadingLayer.Instance.AssetLoadOK(CallBack_ShowLoadOK);
    }

    public virtual void CallBack_ShowLoadOK() => base.InitStart();

    /// <summary>Sets the captions in the player's language and creates the message box.</summary>
    public override void InitAsset()
    {
        base.InitAsset();
        var language = GDUtil.globalParams.m_iLanguageType;
        GlobeText.ReadBaseGameText($"bld_caption_text_{language}", BLD_Define.SceneAssets);
        UISpriteAtlas.AddSpriteAtlas($"bld_words_{language}", BLD_Define.SceneAssets);
        UISpriteAtlas.AddSpriteAtlas("8ball_CommPop_ui_res", BLD_Define.SceneAssets);
        var box = PlacePanel<BLD_MsgBox>("8ball_MsgBox", "MsgBoxPanel", "UI Canvas/100");
        box.Object.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(box);
    }

    /// <summary>Moves a loaded template to the top of a canvas. Null when the scene has not loaded it.</summary>
    protected static T PlacePanel<T>([ContentName("asset")] string asset, string name, [ContentName("child")] string canvas)
        where T : Component, new()
    {
        if (!AssetUtil.HasAsset(BLD_Define.SceneAssets, asset))
            return null;
        var panel = TableUi.Template(asset);
        panel.Name = name;
        return Place<T>(panel, canvas);
    }

    /// <summary>The window's close button leads out of the module, not to the lobby. A running match is kept by its server.</summary>
    protected override void Leave()
    {
        if (DispatcherUtil.GetDispatcher(GDUtil.allGlobalParams.GetValueOrDefault(Scenes.ActiveName)?.m_strMainKey ?? "") is not { } table)
        {
            ReturnToHost();
            return;
        }
        // With its connection closed, the table can't book anything more.
        table.Close();
        ReturnWithMoney();
    }

    /// <summary>When the window was closed while the scenes changed, the new one leads out in place of the old one.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        if (App.IsClosing)
            ReturnWithMoney();
    }

    /// <summary>Releases the scene's assets, but not those of the pre-loading scene: the next one needs its loading layer.</summary>
    protected override void ReleaseAssets() => AssetUtil.DestroyAsset(BLD_Define.SceneAssets);

    protected override void OnDestroy()
    {
        Log.Written -= Application_logMessageReceived;
        base.OnDestroy();
    }

    void ReturnWithMoney()
    {
        Later(LongestMoneyCheck, () => ReturnToHost(AppBackCocosManager.BalanceUnconfirmed));
        MoneyCheck.Ask(() => ReturnToHost());
    }

    static void ReturnToHost(string exception = null) =>
        BLD_LogicMediator.ReturnToHost(AppBackCocosManager.CreateCommData(), exception);

    static T Place<T>(SceneObject panel, string canvas) where T : Component, new() => PutOnTop(panel, canvas).GetOrAdd<T>();

    protected static SceneObject PutOnTop(SceneObject panel, string canvas)
    {
        TransformUtil.setChildParent(SceneObject.Find("UI_Root").Child(canvas), panel, false);
        panel.MoveLast();
        return panel;
    }

    SimpleMsgDispatch NewWebPump()
    {
        var pump = Object.Add<SimpleMsgDispatch>();
        pump.Init(DispatcherInfo.Web());
        pump.AddCommand(MoneyCheck);
        return pump;
    }

    void AddLoadingLayer()
    {
        if (BLD_LoadingLayer.Instance != null)
            return;
        var template = (SceneObject)AssetUtil.GetAsset(BLD_Define.KeptAssets, "bld_loading_Layer");
        var cover = template.Copy();
        cover.Name = template.Name;
        var layer = Place<BLD_LoadingLayer>(cover, "UI Canvas/90");
        layer.IsFirstTime = Prefs.GetInt(Setup.FirstLoadKey) == 0;
        layer.Show(Setup.ShowType, 0);
    }

    void Report(int state, string tag)
    {
        if (!m_bFirstStart)
            return;
        var game = GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;
        var version = AppInfo.GetAppVersion_Int();
        BaseHttpSendMsg.SendRecordGameState(AppBehaviorDefine.T_COMMON, state, game, version, 0, tag, AppBehaviorDefine.GetTmpD());
    }

    void Application_logMessageReceived(string condition, string stack, LogKind kind)
    {
        if (kind != LogKind.Exception)
            return;
        var error = m_bLoadingOk ? $"Unknown Error!\n[Err {Setup.ErrorLetter}1]" : LoadError(2);
        LeaveWithException(error, $"{condition}\n{stack}");
    }
}
