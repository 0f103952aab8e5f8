/*
 * Tests how text tables are parsed and looked up, and how texts and pictures on a screen follow
 * the language. Most tests put a table in the asset registry under type 2, have GlobeText read it
 * with that same number, and compare what the lookups return. One test passes -1 instead, and its
 * tables then come from files in a packaged folder. The tables, the atlas list and the language
 * are shared static state, so the tests depend on clearing the tables and on setting the language
 * they start from.
 */
using System.Numerics;
using MobrixBase.AssetLoad;
using ProjectBase.Common.Global;
using ProjectBase.Common.Language;

namespace Framework.Tests.Data;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// The tables outlive a test instance and a key that is already present keeps its old value, so
    /// leftovers would change the next test's results. They are therefore emptied before and after
    /// each test.
    /// </summary>
    public TextTests() => GlobeText.ResetText();
    public void Dispose() => GlobeText.ResetText();

    static void Asset(string name, string text) => AssetUtil.SetAsset(2, name, new TextAsset(System.Text.Encoding.UTF8.GetBytes(text)));

    [Fact]
    public void ATableKeepsEveryBlank()
    {
        using var log = new LogLines();
        // A line is split at its first equals sign, so a=b=c gives b=c. Blanks around key and
        // value stay, a typed backslash and n become a line break, and a carriage return before
        // the line end is kept. The line without an equals sign yields no entry, while =nobody is
        // stored under the empty key.
        Asset("game_text_1", "a=b=c\n\nno pair\n key = two\\nlines \na=again\nwindows=end\r\n=nobody");
        GlobeText.ReadGameText("game_text_1", 2);
        Assert.Equal(["b=c", " two\nlines ", "end\r", "nobody"],
            new[] { "a", " key ", "windows", "" }.Select(key => GlobeText.GetGameText(key, "")));
        // The second line for key a is logged and dropped, which is why the lookup above still
        // finds b=c.
        Assert.Contains("GlobeText ReadText szFileName=game_text_1 Key=a in g_dicGlobeText", log.Lines);
    }

    [Fact]
    public void WhatIsMissingShowsItsDefaultOrItsKey()
    {
        Asset("base_1", "hello=Hello\nbye=Bye");
        Asset("base_2", "hello=Halo");
        Asset("slots", "hello=Hi\nspin=Spin");
        GlobeText.ReadBaseText("base_1", 2);
        GlobeText.ReadBaseText("base_2", 2);
        GlobeText.ReadBaseGameText("slots", 2);
        Assert.Equal(("Hello", "Spin"), (GlobeText.GetBaseText("hello", "x"), GlobeText.GetBaseGameText("spin", null)));
        // A missing key gives the default, but with an empty or null default the key itself is
        // shown.
        Assert.Equal(("x", "none", "none"),
            (GlobeText.GetBaseText("none", "x"), GlobeText.GetBaseText("none", ""), GlobeText.GetBaseText("none", null)));
        // The base tables do contain hello, so getting the bare key back shows that a game lookup
        // does not fall back on them.
        Assert.Equal("hello", GlobeText.GetGameText("hello", ""));
    }

    [Fact]
    public void ListsCountTheirLinesFromOne()
    {
        Asset("list", "one\n\n three ");
        // Element 0 holds the list's own name, which puts the first line at index 1. Blank lines
        // keep their place, so index 2 is empty and " three " is at 3.
        Assert.Equal(["list", "one", "", " three "], GlobeText.ReadListText("list", 2));
    }

    [Fact]
    public void AnUnreadableTableIsOneErrorAndChangesNothing()
    {
        using var folder = new TempFolder();
        using var packaged = new Packaged(folder.Path);
        folder.Write("Configs/empty.txt", "");
        using var log = new LogLines();
        GlobeText.ReadBaseText("Configs/none", -1);
        GlobeText.ReadBaseText("Configs/empty", -1);
        // A missing file and an empty one have different messages, one line each, and neither
        // throws.
        Assert.Equal(["GlobeText ReadDicText szFileName=Configs/none textAsset == null",
            "GlobeText ReadDicText szFileName=Configs/empty strAssetText == null || strAssetText.Length == 0"], log.Lines);
        folder.Write("Configs/base.txt", "a=b");
        GlobeText.ReadBaseText("Configs/base", -1);
        Assert.Equal("b", GlobeText.GetBaseText("a", ""));
    }

    sealed class LanguageListener : Component, ILanguageTextInterface, ILanguageSettingInterface
    {
        public readonly List<string> Heard = [];
        public void SetLanguageText(Language eLanguage) => Heard.Add($"text {eLanguage}");
        public void SetLanguageSetting(Language eLanguage) => Heard.Add($"setting {eLanguage}");
    }

    [Fact]
    public void ListenersGetTheLanguageAtOnceAndUntilTheyAreDestroyed()
    {
        LanguageFactory.SetLanguage(Language.id);
        var listener = new SceneObject("follower").Add<LanguageListener>();
        LanguageFactory.RegisterLanguageText(listener);
        LanguageFactory.RegisterLanguageSetting(listener);
        LanguageFactory.SetLanguage(Language.zh_CN);
        listener.Object.DestroyNow();
        LanguageFactory.SetLanguage(Language.en);
        // Registering calls the listener at once with the current language, id. On a change,
        // settings are told before texts, although the text was registered first. Nothing arrives
        // for en because the object was destroyed before.
        Assert.Equal(["text id", "setting id", "setting zh_CN", "text zh_CN"], listener.Heard);
    }

    [Fact]
    public void TextsAndPicturesOnTheScreenFollowTheLanguage()
    {
        Asset("game_1", "title=Shop");
        GlobeText.ReadGameText("game_1", 2);
        UISpriteAtlas.Clear();
        UISpriteAtlas.AddSpriteAtlas(new Atlas([new Sprite { Name = "word", Width = 30, Height = 12 }]) { Name = "words_1" });
        // The screen stays inactive while it is built, so that keys and names are set before
        // activation makes the components look them up.
        var screen = new SceneObject("screen") { Active = false };
        var title = new SceneObject("title", screen).Add<Text>();
        title.Object.Add<LanguageText>().mKey = "title";
        var button = new SceneObject("button", screen).Add<Text>();
        button.Text = "as it was";
        // Without a key, this component leaves the text of its button alone.
        var follows = button.Object.Add<LanguageText>();
        var word = new SceneObject("word", screen).Add<Image>();
        word.Object.Add<LanguageImage>().mName = "word";
        screen.Active = true;
        Assert.Equal(("Shop", "as it was", new Vector2(30, 12)), (title.Text, button.Text, word.Object.Size));

        // The game table has title=Shop, but mBase turns the lookup to the base tables, which are
        // empty here. mValue then serves as the default, and the change of language triggers the
        // new lookup.
        follows.mKey = "title";
        follows.mValue = "Store";
        follows.mBase = true;
        LanguageFactory.SetLanguage(Language.id);
        Assert.Equal("Store", button.Text);
        screen.DestroyNow();
        UISpriteAtlas.Clear();
    }
}
