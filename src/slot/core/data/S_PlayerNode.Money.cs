namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>
/// The money on the screen runs behind the server's: a bet is taken before the server hears of it, and a win is added
/// only when it has been shown. The difference is kept here, so that leaving at any moment hands back the server's balance.
/// </summary>
public partial class S_PlayerNode
{
    /// <summary>Real seconds that the server has for an answer.</summary>
    const float AnswerTime = 45;

    /// <summary>Real seconds that the treasure hunt waits for an answer before it gives the player his buttons back.</summary>
    public const float ActivityAnswerTime = 8;

    float? answerDue, activityAnswerDue;

    /// <summary>Booked by the server, and not yet part of <c>iMoney</c>.</summary>
    public long UnshownWin { get; private set; }

    /// <summary>Taken from <c>iMoney</c> for a spin whose result has not come.</summary>
    public long OpenBet { get; private set; }

    /// <summary>The game server is gone, or has sent what cannot be played: no further spin starts.</summary>
    public bool LinkLost { get; set; }

    public bool AwaitsAnswer => answerDue != null;
    public bool AnswerIsOverdue => Time.Real > answerDue;

    /// <summary>A request of the treasure hunt is under way; its answer may bring money too.</summary>
    public bool AwaitsActivity
    {
        get => Time.Real < activityAnswerDue;
        set => activityAnswerDue = value ? Time.Real + ActivityAnswerTime : null;
    }

    /// <summary>The same, however long ago the request left.</summary>
    public bool ActivityIsUnanswered => activityAnswerDue != null;

    /// <summary>No spin runs, and none follows by itself.</summary>
    public bool IsAtRest => pGameStatus == S_GameDefine.S_GameStatus.Idle && iFreeTimes <= 0 && iAutoSpinTimes == 0;

    /// <summary>The status leaves Idle when a run begins, not only when its first result comes.</summary>
    public void NoteSpinStart()
    {
        if (pGameStatus == S_GameDefine.S_GameStatus.Idle)
            pGameStatus = S_GameDefine.S_GameStatus.Starting;
    }

    public void AwaitAnswer() => answerDue = Time.Real + AnswerTime;

    public void NoteAnswer()
    {
        answerDue = null;
        OpenBet = 0;
    }

    public void TakeBet()
    {
        OpenBet = m_lTotalBet;
        iMoney -= OpenBet;
    }

    /// <summary>The request for the open bet never left.</summary>
    public void ReturnBet()
    {
        iMoney += OpenBet;
        OpenBet = 0;
    }

    /// <summary>The server has booked a win that the game has yet to show.</summary>
    public void AwardWin(long amount) => UnshownWin += amount;

    /// <summary>A win has been shown and joins the money; never more than was awarded.</summary>
    public void CollectWin(long amount)
    {
        amount = Math.Clamp(amount, 0, UnshownWin);
        UnshownWin -= amount;
        iMoney += amount;
    }

    /// <summary>At entry into an unfinished game: its win so far leaves the money until it is collected.</summary>
    public void HoldBackWin(long amount)
    {
        amount = Math.Clamp(amount, 0, Math.Max(0, iMoney));
        iMoney -= amount;
        UnshownWin += amount;
    }

    /// <summary>Takes over the server's balance, which holds the unshown win and not yet the open bet.</summary>
    public void SetServerMoney(long balance) => iMoney = balance - UnshownWin - OpenBet;

    /// <summary>On leaving: makes <c>iMoney</c> the server's balance.</summary>
    public void SettleMoney()
    {
        CollectWin(UnshownWin);
        if (!AwaitsAnswer)
            ReturnBet();
    }
}
