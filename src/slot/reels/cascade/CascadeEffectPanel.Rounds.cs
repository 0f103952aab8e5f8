using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>One round: the board lands, its win plays, the next board is asked for, the winners burst and the gaps are refilled.</summary>
public abstract partial class CascadeEffectPanel
{
    protected const float WinSeconds = 1.5f;

    const float RemovalDelay = 0.3f, BurstSeconds = 0.6f;

    readonly List<Skeleton> m_listLineSymbol = [];

    /// <summary>Seconds that the settlement must still wait for what has landed.</summary>
    float m_fOtherWait;

    /// <summary>What a winning symbol plays, looped.</summary>
    protected abstract string WinAnimation { get; }

    /// <summary>From the bursts' start to the refill's.</summary>
    protected virtual float RefillDelay => BurstSeconds;

    /// <summary>So many symbols have begun to play their win: the game adds its sound and the round's amount.</summary>
    protected abstract void OnWinShown(int symbols);

    protected virtual void Burst(int cell) => Spawn(m_objOffset, PlaceOf(cell));

    /// <summary>The winners have just burst.</summary>
    protected abstract void OnRemoval();

    public virtual void AllRollStop() => FlyActCoins(SettleOtherWait);

    /// <summary>The next board of the cascade has arrived.</summary>
    public virtual void ClearLine()
    {
        Pool.ClearList(m_objLine);
        SetNextDo(ClearLineSymbolAndPlayOffset, RemovalDelay);
    }

    protected void SetOtherWait(float seconds) => m_fOtherWait = Math.Max(m_fOtherWait, seconds);

    /// <summary>A frame and the symbol's animation take the cell's place.</summary>
    protected void ShowWinning(int cell)
    {
        Spawn(m_objLine, PlaceOf(cell));
        var symbol = SpawnSymbol(Player.m_szResult[cell], cell);
        symbol.Set(WinAnimation, true);
        m_listLineSymbol.Add(symbol);
        Player.m_szResultIcon[cell].Object.Active = false;
    }

    protected void ShowWinners()
    {
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.IsWinning(cell))
                ShowWinning(cell);
        OnWinShown(m_listLineSymbol.Count);
    }

    protected void HideWinners()
    {
        foreach (var symbol in m_listLineSymbol)
            symbol.Object.Active = false;
        m_listLineSymbol.Clear();
    }

    void SettleOtherWait() => DoAfter(m_fOtherWait, Settlement);

    void Settlement()
    {
        InsideMsgUtil.SendInsideMsg(CHECKROUNDWIN, null);
        if (Player.m_lRoundWin > 0)
            PlayLineAndLineSymbol();
        else
            CheckPlayMultiple();
    }

    void PlayLineAndLineSymbol()
    {
        ShowWinners();
        SetNextDo(CheckReqNextRound, WinSeconds);
    }

    void CheckReqNextRound() => DoAfter(Player.GetReqResultWaitTime(), ReqNextRound);

    static void ReqNextRound() => InsideMsgUtil.SendInsideMsg(REQNEXTROUND, null);

    void ClearLineSymbolAndPlayOffset()
    {
        HideWinners();
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.WasRemoved(cell))
                Burst(cell);
        OnRemoval();
        SetNextDo(SendFillMsg, RefillDelay);
        // Not a step of the chain, which a short refill would replace.
        Later(BurstSeconds, ClearOffset);
    }

    static void SendFillMsg() => InsideMsgUtil.SendInsideMsg(FILLOFFSETSTART, null);

    void ClearOffset() => Pool.ClearList(m_objOffset);
}
