namespace Slot_Base;

/// <summary>A cascade command that also stores the multiplier of the free games, and the listed wins of an unfinished spin.</summary>
public abstract class OrbCommand<TEntry, TBoard> : CascadeCommand<TEntry, TBoard>
    where TEntry : OrbEntryNotice, new() where TBoard : OrbBoardNotice, new()
{
    static OrbPlayerNode Player => GDUtil.MyPlay<OrbPlayerNode>();

    protected override void TakeEntry(TEntry entry, byte[] message, ref int offset)
    {
        base.TakeEntry(entry, message, ref offset);
        Player.m_iFreeGameMultiple = entry.iFreeGameMultiple;
        Player.m_listPrizeNote = PrizeNote.ReadAll(message, entry.iPrizeNoteCount, ref offset);
    }

    protected override void TakeBoard(TBoard board)
    {
        Player.m_iFreeGameMultiple = board.iFreeGameMultiple;
        base.TakeBoard(board);
    }
}
