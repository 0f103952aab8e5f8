using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Slot_Base;

/// <summary>A win that an unfinished spin has already made. These records follow the message for entering the game.</summary>
public partial class PrizeNote : WireRecord
{
    public int iItemId, iCount;
    public long lPrizeNum;

    /// <summary>What that many equal symbols pay at the player's bet.</summary>
    public static long PrizeOf(int symbol, int count) =>
        Slot_Base_GameRule.GetInstance().GetPay(symbol, count) * GDUtil.MyPlay<S_PlayerNode>().GetBetMultiple();

    /// <summary>
    /// Reads all records that arrived complete and calculates their wins. Records that win nothing by the rule text are left out.
    /// </summary>
    public static List<PrizeNote> ReadAll(byte[] message, int count, ref int offset)
    {
        var notes = XConvert.ToList<PrizeNote>(message, count, ref offset);
        foreach (var note in notes)
            note.lPrizeNum = PrizeOf(note.iItemId, note.iCount);
        notes.RemoveAll(note => note.lPrizeNum == 0);
        return notes;
    }
}
