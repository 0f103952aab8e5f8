/*
 * Checks the shipped configuration against itself: texts and shops must agree between the three
 * languages, and the profiles must load. `packaged` points the program at the repository's real
 * content folder for the length of a test. A failure here may therefore come from an edited data
 * file and not from code.
 */
using System.Text.RegularExpressions;
using ProjectBase.Common.Global;

namespace Framework.Tests.Data;

/// <summary>The files that ship with the module, as they are.</summary>
public sealed class PackagedFileTests : IDisposable
{
    readonly Packaged packaged = new(Path.Combine(Sources.Root, "content/packaged"));

    public void Dispose() => packaged.Dispose();

    /// <summary>
    /// These are the parts of a product that must not depend on the language; names and
    /// descriptions are left out, and of the wallets just the number counts.
    /// </summary>
    static (int, string, string, string, int) Offer(ProductInfo product) =>
        (product.iID, product.szChargeID, product.szPrice, product.szGetMoney, product.vcEWalletCZID.Count);

    static Dictionary<string, string> BaseTexts(int language) => GlobeText.ReadDicText($"Configs/Common/base_text_{language}", -1);

    [Fact]
    public void EveryLanguageHasEveryBaseTextWithItsPlaceholders()
    {
        using var log = new LogLines();
        var english = BaseTexts(1);
        Assert.Empty(Enum.GetNames<Tips>().Except(english.Keys));
        // The sequences are compared in order, so the keys must stand in the same order in the
        // three files.
        foreach (var other in new[] { BaseTexts(0), BaseTexts(2) })
            Assert.Equal(english.Select(Shape), other.Select(Shape));
        Assert.DoesNotContain(log.Lines, line => line.Contains("Key="));

        // Reduces a text to its key, its placeholders and a blank at either end: " {0} won" leaves
        // the blank and "{0}". Placeholders must keep their order too.
        static string Shape(KeyValuePair<string, string> text) => text.Key + string.Concat(Regex.Matches(text.Value, @"\{\d\}|^\s|\s$"));
    }

    [Fact]
    public void TheShopsSellTheSameInEveryLanguage()
    {
        var shops = new[] { 0, 1, 2 }.Select(language =>
        {
            // Each load refills static lists, so the products are copied with `ToList` before the
            // next language is loaded.
            ShopProfiles.LoadAssetConfig("", language);
            return new[] { 0, 1, 2 }.SelectMany(ShopProfiles.GetChargeInfo).Where(product => product.szChargeID != "").ToList();
        }).ToList();
        Assert.Equal(7 + 7 + 4, shops[1].Count);
        foreach (var shop in shops)
            Assert.Equal(shops[1].Select(Offer), shop.Select(Offer));
    }

    [Fact]
    public void ThePackagedProfilesLoad()
    {
        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig("");
        Assert.True(ServerProfiles.GetResourceURL().Length > 10);
        AgentProfiles.LoadResourceConfig();
        ServerProfiles.LoadResourceConfig();
        Assert.True(AgentProfiles.IsTest());
        Assert.NotEqual("", ServerProfiles.GetHttpURL());
    }
}
