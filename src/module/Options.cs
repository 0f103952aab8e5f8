using System.Globalization;
using Engine.Desktop;

namespace Module;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Usage = "module --scene NAME | --host FROM TO [--size WxH] [--offscreen] [--shot FILE [--at SECONDS]] [--walk FILE [--out FOLDER]]";

    public string Scene { get; private set; }

    /// <summary>The two ends of the line to the hall that started this program.</summary>
    public (string From, string To)? Host { get; private set; }
    public (int Width, int Height) Size { get; private set; } = (1280, 720);
    public bool Offscreen { get; private set; }

    /// <summary>A PNG of the screen goes there, and the program ends.</summary>
    public string Shot { get; private set; }
    public float At { get; private set; } = 1;

    /// <summary>A walk to play through the scene; its pictures go to the folder.</summary>
    public string Walk { get; private set; }
    public string Out { get; private set; } = "out/walk";

    public static Options Read(string[] args)
    {
        var options = new Options();
        for (var i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case "--host": options.Host = (Next(), Next()); break;
                case "--scene": options.Scene = Next(); break;
                case "--size": options.Size = ReadSize(Next()); break;
                case "--offscreen": options.Offscreen = true; break;
                case "--shot": options.Shot = Next(); break;
                case "--at": options.At = float.TryParse(Next(), CultureInfo.InvariantCulture, out var at) ? at : throw Wrong(i); break;
                case "--walk": options.Walk = Next(); break;
                case "--out": options.Out = Next(); break;
                default: throw Wrong(i);
            }

            string Next() => ++i < args.Length ? args[i] : throw Wrong(i - 1);
        }
        return options;

        StartFailure Wrong(int at) => new($"Not understood: {args[at]}\n{Usage}");
    }

    static (int, int) ReadSize(string text)
    {
        var parts = text.Split('x');
        if (parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height) && width is > 0 and < 16384 && height is > 0 and < 16384)
            return (width, height);
        throw new StartFailure($"'{text}' is no size such as 1280x720");
    }
}
