/*
 * Checks the registries that find sprites and fonts by name: UISpriteFrame for plist sheets and
 * single pictures, UISpriteAtlas for ready atlases and UIFont for fonts. Sheet writes a plist with
 * its picture into a temporary folder, a test registers it with AddPlist, and the sprites are then
 * looked up or set on an Image. The registries are static, so Clear empties them before and after
 * each test.
 */
using System.Numerics;

namespace Framework.Tests.UiKit;

public sealed class SpriteTests : IDisposable
{
    readonly TempFolder folder = new();

    public SpriteTests() => Clear();

    public void Dispose()
    {
        Clear();
        folder.Dispose();
    }

    static void Clear()
    {
        UISpriteFrame.Clear();
        UISpriteAtlas.Clear();
        UIFont.Clear();
    }

    /// <summary>Frames as "name x,y w,h", with a star before those that lie turned.</summary>
    string Sheet(string name, int format, params string[] frames)
    {
        // Each frame splits at its blanks into name, corner and size. "*num_10.png {50,60}
        // {30,40}" gives the key num_10.png, the frame {{50,60},{30,40}} and rotated true. The
        // picture needs only its header, since its size is read but no pixels.
        var keys = frames.Select(f => f.Split(' ')).Select(f => $$"""
            <key>{{f[0].TrimStart('*')}}</key><dict><key>frame</key><string>{{{f[1]}},{{f[2]}}}</string>
            <key>rotated</key><{{(f[0][0] == '*' ? "true" : "false")}}/></dict>
            """);
        folder.Write(name + ".png", Pictures.Png(512, 1024));
        return folder.Write(name + ".plist", $$"""
            <plist><dict><key>frames</key><dict>{{string.Concat(keys)}}</dict>
            <key>metadata</key><dict><key>format</key><integer>{{format}}</integer>
            <key>size</key><string>{512,1024}</string></dict></dict></plist>
            """);
    }

    static Image Image(float width, float height)
    {
        var image = new SceneObject("image").Add<Image>();
        image.Object.Size = new Vector2(width, height);
        return image;
    }

    [Fact]
    public void ARotatedSpriteIsShownUpright()
    {
        UISpriteFrame.AddPlist(Sheet("coins", 2, "coin.png {10,20} {30,40}", "*num_10.png {50,60} {30,40}", "num_1.jpg.png {90,0} {5,6}"));
        var sprite = UISpriteFrame.GetSprite("num_10");
        // The plist gives the upright size 30x40, but a turned sprite covers 40x30 in the sheet,
        // so width and height change places. The name is registered without its extensions, which
        // is why "num_1.jpg.png" is found as "num_1".
        Assert.Equal((50f, 60f, 40f, 30f), (sprite.X, sprite.Y, sprite.Width, sprite.Height));
        var image = Image(0, 0);
        foreach (var (name, turn, size) in new[]
        {
            ("num_10", 90f, new Vector2(40, 30)),
            ("num_1", 0, new Vector2(5, 6)),
            ("coin", 0, new Vector2(30, 40)),
            ("none", 0, new Vector2(30, 40)),
        })
        {
            // One image goes through all rows, so the order matters: an upright sprite must undo
            // the turn of 90 left by the one before, and the unknown name must leave the coin's
            // turn and size in place.
            UISpriteFrame.SetSprite(name, image, true);
            Assert.Equal((turn, size), (MathF.Round(image.Object.Turn), image.Object.Size));
        }
    }

    [Fact]
    public void EdgesBelongToTheUprightPictureAndStayWithTheSprite()
    {
        UISpriteFrame.AddPlist(Sheet("frames", 1, "*frame.png {0,0} {30,40}", "box.png {0,50} {30,40}"));
        var (frame, box) = (Image(300, 100), Image(300, 100));
        UISpriteFrame.SetSpriteByBorder("frame", frame, 1, 2, 3, 4);
        UISpriteFrame.SetSpriteByBorder("box", box, 1, 2, 3, 4);
        // In a turned sprite the edges move round by one place, 1, 2, 3, 4 becoming 2, 3, 4, 1.
        // The object's size is swapped to 100x300, so that after its turn of 90 it covers the
        // requested 300x100.
        Assert.Equal((new Vector4(2, 3, 4, 1), new Vector2(100, 300), 90),
            (frame.Sprite.Border, frame.Object.Size, MathF.Round(frame.Object.Turn)));
        Assert.Equal((new Vector4(1, 2, 3, 4), new Vector2(300, 100), 0),
            (box.Sprite.Border, box.Object.Size, MathF.Round(box.Object.Turn)));
        Assert.Same(frame.Sprite, UISpriteFrame.GetSprite("frame"));
    }

    [Fact]
    public void ADuplicateNameSkipsOnlyThatSprite()
    {
        var first = Sheet("a", 2, "star.png {0,0} {1,1}");
        var second = Sheet("b", 2, "*star.png {0,0} {2,2}", "moon.png {0,0} {3,3}");
        using var log = new LogLines();
        UISpriteFrame.AddPlist(first);
        UISpriteFrame.AddPlist(second);
        UISpriteFrame.AddPlist(second);
        // Only the second sheet's star is logged. Adding that sheet again is skipped as a whole,
        // or its names would be logged as duplicates too.
        Assert.Single(log.Lines);
        Assert.Equal((1f, 3f, false),
            (UISpriteFrame.GetSprite("star").Width, UISpriteFrame.GetSprite("moon").Width, UISpriteFrame.GetSpriteRotate("star")));

        UISpriteAtlas.AddSpriteAtlas(new Atlas([new Sprite { Name = "star", Width = 1 }]) { Name = "one" });
        UISpriteAtlas.AddSpriteAtlas(new Atlas([new Sprite { Name = "star", Width = 2 }, new Sprite { Name = "moon" }]) { Name = "two" });
        // Without an atlas name the star added first wins; with one, the second atlas still gives
        // its own.
        Assert.Equal((1f, 2f), (UISpriteAtlas.GetSprite("star").Width, UISpriteAtlas.GetSprite("two", "star").Width));
        Assert.NotNull(UISpriteAtlas.GetSprite("moon"));
    }

    [Fact]
    public void WhatCannotBeReadRegistersNothingAndMayComeLater()
    {
        var sheet = Sheet("sheet", 3, "star.png {0,0} {1,1}");
        // Four attempts fail in turn: an unsupported format, a plist that breaks off, a missing
        // file and an unreadable picture. None may mark the sheet as loaded, because a loaded
        // sheet is skipped and the last attempt, with good files at the same path, would then
        // register nothing.
        UISpriteFrame.AddPlist(sheet);
        folder.Write("sheet.plist", "<plist><dict><key>fra");
        UISpriteFrame.AddPlist(sheet);
        UISpriteFrame.AddPlist(folder.Path + "none");
        Assert.False(UISpriteFrame.HasSprite("star"));
        Sheet("sheet", 2, "star.png {0,0} {1,1}");
        folder.Write("sheet.png", "no picture"u8.ToArray());
        UISpriteFrame.AddPlist(folder.Path + "sheet");
        Assert.False(UISpriteFrame.HasSprite("star"));
        Sheet("sheet", 2, "star.png {0,0} {1,1}");
        UISpriteFrame.AddPlist(folder.Path + "sheet");
        Assert.True(UISpriteFrame.HasSprite("star"));
    }

    [Fact]
    public void ASinglePictureIsReadOnce()
    {
        var file = folder.Write("a/icon.png", Pictures.Png(7, 9));
        var icon = UISpriteFrame.GetSpriteWithFile(file);
        File.Delete(file);
        // The file is gone, so the sprite can only come from memory; after Clear the same call
        // finds nothing and returns null.
        Assert.Same(icon, UISpriteFrame.GetSpriteWithFile(file));
        Assert.Equal((7f, 9f), (icon.Width, icon.Height));
        UISpriteFrame.Clear();
        Assert.Null(UISpriteFrame.GetSpriteWithFile(file));
    }

    [Fact]
    public void FontsAreFoundByName()
    {
        var font = new Font { Name = "gold" };
        UIFont.AddFont(font);
        UIFont.AddFont(new Font { Name = "gold" });
        UIFont.AddFont("no font");
        // The first font of a name is kept, and an object that is no font is ignored.
        Assert.Same(font, UIFont.GetFont("gold"));
        Assert.Null(UIFont.GetFont("silver"));
    }
}
