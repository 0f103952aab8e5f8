/*
 * Measures loading, checking and unpacking with the 200 bundles of ManyPacks.One. The first figure
 * to ask for that object pays for its creation, which also loads everything once, so the cache is
 * full before any measurement here begins. OpeningFigure and UnchangedFigure time whole loads,
 * while HashFigure and UnzipFigure compare single steps with the library's own calls.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using MobrixBase.AssetLoad;

namespace Bench;

/// <summary>A frame may go on opening bundles for 50 ms, and the last one then takes what it takes.</summary>
sealed class OpeningFigure : Figure
{
    public override string Name => "packs: longest frame while 200 bundles open";

    public override string Measure()
    {
        var packs = ManyPacks.One;
        var mode = packs.Mode();
        mode.SetLocalByDownloadMode();
        // ToArray keeps the five results; without it, Max and Min would each load everything
        // again. The frame shown is the worst of the five loads, the total the best.
        var loads = Enumerable.Range(0, 5).Select(_ => packs.Load(mode)).ToArray();
        return $"{loads.Max(load => load.LongestFrame),6:0.0} ms of 50 ms and one bundle   "
            + $"{loads.Min(load => load.All),8:0} ms in all   first load {packs.LongestFirstFrame:0.0} ms";
    }
}

/// <summary>What a player waits when nothing has changed, against opening the same bundles without asking the server.</summary>
sealed class UnchangedFigure : Figure
{
    public override string Name => "packs: a start with a full cache";

    public override string Measure()
    {
        var packs = ManyPacks.One;
        var local = packs.Mode();
        local.SetLocalByDownloadMode();
        var asked = double.MaxValue;
        var opened = double.MaxValue;
        // The two kinds of load take turns, so a slow spell of the machine touches both, and the
        // minimum drops what disturbed single loads.
        for (var i = 0; i < 10; i++)
        {
            asked = Math.Min(asked, packs.Load(packs.Mode()).All);
            opened = Math.Min(opened, packs.Load(local).All);
        }
        return $"{asked / opened,6:0.0} x only opening them   {asked,8:0} ms";
    }
}

sealed class HashFigure : Figure
{
    public override string Name => "packs: MD5 of a bundle";

    public override string Measure()
    {
        var packs = ManyPacks.One;
        // The largest file in the cache. GetAssetHash gets its path, while the other side hashes
        // bytes already in memory, so the ratio includes the way to the file.
        var file = new DirectoryInfo(packs.Cache).EnumerateFiles("*", SearchOption.AllDirectories).MaxBy(f => f.Length);
        var bytes = File.ReadAllBytes(file.FullName);
        return Cost.Compare(rounds =>
        {
            for (var i = 0; i < rounds; i++)
                AssetUtil.GetAssetHash("", file.FullName, out _);
        }, rounds =>
        {
            for (var i = 0; i < rounds; i++)
                MD5.HashData(bytes);
        }, $"MD5 of its {bytes.Length / 1024:N0} KB in memory");
    }
}

sealed class UnzipFigure : Figure
{
    public override string Name => "packs: unpacking a zip of 200 bundles";

    public override string Measure()
    {
        var packs = ManyPacks.One;
        var target = packs.Cache + "unzipped";
        return Cost.Compare(rounds =>
        {
            for (var i = 0; i < rounds; i++)
                Unpack(packs.Zip, target);
        }, rounds =>
        {
            // Overwriting has to be allowed, because the target still holds the files of earlier
            // rounds and the call would throw.
            for (var i = 0; i < rounds; i++)
                ZipFile.ExtractToDirectory(packs.Zip, target, true);
        }, "the library's own call");
    }

    static void Unpack(string zip, string target)
    {
        using var helper = ZipFileHelper.create(zip);
        // 1 stands for still running and 2 for success. The callback replaces the value while
        // frames are stepped, and any other end throws with the helper's reason.
        var status = 1;
        helper.onExtractProgress = (_, _, now) => status = now;
        helper.extract(target);
        while (status == 1)
            Loop.Step(1 / 60f);
        if (status != 2)
            throw new InvalidDataException(helper.ErrorReason);
    }
}
