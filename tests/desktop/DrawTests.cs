namespace Engine.Desktop.Tests;

public class DrawTests
{
    const uint Red = 0xFF0000FF, Green = 0xFF00FF00, Blue = 0xFFFF0000, White = 0xFFFFFFFF;

    [Fact]
    public void ColoursBlendOpaqueTranslucentAndAdditive()
    {
        var picture = new Picture(8, 8)
            .Quad(0, 0, 8, 8, Red)
            .Quad(0, 0, 4, 4, 0x80008000) // half of green
            .Quad(4, 4, 4, 4, 0x00800000) // additive blue
            .Draw();
        Assert.Equal(("FF0000", "7F8000", "FF0080"), (picture[1, 6], picture[1, 1], picture[6, 6]));
    }

    [Fact]
    public void AMaskInAMaskShowsOnlyWhatBothLeaveOpen()
    {
        var round = new Texture(2, 1, [255, 255, 255, 255, 0, 0, 0, 0]); // only its left half is there
        var picture = new Picture(16, 4)
            .Quad(0, 0, 12, 4, White, kind: DrawKind.OpenMask)
            .Quad(0, 0, 16, 4, Red)
            .Quad(4, 0, 16, 4, White, round, kind: DrawKind.OpenMask)
            .Quad(0, 0, 16, 2, Green)
            .Quad(4, 0, 16, 4, White, round, kind: DrawKind.CloseMask)
            .Quad(0, 0, 2, 4, Blue)
            .Quad(0, 0, 12, 4, White, kind: DrawKind.CloseMask)
            .Quad(15, 0, 1, 4, Blue)
            .Draw();
        Assert.Equal(("0000FF", "FF0000", "00FF00", "FF0000"), (picture[1, 1], picture[3, 1], picture[6, 1], picture[6, 3]));
        Assert.Equal(("00FF00", "000000", "0000FF"), (picture[11, 1], picture[13, 1], picture[15, 1]));
    }

    [Fact]
    public void ChangedRowsOfATextureReachTheScreen()
    {
        var texture = new Texture(1, 4, new byte[16]);
        texture.Pixels.AsSpan().Fill(255);
        Assert.Equal("FFFFFF", Strip()[0, 3]);
        texture.Pixels.AsSpan(4, 4).Clear();
        texture.Changed(1, 2);
        var picture = Strip();
        Assert.Equal(("FFFFFF", "000000", "FFFFFF"), (picture[0, 3], picture[0, 2], picture[0, 1]));

        Picture Strip() => new Picture(1, 4).Quad(0, 0, 1, 4, White, texture).Draw();
    }

    [Theory]
    [InlineData('W')]
    [InlineData('奖')]
    public void GlyphsGrowByTheirOutline(int character)
    {
        Native.Install();
        var font = new Font { Bold = true };
        var plain = Platform.Glyphs.Shape(font, character, 40, 0);
        var outline = Platform.Glyphs.Shape(font, character, 40, 4);
        Assert.InRange(outline.Size.X - plain.Size.X, 7, 9);
        var text = char.ConvertFromUtf32(character);
        var picture = new Picture(60, 60).Text(text, 8, 12, 40, 4, Blue).Text(text, 8, 12, 40, 0, White).Draw();
        Assert.InRange(Share("FFFFFF"), 0.1, 0.4);
        Assert.InRange(Share("0000FF"), 0.1, 0.5);
        Assert.InRange(Share("000000"), 0.2, 0.7);

        double Share(string color) => Enumerable.Range(0, 3600).Count(i => picture[i % 60, i / 60] == color) / 3600.0;
    }

    [Fact]
    public void AGlyphStaysValidAfterItsPageIsEvicted()
    {
        Native.Install();
        var font = new Font { Bold = true };
        var old = Platform.Glyphs.Shape(font, 'A', 60, 0);
        // Each of these letters needs more than a twelfth of an atlas page.
        for (var i = 0; i < 150; i++)
            Platform.Glyphs.Shape(font, 0x4E00 + i, 300, 0);
        var fresh = Platform.Glyphs.Shape(font, 'A', 60, 0);
        Assert.NotSame(old.Page, fresh.Page);
        var picture = new Picture(100, 50)
            .Quad(0, 0, 50, 50, White, old.Uv, old.Page)
            .Quad(50, 0, 50, 50, White, fresh.Uv, fresh.Page)
            .Draw();
        for (var y = 0; y < 50; y++)
            for (var x = 0; x < 50; x++)
                Assert.InRange(picture.Red(x, y) - picture.Red(x + 50, y), -4, 4);
    }

    [Fact]
    public void TheMipmapKeepsFineLinesAtAQuarterOfTheSize()
    {
        var texture = new Texture(64, 64, new byte[64 * 64 * 4]);
        for (var i = 0; i < 64 * 64; i += 4)
            texture.Pixels.AsSpan(i * 4, 4).Fill(255);
        var picture = new Picture(16, 16).Quad(0, 0, 16, 16, White, texture).Draw();
        for (var x = 0; x < 16; x++)
            Assert.InRange(picture.Red(x, 8), 50, 80);
    }
}
