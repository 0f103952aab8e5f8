namespace Servers;

/// <summary>What servers know of a player, and the rules by which a booking changes him.</summary>
public class PlayerData
{
    public const long FreshMoney = 2_000_000;

    const int HumanFaces = 16, FirstOtherShowId = 101;

    public int UserId { get; set; } = 100001;
    public string Name { get; set; } = "Player";
    public int Face { get; set; } = 1;
    public long Money { get; set; } = FreshMoney;
    public int Gems { get; set; } = 50;

    /// <summary>The whole-number part is the level.</summary>
    public float Experience { get; set; } = 1;

    /// <summary>How much of the present level matches have filled, at any table; the rest comes from slots.</summary>
    public float FilledByMatches { get; set; }
    public int VipLevel { get; set; }
    public int ActivityCoins { get; set; }
    public long ActivityKeys { get; set; }

    /// <summary>0 Chinese, 1 English, 2 Indonesian.</summary>
    public int Language { get; set; } = 1;

    /// <summary>Props won or bought, by their number.</summary>
    public Dictionary<int, int> Items { get; set; } = [];
    public Dictionary<string, long> Statistics { get; set; } = [];

    /// <summary>What the servers keep between visits: see <see cref="Booking.Kept"/>.</summary>
    public Dictionary<string, string> Games { get; set; } = [];

    /// <summary>The games that still hold the player, each with its room.</summary>
    public Dictionary<int, int> HeldGames { get; set; } = [];

    public int Level() => (int)Experience;

    /// <summary>His face as games number their built-in pictures: the first sixteen from 0, the others from 101.</summary>
    public int ShowId() => Face <= HumanFaces ? Face - 1 : Face - HumanFaces - 1 + FirstOtherShowId;

    /// <summary>The sex that the records name: 1 for a woman. Every second picture of a person shows a woman.</summary>
    public int SexType() => Face <= HumanFaces && Face % 2 == 0 ? 1 : 0;

    /// <summary>Empty when nothing is kept under the name.</summary>
    public string Kept(string name) => Games.GetValueOrDefault(name, "");

    /// <summary>False, and nothing changes, when the player lacks something that the booking takes.</summary>
    public bool TryApply(Booking booking)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(booking.Stake);
        ArgumentOutOfRangeException.ThrowIfNegative(booking.Win);
        if (!float.IsFinite(booking.Experience) || booking.Experience < 0)
            throw new ArgumentOutOfRangeException(nameof(booking), "Experience only grows.");
        if (!CanAfford(booking))
            return false;

        // Stops at the largest amount instead of overflowing.
        Money = long.CreateSaturating((Int128)Money - booking.Stake + booking.Win);
        AddExperience(booking);
        Gems += booking.Gems;
        ActivityCoins += booking.ActivityCoins;
        ActivityKeys += booking.ActivityKeys;
        foreach (var (item, count) in booking.Items ?? [])
            SetOrRemove(Items, item, Items.GetValueOrDefault(item) + count, 0);
        foreach (var (name, count) in booking.Counts ?? [])
            Statistics[name] = Statistics.GetValueOrDefault(name) + count;
        foreach (var (name, record) in booking.Records ?? [])
            Statistics[name] = Math.Max(Statistics.GetValueOrDefault(name), record);
        foreach (var (name, text) in booking.Kept ?? [])
            SetOrRemove(Games, name, text, "");
        if (booking.Hold is { } hold)
            SetOrRemove(HeldGames, hold.Game, hold.Room, 0);
        return true;
    }

    /// <summary>A snapshot that later bookings leave alone.</summary>
    public PlayerData Copy()
    {
        var copy = (PlayerData)MemberwiseClone();
        copy.Items = new(Items);
        copy.Statistics = new(Statistics);
        copy.Games = new(Games);
        copy.HeldGames = new(HeldGames);
        return copy;
    }

    /// <summary>Adds up what the rounded sums really grow by, so that a level filled by matches alone comes to exactly 1.</summary>
    void AddExperience(Booking booking)
    {
        var (level, before) = (Level(), Experience);
        Experience += booking.Experience;
        if (Level() > level)
            FilledByMatches = 0;
        else if (booking.IsMatch)
            FilledByMatches += Experience - before;
    }

    bool CanAfford(Booking booking) =>
        booking.Stake <= Money
        && Gems + booking.Gems >= 0
        && ActivityCoins + booking.ActivityCoins >= 0
        && ActivityKeys + booking.ActivityKeys >= 0
        && (booking.Items ?? []).All(item => Items.GetValueOrDefault(item.Key) + item.Value >= 0);

    static void SetOrRemove<TKey, TValue>(Dictionary<TKey, TValue> table, TKey key, TValue value, TValue none) where TKey : notnull
    {
        if (EqualityComparer<TValue>.Default.Equals(value, none))
            table.Remove(key);
        else
            table[key] = value;
    }
}
