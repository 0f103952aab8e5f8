/*
 * Runs UIUserIcon and HeadIcon against a local WebPeer and tells pictures apart by their width.
 * The constructor points the data, cache and packaged files at a temporary folder and registers
 * this class to receive the messages that icons send. Tests set icons, then step the loop through
 * Until while the server answers on other threads. The open gate holds replies back, so a test can
 * change an icon's player while a request is under way.
 */
using System.Numerics;
using Framework.Tests.Net;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Framework.Tests.UiKit;

/// <summary>Each player's picture is as wide as their number says, the built-in avatars as their show id.</summary>
public sealed class IconTests : IDisposable, IHandleMsgDispatcher
{
    readonly TempFolder folder = new();
    readonly Packaged packaged;
    /// <summary>
    /// Read before the constructor body changes the paths, so that Dispose can put them back.
    /// </summary>
    readonly string dataBefore = App.DataFolder, cacheBefore = Tools.GetCacheResPath();
    readonly WebPeer web;
    readonly ManualResetEventSlim open = new(true);
    readonly List<object[]> asked = [];
    Func<string, string> answer = path => WebPeer.Ok(Pictures.Png(int.Parse(path[1..]), 5));

    public IconTests()
    {
        Loop.End();
        UISpriteFrame.Clear();
        UISpriteAtlas.Clear();
        packaged = new Packaged(folder.Path);
        App.DataFolder = folder.Path + "data";
        Tools.SetCacheResPath(folder.Path + "cache/");
        // Avatars get widths above 1000, so they cannot be mistaken for a player's picture, whose
        // width is a small player number.
        folder.Write("apk_base_res/apk_res0/brk_tx_show_7.png", Pictures.Png(1007, 5));
        folder.Write("kj_common_res/brk_tx_show_101.png", Pictures.Png(1101, 5));
        web = new WebPeer(path =>
        {
            // WebPeer records a request before it asks for the answer, so Requests already lists
            // those held at this gate.
            open.Wait();
            return answer(path);
        });
        GDUtil.init();
        GDUtil.globalParams.m_strHttpKey = "icons";
        InsideMsgUtil.RegisterHandleMsgDispatcher(this);
    }

    public void Dispose()
    {
        Loop.End();
        UISpriteFrame.Clear();
        UISpriteAtlas.Clear();
        // Releases a reply still blocked at the gate before the server is closed.
        open.Set();
        web.Dispose();
        packaged.Dispose();
        App.DataFolder = dataBefore;
        Tools.SetCacheResPath(cacheBefore);
        folder.Dispose();
    }

    /// <summary>
    /// This is the same key as m_strHttpKey in the constructor.
    /// </summary>
    string IHandleMsgDispatcher.GetKey() => "icons";
    void IHandleMsgDispatcher.HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen) { }
    /// <summary>
    /// Flattens a message to its name followed by its contents, so that a test can compare it with
    /// one array.
    /// </summary>
    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string sMsg, object content) => asked.Add([sMsg, .. (object[])content]);

    string UrlOf(int player) => $"http://127.0.0.1:{web.Port}/{player}";

    string[] Requests => [.. web.Asked.Select(line => line.Split(' ')[0])];

    /// <summary>
    /// Steps the loop up to 3000 frames until the test holds. The short sleep gives the server's
    /// threads time to answer between frames.
    /// </summary>
    static void Until(Func<bool> test)
    {
        for (var i = 0; i < 3000 && !test(); i++)
        {
            Loop.Step(1 / 60f);
            Thread.Sleep(1);
        }
        Assert.True(test(), "timed out");
    }

    static UIUserIcon Icon()
    {
        var o = new SceneObject("icon");
        o.Add<Image>();
        return o.Add<UIUserIcon>();
    }

    static float Shown(Script icon) => icon.Object.GetBelow<Image>().Sprite.Width;

    static readonly Vector2 size = new(82, 82);

    [Fact]
    public void AnIconOnlyShowsThePlayerItBelongsToNow()
    {
        var (row, other) = (Icon(), Icon());
        // With the gate shut, the row changes from player 1 to 2 to 3 before any reply arrives.
        open.Reset();
        row.SetUserIcon(1, UrlOf(1), 7, size);
        row.SetUserIcon(2, UrlOf(2), 7, size);
        row.SetUserIcon(3, UrlOf(3), 7, size);
        other.SetUserIcon(3, UrlOf(3), 200, size);
        // Until a picture arrives the avatar is shown, and show id 200 ends up with avatar 101.
        Assert.Equal((1007f, 1101f, size), (Shown(row), Shown(other), row.Object.Size));
        open.Set();
        Until(() => Shown(other) == 3);
        // Both icons want player 3, and one download serves them both.
        Assert.Equal(3, Shown(row));
        // The first request was already sent. The second one was not, because nobody needed its picture any more.
        Assert.Equal(["/1", "/3"], Requests);

        // No address is known for player 1, so the icon asks for one with a message that carries
        // itself and the player number.
        row.SetUserIcon(1, "", 7, size);
        Assert.Equal([GameDefine.GET_USER_URL, row, 1], asked.Single());
        row.SetUserIcon(3, UrlOf(3), 7, size);
        // Plays the answer to that message after the row has gone back to player 3. It must be
        // ignored.
        row.SetUserIcon(UrlOf(1), 1);
        Assert.Equal(3, Shown(row));
    }

    [Fact]
    public void ACachedUrlAndAFreshFileNeedNoRequest()
    {
        var icon = Icon();
        // Stores the address without an icon, which is why the null address in the next call
        // neither stops the download nor sends a message.
        UIUserIcon.SetUserIcon(4, UrlOf(4));
        icon.SetUserIcon(4, null, 7, size);
        Until(() => Shown(icon) == 4);
        var file = folder.Path + "cache/head_file/4_3d_img.dat";
        // Player 0 gets the avatar even though an address is given.
        icon.SetUserIcon(0, UrlOf(4), 7, size);
        Assert.Equal(1007, Shown(icon));
        // The saved picture is fresh, so it is shown at once and the new address is not requested.
        icon.SetUserIcon(4, UrlOf(5), 7, size);
        Assert.Equal(4, Shown(icon));
        Assert.Single(Requests);

        // A file six days old counts as stale and is loaded again from the address given.
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-6));
        icon.SetUserIcon(4, UrlOf(5), 7, size);
        Until(() => Shown(icon) == 5);
        Assert.Empty(asked);

        // Both times lie ahead when the clock was wrong.
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(300));
        icon.SetUserIcon(4, UrlOf(6), 7, size);
        Until(() => Shown(icon) == 6);
        UIRawImageDownLoad.SetTime(folder.Path + "cache/head_file/4_uico_url_get_time.dat", Tools.GetTimeStamp() + 300 * 24 * 3600);
        icon.SetUserIcon(4, null, 7, size);
        // A stored address whose time lies in the future is not used, so the icon has to ask for a
        // new one.
        Assert.Single(asked);
    }

    /// <summary>
    /// With an old file its picture, 9 wide, stays on show and on disk. Without one the avatar
    /// stays and nothing is saved.
    /// </summary>
    [Theory]
    [InlineData(false, 1007)]
    [InlineData(true, 9)]
    public void AnErrorPageIsNoPicture(bool hasOldFile, float shown)
    {
        var file = folder.Path + "cache/head_file/6_3d_img.dat";
        if (hasOldFile)
        {
            folder.Write("cache/head_file/6_3d_img.dat", Pictures.Png(9, 9));
            // The file has to be stale, or no request would be made and the error page would never
            // be seen.
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-6));
        }
        foreach (var page in new[] { WebPeer.Ok("<html>not today</html>"), WebPeer.Broken })
        {
            answer = _ => page;
            var (icon, next) = (Icon(), Icon());
            icon.SetUserIcon(6, UrlOf(6), 7, size);
            answer = path => path == "/6" ? page : WebPeer.Ok(Pictures.Png(8, 8));
            next.SetUserIcon(8, UrlOf(8), 7, size);
            Until(() => Shown(next) == 8);
            Assert.Equal((shown, hasOldFile), (Shown(icon), File.Exists(file)));
        }
    }

    [Fact]
    public void ASilentServerTimesOutAndTheQueueGoesOn()
    {
        answer = path => path == "/1" ? null : WebPeer.Ok(Pictures.Png(2, 2));
        var (icon, next) = (Icon(), Icon());
        icon.SetUserIcon(1, UrlOf(1), 7, size);
        next.SetUserIcon(2, UrlOf(2), 7, size);
        // The request must be on its way before the clock jumps, so that the 31 seconds count
        // against its waiting time.
        Until(() => Requests.Length == 1);
        Time.Skip(31);
        Until(() => Shown(next) == 2);
        Assert.Equal(1007, Shown(icon));
    }

    static HeadIcon Seat()
    {
        // HeadIcon shows its picture in a child image, so that child is made before the script is
        // added.
        var o = new SceneObject("seat");
        new SceneObject("ImgHeadIcon", o).Add<Image>();
        return o.Add<HeadIcon>();
    }

    /// <summary>
    /// Seats take their avatars from this atlas, not from the packaged files that UIUserIcon shows.
    /// </summary>
    static void AddAvatars() =>
        UISpriteAtlas.AddSpriteAtlas(new Atlas(new[] { ("QV_grxx_tx_0_7", 1007), ("QV_grxx_tx_101", 1101), ("none", 1) }
        .Select(avatar => new Sprite { Name = avatar.Item1, Width = avatar.Item2 }))
        { Name = "common_ui" });

    [Fact]
    public void ASeatOnlyShowsAndKeepsItsOwnPlayersPicture()
    {
        AddAvatars();
        var (seat, other) = (Seat(), Seat());
        open.Reset();
        seat.SetHeadIconInfo(1, 7, UrlOf(1));
        other.SetHeadIconInfo(3, 7, UrlOf(3));
        seat.SetHeadIconInfo(2, 7, UrlOf(2));
        seat.SetHeadIconInfo(3, 7, UrlOf(3));
        open.Set();
        Until(() => other.Object.GetBelow<Image>().Sprite != null);
        Assert.Equal((3f, 3f), (Shown(seat), Shown(other)));
        // Player 2 was replaced while the first request was held, so that picture is never asked
        // for.
        Assert.Equal(["/1", "/3"], Requests);
        // The reply for player 1 came when no seat wanted it any more, and it left no file.
        Assert.Equal(["headicon_3.dat", "headicon_3_url.dat"],
            Directory.GetFiles(App.DataFolder + "/Mobrix_HeadIcon").Select(Path.GetFileName).Order());

        // The picture comes from memory, then from the device, and then from another address.
        seat.SetHeadIconInfo(0, 7, "");
        Assert.Equal(1007, Shown(seat));
        seat.SetHeadIconInfo(3, 7, "");
        Assert.Equal(3, Shown(seat));
        // Ending the loop drops the pictures held in memory, so the next seat has to read the
        // saved file.
        Loop.End();
        var later = Seat();
        later.SetHeadIconInfo(3, 7, UrlOf(3));
        Assert.Equal(3, Shown(later));
        Loop.End();
        later = Seat();
        later.SetHeadIconInfo(3, 7, UrlOf(4));
        Until(() => later.Object.GetBelow<Image>().Sprite != null);
        // The address differs from the one saved beside the picture, so the file is not used and a
        // third request is made.
        Assert.Equal((4f, 3), (Shown(later), Requests.Length));
    }

    [Fact]
    public void AFailedSeatPictureLeavesTheAvatarAndNoFile()
    {
        AddAvatars();
        answer = _ => WebPeer.Ok("<html>not today</html>");
        var seat = Seat();
        // Show id 500 has no avatar of its own and ends up with 101.
        seat.SetHeadIconInfo(1, 500, UrlOf(1));
        Until(() => seat.Object.GetBelow<Image>().Sprite != null);
        Assert.Equal((1101f, false), (Shown(seat), File.Exists(App.DataFolder + "/Mobrix_HeadIcon/headicon_1.dat")));
        // The text names a sprite of the atlas, here the one 1 wide. An empty text removes the
        // picture.
        seat.ClearHeadIcon("none");
        Assert.Equal(1, Shown(seat));
        seat.ClearHeadIcon("");
        Assert.Null(seat.Object.GetBelow<Image>().Sprite);
    }
}
