using Engine.Desktop;

namespace Module;

sealed class ModuleOptions : Options
{
    public ModuleOptions(string[] args) => Read(args);

    public string Scene { get; private set; }

    /// <summary>The two ends of the line to the hall that started this program.</summary>
    public (string From, string To)? Host { get; private set; }

    protected override string Usage => $"module --scene NAME | --host FROM TO {Common}";

    protected override bool Take(string word, Func<string> next)
    {
        switch (word)
        {
            case "--host": Host = (next(), next()); break;
            case "--scene": Scene = next(); break;
            default: return false;
        }
        return true;
    }
}
