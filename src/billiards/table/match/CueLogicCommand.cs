using static Billiards.EB_FactoryMessage;

namespace Billiards;

/// <summary>Keeps the table's state in step with the match, tests the link, and closes or reopens it when the view asks.</summary>
public class CueLogicCommand : AG_LogicCommand
{
    const float TestPeriod = 5;
    const int TestsWithoutReply = 3;

    /// <summary>Where <c>cIfLeaveTable</c> lies in the result of either game.</summary>
    const int AfterMatchOffset = 12;

    Routine reconnect;

    static int GameState { set => AG_TableItem.Instance.GameState = value; }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case "socketLinkSuccess": StartNetTest(TestPeriod, TestsWithoutReply); break;
            case "socketClose" or "socketError" or "socketNotLink" or "socketProxyNotLink": StopNetTest(); break;
            case EB_GameDefine.CLICK_CONTINUE: CallBack_GameContinue(); return;
            case EB_GameDefine.CLOSE_CONNECT: CloseConnect(); return;
            case EB_GameDefine.TRY_CONNECT: TryConnet(); return;
        }
        base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case EB_GAME_START_SERVER_MSG or AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG: GameState = A_GAME_STATE.A_GAME_START; break;
            case EB_GAME_RESULT_SERVER_MSG: HandleGameResult(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    /// <summary>Closes the connection and ends its test here, because the mediator may ignore the message about the closing.</summary>
    public override void CloseConnect()
    {
        GameState = A_GAME_STATE.A_GAME_NO;
        StopNetTest();
        base.CloseConnect();
        Stop(reconnect);
    }

    public void TryConnet()
    {
        GameState = A_GAME_STATE.A_GAME_NO;
        reconnect = Run(NextTryConnet());
    }

    IEnumerator<Wait> NextTryConnet()
    {
        yield return Wait.Frame;
        ChangeConnect();
    }

    static void CallBack_GameContinue() => GameState = A_GAME_STATE.A_GAME_NO;

    /// <summary>
    /// Handles the end of a match. If the table must be changed, the mediator asks for the next seat when the player is ready.
    /// </summary>
    void HandleGameResult(byte[] message)
    {
        GameState = A_GAME_STATE.A_ONE_GAME_END;
        if (message.ElementAtOrDefault(AfterMatchOffset) == AfterMatch.ChangeTable)
            m_bSitWhenChangeTable = false;
    }
}
