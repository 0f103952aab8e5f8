namespace Hall;

/// <summary>All that the hall keeps of its one player. The save file is this, as JSON.</summary>
public sealed class Account
{
    public int UserId { get; set; } = 100001;
    public string Name { get; set; } = "Player";
    public int Face { get; set; } = 1;
    public long Money { get; set; } = FreshMoney;

    /// <summary>Of all money that ever came, what was bought or given: it counts as no win.</summary>
    public long Given { get; set; }

    public int Gems { get; set; } = 50;
    public long SecondCurrency { get; set; }

    /// <summary>Its whole part is the level.</summary>
    public float Experience { get; set; } = 1;
    public int VipLevel { get; set; }
    public int Recharges { get; set; }
    public int ChargeFlags { get; set; }
    public int ActivityCoins { get; set; }
    public int ReliefTimes { get; set; } = 3;

    /// <summary>0 Chinese, 1 English, 2 Indonesian.</summary>
    public int Language { get; set; } = 1;

    /// <summary>As the world writes it.</summary>
    public string LanguageCode() => Language switch { 0 => "zh", 2 => "id", _ => "en" };

    /// <summary>Props won or bought, by their number.</summary>
    public Dictionary<int, int> Items { get; set; } = [];

    /// <summary>What the game servers keep of unfinished games, by game.</summary>
    public Dictionary<int, string> Games { get; set; } = [];

    /// <summary>The game in which the player is still held, 0 for none.</summary>
    public int HeldGame { get; set; }

    /// <summary>The last visit, and what it won or lost.</summary>
    public int LastGame { get; set; }
    public long LastWin { get; set; }

    /// <summary>The youngest changes of money, oldest first.</summary>
    public List<Entry> Ledger { get; set; } = [];

    public const long FreshMoney = 2_000_000;

    /// <summary>So many purchases bring VIP level 1, 2, 3 and 4.</summary>
    public static readonly long[] VipSteps = [1, 5, 20, 100];
}

/// <summary>One change of money and why.</summary>
public sealed record Entry(DateTime Time, string Reason, long Change, long Balance);
