using Servers.Slot;
using static Giant.KD_GameDefine;

namespace Servers.Giant;

public sealed class GiantState : SlotState
{
    /// <summary>The last board, and the multiple of each cell that counts as a wild on it.</summary>
    public int[] Symbols = [.. Enumerable.Repeat((int)IconId.A, CellCount)], Marks = new int[CellCount];

    /// <summary>The bag that the next spin has: that of a free game, or salt or seed between their two paid spins.</summary>
    public int StayingBag = NoBag;

    /// <summary>Free games are won, and the player has yet to choose their bag.</summary>
    public bool MustChoose;

    public override bool IsUnfinished() => base.IsUnfinished() || MustChoose || StayingBag != NoBag;

    public override bool IsValid() =>
        base.IsValid()
        && Symbols?.Length == CellCount && Symbols.All(symbol => symbol is >= Scatter and <= (int)IconId.K)
        && Marks?.Length == CellCount && Marks.All(mark => mark is >= 0 and <= GiantOdds.HighestMultiple)
        && (FreeLeft > 0 ? IsBag(StayingBag) && !MustChoose : StayingBag == NoBag || (CarriesWilds(StayingBag) && !MustChoose));
}
