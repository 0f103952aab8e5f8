/*
 * Turns the messages of the practice table into game state, money and calls on the panel, and
 * hands each network message on to the base class as well. Along the way it keeps the record that
 * tells the lobby how the player left, and QuitGame passes that on. Panel buttons reach it as
 * inside messages, the server's answers through HandleNetMsg.
 */
using Billiards;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using Servers.Table;
using static Billiards.AG_FactoryMessage;

namespace Showcase;

sealed class PracticeMediator(PracticePanel panel) : BaseGameLogicMediator
{
    /// <summary>
    /// The reason for going back, an ordinary one at first. A refused login or a lack of money
    /// replaces it, and the last one set before QuitGame counts.
    /// </summary>
    MobrixBackCocosDataDef back = AppBackCocosManager.CreateCommData();

    static AG_TableItem Table => AG_TableItem.Instance;

    public override void QuitGame() => PracticeScene.BackToLobby(back);

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // PracticePanel.Leave sends this name. It is dealt with here and does not reach the base
        // class.
        if (strMsgType == "onClick_quit")
            QuitGame();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            // A repeated login counts as a started game, so the table takes up play again.
            case PracticeMatch.Started or GAME_AGAIN_LOGIN_MSG:
                Table.GameState = A_GAME_STATE.A_GAME_START;
                AG_SendMsg.GetInstance().SendRefreshUserInfo(0);
                break;
            case PracticeMatch.Turn:
                // The message names the server's seat whose turn it is, so it is compared with the
                // own server seat, not with a local one.
                panel.ShowTurn(XConvert.ToObject<CommonMsgDef>(pMsg).iResult == Table.iMyServerTablePos);
                break;
            case PracticeMatch.Result:
                TakeResult(pMsg);
                break;
            case GAME_UPDATE_LV_NOTICE:
                var award = XConvert.ToObject<PlayerUpdateLvdDef>(pMsg).iAwardMoney;
                GDUtil.myPlay.iMoney += award;
                panel.Award.ShowAni(BLD_AniGetAward.AwardType.LEVEL_UP, award, null);
                break;
            // Matches only when cError is 1. The reply then names the game and servers that go
            // into the record; any other reply goes just to the base class.
            case FactoryMessage.AUTHEN_RES_MSG when XConvert.ToObject<AuthenResDef>(pMsg) is { cError: 1 } held:
                back = AppBackCocosManager.CreateBlockGameData();
                (back.iBlockGameID, back.iBlockCenterServerID, back.iBlockServerID) = (held.iGameID, held.iCenterServerID, held.iPlayServerID);
                break;
        }
        // The seats are drawn last, so that they show what both the switch and the base class have
        // changed.
        base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
        panel.ShowSeats();
    }

    void TakeResult(byte[] message)
    {
        var offset = 0;
        // Two records lie one behind the other in the message. The first read moves offset on to
        // the second, so the order of these reads must stay.
        var hasWon = XConvert.ToObject<CommonMsgDef>(message, ref offset).iResult == Table.iMyServerTablePos;
        var mine = XConvert.ToObject<RefreshUserInfoResDef>(message, ref offset);
        // Here the server's balance replaces the own one, while a level award is added to it.
        GDUtil.myPlay.iMoney = mine.liMoney;
        Table.GameState = A_GAME_STATE.A_ONE_GAME_END;
        BLD_PlayerNode.AddGameInfoByGaming(GlobeData.GetInstance().GetEnterServerInfo().iGameID, hasWon, hasWon ? Table.m_iBaseScore : 0);
        panel.ShowResult(hasWon);
        // This does not leave the table. It only changes what the lobby is told when the player
        // quits.
        if (mine.iType == (int)Afterwards.TooPoor)
            back = AppBackCocosManager.CreateNoMoneyData();
    }
}
