/*
 * Tests the XML file in which AssetFileHash records the hash and state of each asset bundle.
 * Records are changed in memory and reach the file with SaveAssetBundleData, so the tests open the
 * file afresh to see what was really stored. They cover two open instances that share a file,
 * records with missing fields, and a file that cannot be parsed.
 */
using MobrixBase.AssetLoad;

namespace Framework.Tests.Assets;

public class AssetFileHashTests
{
    [Fact]
    public void TwoLoadsThatShareAFileKeepEachOthersRecords()
    {
        using var folder = new TempFolder();
        // Both are opened before either saves, so neither knows the other's record. Saving has to
        // merge with what the file holds by then, or c would wipe out the first record. The
        // repeated save must not lose it either.
        var (one, other) = (Open(), Open());
        one.SetAssetBundleData("a & <b>\u0001", "1");
        other.SetAssetBundleData("c", "2");
        one.SaveAssetBundleData();
        other.SaveAssetBundleData();
        other.SaveAssetBundleData();
        // An unknown name gives a record with an empty hash, not null.
        Assert.Equal(("1", "2", ""),
            (Open().GetAssetBundleData("a & <b>\u0001").assetBundleHash, Open().GetAssetBundleData("c").assetBundleHash,
            Open().GetAssetBundleData("d").assetBundleHash));

        AssetFileHash Open() => AssetFileHash.OpenAssetBundleData(folder.Path, "hashes");
    }

    [Fact]
    public void FieldsThatAreMissingHaveTheirDefaultsAndABrokenFileIsEmpty()
    {
        using var folder = new TempFolder();
        // Both records are called a and the first one wins: hash 1 and done true. It has no
        // manifest fields, so these read as an empty string and false.
        folder.Write("hashes", """
            <?xml version="1.0" encoding="utf-8"?>
            <ArrayOfAssetBundleData xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance">
              <AssetBundleData>
                <assetBundleName>a</assetBundleName><assetBundleHash>1</assetBundleHash><assetBundleDone>true</assetBundleDone>
              </AssetBundleData>
              <AssetBundleData><assetBundleName>a</assetBundleName><assetBundleHash>2</assetBundleHash></AssetBundleData>
            </ArrayOfAssetBundleData>
            """);
        var read = AssetFileHash.OpenAssetBundleData(folder.Path, "hashes").GetAssetBundleData("a");
        Assert.Equal(("1", "", true, false),
            (read.assetBundleHash, read.assetBundleManifest, read.assetBundleDone, read.assetBundleManifestDone));
        // Text that breaks off inside a tag counts as a file without records, and opening it does
        // not throw.
        folder.Write("hashes", "<ArrayOfAssetBundleData><Asset");
        Assert.Equal("", AssetFileHash.OpenAssetBundleData(folder.Path, "hashes").GetAssetBundleData("a").assetBundleHash);
    }
}
