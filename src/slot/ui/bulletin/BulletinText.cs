namespace Slot_Base;

/// <summary>
/// A bulletin's content: two parts joined by "!@", each one piece, or three joined by "^&amp;*" with an amount in the middle.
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

    /// <summary>The amount of the second part, or of the first when the second is one piece; null without one.</summary>
    public string LaterAmount => (second.Length > 1 ? second : first) is [_, var amount, _] ? amount : null;

    /// <summary>A player's name with nothing left in it that rich text would take for a tag or a new line.</summary>
    public static string WithoutTags(string name) => (name ?? "").Replace('<', '‹').Replace('>', '›').ReplaceLineEndings(" ");

    /// <summary>Three lines of rich text.</summary>
    public string Lines(string greeting, string name) => $"{Tint(greeting, Plain)} {Tint(name, NameColor)}\n{TwoLines(Plain, Highlight)}";

    /// <summary>The two parts as rich text in these colours.</summary>
    public string TwoLines(string plain, string highlight) => $"{Line(first, plain, highlight)}\n{Line(second, plain, highlight)}";

    /// <summary>The player's own bulletin has the word "null" for each empty piece.</summary>
    static string[] Pieces(string part) => [.. part.Split("^&*").Select(piece => piece.Trim() == "null" ? "" : WithoutTags(piece))];

    static string Line(string[] pieces, string plain, string highlight) => pieces switch
    {
        [var only] => Tint(only, plain),
        [var before, var amount, var after] => Tint(before, plain) + Tint(amount, highlight) + Tint(after, plain),
        _ => "",
    };

    public static string Tint(string text, string color) => $"<color={color}>{text}</color>";
}
