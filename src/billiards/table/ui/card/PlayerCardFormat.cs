namespace Billiards;

/// <summary>How a player's card shows its facts, in the lobby and at a table.</summary>
static class PlayerCardFormat
{
    const int Female = 1;

    /// <summary>Both names hold two zero-width spaces.</summary>
    const string Girl = "8ball_grxx_\u200B\u200Bgender_girl", Boy = "8ball_grxx_\u200B\u200Bgender_boy";

    public static void ShowSex(Image image, int sex) => CommonMethod.ChangeSpriteFromAssets(image, sex == Female ? Girl : Boy, true);

    /// <summary>Whole percents, rounded down.</summary>
    public static string WinRate(int wins, int games) => $"{(games < 1 ? 0 : Math.Clamp((int)(wins * 100f / games), 0, 100))}%";

    public static string Labelled(string label, string value) => $"<color=#426DABFF>{label}</color><color=#B86291FF>{value}</color>";
}
