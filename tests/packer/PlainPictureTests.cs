/*
 * Packs lists of pictures that end up as plain files instead of bundles, then reads those files
 * back. One test loads a sheet through its plist and compares single pixels by ColorAt; the other
 * looks at the width in a file's head to see which picture was written.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Packer.Tests;

public class PlainPictureTests : PackerTest
{
    [Fact]
    public void ASheetComesBackAsThePicturesItWasMadeOf()
    {
        Write("packaged/lobby/shop.xml", """
            <pictures sheet="true">
              <Box name="red" size="20,10" color="#FF0000" />
              <Pile name="flag" size="40,20" turned="true">
                <Box size="20,20" color="#00FF00" at="10,10" /><Box size="20,20" color="#0000FF" at="30,10" />
              </Pile>
              <Box name="long" size="900,4" /><Box name="second-row" size="900,4" />
            </pictures>
            """);
        Write("host/heads/list.xml", """<pictures><Box name="face" size="7,9" color="#FF0000" ending=".jpg" /></pictures>""");
        Pack();
        // The decoder and the loaded frames are static, so the finally block puts back the one and
        // clears the other even when an assertion fails.
        var before = Platform.Pictures;
        Platform.Pictures = new SkiaPictures();
        try
        {
            UISpriteFrame.AddPlist(Path.Combine(Out, "program/lobby/shop.plist"));
            var (red, flag) = (UISpriteFrame.GetSprite("red"), UISpriteFrame.GetSprite("flag"));
            // The turned flag, 40 by 20 in the list, comes back as 20 by 40.
            Assert.Equal((new Vector2(20, 10), new Vector2(20, 40)), (red.Size, flag.Size));
            Assert.Equal((false, true), (UISpriteFrame.GetSpriteRotate("red"), UISpriteFrame.GetSpriteRotate("flag")));
            Assert.Equal(["FF0000", "FF0000"], new[] { ColorAt(red, 0.1f, 0.1f), ColorAt(red, 0.9f, 0.9f) });
            // The flag comes back turned clockwise, so its left half is on top.
            Assert.Equal(["00FF00", "0000FF"], new[] { ColorAt(flag, 0.5f, 0.2f), ColorAt(flag, 0.5f, 0.8f) });
            Assert.Equal(7, UISpriteFrame.GetSpriteWithFile(Path.Combine(Out, "host/heads/face.jpg")).Width);
        }
        finally
        {
            UISpriteFrame.Clear();
            Platform.Pictures = before;
        }
    }

    [Fact]
    public void AGameReplacesItsPictureInASharedListAndAChangeOfItComesThrough()
    {
        Write("host/heads/list.xml", """<pictures><Box name="face" size="7,9" color="#FF0000" /></pictures>""");
        Write("frog/packaged/hall.xml", """<pictures replaces="true"><Box name="face" copy="frog" /></pictures>""");
        // Only art.xml changes between the rounds. Width 12 in the second shows that the change
        // passes through the copy in hall.xml into the host's file.
        foreach (var width in new[] { 11, 12 })
        {
            Write("frog/art.xml", $"""<pictures><Box name="frog" size="{width},9" color="#00FF00" /></pictures>""");
            Pack();
            Assert.Equal(width, new PictureHeads().Read(File.ReadAllBytes(Path.Combine(Out, "host/heads/face.png"))).Width);
        }
    }

    /// <summary>
    /// Takes fractions of the sprite from its top left corner, each below 1, and gives the pixel's
    /// red, green and blue in hex. Row and column are cut to whole numbers before the row is
    /// multiplied by the texture's width; a fraction of a row would otherwise shift the column.
    /// </summary>
    static string ColorAt(Sprite sprite, float across, float down)
    {
        var at = ((int)(sprite.Y + sprite.Height * down) * sprite.Texture.Width + (int)(sprite.X + sprite.Width * across)) * 4;
        return Convert.ToHexString(sprite.Texture.Pixels, at, 3);
    }
}
