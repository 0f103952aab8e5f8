using System.Globalization;

namespace Engine.Desktop;

/// <summary>What the command line asks for, as far as all programs with a window have it in common; each adds its own.</summary>
public abstract class Options
{
    const int LargestSide = 16383;

    /// <summary>The options that every program takes, for its usage text.</summary>
    public const string Common = "[--size WxH] [--offscreen [--drawn]] [--shot FILE [--at SECONDS]] [--walk FILE [--out FOLDER]]";

    /// <summary>The size of the window in the desktop's units; null for the default.</summary>
    public (int Width, int Height)? Size { get; private set; }

    /// <summary>The place of another program's window, which this one takes over; null opens in the middle of the desktop.</summary>
    public WindowPlace? Place { get; private set; }
    public bool Offscreen { get; private set; }

    /// <summary>
    /// Whether every frame is drawn offscreen, as on a real screen, and not only screenshots. For measuring, and for walks that check
    /// the window's own picture.
    /// </summary>
    public bool Drawn { get; private set; }

    /// <summary>The path for a screenshot, after which the program ends.</summary>
    public string Shot { get; private set; }
    public float At { get; private set; } = 1;

    /// <summary>The file of a walk to play, and the folder for its pictures.</summary>
    public string Walk { get; private set; }
    public string Out { get; private set; } = "out/walk";

    protected abstract string Usage { get; }

    /// <summary>Handles one of the program's own options, reading its values with next; false for an unknown one.</summary>
    protected abstract bool Take(string word, Func<string> next);

    protected void Read(string[] args)
    {
        for (var i = 0; i < args.Length; i++)
        {
            var word = args[i];
            if (!Take(word, Next) && !TakeCommon(word, Next))
                throw Wrong(word);

            string Next() => ++i < args.Length ? args[i] : throw Wrong(word);
        }
    }

    bool TakeCommon(string word, Func<string> next)
    {
        switch (word)
        {
            case "--size": Size = ReadSize(next()); break;
            case "--place":
                Place = WindowPlace.Read(next()) ?? throw Wrong(word);
                Size = (Place.Value.Width, Place.Value.Height);
                break;
            case "--offscreen": Offscreen = true; break;
            case "--drawn": Drawn = true; break;
            case "--shot": Shot = next(); break;
            case "--at": At = float.TryParse(next(), CultureInfo.InvariantCulture, out var at) ? at : throw Wrong(word); break;
            case "--walk": Walk = next(); break;
            case "--out": Out = next(); break;
            default: return false;
        }
        return true;
    }

    StartFailure Wrong(string word) => new($"Not understood: {word}\n{Usage}");

    public static (int Width, int Height) ReadSize(string text)
    {
        if (text.Split('x') is [var x, var y] && IsSide(x, out var width) && IsSide(y, out var height))
            return (width, height);
        throw new StartFailure($"'{text}' is no size such as 1280x720");

        static bool IsSide(string number, out int side) => int.TryParse(number, out side) && side is > 0 and <= LargestSide;
    }
}
