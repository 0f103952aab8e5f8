/*
 * Maps a break's points to a colour and a sound; the colour also completes the names of the badge
 * sprites and glow objects.
 */
using MobrixCommon.Util;

namespace Billiards;

/// <summary>The higher a break, the richer its badge and its sound.</summary>
sealed record BreakBand(int From, string Colour, [ContentName("sound")] string Sound)
{
    public static readonly BreakBand[] All =
    [
        new(0, "blue", "sound_8ball_2combo"),
        new(13, "green", "sound_8ball_5combo"),
        new(25, "yellow", "sound_8ball_cleantable"),
    ];

    /// <summary>
    /// Needs ascending bands: 24 gives green, 25 yellow. Negative points match none and throw, so
    /// callers screen them out.
    /// </summary>
    public static BreakBand Of(int points) => All.Last(band => points >= band.From);

    public void Paint(SceneObject badge)
    {
        CommonMethod.ChangeSpriteFromAssets(badge.Child("combo_bg_1").Get<Image>(), $"snooker_combo_{Colour}_1", true);
        CommonMethod.ChangeSpriteFromAssets(badge.Child("combo_bg_2").Get<Image>(), $"snooker_combo_{Colour}_2", true);
    }
}
