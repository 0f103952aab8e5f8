namespace Slot_Base;

/// <summary>What one slot game's scene has of its own: the names of its packs and assets, and the shape of its screen.</summary>
public sealed record SlotGameSetup
{
    /// <summary>Begins the names of its templates and settings: "DVNL" for "DVNL_LoadingPanel".</summary>
    public required string Prefix { get; init; }

    /// <summary>Its two packs are this and this with "_base".</summary>
    public required string Pack { get; init; }

    /// <summary>Where its packs lie below "game".</summary>
    public string Folder { get => field ?? Pack; init; }

    /// <summary>Begins the names of its atlases, texts and rules.</summary>
    public string AssetPrefix { get => field ?? Prefix.ToLowerInvariant(); init; }

    /// <summary>Under this name it is remembered that the game's zips failed.</summary>
    public string SkipZipTag { get => field ?? Folder; init; }

    public bool Portrait { get; init; }
    public bool HasStage3D { get; init; }
    public LoadingBar LoadingBar { get; init; } = new();

    /// <summary>The name of one of its atlases, texts or rules: "dvnl_icon".</summary>
    public string Asset(string name) => $"{AssetPrefix}_{name}";
}
