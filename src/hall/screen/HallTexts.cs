using System.Globalization;
using ProjectBase.Common.Global;
using ProjectBase.Common.Language;

namespace Hall;

/// <summary>The hall's texts in the player's language, which can change at any time.</summary>
static class HallTexts
{
    const int BuiltIn = -1;

    /// <summary>0 Chinese, 1 English, 2 Indonesian. All texts on the screen follow, and the shop's prices.</summary>
    public static void UseLanguage(int language)
    {
        GlobeText.ResetText();
        GlobeText.ReadBaseText($"Configs/Hall/hall_text_{language}", BuiltIn);
        // The services answer games with some of the games' own texts.
        GlobeText.ReadBaseGameText($"Configs/Common/base_text_{language}", BuiltIn);
        ShopProfiles.LoadAssetConfig(App.PackagedFolder, language);
        LanguageFactory.SetLanguage((Language)language);
    }

    public static string Get([ContentName("text")] string key) => GlobeText.GetBaseText(key, key);

    public static string Get([ContentName("text")] string key, params object[] words) =>
        string.Format(CultureInfo.InvariantCulture, Get(key), words);

    public static string Game(int game) => Get("game" + game.ToString(CultureInfo.InvariantCulture));

    public static string Money(long money) => money.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>What a visit won or lost, with its sign.</summary>
    public static string Change(long money) => money < 0 ? "−" + Money(-money) : "+" + Money(money);
}
