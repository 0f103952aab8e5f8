using Engine.Desktop;

namespace Hall;

sealed class HallOptions : Options
{
    public HallOptions(string[] args) => Read(args);

    /// <summary>The save file and what games keep: in the person's own data folder unless told.</summary>
    public string Data { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "game-hall");

    protected override string Usage => $"./play [--data FOLDER] {Common}\n./play --scene NAME {Common}";

    protected override bool Take(string word, Func<string> next)
    {
        if (word != "--data")
            return false;
        Data = Path.GetFullPath(next());
        return true;
    }
}
