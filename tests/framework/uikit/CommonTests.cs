/*
 * Tests the shared UI helpers: money and name texts, compression, sprite lookup, sorting orders,
 * and list, array and enum label tools. Atlases, assets and scene objects live in static stores,
 * so Dispose empties them after each test to keep one test's sprites from being found by the next.
 * Most checks compare whole arrays or tuples, so that one assertion covers several cases.
 */
using MobrixBase.AssetLoad;

namespace Framework.Tests.UiKit;

public sealed class CommonTests : IDisposable
{
    public void Dispose()
    {
        UISpriteAtlas.Clear();
        AssetUtil.DestoryAsset();
        Loop.End();
    }

    /// <summary>
    /// The columns after the amount are types 0, 2, 33 and 1. Type 33 keeps three digits in all, so
    /// 12345 gives 12.3K and -1204 gives -1.20K, whereas type 0 keeps up to two decimals and drops
    /// closing zeros.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999", "999", "999")]
    [InlineData(1000, "1K", "1K", "1.00K", "1,000")]
    [InlineData(1034, "1.03K", "1K", "1.03K", "1,034")]
    [InlineData(1999, "1.99K", "1K", "1.99K", "1,999")]
    [InlineData(12345, "12.34K", "12K", "12.3K", "12,345")]
    [InlineData(123400789, "123.4M", "123M", "123M", "123,400,789")]
    [InlineData(-1204, "-1.2K", "-1K", "-1.20K", "-1,204")]
    [InlineData(long.MinValue, "-9.22MT", "-9MT", "-9.22MT", "-9,223,372,036,854,775,808")]
    public void MoneyIsCutAndNeverRoundedUp(long money, string two, string none, string three, string grouped)
    {
        Assert.Equal([two, none, three, grouped], new[] { 0, 2, 33, 1 }.Select(type => CommonMethod.MoneyString(money, type)));
        Assert.Equal((grouped.Replace(',', '.'), $"{money}"), (CommonMethod.MoneyString(money, 4), CommonMethod.MoneyString(money, 7)));
    }

    [Fact]
    public void NamesAndNumbersOfPlayersAreHidden()
    {
        // Just the first word of a name stays, and a blank or null name becomes seven stars.
        Assert.Equal(["Ann", "*******", "*******"], new[] { "  Ann Lee", " \t ", null }.Select(CommonMethod.GetHideNickName));
        // The last four digits stay and stars fill the text up to eight characters, so 12 gets six
        // stars.
        Assert.Equal(["****2345", "******12", "****1234"], new[] { 12345, 12, 1234 }.Select(CommonMethod.GetHideIDString));
    }

    [Fact]
    public void CompressedBytesRoundTrip()
    {
        foreach (var length in new[] { 0, 1, 100_000 })
        {
            var data = Enumerable.Range(0, length).Select(i => (byte)(i * i)).ToArray();
            var block = CommonMethod.CompressBytes(data);
            // These ten bytes are the gzip header. Its time field is zero, so the header does not
            // depend on when the data was packed.
            Assert.Equal([0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 3], block[..10]);
            Assert.Equal(data, CommonMethod.DecompressBytes(block));
        }
    }

    [Fact]
    public void ABrokenBlockIsDropped()
    {
        var block = CommonMethod.CompressBytes(new byte[5000]);
        // A gzip block ends with a four-byte checksum and a four-byte length, low byte first. The
        // cases are: no data, junk, a cut-off end, a wrong first byte, two wrong lengths, a wrong
        // checksum, and a length of 16 for 5000 bytes.
        byte[][] broken = [[], [1, 2, 3], block[..^9], With(0, 0), With(^1, 0xFF),
            With(^4, 1), With(^8, 1), [.. block[..^4], 0x10, 0, 0, 0]];
        Assert.All(broken, bytes => Assert.Null(CommonMethod.DecompressBytes(bytes)));

        byte[] With(Index at, byte value)
        {
            var changed = block.ToArray();
            changed[at] ^= value;
            // XOR with 0 changes nothing, so the value 0 is used to mean that the byte is cleared.
            if (value == 0)
                changed[at] = 0;
            return changed;
        }
    }

    [Fact]
    public void ASpriteIsFoundWhereverItsNameIsKnown()
    {
        var image = new SceneObject("image").Add<Image>();
        UISpriteAtlas.AddSpriteAtlas(new Atlas([new Sprite { Name = "star", Width = 3, Height = 4 }]) { Name = "atlas" });
        CacheManage.GetInstance().AddCache("cached", new Texture(5, 6));
        AssetUtil.SetAsset(2, "texture", new Texture(7, 8));
        AssetUtil.SetAsset(2, "sprite", new Sprite { Width = 9, Height = 10 });
        AssetUtil.SetAsset(2, "text", "text");
        // The order of the rows matters. "text" is an asset but no picture and "none" is unknown,
        // so both must leave the 9 by 10 sprite of the row before them.
        foreach (var (name, width, height) in new[]
        {
            ("star", 3, 4),
            ("cached", 5, 6),
            ("texture", 7, 8),
            ("sprite", 9, 10),
            ("text", 9, 10),
            ("none", 9, 10),
        })
        {
            CommonMethod.ChangeSpriteFromAssets(image, name, true);
            Assert.Equal((width, height), ((int)image.Object.Size.X, (int)image.Object.Size.Y));
        }
        // With false the sprite changes to the 3 wide star, but the object keeps its width of 9.
        CommonMethod.ChangeSpriteFromAssets(image, "star", false);
        Assert.Equal((3f, 9f), (image.Sprite.Width, image.Object.Size.X));
        AssetUtil.DestoryAsset();
        // The texture is held by CacheManage too, so it outlives the assets.
        Assert.NotNull(CacheManage.GetInstance().GetCache<Texture>("texture"));
    }

    [Fact]
    public void ATreeIsLiftedAboveItsParentsCanvas()
    {
        var root = new SceneObject("root");
        root.Add<Canvas>().Order = 10;
        var panel = new SceneObject("panel", root);
        // The effect sits under an inactive row, which must not hide it from the search.
        var effect = new SceneObject("effect", new SceneObject("row", panel) { Active = false }).Add<SortingOrder>();
        effect.Order = 2;
        CommonMethod.AjustOrder(panel);
        CommonMethod.AjustOrder(root);
        CommonMethod.AjustOrder(panel.Children[0]);
        // The effect's own 2 is added to the canvas order 10 once, however often the tree or a
        // part of it is adjusted.
        Assert.Equal((10, 12), (root.Get<Canvas>().Order, effect.Order));
        CommonMethod.AjustOrder(root, 5);
        Assert.Equal((15, 17), (root.Get<Canvas>().Order, effect.Order));
    }

    enum Room
    {
        [EnumLabel("Beginners")] First,
        Second,
    }

    [Fact]
    public void ListsArraysAndLabels()
    {
        var list = Enumerable.Range(0, 50).ToList();
        var sorted = ListUtil.RandomSort(list);
        // The first item always ends up last, and the other 49 are shuffled. The check below
        // leaves the last one out, and a chance match of 49 items is practically impossible.
        Assert.Equal(0, sorted[^1]);
        Assert.Equal(list, sorted.Order());
        Assert.NotEqual(list[1..], sorted[..^1]);

        int[] array = null;
        ArrayHelper.AddArrayElement(ref array, 5);
        // Without a value the default is added, so the array is 5, 0, 7 before the deletions.
        // Index 3 is out of range and only logs; index 1 removes the 0.
        ArrayHelper.AddArrayElement(ref array);
        Assert.Equal(7, ArrayHelper.AddArrayElement(ref array, 7));
        using var log = new LogLines();
        ArrayHelper.DeleteArrayElement(ref array, 3);
        ArrayHelper.DeleteArrayElement(ref array, 1);
        Assert.Equal([5, 7], array);
        Assert.Equal(["invalid index in DeleteArrayElement: 3"], log.Lines);

        Assert.Equal(["Beginners", "", ""],
            new[] { Room.First, Room.Second, (Room)9 }.Select(room => EnumLabelAttribute.GetEnumLabel(room)));
    }
}
