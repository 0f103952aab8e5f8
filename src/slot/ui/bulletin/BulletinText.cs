namespace Slot_Base;

/// <summary>A bulletin's content: two parts joined by "!@", each one piece, or three joined by "^&amp;*" with an amount in the middle.</summary>
public sealed class BulletinText
{
    const string Plain = "#F0DF82", Highlight = "#3FFF04", NameColor = "#FEC61A";

    readonly string[] first = [], second = [];

    public BulletinText(string content)
    {
        if ((content ?? "").Split("!@") is not [var a, var b])
            return;
        first = a.Split("^&*");
        second = b.Split("^&*");
    }

    public string Amount => first is [_, { Length: > 0 } early, _] ? early : second is [_, var late, _] ? late : "";

    /// <summary>A player's name with nothing left in it that rich text would take for a tag or a new line.</summary>
    public static string Harmless(string name) => (name ?? "").Replace('<', '‹').Replace('>', '›').ReplaceLineEndings(" ");

    /// <summary>Three lines of rich text.</summary>
    public string Lines(string greeting, string name) => $"{Tint(greeting, Plain)} {Tint(name, NameColor)}\n{Line(first)}\n{Line(second)}";

    static string Line(string[] pieces) => pieces switch
    {
        [var only] => Tint(only, Plain),
        [var before, var amount, var after] => Tint(before, Plain) + Tint(amount, Highlight) + Tint(after, Plain),
        _ => "",
    };

    static string Tint(string text, string color) => $"<color={color}>{text}</color>";
}
