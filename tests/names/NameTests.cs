using System.Reflection;
using Microsoft.CodeAnalysis.CSharp;

namespace Names;

public class NameTests
{
    static readonly string root = FindRoot();

    static string FindRoot()
    {
        var at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "GameHall.slnx")))
            at = Path.GetDirectoryName(at);
        return at;
    }

    [Fact]
    public void Content_gives_every_name_that_code_asks_for()
    {
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory, "*.dll"))
            if (AssemblyName.GetAssemblyName(file) is { } name && IsOurs(file))
                Assembly.Load(name);
        var given = new Given(Path.Combine(root, "content"), Path.Combine(root, "tests/showcase/content"));
        var code = new CodeReader();
        foreach (var project in Directory.EnumerateFiles(Path.Combine(root, "src"), "*.csproj", SearchOption.AllDirectories).Append(Path.Combine(root, "tests/showcase/Showcase.csproj")))
            if (File.Exists(project) && Path.GetFileName(Path.GetDirectoryName(project)) is not ("engine" or "engine.desktop" or "packer" or "analyzers"))
                code.ReadProject(Path.GetDirectoryName(project), root);
        foreach (var name in code.Made)
            given.AddMade(name);
        var missing = code.Asked.Where(asked => !given.Has(asked)).Select(asked => $"{asked.Place}: no content gives the {asked.Kind} '{asked.Name}'");
        Assert.True(!given.Problems.Concat(missing).Any(), string.Join('\n', given.Problems.Concat(missing).Distinct()));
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
    public void A_name_is_looked_for_where_its_kind_is_given(string call, bool isGiven)
    {
        var content = Directory.CreateTempSubdirectory("names-").FullName;
        try
        {
            Write("kit/Panel.xml", """
                <Object>
                  <with><Panel /><SoundItems><Items name="click" /></SoundItems></with>
                  <Object name="Bar"><Object name="Icon" /></Object><Object name="Cell1" />
                </Object>
                """);
            Write("kit/frog.xml", """<controller><clip name="hop" length="1" /></controller>""");
            Write("scenes/Lobby.xml", "<scene><Object /></scene>");
            var code = new CodeReader();
            code.Read([CSharpSyntaxTree.ParseText($$"""
                using Engine;
                class Panel : Script
                {
                    const string Start = "Lobby";
                    readonly SceneObject pool = new SceneObject("Pool");
                    object Ask(SceneObject other, int n) { {{call}}; return null; }
                }
                """)]);
            var given = new Given(content);
            Assert.Empty(given.Problems);
            code.Made.ToList().ForEach(name => given.AddMade(name));
            Assert.NotEmpty(code.Asked);
            Assert.Equal(isGiven, code.Asked.TrueForAll(given.Has));
        }
        finally
        {
            Directory.Delete(content, true);
        }

        void Write(string file, string text)
        {
            var path = Path.Combine(content, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            File.WriteAllText(path, text);
        }
    }

    public class Panel : Script;

    /// <summary>Built here from a project of our own, as its symbols show.</summary>
    static bool IsOurs(string file) => File.Exists(Path.ChangeExtension(file, ".pdb"));
}
