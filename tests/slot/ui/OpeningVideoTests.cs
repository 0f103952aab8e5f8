/*
 * Checks that a damaged opening video is removed, so that GetDownLoadSuc turns false again. The
 * test points App.DataFolder at a temporary folder, writes a manifest and a file that is no video,
 * and lets a small manager subclass play it while frames are stepped. App.DataFolder is static, so
 * the old value is put back in finally, even after a failed assert.
 */
using Slot_Base;

namespace Slot.Tests;

public sealed class OpeningVideoTests : PanelTest
{
    static readonly OpeningVideoPack pack = new(Prefix: "TL", Pack: "tale", SkipZipTag: "tale_cg");

    sealed class Mode() : OpeningVideoLoadMode(pack);

    sealed class Tale : OpeningVideoManager
    {
        public override OpeningVideoPack Pack => pack;
        protected override OpeningVideoLoadMode CreateMode() => new Mode();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADamagedVideoIsDeletedSoThatItCanBeDownloadedAgain(bool isAskedFor)
    {
        using var folder = new TempFolder();
        var before = App.DataFolder;
        App.DataFolder = folder.Path;
        using var packaged = new Framework.Tests.Packaged(folder.Path);
        // The manifest names the file without its first character, while the file written below
        // keeps the whole of pack.File behind its prefix.
        folder.Write($"{pack.Config}.txt",
            $"<AssetBundle name='{pack.Manifest}'><m name='Manifest'><a tag='{pack.Tag}' name='{pack.File[1..]}'/></m></AssetBundle>");
        try
        {
            folder.Write($"Brelko_Mbx_Res{pack.File}", "no video");
            var tale = root.Add<Tale>();
            Assert.True(tale.GetDownLoadSuc());
            var failures = 0;
            tale.PlayCG(isAskedFor, () => failures++);
            // Ends as soon as the file no longer counts as downloaded. The limit of ten real
            // seconds turns a video that stays into a failed assert instead of an endless loop.
            for (var end = DateTime.Now.AddSeconds(10); tale.GetDownLoadSuc() && DateTime.Now < end;)
                Play(0.1f);
            Assert.False(tale.GetDownLoadSuc());
            // A player who has asked for the video gets a message. At the entry, the game just continues.
            Assert.Equal(isAskedFor ? 1 : 0, failures);
            Assert.Equal(isAskedFor ? [] : [OpeningVideo.StopCG], posted.Select(message => message.Key));
        }
        finally
        {
            App.DataFolder = before;
        }
    }
}
