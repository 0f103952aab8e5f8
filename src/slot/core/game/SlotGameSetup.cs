namespace Slot_Base;

/// <summary>
/// The values in which the scenes of the slot games differ: the names of their packs and assets, and the screen's orientation.
/// </summary>
public sealed record SlotGameSetup
{
    /// <summary>The prefix of the game's templates and settings, such as "DVNL" in "DVNL_LoadingPanel".</summary>
    public required string Prefix { get; init; }

    /// <summary>The name of the game's main pack. The other one has "_base" added to it.</summary>
    public required string Pack { get; init; }

    /// <summary>The folder of the game's packs below "game".</summary>
    public string Folder { get => field ?? Pack; init; }

    /// <summary>The prefix of the game's atlases, texts and rules.</summary>
    public string AssetPrefix { get => field ?? Prefix.ToLowerInvariant(); init; }

    /// <summary>The key under which the preferences remember that the game's zip packs have failed.</summary>
    public string SkipZipTag { get => field ?? Folder; init; }

    public bool Portrait { get; init; }
    public bool HasStage3D { get; init; }
    public LoadingBar LoadingBar { get; init; } = new();

    /// <summary>The full name of an atlas, a text or a rule file, such as "dvnl_icon".</summary>
    public string Asset(string name) => $"{AssetPrefix}_{name}";
}
