/*
 * Links the lobby's panels with incoming messages, the table scenes and the host. GetInstance
 * makes the mediator on demand, and its panels have to be assigned before they are used. Panels
 * call it to open one another. There are two ways out: EnterGame changes to a table scene and
 * relies on the enter server having been stored beforehand, while ReturnToHost hands a record back
 * and ends the module.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Common.Purchase;

namespace Billiards;

/// <summary>Opens the lobby's panels, handles the web service's replies, and leads into a game or back to the host.</summary>
public partial class BLD_LogicMediator : IGameLogicMediator
{
    static BLD_LogicMediator s_bldLogicInstance;

    /// <summary>
    /// These four are used without a null check, so they must be set before a message or a click
    /// gets here.
    /// </summary>
    public BLD_LobbyLayer m_lobbyMainUI;
    public BLD_RoomListLayer m_roomListLayer;
    public BLD_LobbyPlayerInfo m_playerInfoLayer;
    public BLD_SetLayer m_setLayer;

    // Panels that may be missing.
    public BLD_RuleLayer m_ruleLayer;
    public BLD_ShopLayer m_shopLayer;
    public BLD_IPConnect m_ipConnectLayer;

    /// <summary>Each visit to the lobby has a new one.</summary>
    public static BLD_LogicMediator GetInstance() => s_bldLogicInstance ??= new();

    /// <summary>
    /// Until GetInstance is called again, both message handlers return at once, so late messages do
    /// not reach the panels of a lobby that has been left.
    /// </summary>
    public static void DestoryInstance() => s_bldLogicInstance = null;

    public static bool IsBilliardsGame(int iGameID) => iGameID is BLD_Define.EightBall or BLD_Define.Snooker;

    /// <summary>Ends the module with that record and the player's present values.</summary>
    public static void ReturnToHost(MobrixBackCocosDataDef record, string exception = null)
    {
        // A scene has no player before its first frame.
        AppBackCocosManager.SyncBaseUserBackData(record, GDUtil.allPlay.GetValueOrDefault(Scenes.ActiveName));
        // While a purchase or a money check is still open, the host is told that the balance is
        // unconfirmed. An exception text given by the caller is kept, because ??= only fills in a
        // missing one.
        if (InAppPurchasesLogic.AwaitsCredit || MoneyCheck.IsUnanswered)
            exception ??= AppBackCocosManager.BalanceUnconfirmed;
        AppBackCocosManager.QuitGameWithData(record, exception);
    }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (s_bldLogicInstance == null)
            return;
        Log.Info($"BLD_LogicMediator.HandleInsideMsg {strMsgType} {msgContent}");
        switch (strMsgType)
        {
            case "socketNotLink" or "socketError" or "httpNetStatusError" or "httpNoDispatcher":
                // Other failed requests, such as one for online counts, are ignored, and so is a
                // message without request details.
                if (msgContent is SocketDetailInfo failed && IsNeededToEnter(failed.reqType))
                    FailEntry(AG_GameText.GetBastText(Tips.networkException), BLD_LobbyLayer.NoStatistics);
                break;
            case "buySucc":
                RefreshMoney();
                Boxes.Warn(GlobeText.GetBaseText(nameof(Tips.paySuccess), "Successful top-up"));
                break;
        }
    }

    public void UpdateFiftyMs() { }

    /// <summary>
    /// Rooms always count as needed. Statistics count only until they have been received once, so a
    /// failed update after a match does not throw the player out of the lobby.
    /// </summary>
    static bool IsNeededToEnter(int request) => request == HttpMsgType.HANDLE_ALL_SERVER
        || (request == HttpMsgType.HANDLE_USER_GAME_INFO && !BLD_PlayerNode.IsHaveGameInfo);

    public void RefreshMoney()
    {
        m_lobbyMainUI.RefreshMoney();
        m_roomListLayer.RefreshMoney();
    }

    public void ShowLobby() => m_lobbyMainUI.Show();

    public void ShowRoomList(int iGameID)
    {
        // The lobby leaves only if the list could open; otherwise it stays as it is under the
        // warning. The button sound belongs to that second case, since HideToShowRoom plays its
        // own.
        if (m_roomListLayer.ShowGameRoomList(iGameID))
        {
            m_lobbyMainUI.HideToShowRoom();
            return;
        }
        BLD_SoundManage.PlayBtnSound();
        Boxes.Warn(Tips.maintenance);
    }

    public void QuitRoomList()
    {
        // Runs the lobby's full entry again, including the choice of what to wait for.
        m_lobbyMainUI.ShowFromRoom();
        m_roomListLayer.Hide();
    }

    public void ShowPlayerInfo() => m_playerInfoLayer.Show();

    public void ShowSet() => m_setLayer.Show();

    public void ShowRule(int iGameID)
    {
        if (m_ruleLayer != null)
            m_ruleLayer.Show(iGameID);
    }

    public void ShowShop()
    {
        // Tested before the panel, so this setting keeps the shop closed even where a shop panel
        // exists.
        if (GlobeData.GetInstance().GetMobrixUserLoginData().iGotoHallCharge == 1)
            Boxes.Warn(Tips.lackOfGoldLobby);
        else if (m_shopLayer != null)
            m_shopLayer.Show();
        else
            Boxes.Warn("Coming soon!");
    }

    public void ShowIpConnect(List<HttpServerInfo> vcAllowServers) => m_ipConnectLayer.Show(vcAllowServers);

    /// <summary>Changes to that game's table scene, which connects to the enter server.</summary>
    public void EnterGame(int iGameID)
    {
        // The id can come straight from the host's login data, so it is checked here and not left
        // to the callers.
        if (!IsBilliardsGame(iGameID))
        {
            Boxes.Warn(Tips.maintenance);
            return;
        }
        // Only two ids pass the check above, so whatever is not snooker is eight-ball.
        var scene = iGameID == BLD_Define.Snooker ? BLD_LoadingLayer.ShowType.ST_SNOOKER : BLD_LoadingLayer.ShowType.ST_8BALL;
        BLD_LoadingLayer.Instance.ShowWhenChangeScene(scene);
    }

    public void QuitGame() => ReturnToHost(AppBackCocosManager.CreateCommData());

    public void QuitGameWithNoMoney() => ReturnToHost(AppBackCocosManager.CreateNoMoneyData());
}
