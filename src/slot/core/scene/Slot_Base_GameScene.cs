/*
 * Sets up a slot scene in stages through the Init overrides, which subclasses extend by calling
 * the base version. InitInfo sets versions and shared services, InitBefore loads the configuration
 * and opens the web connection, InitAsset registers language files, sounds and the bet limit
 * panel, and InitFinal reports that the scene is ready. The server addresses pass through the
 * shared Params: InitBefore stores them, and the connection builders read them. Each side
 * connection gets its own pump and command through StartSidePump.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Language;
using ProjectBase.Common.Net;
using ProjectBase.Factory;
using ProjectBase.Game.SCommon.Logic;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>What every slot scene has: host files, server addresses, shared sprites, texts and sounds, and the side connections.</summary>
public partial class Slot_Base_GameScene : BaseScene
{
    const int SocketGameVersion = 7;
    /// <summary>
    /// The asset type for the base text under Configs/Common, where the game's own files use
    /// SlotAssets.Type.
    /// </summary>
    const int BuiltInText = -1;

    protected const int BetLimitLayer = 90, TopLayer = 100;

    protected static FactoryGlobalParams Params => GDUtil.globalParams;

    /// <summary>The language's number, which stands at the end of the names of texts and atlases.</summary>
    protected static int Language => Params.m_iLanguageType;

    public override void InitInfo()
    {
        base.InitInfo();
        Slot_Base_CocosProfiles.GetInstance().ReadProfiles();
        BaseGameSendMsg.m_iNewGameVer = SocketGameVersion;
        SoundFactory_Sonavex.GetInstance().SetAssetType(SlotAssets.Type);
        // The speed belongs to a shared instance, so it is set here and not assumed to be 1
        // already.
        Slot_Base_SpeedUp.GetInstance().SetSpeed(1);
    }

    /// <summary>
    /// The order matters: the profiles must be loaded before the server addresses are read from
    /// them, and Params must hold those addresses before the web connection is built.
    /// </summary>
    public override void InitBefore()
    {
        base.InitBefore();
        AppInfo.SetDesignInfo();
        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig("");
        ShopProfiles.LoadAssetConfig("", -1);
        GlobeText.ReadBaseText($"Configs/Common/base_text_{Language}", BuiltInText);
        var server = GlobeData.GetInstance().GetEnterServerInfo();
        // The same URL is passed for both arguments, so there is no separate second web address at
        // this point.
        Params.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURL());
        Params.SetGameInfo(
            Tools.GetStrIP(server.iServerIP), (uint)server.iServerPort,
            Tools.GetStrIP(server.iServerIP2), (uint)server.iServerPort2);
        InitHttpMsgForwardCenter();
    }

    /// <summary>
    /// The language number completes the names: for language 2 the atlas is slot_base_language_2
    /// and the text slot_base_text_2. Both must be available under SlotAssets.Type by now.
    /// </summary>
    public override void InitAsset()
    {
        Slot_Base_UseCocos.GetCocosRes(m_iCurScreenOrientation);
        UISpriteAtlas.AddSpriteAtlas($"slot_base_language_{Language}", SlotAssets.Type);
        GlobeText.ReadBaseGameText($"slot_base_text_{Language}", SlotAssets.Type);
        AddAudioClip();
        // The panel is created hidden and handed to the logic mediator, through which other code
        // reaches it.
        S_GameLogicMediator.GetInstance().m_betLimitPanel =
            SlotAssets.PlaceHidden<Slot_Base_BetLimitPanel>("Slot_Base_BetLimit", SlotAssets.Layer(BetLimitLayer));
    }

    public override void InitFinal()
    {
        // Reported before the remaining steps, so this entry doesn't prove that they succeeded.
        SlotReport.Send(SceneReady);
        base.InitFinal();
        CallBackLoadingFinal();
        QualityFactory.SetDefaultQualityLevel(QualityLevel.Low, QualityLevel.High, "slotQualityLevel");
    }

    public virtual void InitHttpMsgForwardCenter()
    {
        var web = WebConnection(Params.m_strHttpKey, Params.m_strUrl, Params.m_strBakUrl);
        // The DNS data must be on the description before StartSidePump passes it to the pump's
        // Init.
        web.m_dicDPlusIP = ServerProfiles.GetDNSInfo();
        StartSidePump(web, new SceneObject(nameof(Slot_Base_GameHttpLogicCommand)).Add<Slot_Base_GameHttpLogicCommand>());
    }

    /// <summary>Opens the second socket, where the scene has one; for the games to call once the main one has logged in.</summary>
    public virtual void InitAllMsgForwardCenter()
    {
        // Does nothing if the scene has no second socket or a dispatcher with its key exists, so a
        // repeated login doesn't open another one.
        if (!m_sceneInitInfo.m_bAllSockConnect || DispatcherUtil.GetDispatcher(Params.m_strAllKey) != null)
            return;
        var socket = SocketConnection(Params.m_strAllKey, Params.m_iAllPort, Params.m_iIntranetAllPort);
        StartSidePump(socket, new Slot_Base_GameOtherLogicCommand());
    }

    /// <summary>
    /// The main and intranet addresses come from Params for every socket; only the key and the two
    /// ports differ. Call it after InitBefore has filled Params.
    /// </summary>
    protected static DispatcherInfo SocketConnection(string key, uint port, uint intranetPort) => new()
    {
        m_type = DispathcerType.SOCKET,
        m_dispatcherKey = key,
        m_strIp = Params.m_strIP,
        m_iPort = port,
        m_strIntranetIp = Params.m_strIntranetIP,
        m_iIntranetPort = intranetPort,
        m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
    };

    /// <summary>
    /// Each connection gets its own decoder and data packer, so two web connections don't share
    /// these objects.
    /// </summary>
    protected static DispatcherInfo WebConnection(string key, string url, string backupUrl) => new()
    {
        m_type = DispathcerType.HTTP,
        m_dispatcherKey = key,
        m_aesDec = new HttpAesDec(),
        m_logicDataBale = new HttpLogicDataPack(0, ""),
        m_strURL = url,
        m_strBakURL = backupUrl,
        m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
    };

    /// <summary>
    /// The command is added before the pump starts, so that the first message already finds its
    /// handler. Each call adds a new pump to the scene's object, which lets several connections run
    /// side by side.
    /// </summary>
    protected void StartSidePump(DispatcherInfo connection, IGameLogicCommand command)
    {
        var pump = Object.Add<SimpleMsgDispatch>();
        pump.Init(connection);
        pump.AddCommand(command);
        pump.StartAction(false);
    }

    /// <summary>Removes the root object for 3D content, for games without any.</summary>
    public virtual void RemoveRoot3D()
    {
        var root = SceneObject.Find("3D_Root");
        if (root != null)
            root.Destroy();
    }

    /// <summary>
    /// The loading clip is left out because PlaySoundOfLoadAssetEnd registers it itself, with the
    /// clip that LoadingClip names.
    /// </summary>
    public virtual void AddAudioClip() => SlotSounds.AddClips(except: S_SoundClip.slot_base_loading);

    /// <summary>Handles logged exceptions here. The framework would leave the game when one is logged.</summary>
    public virtual void RegistLogMsgCallBack()
    {
        // Without an AppDelegate on this object, nothing is subscribed and logging stays as it
        // was.
        var entry = Object.Get<AppDelegate>();
        if (entry == null)
            return;
        // The framework's handler is removed first, so that only the scene's handler reacts to a
        // logged exception.
        entry.RemoveLogMsgCallBack();
        Log.Written += Application_logMessageReceived;
    }

    /// <summary>
    /// Call this when the scene ends: Log.Written holds a reference to the scene for as long as it
    /// is subscribed.
    /// </summary>
    public virtual void RemoveLogMsgCallBack() => Log.Written -= Application_logMessageReceived;
    /// <summary>
    /// Ignores the message by default; a game overrides it to react to logged errors.
    /// </summary>
    public virtual void Application_logMessageReceived(string condition, string stackTrace, LogKind type) { }
}
