using System.Collections;

namespace Engine;

/// <summary>
/// Words of a walk and what carries them out, one step before each frame. Each is entered by its usage,
/// such as "see PATH text= within=": the word, the arguments that it needs, and the options that it takes.
/// </summary>
public sealed class WalkWords
{
    sealed record Word(string Usage, int Arguments, string[] Options, Func<WalkLine, IEnumerator> Begin);

    readonly Dictionary<string, Word> words = [];

    /// <summary>Adds a word, in place of an earlier one of the same name.</summary>
    public void Add(string usage, Func<WalkLine, IEnumerator> begin)
    {
        var parts = usage.Split(' ');
        string[] options = [.. parts.Where(part => part.EndsWith('=')).Select(part => part[..^1])];
        words[parts[0]] = new Word(usage, parts.Length - 1 - options.Length, options, begin);
    }

    /// <summary>Adds a word that is carried out in a single step.</summary>
    public void Add(string usage, Action<WalkLine> does) => Add(usage, line =>
    {
        does(line);
        return Array.Empty<object>().GetEnumerator();
    });

    /// <summary>Wraps every word added so far; the wrapper gets the line and the word's original handler.</summary>
    public void Divert(Func<WalkLine, Func<WalkLine, IEnumerator>, IEnumerator> to)
    {
        foreach (var (name, word) in words.ToArray())
            words[name] = word with { Begin = line => to(line, word.Begin) };
    }

    /// <summary>Throws at an unknown word or option, and at too few or too many arguments.</summary>
    public void Check(WalkLine line)
    {
        if (!words.TryGetValue(line.Verb, out var word))
            throw new WalkException($"'{line.Verb}' is no word of a walk");
        if (line.Options.Keys.FirstOrDefault(option => !word.Options.Contains(option)) is { } unknown)
            throw new WalkException($"there is no option '{unknown}': {word.Usage}");
        if (line.Count != word.Arguments)
            throw new WalkException($"too {(line.Count < word.Arguments ? "few" : "many")} arguments: {word.Usage}");
    }

    public IEnumerator Begin(WalkLine line)
    {
        Check(line);
        return words[line.Verb].Begin(line);
    }
}
