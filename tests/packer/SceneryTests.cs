namespace Packer.Tests;

/// <summary>A sideways game's screen can be almost as high as wide, and its land goes on behind the board and the bars.</summary>
public class SceneryTests
{
    /// <summary>Both sides of the highest screen, in design pixels.</summary>
    const int Side = 1280;
    const float Detail = 0.05f;

    static readonly Library library = new([Path.Combine(Sources.Root, "content")]);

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
}
