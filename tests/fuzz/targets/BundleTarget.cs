using System.Buffers.Binary;

namespace Fuzz;

/// <summary>Bundle files. What opens can be read to its end, or says which part is damaged.</summary>
sealed class BundleTarget : Target
{
    public override string Name => "bundles";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        BundleFile.Write(
            "ui/panel", [new PackedAsset("Panel", "text", "Hello"u8.ToArray()), new PackedAsset("Other", "text", "Bye"u8.ToArray())]),
        BundleFile.Write("", []),
    ];

    public override void Read(byte[] input)
    {
        try
        {
            var file = BundleFile.Parse(RepairHeader(input));
            foreach (var (name, _) in file.Assets)
                file.Read(name);
        }
        catch (InvalidDataException)
        {
            // The expected way to refuse an input.
        }
    }

    /// <summary>Repairs the header's lengths and checksum, or the parser would never get past them.</summary>
    static byte[] RepairHeader(byte[] input)
    {
        if (input.Length < BundleFile.HeadLength)
            return input;
        input = [.. input];
        var header = input.AsSpan(0, BundleFile.HeadLength);
        var body = input.AsSpan(BundleFile.HeadLength);
        var directoryLength = BinaryPrimitives.ReadInt32LittleEndian(header[BundleFile.DirectoryLengthOffset..]);
        var directory = body[..Math.Clamp(directoryLength, 0, body.Length)];
        BinaryPrimitives.WriteInt64LittleEndian(header[BundleFile.LengthOffset..], input.Length);
        BinaryPrimitives.WriteInt32LittleEndian(header[BundleFile.DirectoryLengthOffset..], directory.Length);
        BinaryPrimitives.WriteUInt32LittleEndian(header[BundleFile.ChecksumOffset..], BundleFile.Checksum(directory));
        return input;
    }
}
