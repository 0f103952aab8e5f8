/*
 * Checks the buttons that lead from a slot game to activities, the shop and the treasure hunt.
 * Each test prepares files or hunt data, builds a panel through PanelTest, lets frames pass with
 * Play or Loop.Step and then looks at the scene objects. The cache path and the activity info are
 * shared by the whole process. The path is put back after use, and the activity values that decide
 * a result are set before the panel is built.
 */
using System.Diagnostics;
using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using Slot_Base;

namespace Slot.Tests;

public sealed class ActivityButtonTests : PanelTest
{
    /// <summary>
    /// One picture serves the tests that need a file; its size of 1 by 1 is what the pay channel's
    /// icon is compared with.
    /// </summary>
    const string OnePixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    /// <summary>
    /// The file exists in each row, so only its place decides whether the button shows. The folder
    /// cache2 begins with the same letters as cache, so comparing the start of the path without the
    /// separator would accept it. A rooted name matters because joining paths may drop the folder
    /// in front of it.
    /// </summary>
    [Theory]
    [InlineData("cache/inside.png", "inside.png", true)]
    [InlineData("above.png", "../above.png", false)]
    [InlineData("cache2/beside.png", "../cache2/beside.png", false)]
    [InlineData("rooted.png", "{folder}rooted.png", false)]
    public void TheServerCanNameOnlyIconsInTheCacheFolder(string file, string named, bool isShown)
    {
        using var folder = new TempFolder();
        var cacheBefore = Tools.GetCacheResPath();
        Directory.CreateDirectory(folder.Path + "cache");
        SafeFile.Write(folder.Path + file, Convert.FromBase64String(OnePixel));
        Tools.SetCacheResPath(folder.Path + "cache/");
        // The temporary folder is known only at run time, while attribute arguments must be
        // constants, hence the placeholder.
        Slot_Base_ActInfo.GetInstance().m_strClientIcoName = named.Replace("{folder}", folder.Path);
        var button = Build<Slot_Base_Eff_ActInfo>();
        Play(0.1f);
        // Put back before the assertion, so that a failure doesn't leave later tests with this
        // folder.
        Tools.SetCacheResPath(cacheBefore);
        Assert.Equal(isShown, button.Object.Active);
    }

    [Fact]
    public void AGuideThatCannotBeFetchedStopsLoading()
    {
        using var folder = new TempFolder();
        var cacheBefore = Tools.GetCacheResPath();
        Tools.SetCacheResPath(folder.Path);
        SafeFile.Write(folder.Path + "icon.png", Convert.FromBase64String(OnePixel));
        var info = Slot_Base_ActInfo.GetInstance();
        // The info object is a singleton, so the values that other tests may meet are kept here
        // and written back after the wait.
        var before = (info.m_iShowType, info.m_strGameClientShowUrl);
        (info.m_iShowType, info.m_strGameClientShowUrl, info.m_strClientIcoName) = (4, "http://127.0.0.1:1/guide.png", "icon.png");
        var button = Build<Slot_Base_Eff_ActInfo>();
        Play(0.1f);
        button.ClickActInfo();
        Assert.True(button.m_imaLoading.Object.Active);
        // The fetch fails in real time, not in game time. The loop therefore steps frames with
        // short sleeps until the loading picture goes, for ten real seconds at most.
        for (var waited = Stopwatch.StartNew(); button.m_imaLoading.Object.Active && waited.Elapsed.TotalSeconds < 10; Thread.Sleep(1))
            Loop.Step(1 / 60f);
        (info.m_iShowType, info.m_strGameClientShowUrl) = before;
        Tools.SetCacheResPath(cacheBefore);
        Assert.False(button.m_imaLoading.Object.Active);
    }

    [Fact]
    public void APayChannelShowsThePictureThatTheHostLeft()
    {
        using var folder = new TempFolder();
        var cacheBefore = Tools.GetCacheResPath();
        Tools.SetCacheResPath(folder.Path);
        // The channel's id is part of the file name, so 4711 here must match the id passed to
        // SetInfo.
        SafeFile.Write(folder.Path + "QV_shop_cz_btn_4711.png", Convert.FromBase64String(OnePixel));
        var channel = Build<Slot_Base_ShopChannelItem>();
        channel.SetInfo(4711, null);
        Tools.SetCacheResPath(cacheBefore);
        Assert.Equal((Vector2.One, Color.White), (channel.m_imgIcon.Object.Size, channel.m_imgIcon.Color));
    }

    [Fact]
    public void KeysFlyOnlyIfSomeWereWonAndTheBarMovesAnyway()
    {
        GDUtil.init<Slot_Active_PlayerNode, Slot_Active_TableItem, Slot_Active_GlobalParams>();
        var hunter = GDUtil.MyPlay<Slot_Active_PlayerNode>().m_vokrData = new() { m_lKeyNum = 5 };
        var button = Build<Vokr_EnterPanel>();
        // Tells the panel that 5 keys are already shown. The next check finds m_lKeyNum still at
        // 5, so no key flies although m_iKeyFly is 1, yet the bar goes to 50%.
        button.RefreshFlyKeyNum(5);
        (hunter.m_iKeyFly, hunter.m_fKeyFill) = (1, 0.5f);
        button.CheckPlayFlyKey();
        Assert.Equal("50%", button.m_textFill.Text);
        Assert.Null(button.Object.Child("m_objFlyKeyPre1"));
        (hunter.m_iKeyFly, hunter.m_lKeyNum) = (1, 6);
        button.CheckPlayFlyKey();
        Assert.NotNull(button.Object.Child("m_objFlyKeyPre1"));
    }

    [Fact]
    public void NothingElseCanBePressedUntilTheBoardOpensOrItsAnswerIsOverdue()
    {
        GDUtil.init<Slot_Active_PlayerNode, Slot_Active_TableItem, Slot_Active_GlobalParams>();
        GDUtil.MyPlay<Slot_Active_PlayerNode>().m_vokrData = new();
        GDUtil.TableItem<Slot_Active_TableItem>().m_vokrData = new();
        var button = Build<Vokr_EnterPanel>();
        Build<Vokr_MainPanel>();
        button.ClickVokr();
        // 7.9 seconds are just short of the limit and 8.1 are past it, so the shade gives up after
        // about 8 seconds without an answer.
        Play(7.9f);
        Assert.True(button.m_imgPressShade.Object.Active);
        Play(0.2f);
        Assert.False(button.m_imgPressShade.Object.Active);

        button.ClickVokr();
        // Switching the panel off and on ends the wait at once; otherwise the shade would still
        // cover everything when the panel returns.
        button.Object.Active = false;
        button.Object.Active = true;
        Assert.False(button.m_imgPressShade.Object.Active);
    }
}
