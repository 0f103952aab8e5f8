/*
 * Tests the downloader against a real local web server that serves the server folder, with results
 * arriving in the local folder. Run starts one job inside the frame loop, pumps frames until the
 * closing callback, and returns the callbacks as short strings that the tests compare in order.
 * The server handler logs each request in asked and lets a test hook in through onAsk, switch off
 * ranges or cut replies short. The downloader comes from GetInstance, and Dispose ends the loop
 * before the server and the folder go away.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Hall;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;

namespace Framework.Tests.Assets;

public sealed class AssetFileDownloaderTests : IDisposable
{
    readonly TempFolder folder = new();
    /// <summary>
    /// Requests in order of arrival, such as "GET /big.bin bytes=500000-". The queue is concurrent
    /// because the server's handler fills it while the test reads it.
    /// </summary>
    readonly ConcurrentQueue<string> asked = [];
    readonly WebServer server;
    readonly AssetFileDownloader downloader;
    readonly DownloadListener listener = new();
    bool hasRanges = true;
    Action<string> onAsk = _ => { };

    public AssetFileDownloaderTests()
    {
        server = new WebServer(ask =>
        {
            ask = Packs.Plain(ask);
            var range = ask.Headers.GetValueOrDefault("Range", "");
            asked.Enqueue($"{ask.Method} {ask.Path}{(ask.Query == "" ? "" : "?" + ask.Query)} {range}".Trim());
            onAsk($"{ask.Method} {ask.Path}");
            // Without the Range header the request looks like one for the whole file, which
            // imitates a server that cannot resume.
            if (!hasRanges)
                ask.Headers.Remove("Range");
            return new ResourceFiles(folder.Path + "server").Answer(ask with { Path = ResourceFiles.Version + ask.Path[1..] });
        });
        downloader = AssetFileDownloader.GetInstance();
    }

    public void Dispose()
    {
        Loop.End();
        server.Dispose();
        folder.Dispose();
    }

    string Local => folder.Path + "local";

    [Fact]
    public void OnlyListedFilesThatDifferAreFetched()
    {
        Serve("a b.txt", "one");
        Serve("sub/c.txt", "two");
        Serve("changed.txt", "new");
        folder.Write("local/a b.txt", "one");
        folder.Write("local/changed.txt", "old");
        // The hash is what follows the last blank, so names may contain blanks. "a b.txt" already
        // matches its hash and is skipped. The line without a hash, the one without a name and the
        // path leading out of the folder are ignored. That leaves sub/c.txt, which is missing, and
        // changed.txt, which differs, hence the total of 2.
        Serve("files.dat",
            $"a b.txt {Md5("one")}\nsub/c.txt {Md5("two")}\r\nno entry\n"
            + $"../outside.txt {Md5("bad")}\n{Md5("none")}\nchanged.txt {Md5("new")}\n");

        Assert.Equal(["list", "c.txt 1/2", "changed.txt 2/2", "all changed.txt"], Update("files.dat"));
        Assert.Equal(("two", "new"), (File.ReadAllText(Local + "/sub/c.txt"), File.ReadAllText(Local + "/changed.txt")));
        // Nothing differs any more, so the closing callback names the list itself instead of the
        // last file fetched.
        Assert.Equal(["list", "all files.dat"], Update("files.dat"));

        Serve("changed.txt", "not what the list says");
        folder.Write("local/changed.txt", "old");
        // The content is checked against the hash in the list before it replaces the local file,
        // so a mismatch gives error 101 and the old file stays.
        Assert.Equal(["list", "error 101 changed.txt"], Update("files.dat"));
        Assert.Equal("old", File.ReadAllText(Local + "/changed.txt"));
        // A list that cannot be fetched has its own code, 104, and the list callback is not made.
        Assert.Equal(["error 104 none.dat"], Update("none.dat"));
    }

    [Fact]
    public void AnInterruptedDownloadResumes()
    {
        // One million bytes, of which the cut reply delivers the first half. The next attempt
        // therefore asks for bytes=500000- and gets the part made of b.
        var text = new string('a', 500_000) + new string('b', 500_000);
        Serve("big.bin", text);
        server.FaultMode = FaultMode.Cut;
        Assert.Equal(["error 101 big.bin"], Single("big.bin"));
        server.FaultMode = FaultMode.None;
        asked.Clear();
        listener.Progress.Clear();
        Assert.Equal(["big.bin 1/1"], Single("big.bin"));
        Assert.Equal(["HEAD /big.bin", "GET /big.bin bytes=500000-"], asked);
        // Progress counts the bytes already on disk, so it starts above 500,000 and its total is
        // the whole file, not the rest.
        Assert.All(listener.Progress, p => Assert.True(p.Done > 500_000 && p.Total == 1_000_000));
        Assert.Equal(text, File.ReadAllText(Local + "/big.bin"));

        // A proxy sends the whole file, after which the partial one must be deleted.
        server.FaultMode = FaultMode.Cut;
        Single("big.bin");
        Assert.NotEmpty(Directory.GetFiles(Local, "*.temp"));
        server.FaultMode = FaultMode.None;
        downloader.SetProxyInfo("127.0.0.1", server.Port);
        // Nothing is expected to answer on port 2, so the file can arrive only by way of the
        // proxy, which is the test's own server.
        Assert.Equal(["big.bin 1/1"], Run("http://127.0.0.1:2/big.bin", false));
        Assert.Equal(["big.bin"], Directory.GetFiles(Local).Select(Path.GetFileName));
    }

    /// <summary>The partial file of one download must never become a part of another file.</summary>
    [Theory]
    [InlineData("big.bin", true)] // changed meanwhile, and as long as before
    [InlineData("big.txt", true)]
    [InlineData("big.bin?v=2", true)]
    [InlineData("big.bin", false)] // a server that sends files only whole
    public void APartialFileIsNeverResumedWithAnotherVersion(string then, bool changes)
    {
        Serve("big.bin", new string('a', 1000));
        server.FaultMode = FaultMode.Cut;
        // Leaves partial files behind for two addresses that share one local name.
        Single("big.bin?v=1");
        Single("big.bin");
        server.FaultMode = FaultMode.None;
        hasRanges = changes;
        // The new version is again 1000 characters long, so its length cannot reveal the change.
        // Content and write time do differ.
        var text = new string(changes ? 'b' : 'a', 1000);
        if (changes)
        {
            Serve("big.bin", text);
            Serve("big.txt", text);
            File.SetLastWriteTimeUtc(folder.Path + "server/big.bin", DateTime.UtcNow.AddHours(1));
        }
        Single(then);
        // The query is not part of the local name. In the case without ranges, adding the whole
        // reply to the partial file would give more than 1000 characters.
        Assert.Equal(text, File.ReadAllText($"{Local}/{then.Split('?')[0]}"));
        Assert.Empty(Directory.GetFiles(Local, $"{then.Split('?')[0]}*.temp"));
    }

    [Fact]
    public void AZipIsUnpackedOrReported()
    {
        folder.Write("server/good.zip", ZipFileHelperTests.Zip(("a/b.txt", "text")));
        Serve("bad.zip", "<html>");
        // A zip reports its download first, then the start and end of unpacking, then the end of
        // the job. The archive is deleted once its contents lie in the target folder.
        Assert.Equal(["good.zip 1/1", "unzip good.zip", "unzipped good.zip", "all good.zip"], Single("good.zip"));
        Assert.Equal("text", File.ReadAllText(Local + "/a/b.txt"));
        Assert.False(File.Exists(Local + "/good.zip"));
        // The download itself succeeds, since any bytes will do. The content is found not to be a
        // zip when it is unpacked, which gives error 105.
        Assert.Equal(["bad.zip 1/1", "unzip bad.zip", "error 105 bad.zip"], Single("bad.zip"));
    }

    [Fact]
    public void LanesRunSideBySideAndEachTakesOneJobAtATime()
    {
        foreach (var name in new[] { "1", "2", "3" })
            Serve(name, name);
        var gone = new DownloadListener();
        // Answers the first request of each of the two downloads only after both have arrived.
        using var both = new Barrier(2);
        var haveMet = true;
        // Runs in the server's handler. HEAD /1 and HEAD /3 belong to different lanes and wait for
        // each other. If the lanes ran one after the other, the first would wait ten seconds in
        // vain and haveMet would turn false. Other requests pass straight through.
        onAsk = ask => haveMet &= ask is not ("HEAD /1" or "HEAD /3") || both.SignalAndWait(10_000);
        // The last argument is the lane. All calls are made in one step, so the job of gone is
        // still waiting behind /1 when its listener is removed, and no request for it may reach
        // the server.
        Frames.Do(() =>
        {
            downloader.SingleFileDownload(server.Url + "/1", Local, listener, 1);
            downloader.SingleFileDownload(server.Url + "/gone", Local, gone, 1);
            downloader.SingleFileDownload(server.Url + "/2", Local, listener, 1);
            downloader.SingleFileDownload(server.Url + "/3", Local, listener, 2);
            downloader.DestoryAssetFileDownloader(gone);
        });
        Frames.Until(() => listener.Heard.Count == 3);
        var order = asked.ToList();
        Assert.True(haveMet);
        // Lane 1 must have asked for the content of /1 before it turns to /2.
        Assert.True(order.IndexOf("HEAD /2") > order.IndexOf("GET /1"));
        Assert.DoesNotContain("HEAD /gone", order);
    }

    [Fact]
    public void QueuedJobsThatFailAtOnceAreReportedOnce()
    {
        Serve("1", "1");
        Frames.Do(() =>
        {
            // The last two addresses have no scheme and fail without a request, while /1 is still
            // ahead of them in the lane. Their errors must wait for their turn and come once each.
            foreach (var url in new[] { server.Url + "/1", "nowhere/2", "nowhere/3" })
                downloader.SingleFileDownload(url, Local, listener, 1);
        });
        Frames.Until(() => listener.Heard.Count >= 3);
        Assert.Equal(["1 1/1", "error 101 2", "error 101 3"], listener.Heard);
    }

    [Theory]
    [InlineData("/a", "/a?v=7")]
    [InlineData("/a?x=1", "/a?x=1&v=7")]
    [InlineData("/a?v=1", "/a?v=1")]
    [InlineData("/a?x=1&v=1", "/a?x=1&v=1")]
    public void AddressesAskForTheVersion(string url, string expected)
    {
        Serve("a", "text");
        downloader.SetResourceUpdateVer(true, "7");
        Assert.Equal(["a 1/1"], Single(url[1..]));
        // The version is added with ? or, after an existing query, with &. An address that already
        // has v keeps its own. The last request is the GET, because a HEAD comes before it.
        Assert.Equal("GET " + expected, asked.Last());
    }

    [Fact]
    public void TheUrlSuffixIsStrippedAndProxiesAreTriedInTurn()
    {
        // On the server the names end in 123, and this mode makes the downloader ask for them that
        // way. Callbacks and local files carry the names without the ending.
        Serve("files.dat123", $"a.txt {Md5("one")}");
        Serve("a.txt123", "one");
        downloader.SetResourceUpdateExtraUrlPathMode(true, null);
        downloader.SetProxyInfo(["127.0.0.1:1"]);
        downloader.SetProxyInfo("127.0.0.1", server.Port);
        Assert.Equal(["list", "a.txt 1/1", "all a.txt"], Run("http://127.0.0.1:2/files.dat", true));
        Assert.Equal(["a.txt", "files.dat"], Directory.GetFiles(Local).Select(Path.GetFileName).Order());
        // An empty list removes the proxies, so the address with port 2 is tried directly and
        // fails.
        downloader.SetProxyInfo([]);
        Assert.Equal(["error 104 files.dat"], Run("http://127.0.0.1:2/files.dat", true));
    }

    void Serve(string name, string text) => folder.Write("server/" + name, text);

    /// <summary>
    /// Gives capital hex digits, so the downloader has to accept hashes in that form.
    /// </summary>
    static string Md5(string text) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    string[] Update(string list) => Run($"{server.Url}/{list}", true);
    string[] Single(string file) => Run($"{server.Url}/{file}", false);

    /// <summary>Runs one job to its end and returns the callbacks.</summary>
    string[] Run(string url, bool isList)
    {
        listener.Heard.Clear();
        Frames.Do(() =>
        {
            if (isList)
                downloader.ResourceUpdate(url, Local, listener, 1);
            else
                downloader.SingleFileDownload(url, Local, listener, 1);
        });
        // Lists and zips end with an "all" or "error" callback. A plain single file has no "all",
        // so its first callback ends the wait. A zip is recognised by the end of its address, so a
        // query after .zip would end the wait before unpacking.
        Frames.Until(() => listener.Heard.Count > 0
            && (listener.Heard[^1].StartsWith("all") || listener.Heard[^1].StartsWith("error") || (!isList && !url.EndsWith(".zip"))));
        return [.. listener.Heard];
    }

    sealed class DownloadListener : IAssetFileDownloader
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// Kept apart from Heard because the number of progress calls depends on how the data
        /// arrives, which would spoil the exact comparisons.
        /// </summary>
        public readonly List<(long Done, long Total)> Progress = [];

        public void CallBackDownloadVerFileDone() => Heard.Add("list");
        public void CallBackDownloadFileDone(string strFileName, int iHaveDoneNum, int iTotalFileNum) =>
            Heard.Add($"{strFileName} {iHaveDoneNum}/{iTotalFileNum}");
        public void CallBackDownloadProcessSize(string strFileName, long iHaveDoneSize, long iTotalSize,
            int iHaveDoneNum, int iTotalFileNum) => Progress.Add((iHaveDoneSize, iTotalSize));
        public void CallBackDownloadError(string strFileName, int iErrorType) => Heard.Add($"error {iErrorType} {strFileName}");
        public void CallBackDownloadUnZipBegin(string strFileName) => Heard.Add($"unzip {strFileName}");
        public void CallBackDownloadUnZipOK(string strFileName) => Heard.Add($"unzipped {strFileName}");
        public void CallBackVerAllDownOK(string strFileName) => Heard.Add($"all {strFileName}");
    }
}
