namespace Slot_Base;

/// <summary>
/// What chests hold: symbols 1 to 5 are items, of which three of a kind pay; 6 to 20 are the letters of three words,
/// five each, and a whole word pays its jackpot.
/// </summary>
public static class VokrSymbols
{
    public const int Items = 5, Words = 3, WordLength = 5, Letters = Words * WordLength, FirstLetter = Items + 1, Kind = 3;
    public const int Chests = 12, Stages = 3;

    /// <summary>The kind of an item's prize that is money; any other kind is the id of a prop.</summary>
    public const int Coins = 1;

    public static IEnumerable<int> Word(int index) => Enumerable.Range(FirstLetter + index * WordLength, WordLength);
}
