using System.Reflection;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Packer;

namespace Names;

public sealed class NameTests : IDisposable
{
    readonly string content = Directory.CreateTempSubdirectory("names-").FullName;

    static readonly Lazy<Library> library = new(() =>
        new Library(Path.Combine(Sources.Root, "content"), Path.Combine(Sources.Root, "tests/showcase/content")));

    static readonly Lazy<CodeReader> code = new(ReadCode);

    static readonly string[] games = [.. Games.All.Where(Sources.IsChecked)];

    /// <summary>
    /// The games to check; null stands for everything that belongs to no game. A folder that is no game, as in "./check hall", is part of that.
    /// </summary>
    public static TheoryData<string> Checked => [.. games.Length == 1 ? games : games.Append(null)];

    [Theory, Trait("Scope", "Game")]
    [MemberData(nameof(Checked))]
    public void ContentGivesEveryNameThatCodeAsksFor(string game)
    {
        OwnAssemblies.Load();
        var problems = Problems(library.Value, code.Value, game);
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    static List<string> Problems(Library library, CodeReader code, string game)
    {
        var given = new Given(library, game);
        foreach (var made in code.Made.Where(made => game == null || Games.Of(made) == null || Games.Of(made) == game))
            given.AddMade(made.Name);
        var own = code.Asked.FindAll(asked => Games.Of(asked) == game);
        var missing = own.Where(asked => !given.Has(asked) && !IsUnused(asked, given))
            .Select(asked => $"{asked.Place}: no content gives the {asked.Kind} '{asked.Name}'");
        // A scene's code registers all its atlases from one folder.
        var twice =
            from scene in own.Where(asked => asked.Kind == "atlas").GroupBy(asked => Path.GetDirectoryName(asked.Place))
            from sprite in given.SpritesTwice(scene.Select(asked => asked.Name))
            select $"{scene.Key}: several of the atlases that it registers have a sprite '{sprite}'";
        return [.. given.Problems.Concat(missing).Concat(twice).Distinct()];
    }

    static CodeReader ReadCode()
    {
        var reader = new CodeReader();
        var projects = Directory.EnumerateFiles(Path.Combine(Sources.Root, "src"), "*.csproj", SearchOption.AllDirectories);
        foreach (var folder in projects.Select(Path.GetDirectoryName).Append(Path.Combine(Sources.Root, "tests/showcase")))
            if (Path.GetFileName(folder) is not ("engine" or "engine.desktop" or "packer" or "analyzers"))
                reader.ReadProject(folder, Sources.Root);
        return reader;
    }

    /// <summary>A shared script may exist before any layout uses it.</summary>
    static bool IsUnused(Asked asked, Given given) =>
        asked.Place.StartsWith("src/framework/") && asked.Kind != "operation" && asked.Script != null && !given.Uses(asked.Script);

    [Theory]
    [InlineData("wolf", true)]
    [InlineData("common", true)]
    [InlineData("candy", false)]
    public void AGameGetsNoNamesFromAnother(string giver, bool isGiven)
    {
        Write($"{giver}/frog.xml", """<clip name="hop" length="1" />""");
        var wolf = new CodeReader();
        const string text = """class A { void B(Engine.ClipPlayer player) => player.Play("hop"); }""";
        wolf.Read([CSharpSyntaxTree.ParseText(text, path: "src/games/wolf/A.cs")]);
        Assert.Equal(isGiven, Problems(new Library(content), wolf, "wolf") is []);
    }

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
    [InlineData("""other.Get<StateMachine>().SetTrigger("scare")""", true)]
    [InlineData("""other.Get<StateMachine>().SetTrigger("hop")""", false)]
    [InlineData("""other.Get<Skeleton>().Skin = "gold" """, true)]
    [InlineData("""other.Get<Skeleton>().Skin = "cold" """, false)]
    [InlineData("""Later(1, "Ripple")""", true)]
    [InlineData("""Later(1, "Spin")""", false)]
    [InlineData("""other.Call("Rippel")""", false)]
    public void ANameIsLookedForWhereItsKindIsGiven(string call, bool isGiven)
    {
        Write("pond/Panel.xml", """
            <Object>
              <with><Panel /><SoundItems><Items name="click" /></SoundItems></with>
              <Object name="Bar"><Object name="Icon" /></Object><Object name="Cell1" />
            </Object>
            """);
        Write("pond/frog.xml", """<controller><clip name="hop" length="1" /><go to="hop" trigger="scare" /></controller>""");
        Write("pond/fish.xml", """
            <skeleton>
              <part name="a" /><skin name="gold" />
              <animation name="jump"><event time="1" name="splash" /></animation>
            </skeleton>
            """);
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
        var given = new Given(new Library(content));
        Assert.Empty(given.Problems);
        code.Made.ForEach(made => given.AddMade(made.Name));
        Assert.NotEmpty(code.Asked);
        Assert.Equal(isGiven, code.Asked.TrueForAll(given.Has));
    }

    [Fact]
    public void TwoGamesMayHaveScriptsOfOneName()
    {
        foreach (var game in new[] { "one", "two" })
        {
            var source = CSharpSyntaxTree.ParseText($$"""
                [assembly: System.Reflection.AssemblyMetadata("SourceFolder", "src/games/{{game}}")]
                public class TwinPanel : Engine.Script;
                """);
            var built = new MemoryStream();
            CSharpCompilation.Create(game, [source], CodeReader.References, new(OutputKind.DynamicallyLinkedLibrary)).Emit(built);
            Assembly.Load(built.ToArray());
        }
        foreach (var game in new[] { "two", "one" })
        {
            ComponentTypes.Game = game;
            Assert.Equal(game, ComponentTypes.Find("TwinPanel").Assembly.GetName().Name);
        }
    }

    [Fact]
    public void UnknownEventOperationsAndDuplicateSpritesAreFound()
    {
        Write("pond/frog.xml", """<clip><event time="1" name="Croak" /></clip>""");
        Write("pond/plants.xml", """<pictures><Box name="lily" /><Box name="reed" /></pictures>""");
        Write("pond/signs.xml", """<pictures><Box name="lily" /><Box name="arrow" /></pictures>""");
        var given = new Given(new Library(content));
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

    public class Panel : Script
    {
        public void Ripple() { }
    }
}
