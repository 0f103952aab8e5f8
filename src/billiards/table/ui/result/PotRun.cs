namespace Billiards;

/// <summary>The lengths of a run of pots that get an effect: a small one, a large one, and that of a cleared table.</summary>
static class PotRun
{
    public const int Shortest = 2, Long = 5, CleanTable = 8;

    public static void ShowNumber(Image image, int pots) => CommonMethod.ChangeSpriteFromAssets(image, $"8ball_combo_num{pots}", true);
}
