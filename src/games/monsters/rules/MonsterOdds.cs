using MobrixCommon.Util;

namespace PelmaRosk;

/// <summary>The game's rule text, which explains each value. The servers play by it, and the rule pages show its pays.</summary>
public sealed class MonsterOdds
{
    /// <summary>The pays are counted in units; the total bet has this many.</summary>
    public const int UnitsPerBet = 20;

    readonly ConfFileReader conf = new();
    readonly int[][] prizes;

    public MonsterOdds(string text)
    {
        conf.LoadStr(text);
        SizeBands = List("SIZE_BANDS");
        prizes = [.. Enumerable.Range(0, IconCount).Select(symbol => symbol < BombId ? [] : List($"ITEM_PRIZES_{symbol}"))];
        Fight = new FightRules(List("SKILL_HARMS"), One("HERO_SIZE"), One("HERO_LINK"), List("RIGHT_PATTERNS"));
        MonsterHps = List("MONSTER_HPS");
        ShieldPercent = One("SHIELD_PERCENT");
        MainSymbols = Lots("MAIN_WEIGHTS");
        FreeSymbols = Lots("FREE_WEIGHTS");
        FreeGames = List("FREE_GAMES");
        MoreFreeGames = List("MORE_FREE_GAMES");
        HighestMultiplier = One("HIGHEST_MULTIPLIER");
        BoxStages = List("BOX_STAGES");
        LightningPercent = One("LIGHTNING_PERCENT");
        BetPerJackpotPoint = One("BET_PER_JACKPOT_POINT");
        BombPoints = One("BOMB_POINTS");
        var hundreds = List("JACKPOT_HUNDREDS");
        JackpotHundreds = [.. Lots("JACKPOT_WEIGHTS").Select(place => hundreds[place])];
    }

    public int[] SizeBands { get; }
    public FightRules Fight { get; }
    public int[] MonsterHps { get; }
    public int ShieldPercent { get; }

    /// <summary>Each value as often as its weight says, so that a draw is one look-up.</summary>
    public int[] MainSymbols { get; }
    public int[] FreeSymbols { get; }
    public int[] JackpotHundreds { get; }

    /// <summary>By the number of scatters; the last entry holds for more.</summary>
    public int[] FreeGames { get; }
    public int[] MoreFreeGames { get; }

    public int HighestMultiplier { get; }
    public int[] BoxStages { get; }
    public int LightningPercent { get; }
    public int BetPerJackpotPoint { get; }
    public int BombPoints { get; }

    /// <summary>The rules from the scene's packs.</summary>
    public static MonsterOdds Loaded => field ??=
        new MonsterOdds(((TextAsset)MobrixBase.AssetLoad.AssetUtil.GetAsset(SlotAssets.Type, "yr_game_rule")).Text);

    public long Pay(int symbol, int size, long totalBet)
    {
        var band = SizeBands.Length - 1;
        while (SizeBands[band] > size)
            band--;
        return prizes[symbol][band] * totalBet / UnitsPerBet;
    }

    int[] List(string key) => [.. conf.GetString("MAIN", key, "").Split(',').Select(int.Parse)];
    int One(string key) => List(key).Single();
    int[] Lots(string key) => [.. List(key).SelectMany((weight, value) => Enumerable.Repeat(value, weight))];
}
