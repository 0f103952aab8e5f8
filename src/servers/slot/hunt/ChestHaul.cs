using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// Plays rounds of twelve chests and sums up what they pay. Each round is judged by itself, also among the many of a higher gear,
/// so a key is worth the same at every gear.
/// </summary>
/// <param name="letters">The player's; the rounds change them.</param>
public sealed class ChestHaul(bool[] letters)
{
    readonly bool[] lettersBefore = [.. letters];

    /// <summary>How often each item has paid, and each word.</summary>
    public int[] Triples { get; } = new int[VokrSymbols.Items];
    public int[] Words { get; } = new int[VokrSymbols.Words];

    public static int[] Draw(Random random)
    {
        var chests = new int[VokrSymbols.Chests];
        for (var chest = 0; chest < chests.Length; chest++)
            chests[chest] = HuntOdds.Symbols.Draw(random);
        return chests;
    }

    public void Add(int[] chests)
    {
        Span<int> counts = stackalloc int[VokrSymbols.Items + VokrSymbols.Letters];
        foreach (var symbol in chests)
            counts[symbol - 1]++;
        for (var item = 0; item < VokrSymbols.Items; item++)
            Triples[item] += counts[item] / VokrSymbols.Kind;
        for (var word = 0; word < VokrSymbols.Words; word++)
        {
            var first = word * VokrSymbols.WordLength;
            var found = counts.Slice(VokrSymbols.Items + first, VokrSymbols.WordLength);
            Words[word] += Spell(found, letters.AsSpan(first, VokrSymbols.WordLength));
        }
    }

    /// <param name="propItem">The item that pays a prop instead of coins; null for none.</param>
    public long Coins(int? propItem = null) =>
        Triples.Select((times, item) => item == propItem ? 0 : times * HuntOdds.ItemPrizes[item]).Sum()
        + Words.Select((times, word) => (long)times * HuntOdds.Jackpots[word]).Sum();

    /// <summary>
    /// The number of each symbol found. From these, a client that adds the letters it already has gets the same prizes and letters.
    /// Symbols that paid nothing in their round are left out.
    /// </summary>
    public int[] Counts() =>
    [
        .. Triples.Select(times => times * VokrSymbols.Kind),
        .. letters.Select((isHeld, letter) => Words[letter / VokrSymbols.WordLength] + (isHeld ? 1 : 0) - (lettersBefore[letter] ? 1 : 0)),
    ];

    /// <summary>How often the found and the held letters make their word. Of what is left over, one of each is held.</summary>
    static int Spell(Span<int> found, Span<bool> held)
    {
        var words = int.MaxValue;
        for (var letter = 0; letter < found.Length; letter++)
        {
            found[letter] += held[letter] ? 1 : 0;
            words = Math.Min(words, found[letter]);
        }
        for (var letter = 0; letter < found.Length; letter++)
            held[letter] = found[letter] > words;
        return words;
    }
}
