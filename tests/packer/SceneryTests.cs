using Engine;
using Engine.Desktop;

namespace Packer.Tests;

/// <summary>
/// A sideways game's screen can be almost as high as wide, and more than three times as wide as high. Its scenery goes on to all edges.
/// </summary>
[Collection("engine")]
public sealed class SceneryTests : IDisposable
{
    /// <summary>Both sides of the highest screen, in design pixels.</summary>
    const int Side = 1280;
    const float Detail = 0.05f;

    static readonly Library library = new([Path.Combine(Sources.Root, "content")]);

    public void Dispose() => Loop.End();

    [Theory]
    [InlineData("zq_day")]
    [InlineData("zq_night")]
    [InlineData("torvax_dusk")]
    [InlineData("torvax_tempest")]
    [InlineData("qw_land_1")]
    [InlineData("qw_land_2")]
    [InlineData("qw_land_3")]
    [InlineData("qw_land_4")]
    [InlineData("wolf-win-noon")]
    public void ALandReachesTheEdgesOfTheHighestScreen(string name)
    {
        var land = library.Sources.Where(s => s.Kind == "atlas").SelectMany(atlas => atlas.Node.Children).Single(of => of["name"] == name);
        var picture = Painters.Paint(land);
        Assert.True(picture.Width >= Side && picture.Height >= Side, $"{picture.Width} x {picture.Height}");

        using var bitmap = Skia.Raster(picture, Detail);
        var lowest = (int)((picture.Height + Side) / 2 * Detail) - 1;
        Assert.All(Enumerable.Range(1, bitmap.Width - 2), x => Assert.Equal(255, bitmap.GetPixel(x, lowest).Alpha));
    }

    [Theory]
    // What covers the game, the part that is shown of it, and a time at which the game must be hidden.
    [InlineData("Wolf_WinStage", "Sky1", 1)]
    [InlineData("Torvax_WinStage", "Sky1", 1)]
    [InlineData("ZQ_WinStage", "Sky1", 8)]
    [InlineData("Torvax_Eff_BaseToFree", null, 1.2f)]
    [InlineData("WQ_Eff_Transition", null, 1.2f)]
    public void NothingOfTheGameShowsBesideWhatCoversIt(string name, string part, float at)
    {
        Native.Install();
        var template = new Assets(library, new Cache(Cache.UsersFolder)).Compile(library.Sources.Single(s => s.Name == name));
        foreach (var (width, height) in new[] { (320, 90), (160, 159) })
        {
            Screen.SetSize(width, height);
            var canvas = new SceneObject("Canvas").Add<Canvas>();
            canvas.Reference = new(1280, 720);
            canvas.Expand = true;
            var cover = Layout.Check(template.Tree, template.Links);
            cover.SetParent(canvas.Object, false);
            cover.Active = true;
            if (part != null)
                cover.Child(part).Active = true;
            for (var time = 0f; time < at; time += 0.05f)
                Loop.Step(0.05f);

            var list = new DrawList();
            Drawing.Fill(list);
            var shot = Snapshot.Take(list, width, height, new Color(0, 1, 0));
            var bare = Enumerable.Range(0, width * height).Count(i => shot.Pixels.AsSpan(i * 4, 3) is [< 30, > 220, < 30]);
            Assert.True(bare == 0, $"{bare} pixels of {width} x {height}");
            Loop.End();
        }
    }
}
