using System.Text;
using System.Xml;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.VO;

namespace Fuzz;

/// <summary>The record of what is installed. A damaged one says so, and what was read can be written and read again.</summary>
sealed class HashStoreTarget : Target
{
    public override string Name => "hash-store";
    public override int Room => 256 * 1024;
    public override int RoomPerByte => 512;

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        Encoding.UTF8.GetBytes("""
            <?xml version="1.0" encoding="utf-8"?>
            <ArrayOfAssetBundleData><AssetBundleData><assetBundleName>a</assetBundleName>
            <assetBundleHash>1</assetBundleHash><assetBundleDone>true</assetBundleDone></AssetBundleData>
            <AssetBundleData><assetBundleName>b &#1; &amp;</assetBundleName></AssetBundleData></ArrayOfAssetBundleData>
            """),
        "<!DOCTYPE a [<!ENTITY b 'bbbbbbbb'>]><ArrayOfAssetBundleData>&b;</ArrayOfAssetBundleData>"u8.ToArray(),
    ];

    public override void Read(byte[] input)
    {
        List<AssetBundleData> records;
        try
        {
            records = AssetFileHash.Read(new MemoryStream(input));
        }
        catch (XmlException)
        {
            return;
        }
        var written = new MemoryStream();
        AssetFileHash.Write(records, written);
        written.Position = 0;
        var again = AssetFileHash.Read(written);
        if (!records.Select(NameAndHash).SequenceEqual(again.Select(NameAndHash)))
            throw new InvalidDataException("records change when they are saved");

        static (string, string) NameAndHash(AssetBundleData record) => (record.assetBundleName, record.assetBundleHash);
    }
}
