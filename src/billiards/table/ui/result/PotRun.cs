namespace Billiards;

/// <summary>Runs of pots that are honoured: from two on, more from five on, and most of all the whole table in one visit.</summary>
static class PotRun
{
    public const int Shortest = 2, Long = 5, CleanTable = 8;

    public static void ShowNumber(Image image, int pots) => CommonMethod.ChangeSpriteFromAssets(image, $"8ball_combo_num{pots}", true);
}
