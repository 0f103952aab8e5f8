using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The fish that the server awarded in this bonus, and how they are shown.</summary>
static class FishCatch
{
    /// <summary>In the server's order.</summary>
    public static List<int> Kinds => [.. Player.iFishGroup.Where(kind => kind > 0)];

    public static long ValueOf(int kind) => VZ_FishProfiles.GetFishGoldValue(kind) * Player.GetBetMultiple();

    /// <summary>The gold fish has a label of its own; the shark has none.</summary>
    public static void ShowValue(int kind, Text plain, Text gold)
    {
        plain.Text = gold.Text = "+" + MoneyText(ValueOf(kind));
        plain.Object.Active = kind < VZ_FishProfiles.GoldFish;
        gold.Object.Active = kind == VZ_FishProfiles.GoldFish;
    }

    public static void ShowPicture(int kind, Image image)
    {
        image.Sprite = UISpriteAtlas.GetSprite($"cha_fish_0{kind}");
        image.SetNativeSize();
    }
}
