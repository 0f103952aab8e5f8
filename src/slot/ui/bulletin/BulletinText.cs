namespace Slot_Base;

/// <summary>
/// The text of a bulletin. It has two parts, separated by "!@". Each part is a single text or three texts, separated by "^&amp;*", of
/// which the middle one is an amount.
/// </summary>
public sealed class BulletinText
{
    const string Plain = "#F0DF82", Highlight = "#3FFF04", NameColor = "#FEC61A";

    readonly string[] first = [], second = [];

    public BulletinText(string content)
    {
        if ((content ?? "").Split("!@") is not [var a, var b])
            return;
        first = Pieces(a);
        second = Pieces(b);
    }

    public string Amount => first is [_, { Length: > 0 } early, _] ? early : second is [_, var late, _] ? late : "";

    /// <summary>The amount in the second part, or in the first one if the second has none; null when there is no amount.</summary>
    public string LaterAmount => (second.Length > 1 ? second : first) is [_, var amount, _] ? amount : null;

    /// <summary>Replaces the characters in a player's name that could form a tag or start a new line.</summary>
    public static string WithoutTags(string name) => (name ?? "").Replace('<', '‹').Replace('>', '›').ReplaceLineEndings(" ");

    /// <summary>The whole bulletin as three lines of rich text.</summary>
    public string Lines(string greeting, string name) => $"{Tint(greeting, Plain)} {Tint(name, NameColor)}\n{TwoLines(Plain, Highlight)}";

    /// <summary>The two parts as rich text in these colours.</summary>
    public string TwoLines(string plain, string highlight) => $"{Line(first, plain, highlight)}\n{Line(second, plain, highlight)}";

    /// <summary>Splits a part of the text. In bulletins about the player's own wins, empty texts are written as "null".</summary>
    static string[] Pieces(string part) => [.. part.Split("^&*").Select(piece => piece.Trim() == "null" ? "" : WithoutTags(piece))];

    static string Line(string[] pieces, string plain, string highlight) => pieces switch
    {
        [var only] => Tint(only, plain),
        [var before, var amount, var after] => Tint(before, plain) + Tint(amount, highlight) + Tint(after, plain),
        _ => "",
    };

    public static string Tint(string text, string color) => $"<color={color}>{text}</color>";
}
