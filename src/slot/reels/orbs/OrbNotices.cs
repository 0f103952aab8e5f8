/*
 * Gives both messages the same shape for the cascade code: each builds its CascadeRound anew from
 * its own fields whenever Round is read, passing them by position.
 */
namespace Slot_Base;

/// <summary>The message for entering the game. The <see cref="PrizeNote"/>s of an unfinished spin follow it.</summary>
public abstract class OrbEntryNotice : CascadeEntryNotice
{
    public int iRoundMultiple;
    public long lSpinWin;
    /// <summary>
    /// OrbCommand reads iPrizeNoteCount notes after the entry, so the count must match them.
    /// </summary>
    public int iSpinMultiple, iFreeGameMultiple, iPrizeNoteCount;

    public override CascadeRound Round => new(szResult, szPosItems, iRoundNum, lRoundWin, iRoundMultiple, lSpinWin, iSpinMultiple);
}

public abstract class OrbBoardNotice : CascadeBoardNotice
{
    public int iRoundMultiple;
    public long lSpinWin;
    public int iSpinMultiple, iFreeGameMultiple;
    public long lScatterWin;

    public override CascadeRound Round => new(szResult, szPosItems, iRoundNum, lRoundWin, iRoundMultiple, lSpinWin, iSpinMultiple);
    public override long ScatterWin => lScatterWin;
}
