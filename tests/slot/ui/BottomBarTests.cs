/*
 * Checks the bar at the foot of a slot game: the spin button, the stop buttons, the rolling win
 * amount and the table of button skins. The constructor puts a skin table in place before it
 * builds the bar, then initialises it and makes its buttons usable. Tests raise pointer events on
 * the buttons and read the outcome from posted, which holds messages sent to the game, and from
 * boxes, which holds the notices shown.
 */
using System.Numerics;
using System.Text;
using MobrixBase.AssetLoad;
using ProjectBase.Common.Global;
using Slot_Base;

namespace Slot.Tests;

public sealed class BottomBarTests : PanelTest
{
    readonly Slot_Base_BottomPanel bar;

    public BottomBarTests()
    {
        UseSkinTable("[0]\nSkinId = -1");
        // Just enough for one spin: with 99 the spin is refused below.
        Player.iMoney = 100;
        bar = Build<Slot_Base_BottomPanel>();
        bar.InitPanel();
        bar.AllColor();
    }

    /// <summary>
    /// The hold is measured in real time. At speed 4, 0.45 real seconds are 1.8 game seconds and
    /// must still count as a tap.
    /// </summary>
    [Theory]
    [InlineData(1, 0.45f, false)]
    [InlineData(1, 0.6f, true)]
    [InlineData(4, 0.45f, false)]
    [InlineData(4, 0.6f, true)]
    public void HalfARealSecondPartsATapFromAHold(float speed, float held, bool opensMenu)
    {
        Time.Scale = speed;
        PressSpin(held);
        Assert.Equal(opensMenu, bar.m_objAutoSpinMenu.Active);
        Assert.Equal(opensMenu ? [] : [("spin", 1)], posted);
    }

    [Fact]
    public void ASpinNeedsItsBetAndASecondSinceTheLastTap()
    {
        PressSpin(0.1f);
        // Held for 0.8 seconds, which would open the menu by itself, but it begins within a second
        // of the first tap and so does nothing at all. The pause of 0.3 below brings the next
        // press past that second, and then only the money is lacking.
        PressSpin(0.8f);
        Assert.Single(posted);
        Assert.False(bar.m_objAutoSpinMenu.Active);
        Play(0.3f);
        Player.iMoney = 99;
        PressSpin(0.1f);
        Assert.Single(posted);
        Assert.Equal(["Line4"], boxes);
    }

    /// <summary>
    /// In game type 0 the auto spins choose the button: 0, a positive count, -1 and -2 each have
    /// their own, and -3 has none. In game type 1 the plain stop is shown even with 9 auto spins
    /// left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "m_btnStop")]
    [InlineData(0, 9, "m_btnStopAuto")]
    [InlineData(0, -1, "m_btnStopUnless")]
    [InlineData(0, -2, "m_btnStopBonus")]
    [InlineData(0, -3, "")]
    [InlineData(1, 9, "m_btnStop")]
    public void OnlyTheFittingStopIsShown(int gameType, int autoSpins, string expected)
    {
        (Player.iGameType, Player.iAutoSpinTimes) = (gameType, autoSpins);
        bar.m_objAutoSpinMenu.Active = true;
        bar.ShowStopBtn(0);
        bar.ShowStopBtn(1);
        // The filter also lets through the grey stop, the spin button and the menu, so the
        // comparison fails if one of them stays visible.
        var shown = bar.Object.Children.Where(o => o.Active && (o.Name.Contains("Stop") || o.Name is "m_btnSpin" or "m_objAutoSpinMenu"));
        Assert.Equal(expected, string.Join(' ', shown.Select(o => o.Name)));
    }

    /// <summary>
    /// The message goes out on Down. Waiting for the release would lose it when another stop button
    /// takes this one's place in between. Without an auto run, at 0, a press is not heard.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 7, true)]
    [InlineData(0, -1, true)]
    [InlineData(1, 7, true)]
    public void APressOnAnyStopEndsAnAutoRunEvenIfTheReleaseMeetsAnother(int stopState, int autoSpins, bool isHeard)
    {
        Player.iAutoSpinTimes = autoSpins;
        bar.ShowStopBtn(stopState);
        var shown = stopState == 0 ? bar.m_imgStopGray.Object : bar.m_btnStopAuto.Object;
        shown.Get<EventTrigger>().Down.Raise(null);
        Assert.Equal(isHeard ? [("endAutoSpin", null)] : [], posted);
        Assert.Equal(isHeard, bar.m_objAutoEnds.Active);
        // Both ShowFreeTimes and AllColor must take away the sign that the auto run is ending, so
        // it is raised again before the second one.
        bar.ShowFreeTimes(true);
        Assert.False(bar.m_objAutoEnds.Active);
        shown.Get<EventTrigger>().Down.Raise(null);
        bar.AllColor();
        Assert.False(bar.m_objAutoEnds.Active);
    }

    [Fact]
    public void ASpinNeedsTheLevelThatItsGameAsksFor()
    {
        var games = Slot_Base_CocosProfiles.GetInstance().m_dicSubGameData;
        games[GlobeData.GetInstance().GetMobrixUserLoginData().iGameID] = new() { m_iSpinLvLimit = 5 };
        // Only the whole part counts as the level: 4.5 is level 4, below the limit of 5.
        Player.fNowExp = 4.5f;
        PressSpin(0.1f);
        var spinsBelow = posted.Count;
        // Waits out the second that must pass between taps, so the next press is judged by level
        // alone.
        Play(1.1f);
        Player.fNowExp = 5;
        PressSpin(0.1f);
        games.Clear();
        Assert.Equal(["Line25"], boxes);
        Assert.Equal((0, 1), (spinsBelow, posted.Count));
    }

    [Fact]
    public void RollsThatInterruptEachOtherLoseNothing()
    {
        bar.ShowGold(0);
        // Halfway through the roll the text stands near 4.5 trillion. The last digit must survive
        // to the end, which a float couldn't hold.
        bar.SetGoldRollAdd(9_000_000_000_001, 1);
        Play(0.5f);
        Assert.StartsWith("4,", bar.m_textWinNum.Text);
        // An interrupted roll counts as finished: 9,000,000,000,001 + 2 = 9,000,000,000,003. The
        // later roll to 5, a smaller amount, must not pull the text down.
        bar.SetGoldRollAdd(2, 1);
        bar.SetGoldRollTo(5, 1);
        Play(0.1f);
        Assert.Equal("9,000,000,000,003", bar.m_textWinNum.Text);
    }

    [Fact]
    public void TheSkinTableCanBeReadAgainAndHasTwentySections()
    {
        UseSkinTable("[3]\nSkinId = 5\n[19]\nSkinId = 7\nSpinWordPos = 12,-30\nBackhangeColor = 1\n[20]\nSkinId = 8");
        // Sections 0 to 19 are read, so skin 7 in section 19 is found and skin 8 in section 20 is
        // not. Skin -1 stood only in the constructor's table. An id that isn't found leaves the
        // last skin, 7, in place, with a scale of 1 where the section names none.
        foreach (var id in new[] { 5, 7, 8, -1 })
            Slot_Base_SkinBtnSpinProfiles.LoadAssetConfig(id);
        var skin = Slot_Base_SkinBtnSpinProfiles.m_skinBtnSpinInfo;
        Assert.Equal((7, new Vector2(12, -30), 1f, 1),
            (skin.m_iSkinId, skin.m_vSpinWordPos, skin.m_fSpinWordScale, skin.m_iBackChangeColor));
    }

    static void UseSkinTable(string text) =>
        AssetUtil.SetAsset(SlotAssets.Type, "slot_base_skin_btnspin_h", new TextAsset(Encoding.UTF8.GetBytes(text)));

    void PressSpin(float realSeconds)
    {
        var trigger = bar.m_btnSpin.Object.Get<EventTrigger>();
        trigger.Down.Raise(null);
        Play(realSeconds);
        trigger.Up.Raise(null);
    }
}
