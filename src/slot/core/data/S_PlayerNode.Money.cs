namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>
/// The money on the screen differs from the server's balance: a bet is subtracted before the server knows of it, and a win is added
/// only when it has been shown. The difference is kept here, so that the correct balance is handed back whenever the player leaves.
/// </summary>
public partial class S_PlayerNode
{
    /// <summary>The real seconds after which a missing answer counts as a lost connection.</summary>
    const float AnswerTime = 45;

    /// <summary>The real seconds after which a player can leave through the menu instead of waiting for the answer.</summary>
    const float PatienceTime = 5;

    /// <summary>
    /// The real seconds after which the treasure hunt enables the player's buttons again if the server has not answered.
    /// </summary>
    public const float ActivityAnswerTime = 8;

    float? answerDue, activityAnswerDue;

    /// <summary>A win that the server has booked and that is not part of <c>iMoney</c> yet.</summary>
    public long UnshownWin { get; private set; }

    /// <summary>The bet of a spin whose result has not arrived. It is already subtracted from <c>iMoney</c>.</summary>
    public long OpenBet { get; private set; }

    /// <summary>Whether the server is gone or sent an invalid message, or the player has left. No spin starts or goes on then.</summary>
    public bool LinkLost { get; set; }

    public bool AwaitsAnswer => answerDue != null;
    public bool AnswerIsOverdue => Time.Real > answerDue;
    bool AnswerIsLate => Time.Real > answerDue - AnswerTime + PatienceTime;

    /// <summary>Whether the treasure hunt waits for an answer, which may include a win.</summary>
    public bool AwaitsActivity
    {
        get => Time.Real < activityAnswerDue;
        set => activityAnswerDue = value ? Time.Real + ActivityAnswerTime : null;
    }

    /// <summary>Whether a request of the treasure hunt has no answer yet, however long ago it was sent.</summary>
    public bool ActivityIsUnanswered => activityAnswerDue != null;

    /// <summary>Whether no spin is running and none follows automatically.</summary>
    public bool IsAtRest => pGameStatus == S_GameDefine.S_GameStatus.Idle && iFreeTimes <= 0 && iAutoSpinTimes == 0;

    /// <summary>Whether a spin is running, from the press of the spin button on. False while its answer is late.</summary>
    public bool IsSpinning => (pGameStatus == S_GameDefine.S_GameStatus.Running || OpenBet > 0) && !AnswerIsLate;

    /// <summary>Leaves the Idle status already when a spin is requested, not only when its result arrives.</summary>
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

    /// <summary>Returns the bet, because the request for the spin could not be sent.</summary>
    public void ReturnBet()
    {
        iMoney += OpenBet;
        OpenBet = 0;
    }

    /// <summary>Notes a win that the server has booked and the game must still show.</summary>
    public void AwardWin(long amount) => UnshownWin += amount;

    /// <summary>Adds a win that has been shown to the money, but never more than was awarded.</summary>
    public void CollectWin(long amount)
    {
        amount = Math.Clamp(amount, 0, UnshownWin);
        UnshownWin -= amount;
        iMoney += amount;
    }

    /// <summary>On entering an unfinished game: subtracts its win so far from the money until it is collected.</summary>
    public void HoldBackWin(long amount)
    {
        amount = Math.Clamp(amount, 0, Math.Max(0, iMoney));
        iMoney -= amount;
        UnshownWin += amount;
    }

    /// <summary>
    /// Sets the money from the server's balance, which includes the win not yet shown, but not yet the bet of the running spin.
    /// </summary>
    public void SetServerMoney(long balance) => iMoney = balance - UnshownWin - OpenBet;

    /// <summary>Makes <c>iMoney</c> equal to the server's balance when the player leaves.</summary>
    public void SettleMoney()
    {
        CollectWin(UnshownWin);
        if (!AwaitsAnswer)
            ReturnBet();
    }
}
