using System.Buffers.Binary;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>One asset as it lies in a bundle.</summary>
public sealed record PackedAsset(string Name, string Kind, ReadOnlyMemory<byte> Data);

/// <summary>
/// The file format of bundles: header, directory, data. Header: "HALB", version, total length, length and checksum
/// of the directory. Directory: the bundle's name and content hash, then name, kind, offset, length and checksum of each asset.
/// All numbers are little-endian.
/// </summary>
public sealed class BundleFile
{
    const int Version = 1;
    internal const int VersionOffset = 4, LengthOffset = 8, DirectoryLengthOffset = 16, ChecksumOffset = 20, HeadLength = 24;

    readonly record struct Entry(string Name, string Kind, int Start, int Length, uint Checksum);

    public string Name { get; private init; }

    /// <summary>A hash of the content, 32 hexadecimal digits.</summary>
    public string Identity { get; private init; }

    /// <summary>The file from which the bundle was read, and where it begins in it; null for one that was never in a file.</summary>
    internal string Path { get; private set; }
    internal long Offset { get; private set; }

    readonly List<Entry> assets = [];
    ReadOnlyMemory<byte> data;

    public IEnumerable<(string Name, string Kind)> Assets => assets.Select(a => (a.Name, a.Kind));

    /// <summary>Verifies all checksums; throws <see cref="InvalidDataException"/> when an asset is damaged.</summary>
    public void Check()
    {
        foreach (var asset in assets)
            Read(asset.Name);
    }

    /// <summary>The asset's bytes. Throws <see cref="InvalidDataException"/> when they were damaged.</summary>
    public ReadOnlyMemory<byte> Read(string name)
    {
        var asset = assets.Find(a => a.Name == name);
        if (asset.Name == null)
            throw new InvalidDataException($"there is no '{name}' in it");
        var bytes = data.Slice(asset.Start, asset.Length);
        return Checksum(bytes.Span) == asset.Checksum ? bytes : throw new InvalidDataException($"'{name}' in it is damaged");
    }

    /// <summary>Reads the bundle at that offset in a file. Throws as <see cref="Parse"/> and reading a file do.</summary>
    public static BundleFile Open(string path, long offset)
    {
        using var stream = File.OpenRead(path);
        stream.Position = offset;
        var bytes = new byte[Math.Max(0, stream.Length - offset)];
        stream.ReadExactly(bytes);
        var file = Parse(bytes);
        file.Path = path;
        file.Offset = offset;
        return file;
    }

    /// <summary>
    /// Parses a bundle without copying its bytes. Throws <see cref="InvalidDataException"/> when they are not a complete bundle.
    /// </summary>
    public static BundleFile Parse(ReadOnlyMemory<byte> bytes)
    {
        var head = bytes.Span;
        if (head.Length < HeadLength || !head.StartsWith("HALB"u8))
            throw new InvalidDataException("this is no bundle");
        var version = BinaryPrimitives.ReadInt32LittleEndian(head[VersionOffset..]);
        if (version != Version)
            throw new InvalidDataException($"it has version {version}, and this program reads version {Version}");
        var length = BinaryPrimitives.ReadInt64LittleEndian(head[LengthOffset..]);
        if (length != bytes.Length)
            throw new InvalidDataException($"it has {bytes.Length} bytes in place of {length}");
        var directoryLength = BinaryPrimitives.ReadInt32LittleEndian(head[DirectoryLengthOffset..]);
        if (directoryLength < 0 || directoryLength > bytes.Length - HeadLength)
            throw new InvalidDataException("its directory is damaged");
        var directory = bytes.Slice(HeadLength, directoryLength);
        if (Checksum(directory.Span) != BinaryPrimitives.ReadUInt32LittleEndian(head[ChecksumOffset..]))
            throw new InvalidDataException("its directory is damaged");
        try
        {
            return ReadDirectory(directory, bytes[(HeadLength + directory.Length)..]);
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            throw new InvalidDataException("its directory breaks off");
        }
    }

    static BundleFile ReadDirectory(ReadOnlyMemory<byte> directory, ReadOnlyMemory<byte> data)
    {
        using var reader = NodeBytes.Reader(directory);
        var file = new BundleFile { Name = reader.ReadString(), Identity = reader.ReadString(), data = data };
        var names = new HashSet<string>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var asset = new Entry(
                Name: reader.ReadString(),
                Kind: reader.ReadString(),
                Start: reader.ReadInt32(),
                Length: reader.ReadInt32(),
                Checksum: reader.ReadUInt32());
            if (!names.Add(asset.Name) || asset.Start < 0 || asset.Length < 0 || asset.Start > data.Length - asset.Length)
                throw new InvalidDataException($"its directory is wrong about '{asset.Name}'");
            file.assets.Add(asset);
        }
        return file;
    }

    public static byte[] Write(string name, IReadOnlyList<PackedAsset> assets)
    {
        var directory = WriteDirectory(name, assets);
        var bytes = new byte[HeadLength + directory.Length + assets.Sum(asset => asset.Data.Length)];
        "HALB"u8.CopyTo(bytes);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(VersionOffset), Version);
        BinaryPrimitives.WriteInt64LittleEndian(bytes.AsSpan(LengthOffset), bytes.Length);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(DirectoryLengthOffset), directory.Length);
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(ChecksumOffset), Checksum(directory));
        directory.CopyTo(bytes, HeadLength);
        var at = HeadLength + directory.Length;
        foreach (var asset in assets)
        {
            asset.Data.Span.CopyTo(bytes.AsSpan(at));
            at += asset.Data.Length;
        }
        return bytes;
    }

    static byte[] WriteDirectory(string name, IReadOnlyList<PackedAsset> assets)
    {
        var directory = new MemoryStream();
        using var writer = new BinaryWriter(directory);
        writer.Write(name);
        writer.Write(ContentHash(assets));
        writer.Write(assets.Count);
        var start = 0;
        foreach (var asset in assets)
        {
            writer.Write(asset.Name);
            writer.Write(asset.Kind);
            writer.Write(start);
            writer.Write(asset.Data.Length);
            writer.Write(Checksum(asset.Data.Span));
            start += asset.Data.Length;
        }
        return directory.ToArray();
    }

    static string ContentHash(IReadOnlyList<PackedAsset> assets)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var asset in assets)
        {
            hash.AppendData(Encoding.UTF8.GetBytes($"{asset.Kind}:{asset.Name}:{asset.Data.Length}:"));
            hash.AppendData(asset.Data.Span);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    internal static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        for (; bytes.Length >= 8; bytes = bytes[8..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var one in bytes)
            sum = BitOperations.Crc32C(sum, one);
        return ~sum;
    }
}
