/*
 * Sets up the game scene: InitBefore fills the global parameters from the entered server,
 * GetSceneInitInfo builds the main connection from them, and InitOtherMsgForwardCenter starts
 * pumps for the second connection and the web. The parameters must therefore be filled before
 * either reads them. InitMediator hands the placed panel to the shared mediator, which needs it
 * once the connection is up.
 */
using MobrixBase.Platform;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Factory;

namespace Sample;

public class GM_GlobalParams : FactoryGlobalParams;

public class GM_PlayerNode : FactoryPlayerNode;

public class GM_TableItem : FactoryTableItem;

/// <summary>
/// The skeleton of a game in portrait with two socket connections, the second one port above the first, and the web service.
/// </summary>
public class GameScene : SampleScene
{
    const int DesignWidth = 720, DesignHeight = 1560;

    protected override int AssetType => 2;

    public override void InitInfo()
    {
        InitScreenOrientation(bLandSpace: false, bAutoAdaptUI: false, iMaxOfLongSideOf720Short: 0);
        UIRootTools.SetCanvasScaler(Object, DesignWidth, DesignHeight);
    }

    public override void InitBefore()
    {
        // Comes first, because the next two lines set up the global parameters, whose type is
        // named here.
        GDUtil.init<GM_PlayerNode, GM_TableItem, GM_GlobalParams>();
        SetWebAddresses();
        GDUtil.globalParams.SetGameInfo(GlobeData.GetInstance().GetEnterServerInfo());
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var parameters = GDUtil.globalParams;
        var info = NewSceneInfo(Socket(parameters.m_strMainKey, parameters.m_iMainPort, parameters.m_iIntranetMainPort), "game");
        // Read again in InitOtherMsgForwardCenter, where it decides whether the second connection
        // is started.
        info.m_bAllSockConnect = true;
        info.m_lisGameLogicCommand.Add(Object.Add<GameLogicCommand>());
        info.m_lisGameLogicMediator.Add(GameLogicMediator.GetInstance());
        return info;
    }

    protected override void PlacePanels() => PlaceLoaded("GamePanel", 0);

    public override void InitMediator()
    {
        base.InitMediator();
        // PanelOf searches the components that InitAsset collected and throws unless exactly one
        // GamePanel is there, so the panels must be placed before this.
        GameLogicMediator.GetInstance().gamePanel = PanelOf<GamePanel>();
    }

    public override void InitOtherMsgForwardCenter()
    {
        var parameters = GDUtil.globalParams;
        if (m_sceneInitInfo.m_bAllSockConnect)
            StartPump(Socket(parameters.m_strAllKey, parameters.m_iAllPort, parameters.m_iIntranetAllPort), new GameOtherLogicCommand());
        StartPump(DispatcherInfo.Web(), new GameHttpLogicCommand());
    }

    /// <summary>The window's close button leads to the host, not to the lobby as the game's own exit does.</summary>
    protected override void Leave() => AppBackCocosManager.QuitGameWithData(CreateUnplayedBackData(), null);

    public override void Destory() => PlatformAPI.SetScreenOrientation("0");

    void StartPump(DispatcherInfo dispatcher, IGameLogicCommand command)
    {
        var pump = Object.Add<SimpleMsgDispatch>();
        pump.Init(dispatcher);
        // Added before the start, so that no message arrives without a handler.
        pump.AddCommand(command);
        pump.StartAction(bIsDefault: false);
    }

    /// <summary>
    /// Both socket connections share the addresses and the proxy, and differ only in key and ports.
    /// </summary>
    static DispatcherInfo Socket(string key, uint port, uint intranetPort) => new()
    {
        m_dispatcherKey = key,
        m_strIp = GDUtil.globalParams.m_strIP,
        m_iPort = port,
        m_strIntranetIp = GDUtil.globalParams.m_strIntranetIP,
        m_iIntranetPort = intranetPort,
        m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
    };
}
