using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>Straw, wood or brick: its timings and sounds, and what stands of it on the board.</summary>
/// <param name="BuildPause">Seconds after its last house is built.</param>
/// <param name="BlowInterval">Seconds from one house to the next as they fly off, and as they pay.</param>
/// <param name="FirstPay">Seconds from the first house's disappearance to its prize.</param>
/// <param name="BlowSeconds">The time for blowing and paying is this plus <paramref name="BlowSecondsEach"/> for each house.</param>
sealed record HouseKind(int Level, float BuildPause, float BlowInterval, float FirstPay, float BlowSeconds, float BlowSecondsEach)
{
    /// <summary>By cell.</summary>
    public Dictionary<int, Skeleton> Marks { get; } = [];

    /// <summary>In the order of their building; they stay in the list when they are blown away.</summary>
    public List<(int Cell, Skeleton House)> Houses { get; } = [];

    public float BlowTime => BlowSeconds + BlowSecondsEach * Houses.Count;

    public DVNL_SoundClip MarkSound => dvnl_grid_levelup_1 + (Level - Straw);
    public DVNL_SoundClip BuildSound => dvnl_house_appear_1 + (Level - Straw);
    public DVNL_SoundClip BlowSound => dvnl_house_disappear_1 + (Level - Straw);
    public DVNL_SoundClip PaySound => dvnl_award_coin_1 + (Level - Straw);

    public static HouseKind[] All() =>
    [
        new(Straw, BuildPause: 0.5f, BlowInterval: 0.2f, FirstPay: 1.5f, BlowSeconds: 1.6f, BlowSecondsEach: 0.2f),
        new(Wood, BuildPause: 0.5f, BlowInterval: 0.4f, FirstPay: 1.5f, BlowSeconds: 1.6f, BlowSecondsEach: 0.5f),
        new(Brick, BuildPause: 1, BlowInterval: 0.6f, FirstPay: 1.8f, BlowSeconds: 1.8f, BlowSecondsEach: 1),
    ];

    /// <summary>The key of its template in a set of three, which are in the order brick, wood, straw.</summary>
    public int Key(int firstOfThree) => firstOfThree + Brick - Level;
}
