using ProjectBase.Game.SCommon.Msg;
using Slot_Base;

namespace Servers.Slot;

/// <summary>Writes a cascade game's state into the fields that the games' notices share.</summary>
public static class CascadeNoticeWriter
{
    /// <summary>Writes the entry notice. It contains a board only while a spin is open.</summary>
    public static T ToEntryNotice<T>(this CascadeState state, BaseInfoBase info) where T : CascadeEntryNotice, new()
    {
        var notice = new T { baseInfo = info };
        if (!state.IsSpinOpen())
            return notice;
        notice.szResult = state.Board.Symbols;
        notice.szPosItems = state.Board.Multipliers;
        notice.iRoundNum = state.Round;
        notice.lRoundWin = state.RoundWin;
        return notice;
    }

    public static T ToBoardNotice<T>(this CascadeState state, float experience) where T : CascadeBoardNotice, new() => new()
    {
        iGameType = state.GameType,
        iFreeTotalRound = state.FreeTotal,
        iFreeTimes = state.FreeLeft,
        lFreeTotalWin = state.FreeWin,
        fAddExp = experience,
        szResult = state.Board.Symbols,
        szPosItems = state.Board.Multipliers,
        iRoundNum = state.Round,
        lRoundWin = state.RoundWin,
    };

    /// <summary><see cref="OpenPrizeNotes"/> must follow it in the message.</summary>
    public static T ToOrbEntryNotice<T>(this CascadeState state, BaseInfoBase info) where T : OrbEntryNotice, new()
    {
        var notice = state.ToEntryNotice<T>(info);
        notice.iFreeGameMultiple = state.IsInSeries() ? state.FreeMultiple : 0;
        if (!state.IsSpinOpen())
            return notice;
        notice.lSpinWin = state.SpinWin;
        notice.iSpinMultiple = state.SpinMultiple;
        notice.iPrizeNoteCount = state.Notes.Count;
        return notice;
    }

    public static T ToOrbBoardNotice<T>(this CascadeState state, float experience) where T : OrbBoardNotice, new()
    {
        var notice = state.ToBoardNotice<T>(experience);
        notice.lSpinWin = state.SpinWin;
        notice.iSpinMultiple = state.SpinMultiple;
        notice.iFreeGameMultiple = state.FreeMultiple;
        notice.lScatterWin = state.ScatterWin;
        return notice;
    }

    /// <summary>The wins of the open spin; none when no spin is open.</summary>
    public static IEnumerable<PrizeNote> OpenPrizeNotes(this CascadeState state) => state.IsSpinOpen()
        ? state.Notes.Select(note => new PrizeNote { iItemId = note.Symbol, iCount = note.Count, lPrizeNum = note.Win })
        : [];
}
