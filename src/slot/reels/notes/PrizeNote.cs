using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Slot_Base;

/// <summary>A win that the open spin has already made. These records follow the entry notice.</summary>
public partial class PrizeNote : WireRecord
{
    public int iItemId, iCount;
    public long lPrizeNum;

    /// <summary>What so many of a symbol pay at the player's bet.</summary>
    public static long PrizeOf(int symbol, int count) =>
        Slot_Base_GameRule.GetInstance().GetPay(symbol, count) * GDUtil.MyPlay<S_PlayerNode>().GetBetMultiple();

    /// <summary>Reads the notes that arrived whole and values them by the rule text. One that pays nothing there is dropped.</summary>
    public static List<PrizeNote> ReadAll(byte[] message, int count, ref int offset)
    {
        var notes = XConvert.ToList<PrizeNote>(message, count, ref offset);
        foreach (var note in notes)
            note.lPrizeNum = PrizeOf(note.iItemId, note.iCount);
        notes.RemoveAll(note => note.lPrizeNum == 0);
        return notes;
    }
}
