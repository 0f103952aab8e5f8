using System.IO.Compression;
using System.IO.Hashing;

namespace MobrixBase.AssetLoad;

/// <summary>Takes all files out of a zip. Each takes its place only when it is whole; the first thing that is wrong ends the work.</summary>
static class ZipFiles
{
    /// <summary>No pack of ours shrinks to less than a hundredth, save small ones; one that does would fill the disk.</summary>
    const long MostGrowth = 100, AlwaysAllowed = 16 * 1024 * 1024;

    /// <param name="packed">The zip's own length.</param>
    /// <param name="progress">Hears the bytes done and in all of the file in work.</param>
    public static void Extract(ZipArchive zip, long packed, string folder, Action<long, long> progress, CancellationToken stop)
    {
        if (zip.Entries.Sum(entry => entry.Length) > Math.Max(AlwaysAllowed, packed * MostGrowth))
            throw new InvalidDataException("it would grow beyond measure");
        var piece = new byte[64 * 1024];
        foreach (var entry in zip.Entries)
        {
            var path = SafeFile.Inside(folder, entry.FullName) ?? throw new InvalidDataException($"'{entry.FullName}' leads out of its folder");
            if (entry.FullName.EndsWith('/'))
                Directory.CreateDirectory(path);
            else
                SafeFile.Write(path, to => Extract(entry, to, piece, progress, stop));
        }
    }

    static void Extract(ZipArchiveEntry entry, Stream to, byte[] piece, Action<long, long> progress, CancellationToken stop)
    {
        using var from = entry.Open();
        var checksum = new Crc32();
        long done = 0;
        for (int count; (count = from.Read(piece)) > 0;)
        {
            stop.ThrowIfCancellationRequested();
            done += count;
            if (done > entry.Length)
                break;
            to.Write(piece, 0, count);
            checksum.Append(piece.AsSpan(0, count));
            progress(done, entry.Length);
        }
        if (done != entry.Length || checksum.GetCurrentHashAsUInt32() != entry.Crc32)
            throw new InvalidDataException($"'{entry.FullName}' is damaged");
    }
}
