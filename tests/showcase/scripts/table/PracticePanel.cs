/*
 * Shows the state of the practice table and turns its buttons into requests. PracticeMediator
 * calls the Show methods as messages come in, while the requests go out through the shared sender,
 * or as an inside message for leaving. Asking for another game and for another table both pass
 * through Continue, which refuses while a game is on.
 */
using Billiards;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Showcase;

/// <summary>The two seats, the stake, whose turn it is, and buttons for all that a player can ask.</summary>
public sealed class PracticePanel : Script
{
    /// <summary>By local seat: the opponent, then the own player.</summary>
    public List<Text> Names = [];
    public Text Stake, Money, State;

    /// <summary>
    /// PracticeScene.InitFinal sets this, and the mediator uses it for level awards.
    /// </summary>
    public BLD_AniGetAward Award { get; set; }

    static AG_TableItem Table => AG_TableItem.Instance;

    public void ShowSeats()
    {
        // The index is the local seat. A seat without a player shows an ellipsis.
        for (var seat = 0; seat < Names.Count; seat++)
            Names[seat].Text = Table.LocalPlayer(seat)?.szNickName ?? "…";
        Stake.Text = "Stake " + CommonMethod.MoneyString(Table.m_iBaseScore);
        Money.Text = CommonMethod.MoneyString(GDUtil.myPlay.iMoney, 1);
    }

    public void ShowTurn(bool isOwn) => State.Text = isOwn ? "Your shot" : "Their shot";

    public void ShowResult(bool hasWon) => State.Text = hasWon ? "You won" : "You lost";

    void Shoot() => PracticeScene.Sender.GetInstance().SendShot();

    void Again() => Continue(sender => sender.SendReadyReq());

    void ChangeTable() => Continue(sender => sender.SendLeaveTableReq(LeaveState.ChangeTable));

    void Leave() => InsideMsgUtil.SendInsideMsg("onClick_quit", null);

    void Continue(Action<AG_SendMsg> ask)
    {
        // Once the result is in, the mediator has set A_ONE_GAME_END, so a request passes here.
        if (Table.GameState == A_GAME_STATE.A_GAME_START)
            return;
        Table.GameState = A_GAME_STATE.A_GAME_NO;
        State.Text = "Waiting";
        ask(AG_SendMsg.GetInstance());
    }
}
