using System.Buffers.Binary;

namespace Fuzz;

/// <summary>Bundle files. What opens can be read to its end, or says which part is damaged.</summary>
sealed class BundleTarget : Target
{
    public override string Name => "bundles";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        BundleFile.Write("ui/panel", [new PackedAsset("Panel", "text", "Hello"u8.ToArray()), new PackedAsset("Other", "text", "Bye"u8.ToArray())]),
        BundleFile.Write("", []),
    ];

    public override void Read(byte[] input)
    {
        try
        {
            var file = BundleFile.Parse(Fit(input));
            foreach (var (name, _) in file.Assets)
                file.Read(name);
        }
        catch (InvalidDataException)
        {
            // Said so.
        }
    }

    /// <summary>Makes lengths and checksum of the head fit what follows it, or nothing behind them would ever be reached.</summary>
    static byte[] Fit(byte[] input)
    {
        if (input.Length < BundleFile.HeadLength)
            return input;
        input = [.. input];
        BinaryPrimitives.WriteInt64LittleEndian(input.AsSpan(8), input.Length);
        var listed = Math.Clamp(BinaryPrimitives.ReadInt32LittleEndian(input.AsSpan(16)), 0, input.Length - BundleFile.HeadLength);
        BinaryPrimitives.WriteInt32LittleEndian(input.AsSpan(16), listed);
        BinaryPrimitives.WriteUInt32LittleEndian(input.AsSpan(20), BundleFile.Checksum(input.AsSpan(BundleFile.HeadLength, listed)));
        return input;
    }
}
