using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using static ProjectBase.Common.Global.AppBackCocosManager;

namespace Billiards;

/// <summary>
/// What each showing decides without the player, in this order: back into a match that the host reports as running; wait for
/// rooms and statistics; act on what a table game handed back; send a new player straight to an eight-ball table.
/// </summary>
public partial class BLD_LobbyLayer
{
    enum WaitEvent_OnShowing { WES_NONE, WES_BLOCK_GAME, WES_GET_ROOM_INFO, WES_END = 99 }

    /// <summary>Values of <see cref="CallBack_GetRoomInfo"/>.</summary>
    public const int StatisticsFailed = -1, NoStatistics = 0, StatisticsReceived = 1;

    const int EnteredTimer = 1, ExceptionReport = 1;

    bool m_bWaitCheckEventBackFormGame;
    WaitEvent_OnShowing m_waitEvent_OnShowing;

    static MobrixUserLoginDataDef Login => GlobeData.GetInstance().GetMobrixUserLoginData();
    static BLD_BackLobbyData HandedBack => GDUtil.MyPlay<BLD_PlayerNode>().GetBackLobbyData();

    public void Show()
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_tolobby");
        Object.Active = true;
        Object.LocalPosition = default;
        RefreshMoney();
        Object.KillAllTimer();
        Object.SetTimer(EnteredTimer, m_animation.Play("8ball_anim_eff_cut_003").Length, 1);
        m_goDisTouchLayer.Active = true;
        ReportGameException();
        m_bWaitCheckEventBackFormGame = true;
        ChooseWait();
    }

    public void ShowFromRoom() => Show();

    /// <summary>Called when the mediator has handled the rooms or the statistics, or a failed request for them.</summary>
    public void CallBack_GetRoomInfo(int iValue)
    {
        if (m_waitEvent_OnShowing == WaitEvent_OnShowing.WES_END)
        {
            Boxes.Close();
            CheckReturnFromGame();
        }
        else if (m_waitEvent_OnShowing == WaitEvent_OnShowing.WES_GET_ROOM_INFO)
        {
            m_waitEvent_OnShowing = WaitEvent_OnShowing.WES_NONE;
            if (iValue != StatisticsReceived)
                return;
            Boxes.Close();
            StartFirstGameIfDue();
        }
    }

    static void ReportGameException()
    {
        if (HandedBack is not { strExceptionMsg.Length: > 0 } back)
            return;
        BaseHttpSendMsg.SendExceptionData(ExceptionReport, back.strExceptionMsg, back.strExInfo);
        back.strExceptionMsg = "";
    }

    /// <summary>Chooses what to wait for. The state is set before a request is sent, because without a network it fails at once.</summary>
    void ChooseWait()
    {
        m_waitEvent_OnShowing = Login.iServerIP != 0 ? WaitEvent_OnShowing.WES_BLOCK_GAME : WaitEvent_OnShowing.WES_GET_ROOM_INFO;
        if (Login.iServerIP != 0)
            return;
        if (GlobeData.GetInstance().FindAllRoomInfo(BLD_Define.EightBall, 1).Count == 0)
            BaseHttpSendMsg.SendHttpRoomInfoReq();
        else if (!BLD_PlayerNode.IsHaveGameInfo)
            BaseHttpSendMsg.SendGetOneUserGameInfoReq();
        else
            m_waitEvent_OnShowing = WaitEvent_OnShowing.WES_NONE;
    }

    /// <summary>Called when the entry animation has ended.</summary>
    void OnEntered()
    {
        m_goDisTouchLayer.Active = false;
        switch (m_waitEvent_OnShowing)
        {
            case WaitEvent_OnShowing.WES_GET_ROOM_INFO:
                Boxes.ShowLoading();
                break;
            case WaitEvent_OnShowing.WES_BLOCK_GAME:
                m_waitEvent_OnShowing = WaitEvent_OnShowing.WES_END;
                Boxes.ShowLoading();
                // The address has already been copied. It is cleared here so that the lobby does not return to this match every time it is
                // shown.
                Login.iServerIP = 0;
                Run(NextDoEnterBlockServer());
                break;
            default:
                CheckReturnFromGame();
                break;
        }
    }

    static IEnumerator<Wait> NextDoEnterBlockServer()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        Mediator.EnterGame(Login.iGameID);
    }

    void CheckReturnFromGame()
    {
        if (!m_bWaitCheckEventBackFormGame)
            return;
        m_bWaitCheckEventBackFormGame = false;
        if (HandedBack?.data is not { } record)
        {
            StartFirstGameIfDue();
            return;
        }
        HandedBack.data = null;
        switch ((BackEventType)record.iBackEventType)
        {
            case BackEventType.ET_NO_MONEY: OnClick_Shop(); break;
            case BackEventType.ET_BLOCK_GAME: EnterBlockingGame(record); break;
            case BackEventType.ET_MSG_BOX_WARNING or BackEventType.ET_START_ERR: Boxes.Warn(record.szBackEventValue); break;
        }
    }

    /// <summary>A table of the other billiards game still holds the player.</summary>
    static void EnterBlockingGame(MobrixBackCocosDataDef record)
    {
        if (!BLD_LogicMediator.IsBilliardsGame(record.iBlockGameID))
            return;
        var choice = new RoomChoice(record.iBlockGameID);
        if (choice.Servers.Find(server => server.iServerID == record.iBlockCenterServerID) is not { } blocking)
            return;
        RoomChoice.SetEnterServer(blocking, choice.Rooms.Find(room => room.iRoomID == blocking.iRoomID));
        GlobeData.GetInstance().SetBlockServerID(record.iBlockServerID);
        Mediator.EnterGame(record.iBlockGameID);
    }

    /// <summary>Sends a new player to an eight-ball table, until he has seen one or played there.</summary>
    static void StartFirstGameIfDue()
    {
        var me = GDUtil.myPlay;
        var hasSeenTable = Prefs.GetInt($"{me.iUserID}_8ball_first_loaded") != 0;
        if (hasSeenTable || BLD_PlayerNode.GetGameInfo(BLD_Define.EightBall) is not { iAllGameNum: 0 })
            return;
        var choice = new RoomChoice(BLD_Define.EightBall);
        if (choice.Rooms.Find(room => RoomChoice.Admits(room, me.iMoney) && choice.OpenServers(room).Count > 0) is { } first)
            choice.Enter(first);
    }
}
