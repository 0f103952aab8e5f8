using System.Text;
using Engine.Desktop;

namespace Hall;

sealed class HallOptions : Options
{
    /// <summary>Bytes. Games are told of folders below it in a record that has no room for more.</summary>
    const int LongestData = 119;

    public HallOptions(string[] args)
    {
        Read(args);
        if (Encoding.UTF8.GetByteCount(Data) > LongestData)
            throw new StartFailure($"Games cannot use a folder with so long a name: {Data}");
    }

    /// <summary>The save file and what games keep: in the person's own data folder unless told.</summary>
    public string Data { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "game-hall");

    /// <summary>Shows the games that are still being built, as every walk does.</summary>
    public bool Drafts { get; private set; }

    protected override string Usage => $"./play [--data FOLDER] [--drafts] {Common}\n./play --scene NAME {Common}";

    protected override bool Take(string word, Func<string> next)
    {
        switch (word)
        {
            case "--data": Data = Path.GetFullPath(next()); break;
            case "--drafts": Drafts = true; break;
            default: return false;
        }
        return true;
    }
}
