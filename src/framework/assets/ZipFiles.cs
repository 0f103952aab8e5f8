using System.IO.Compression;
using System.IO.Hashing;

namespace MobrixBase.AssetLoad;

/// <summary>Extracts a zip. Each file is moved into place only when complete; the first error ends the extraction.</summary>
static class ZipFiles
{
    /// <summary>Guards against zip bombs: only small packs compress to less than a hundredth.</summary>
    const long MaxCompressionRatio = 100, AlwaysAllowed = 16 * 1024 * 1024;

    /// <param name="packed">The zip's own length.</param>
    /// <param name="progress">Gets the bytes done and total of the current entry.</param>
    public static void Extract(ZipArchive zip, long packed, string folder, Action<long, long> progress, CancellationToken stop)
    {
        if (zip.Entries.Sum(entry => entry.Length) > Math.Max(AlwaysAllowed, packed * MaxCompressionRatio))
            throw new InvalidDataException("the extracted size exceeds the limit");
        var buffer = new byte[64 * 1024];
        foreach (var entry in zip.Entries)
        {
            var path = SafeFile.Inside(folder, entry.FullName)
                ?? throw new InvalidDataException($"'{entry.FullName}' leads out of its folder");
            if (entry.FullName.EndsWith('/'))
                Directory.CreateDirectory(path);
            else
                SafeFile.Write(path, to => Extract(entry, to, buffer, progress, stop));
        }
    }

    static void Extract(ZipArchiveEntry entry, Stream to, byte[] buffer, Action<long, long> progress, CancellationToken stop)
    {
        using var from = entry.Open();
        var checksum = new Crc32();
        long done = 0;
        for (int count; (count = from.Read(buffer)) > 0;)
        {
            stop.ThrowIfCancellationRequested();
            done += count;
            if (done > entry.Length)
                break;
            to.Write(buffer, 0, count);
            checksum.Append(buffer.AsSpan(0, count));
            progress(done, entry.Length);
        }
        if (done != entry.Length || checksum.GetCurrentHashAsUInt32() != entry.Crc32)
            throw new InvalidDataException($"'{entry.FullName}' is damaged");
    }
}
