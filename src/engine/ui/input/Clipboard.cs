namespace Engine;

/// <summary>The system's clipboard; without a window, a clipboard inside the program.</summary>
public static class Clipboard
{
    static string own = "";

    public static Func<string> Read { get; set; } = () => own;
    public static Action<string> Write { get; set; } = text => own = text;
}
