namespace Hall;

/// <summary>What a developer changes about a visit.</summary>
/// <param name="Scene">A scene of his own in place of the game's start; its server may be among its scripts.</param>
/// <param name="Tamper">Changes the start message, to see what the game makes of it; null never sends it.</param>
/// <param name="Profile">The agent profile's use section in place of the packaged one, such as "test".</param>
public sealed record Trial(string Scene = null, Func<string, string> Tamper = null, string Profile = null)
{
    /// <summary>The command-line options for the module.</summary>
    public IEnumerable<string> Arguments => [.. Option("--scene", Scene), .. Option("--profile", Profile)];

    static string[] Option(string name, string value) => value == null ? [] : [name, value];
}

/// <summary>Opens games for the player, one at a time. The window and walks both ask here.</summary>
/// <param name="folder">Where the hall keeps its files.</param>
/// <param name="arguments">The command-line options of a game's program, such as the window size. Read again for each visit.</param>
public sealed class FrontDesk(Bank bank, Services services, string folder, IEnumerable<string> arguments) : IDisposable
{
    public Bank Bank => bank;
    public Services Services => services;

    /// <summary>The profile for visits that name none of their own; null for the packaged one.</summary>
    public string Profile { get; set; }

    /// <summary>The running visit, or null while the player is in the hall.</summary>
    public Visit Visit { get; private set; }

    /// <summary>The player went into a game or came back.</summary>
    public event Action VisitChanged;

    public void Open(int game, Trial trial = null)
    {
        if (Visit != null)
            return;
        trial ??= new Trial();
        Visit = new Visit(game, bank, services, folder, arguments, trial with { Profile = trial.Profile ?? Profile });
        Visit.Ended += () =>
        {
            Visit = null;
            VisitChanged?.Invoke();
        };
        VisitChanged?.Invoke();
    }

    /// <summary>The hall closes. A game that still runs is ended, since one that hangs would not notice that the hall is gone.</summary>
    public void Dispose()
    {
        Visit?.Module.Kill();
        Visit?.Server.End().Wait();
        bank.SaveUnsaved();
    }
}
