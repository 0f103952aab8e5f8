/*
 * Tests AssetUtil in its two roles, as a registry of loaded assets by type number and key, and as
 * a helper for bundle files. The registry is static and shared, so the tests use numbers of their
 * own (5 and 6) and clear it through DestoryAsset, which empties every type.
 */
using MobrixBase.AssetLoad;

namespace Framework.Tests.Assets;

public class AssetUtilTests
{
    [Fact]
    public void TheRegistrySaysWhatIsMissing()
    {
        var panel = new SceneObject("panel");
        var text = new TextAsset([]);
        AssetUtil.SetAsset(5, "", panel);
        AssetUtil.SetAsset(5, "panel", panel);
        AssetUtil.SetAsset(5, "text", text);
        // Setting null does not replace an entry, so the text is still found below.
        AssetUtil.SetAsset(5, "text", null);
        using var log = new LogLines();

        Assert.Same(panel, AssetUtil.GetAsset(5, "panel"));
        Assert.Same(text, AssetUtil.GetAsset(5, "text"));
        Assert.Empty(log.Lines);
        panel.DestroyNow();
        // The entry is still there but its object is destroyed, which has its own message. After
        // DestroyAsset(5) the key is what is missing, and after DestoryAsset the whole type.
        Assert.Null(AssetUtil.GetAsset(5, "panel"));
        AssetUtil.DestroyAsset(5);
        Assert.Null(AssetUtil.GetAsset(5, null));
        AssetUtil.DestoryAsset();
        Assert.Null(AssetUtil.GetAsset(5, "text"));
        Assert.Equal(["AssetUtil GetAsset() asset not exists", "AssetUtil GetAsset() strKey= not exists",
            "AssetUtil GetAsset() iType=5 not exists"], log.Lines);
    }

    [Fact]
    public void ReleasedTemplatesAreDestroyed()
    {
        var (kept, released) = (new SceneObject("kept"), new SceneObject("released"));
        AssetUtil.SetAsset(6, "a", kept);
        // Setting the key again replaces the first object without destroying it. Clearing the
        // registry then destroys just the object it holds at that moment.
        AssetUtil.SetAsset(6, "a", released);
        AssetUtil.DestoryAsset();
        // The variable still holds a reference, so this relies on == treating a destroyed object
        // as null.
        Assert.True(released == null);
        Assert.False(kept == null);
        kept.DestroyNow();
    }

    [Fact]
    public void FilesAndTheirHashes()
    {
        using var folder = new TempFolder();
        AssetUtil.SaveAssetBundle([], folder.Path + "packs/", "ui/a.bundle");
        AssetUtil.GetAssetHash(folder.Path, "packs/ui/a.bundle", out var hash);
        // The MD5 of zero bytes, in small letters. The save also had to create the ui folder.
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", hash);
        AssetUtil.Delete(folder.Path, "packs/ui/a.bundle");
        Assert.False(AssetUtil.Exists(folder.Path, "packs/ui/a.bundle"));
        AssetUtil.GetAssetHash(folder.Path, "packs/ui/a.bundle", out hash);
        // A missing file gives this fixed text instead of an exception or an empty hash.
        Assert.Equal("1111", hash);
    }
}
