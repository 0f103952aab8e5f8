namespace Slot_Base;

/// <summary>
/// The symbols in the chests. Symbols 1 to 5 are items, and three of a kind win a prize. Symbols 6 to 20 are the letters of three
/// words with five letters each, and a complete word wins its jackpot.
/// </summary>
public static class VokrSymbols
{
    public const int Items = 5, Words = 3, WordLength = 5, Letters = Words * WordLength, FirstLetter = Items + 1, Kind = 3;
    public const int Chests = 12, Stages = 3;

    /// <summary>The prize type for coins. Any other type is the id of a prop.</summary>
    public const int Coins = 1;

    public static IEnumerable<int> Word(int index) => Enumerable.Range(FirstLetter + index * WordLength, WordLength);
}
