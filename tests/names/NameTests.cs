using Microsoft.CodeAnalysis.CSharp;

namespace Names;

public sealed class NameTests : IDisposable
{
    readonly string content = Directory.CreateTempSubdirectory("names-").FullName;

    [Fact, Trait("Scope", "Game")]
    public void ContentGivesEveryNameThatCodeAsksFor()
    {
        OwnAssemblies.Load();
        var given = new Given(Path.Combine(Sources.Root, "content"), Path.Combine(Sources.Root, "tests/showcase/content"));
        var code = new CodeReader();
        foreach (var project in Directory.EnumerateFiles(Path.Combine(Sources.Root, "src"), "*.csproj", SearchOption.AllDirectories).Append(Path.Combine(Sources.Root, "tests/showcase/Showcase.csproj")))
            if (File.Exists(project) && Path.GetFileName(Path.GetDirectoryName(project)) is not ("engine" or "engine.desktop" or "packer" or "analyzers"))
                code.ReadProject(Path.GetDirectoryName(project), Sources.Root);
        foreach (var name in code.Made)
            given.AddMade(name);
        var missing = code.Asked.Where(asked => !given.Has(asked) && !IsUnused(asked, given)).Select(asked => $"{asked.Place}: no content gives the {asked.Kind} '{asked.Name}'");
        // What a scene registers is said in one folder.
        var twice = code.Asked.Where(asked => asked.Kind == "atlas").GroupBy(asked => Path.GetDirectoryName(asked.Place))
            .SelectMany(scene => given.SpritesTwice(scene.Select(asked => asked.Name)).Select(sprite => $"{scene.Key}: several of the atlases that it registers have a sprite '{sprite}'"));
        var problems = given.Problems.Concat(missing).Concat(twice).Distinct().ToList();
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>What all games share may be there before the first of them puts it on an object.</summary>
    static bool IsUnused(Asked asked, Given given) => asked.Place.StartsWith("src/framework/") && asked.Script != null && !given.Uses(asked.Script);

    [Theory]
    [InlineData("""Object.Child("Bar/Icon")""", true)]
    [InlineData("""Object.Child("Bar/Ikon")""", false)]
    [InlineData("""Object.Child("Icon")""", false)]
    [InlineData("""other.Child("Icon")""", true)]
    [InlineData("""Object.Child("Cell" + n)""", true)]
    [InlineData("""Object.Child($"Sell{n}")""", false)]
    [InlineData("""Object.Child(n > 1 ? "Bar" : "Baz")""", false)]
    [InlineData("""SceneObject.Find("Pool")""", true)]
    [InlineData("""SceneObject.Find("Pond")""", false)]
    [InlineData("""Scenes.Load(Start)""", true)]
    [InlineData("""Scenes.Load(Start + "er")""", false)]
    [InlineData("""other.Get<StateMachine>().Play("hop")""", true)]
    [InlineData("""other.Get<StateMachine>().Play("hope")""", false)]
    [InlineData("""SoundItems.Current.Play("click")""", true)]
    [InlineData("""SoundItems.Current.Play("clack")""", false)]
    [InlineData("""Hear = e => e.Name == "splash" """, true)]
    [InlineData("""Hear = e => e.Name is "splash" or "flash" """, false)]
    [InlineData("""Hear = e => e.Name switch { "flash" => true, _ => false }""", false)]
    public void ANameIsLookedForWhereItsKindIsGiven(string call, bool isGiven)
    {
        Write("pond/Panel.xml", """
            <Object>
              <with><Panel /><SoundItems><Items name="click" /></SoundItems></with>
              <Object name="Bar"><Object name="Icon" /></Object><Object name="Cell1" />
            </Object>
            """);
        Write("pond/frog.xml", """<controller><clip name="hop" length="1" /></controller>""");
        Write("pond/fish.xml", """<skeleton><part name="a" /><animation name="jump"><event time="1" name="splash" /></animation></skeleton>""");
        Write("scenes/Lobby.xml", "<scene><Object /></scene>");
        var code = new CodeReader();
        code.Read([CSharpSyntaxTree.ParseText($$"""
            using Engine;
            class Panel : Script
            {
                const string Start = "Lobby";
                readonly SceneObject pool = new SceneObject("Pool");
                System.Func<ClipEvent, bool> Hear;
                object Ask(SceneObject other, int n) { {{call}}; return null; }
            }
            """)]);
        var given = new Given(content);
        Assert.Empty(given.Problems);
        code.Made.ToList().ForEach(name => given.AddMade(name));
        Assert.NotEmpty(code.Asked);
        Assert.Equal(isGiven, code.Asked.TrueForAll(given.Has));
    }

    [Fact]
    public void WhatFilesSayToCodeAndToEachOtherFits()
    {
        Write("pond/frog.xml", """<clip><event time="1" name="Croak" /></clip>""");
        Write("pond/plants.xml", """<pictures><Box name="lily" /><Box name="reed" /></pictures>""");
        Write("pond/signs.xml", """<pictures><Box name="lily" /><Box name="arrow" /></pictures>""");
        var given = new Given(content);
        Assert.EndsWith("frog.xml(1): no script has the operation 'Croak' that this event calls", Assert.Single(given.Problems));
        Assert.Equal(["lily"], given.SpritesTwice(["plants", "signs", "plants"]));
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllText(path, text);
    }

    public void Dispose() => Directory.Delete(content, true);

    public class Panel : Script;
}
