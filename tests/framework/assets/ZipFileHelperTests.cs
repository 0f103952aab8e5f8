using System.Buffers.Binary;
using System.IO.Compression;

namespace Framework.Tests.Assets;

public sealed class ZipFileHelperTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose()
    {
        Loop.End();
        folder.Dispose();
    }

    [Fact]
    public void ExtractsInTheBackgroundAndOverwritesFiles()
    {
        folder.Write("out/sub/a.txt", "old");
        var reports = Unpack(Zip(("sub/", ""), ("sub/a.txt", "new"), ("empty", "")), out _);
        Assert.Equal(("new", ""), (File.ReadAllText(folder.Path + "out/sub/a.txt"), File.ReadAllText(folder.Path + "out/empty")));
        Assert.Equal([2], reports.Select(r => r.Status).Where(s => s != 1));
        Assert.All(reports, r => Assert.True(r.Total > 0));
        Assert.Equal(2, Unpack(Zip(), out _)[^1].Status);
    }

    public static TheoryData<string, string> Bad => new()
    {
        { "above", "'../outside' leads out of its folder" },
        { "rooted", "'/tmp/outside' leads out of its folder" },
        { "bomb", "the extracted size exceeds the limit" },
        { "flipped", "'a.txt' is damaged" },
        { "short", "'a.txt' is damaged" },
        { "full disk", "No space left on device" },
    };

    [Theory, MemberData(nameof(Bad))]
    public void ABadEntryFailsTheExtractionAndLeavesNoPartialFile(string kind, string reason)
    {
        folder.Write("out/a.txt", "old");
        if (kind == "full disk")
            File.CreateSymbolicLink(folder.Path + "out/a.txt.new", "/dev/full");
        var reports = Unpack(BadZip(kind), out var why);
        Assert.Equal(3, reports[^1].Status);
        Assert.StartsWith(reason, why);
        Assert.Equal(["a.txt"], Directory.EnumerateFileSystemEntries(folder.Path + "out").Select(Path.GetFileName));
        Assert.Equal("old", File.ReadAllText(folder.Path + "out/a.txt"));
        Assert.False(File.Exists(folder.Path + "outside"));
    }

    [Fact]
    public void AFileThatIsNotAZipThrows()
    {
        var zip = Zip(("a.txt", "text"));
        foreach (var bytes in new[] { "<html>"u8.ToArray(), zip[..^10], [] })
            Assert.Throws<InvalidDataException>(() => ZipFileHelper.create(folder.Write("bad.zip", bytes)));
        Loop.Step(1 / 60f);
        Assert.Null(SceneObject.Find("ZipFileHelper"));
    }

    [Fact]
    public void DisposeCancelsTheExtraction()
    {
        var big = new string('a', 40_000_000) + Guid.NewGuid();
        var helper = ZipFileHelper.create(folder.Write("big.zip", Zip(("1", big), ("2", big), ("3", big))));
        var calls = 0;
        helper.onExtractProgress = (_, _, _) =>
        {
            calls++;
            helper.Dispose();
        };
        helper.extract(folder.Path + "out");
        File.Delete(folder.Path + "big.zip");
        for (var i = 0; i < 5; i++)
            Loop.Step(1 / 60f);
        Assert.Equal(1, calls);
        Assert.False(File.Exists(folder.Path + "out/3"));
    }

    List<(long Done, long Total, int Status)> Unpack(byte[] zip, out string why)
    {
        var reports = new List<(long, long, int Status)>();
        using var helper = ZipFileHelper.create(folder.Write("pack.zip", zip));
        helper.onExtractProgress = (done, total, status) => reports.Add((done, total, status));
        helper.extract(folder.Path + "out");
        Frames.Until(() => reports[^1].Status != 1);
        var count = reports.Count;
        Loop.Step(1 / 60f);
        Assert.Equal(count, reports.Count);
        why = helper.ErrorReason;
        return reports;
    }

    static byte[] BadZip(string kind)
    {
        switch (kind)
        {
            case "above": return Zip(("../outside", "bad"));
            case "rooted": return Zip(("/tmp/outside", "bad"));
            case "bomb": return Zip(("b", new string('a', 20_000_000)));
        }
        var zip = Zip(("a.txt", "the new text"));
        if (kind == "full disk")
            return zip;
        if (kind == "flipped")
            zip[zip.AsSpan().IndexOf("new"u8)] = (byte)'N';
        else
            // The directory at the end says 5 bytes, and more follow.
            BinaryPrimitives.WriteInt32LittleEndian(zip.AsSpan(zip.AsSpan().LastIndexOf("PK\x01\x02"u8) + 24), 5);
        return zip;
    }

    internal static byte[] Zip(params (string Name, string Text)[] files)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (name, text) in files)
            {
                using var entry = zip.CreateEntry(name, text.Length > 1000 ? CompressionLevel.Optimal : CompressionLevel.NoCompression)
                    .Open();
                entry.Write(System.Text.Encoding.UTF8.GetBytes(text));
            }
        return bytes.ToArray();
    }
}
