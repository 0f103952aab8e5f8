using Engine.Desktop;

namespace Module;

sealed class ModuleOptions : Options
{
    public ModuleOptions(string[] args) => Read(args);

    public string Scene { get; private set; }

    /// <summary>The section of the server profile to use; null for the one in the packaged agent profile.</summary>
    public string Profile { get; private set; }

    /// <summary>The two ends of the pipe to the hall that started this program.</summary>
    public (string From, string To)? Host { get; private set; }

    protected override string Usage => $"module --scene NAME | --host FROM TO [--profile test] {Common}";

    protected override bool Take(string word, Func<string> next)
    {
        switch (word)
        {
            case "--host": Host = (next(), next()); break;
            case "--scene": Scene = next(); break;
            case "--profile": Profile = next(); break;
            default: return false;
        }
        return true;
    }
}
