using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using MobrixBase.Platform;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>
/// The start-up and shut-down of every scene. Start-up: wait for the orientation, fit the UI, load the assets,
/// build the screen, add mediators and commands, start the message pump. A game overrides the steps in between.
/// </summary>
public partial class BaseScene : Script, IAssetLoadEvent
{
    const int Landscape = 0, Portrait = 1;
    const int LastStage = 5;

    protected List<BasePanel> m_lisComponents = [];
    protected List<IGameLogicMediator> m_lisMediators = [];
    protected List<IGameLogicCommand> m_lisCommands = [];
    protected int m_iCurAssetLoadNum;
    protected int m_iCurScreenOrientation;
    protected SceneInitInfo m_sceneInitInfo;
    protected SimpleMsgDispatch m_defaultMsgDispatch;
    protected bool m_bUseDefaultAutoAdaptUI;
    protected int m_iMaxOfLongSideOf720Short;

    /// <summary>The scene that has finished starting; null while one starts.</summary>
    public static BaseScene Ready { get; private set; }

    /// <summary>True for a scene that hooks the log and handles exceptions itself.</summary>
    protected virtual bool AnswersExceptions => false;

    public virtual SceneInitInfo GetSceneInitInfo() => new();

    // What a game hooks into, in the order of the calls.

    /// <summary>Called when the script is created.</summary>
    public virtual void InitInfo() { }

    /// <summary>Called in the scene's first frame.</summary>
    public virtual void InitBefore() { }
    public virtual void CallBackCheckOrientationOK() { }

    /// <summary>Called before each loading step.</summary>
    public virtual void CallBackLoadingBefor() { }
    public virtual void CallBackCurrentProcess(int iType, int iCurNum, int iCurLoadTotalNum, int iCurLoadFinishalNum, int iTotalNum) { }
    public virtual void CallBackLoadingProcess(int iType, float process) { }

    /// <summary>Loading failed (iType -1) or stalled in stage iType. The game retries or gives up.</summary>
    public virtual void CallBaclLoadingError(string error, int iType) { }

    /// <summary>Games call it themselves to remove their loading screen.</summary>
    public virtual void CallBackLoadingFinal() { }
    public virtual void InitOtherMsgForwardCenter() { }

    /// <summary>Called last, when the scene is ready.</summary>
    public virtual void InitFinal() { }
    public virtual void Destory() { }

    /// <summary>Asks for an orientation; the scene waits until the screen has it.</summary>
    public void InitScreenOrientation(bool bLandSpace, bool bAutoAdaptUI, int iMaxOfLongSideOf720Short)
    {
        m_bUseDefaultAutoAdaptUI = bAutoAdaptUI;
        m_iMaxOfLongSideOf720Short = iMaxOfLongSideOf720Short;
        m_iCurScreenOrientation = bLandSpace ? Landscape : Portrait;
        PlatformAPI.SetScreenOrientation(bLandSpace ? "0" : "1");
    }

    protected override void OnCreate()
    {
        App.Closing += Leave;
        if (!AnswersExceptions)
            Log.Written += LeaveOnException;
        InitInfo();
    }

    /// <summary>The window was closed: uses the game's own exit if it has one yet.</summary>
    protected virtual void Leave()
    {
        if (m_lisMediators.OfType<BaseGameLogicMediator>().FirstOrDefault() is { } game)
            game.QuitGame();
        else
            AppBackCocosManager.QuitGameWithData(CreateUnplayedBackData(), null);
    }

    /// <summary>The record that the host gets from a scene in which nothing was played: the values that the host handed over.</summary>
    protected virtual MobrixBackCocosDataDef CreateUnplayedBackData() => GlobeData.GetInstance().GetMobrixBackCocosData();

    /// <summary>Returns to the host, since a scene whose set-up threw would stay black.</summary>
    protected virtual void LeaveOnException(string message, string stack, LogKind kind)
    {
        if (kind == LogKind.Exception)
            AppBackCocosManager.QuitGame_ErrMsgOnly(AppDelegate.FailedToStart, $"[{GetType().Name}]{message}\n{stack}");
    }

    protected override void OnStart()
    {
        InitBefore();
        m_sceneInitInfo = GetSceneInitInfo();
        if (m_sceneInitInfo == null)
        {
            Log.Error("screen Init Info = null");
            return;
        }
        Cancel(CheckScreenOrientation);
        Every(0, 0.1f, CheckScreenOrientation);
    }

    void CheckScreenOrientation()
    {
        if (PlatformAPI.GetScreenOrientation() != m_iCurScreenOrientation)
            return;
        Cancel(CheckScreenOrientation);
        CallBackCheckOrientationOK();
        FitScreen();
        Screen.Resized += FitScreen;
        if (m_sceneInitInfo.m_bLoadAsset)
            LoadAsset();
        else
            InitStart();
    }

    void LoadAsset()
    {
        CallBackLoadingBefor();
        ResetStallCheck();
        var step = m_sceneInitInfo.m_lisResourceDataInfos[m_iCurAssetLoadNum];
        step.assetLoad.StartLoad(step.assetLoadMode, this, step.iType, step.wearhouses, false, AgentProfiles.IsTest());
    }

    public virtual void LoadAssetError(string error)
    {
        Log.Error(error);
        ResetStallCheck();
        CallBaclLoadingError(error, -1);
    }

    public virtual void LoadAssetFinal()
    {
        var steps = m_sceneInitInfo.m_lisResourceDataInfos;
        var isLastStep = m_iCurAssetLoadNum + 1 >= steps.Count;
        if (isLastStep && m_sceneInitInfo.m_bInitUIAsset && !HasUIRoot())
        {
            // Without its screen the scene would run on as a black picture.
            LoadAssetError($"The screen '{m_sceneInitInfo.m_sUIAssetRootName}' is neither in the scene nor among the loaded assets");
            return;
        }
        if (++m_iCurAssetLoadNum < steps.Count)
        {
            LoadAsset();
            return;
        }
        steps.Clear();
        CallBackLoadingProcess(LastStage, 1);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Cancel(InitStart);
        Later(0.1f, InitStart);
    }

    public virtual void InitStart()
    {
        // The player began to leave earlier in this frame, by closing the window for example.
        if (AppBackCocosManager.IsLeaving)
            return;
        InitAsset();
        InitMediator();
        InitCommand();
        InitMsgForwardCenter();
        InitFinal();
        Log.Written -= LeaveOnException;
        Ready = this;
    }

    /// <summary>Shows the loaded UI root and collects its panels.</summary>
    public virtual void InitAsset()
    {
        var root = m_sceneInitInfo.m_bInitUIAsset ? FindUIRoot() : null;
        if (root == null)
            return;
        root.Active = true;
        if (root.Parent != null)
            root.SetParent(root.Parent.Parent, false);
        root.LocalPosition = default;
        root.LocalScale = new(1);
        m_lisComponents.AddRange(root.GetAllBelow<BasePanel>());
    }

    bool HasUIRoot() => SceneObject.Find(m_sceneInitInfo.m_sUIAssetRootName) != null || FindUIRoot() != null;

    SceneObject FindUIRoot()
    {
        // Most scenes have their root in the scene file, not among the loaded assets.
        var type = m_sceneInitInfo.m_iUIAssetType;
        var name = m_sceneInitInfo.m_sUIAssetRootName;
        return AssetUtil.HasAsset(type, name) ? AssetUtil.GetAsset(type, name) as SceneObject : null;
    }

    public virtual void InitMediator() => m_lisMediators.AddRange(m_sceneInitInfo.m_lisGameLogicMediator);
    public virtual void InitCommand() => m_lisCommands.AddRange(m_sceneInitInfo.m_lisGameLogicCommand);

    public virtual void InitMsgForwardCenter()
    {
        m_defaultMsgDispatch = Object.Add<SimpleMsgDispatch>();
        m_defaultMsgDispatch.Init(m_sceneInitInfo.dispatcherInfo);
        m_defaultMsgDispatch.AddCommand(m_lisCommands);
        m_defaultMsgDispatch.AddMediator(m_lisMediators);
        m_defaultMsgDispatch.StartAction(true);
        InitOtherMsgForwardCenter();
    }

    protected override void OnDestroy()
    {
        Log.Info($"{GetType().Name} ends");
        App.Closing -= Leave;
        Log.Written -= LeaveOnException;
        Ready = null;
        Screen.Resized -= FitScreen;
        DesignArea.Uncovered = DesignArea.Everything;
        try
        {
            ClearCaches();
            ReleaseAssets();
            DispatcherUtil.DestoryAllDispatcher();
            Destory();
        }
        catch (Exception e)
        {
            // Logged as an error: an exception would send the player to the host while the next scene starts.
            Log.Error($"{GetType().Name} failed to shut down: {e}");
        }
    }

    static void ClearCaches()
    {
        UISpriteAtlas.Clear();
        UISpriteFrame.Clear();
        UIFont.Clear();
    }

    /// <summary>Releases the loaded assets. A scene that has loaded them for the next scene overrides this to keep them.</summary>
    protected virtual void ReleaseAssets() => AssetUtil.DestoryAsset();
}
