using System.IO.Compression;
using MobrixBase.AssetLoad;

namespace Fuzz;

/// <summary>Zip packs. One that is damaged says so, and none writes outside its folder.</summary>
sealed class ZipTarget : Target
{
    readonly string around = Directory.CreateTempSubdirectory("fuzz-").FullName;

    public ZipTarget() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(around, true);

    public override string Name => "zips";

    public override IReadOnlyList<byte[]> Samples { get; } = [Zip("ui/panel", "a"), Zip("../out", "/tmp/x/b"), Zip(
        "ui/", "ui/../..a", "a"), Zip()];

    // For the zip reader and the buffer with which files are copied.
    public override int Room => 512 * 1024;
    public override int ShortRun => 2_000;
    public override int RoomPerByte => 256;

    public override void Read(byte[] input)
    {
        try
        {
            using var zip = new ZipArchive(new MemoryStream(input));
            ZipFiles.Extract(zip, input.Length, around + "/inside", (_, _) => { }, default);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The expected way to refuse an input.
        }
        if (Directory.EnumerateFileSystemEntries(around).Any(path => Path.GetFileName(path) != "inside"))
            throw new InvalidDataException("a file lies outside");
        if (Directory.Exists(around + "/inside"))
            Directory.Delete(around + "/inside", true);
    }

    static byte[] Zip(params string[] names)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var name in names)
            {
                using var entry = zip.CreateEntry(name, name.Length > 3 ? CompressionLevel.Optimal : CompressionLevel.NoCompression).Open();
                if (!name.EndsWith('/'))
                    entry.Write("some text, some text, some text"u8);
            }
        return bytes.ToArray();
    }
}
