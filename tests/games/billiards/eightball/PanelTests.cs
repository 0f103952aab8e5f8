/*
 * Checks single panels on hand-built scene objects: the turn clock, spin marker, guide, end tip,
 * loading cover, snooker tips and waiting screen. A test builds the child paths its panel looks
 * up, adds the panel component, calls it directly and, where time matters, steps the loop at 60
 * frames per second. The test object is itself the default message dispatcher, so the keys of
 * internal messages collect in one list. Dispose ends the loop and drops the registered assets,
 * which are static and would otherwise reach the next test.
 */
using System.Numerics;
using MobrixBase.AssetLoad;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards.Tests;

/// <summary>The rules inside the table's panels that no walk would notice breaking, on bare objects.</summary>
public sealed class PanelTests : IDisposable, IHandleMsgDispatcher
{
    readonly List<string> posted = [];

    public PanelTests()
    {
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(this);
        AssetUtil.SetAsset(BLD_Define.SceneAssets, "sound_8ball_countdown", new SoundClip(0.1f));
        SoundFactory.GetInstance().SetAssetType(BLD_Define.SceneAssets);
    }

    public void Dispose()
    {
        Loop.End();
        AssetUtil.DestoryAsset();
    }

    /// <summary>
    /// The expected whole seconds show the limits: 40 left of 30 is cut to 30, a total of 0 still
    /// ends after 1 second, and a clock that starts at 0 or is not armed reports nothing.
    /// </summary>
    [Theory]
    [InlineData(40, 30, true, 30)]
    [InlineData(3, 30, true, 3)]
    [InlineData(5, 0, true, 1)]
    [InlineData(3, 30, false, null)]
    [InlineData(0, 30, true, null)]
    public void TheTurnClockReportsItsEndOnce(int left, int total, bool armed, int? reportedAfter)
    {
        var clock = Build("bg", "TextNum");
        var ring = clock.Child("bg").Add<ClipPlayer>();
        ring.Clips.Add(Clip.Read(new Node("clip") { Attributes = { new("length", "1") } }, null));
        clock.Child("TextNum").Add<Text>();
        var timer = clock.Add<EB_Timer>();
        timer.PlayTimer(left, total, bAutoHide: false);
        timer.m_bSendTimeOut = armed;
        // A share of a total of 0 would be infinite or NaN, so the ring is checked before the
        // first step.
        Assert.True(float.IsFinite(ring[0].Time));

        int? seconds = null;
        // 35 seconds run past the longest expected end at 30, so a second report would show up in
        // the list compared below.
        for (var frame = 1; frame <= 35 * 60; frame++)
        {
            Loop.Step(1 / 60f);
            // Only the first report sets the value. The division drops the fraction, so frames
            // 1800 to 1859 all count as 30 seconds.
            seconds ??= posted.Count > 0 ? frame / 60 : null;
        }
        Assert.Equal(reportedAfter, seconds);
        Assert.Equal(reportedAfter == null ? [] : [EB_GameDefine.TIME_END], posted);
    }

    /// <summary>
    /// Two moves of 6 add up to 12/210, about 0.057, so small steps outwards are kept. The move of
    /// 500 is held at 147.42 from the centre, and the way back by 120 must end at exactly 0 instead
    /// of a small remainder.
    /// </summary>
    [Fact]
    public void TheSpinMarkerLeavesTheCentreSlowlyStopsAtTheRimAndSnapsBack()
    {
        var layer = Build("BallTouchAera", "StickRoot");
        var spin = layer.Add<BallSideLayer>();
        spin.CallBack_TouchMove(new Vector2(0, 6));
        // The call stands between the two small moves, so the sum of 12 also proves that a refused
        // sync leaves the marker alone.
        Assert.False(spin.ShowSyncByNet());
        spin.CallBack_TouchMove(new Vector2(0, 6));
        Assert.Equal(12 / 210f, spin.SideRadiusPercent, 4);

        spin.CallBack_TouchMove(new Vector2(0, 500));
        Assert.Equal(90, spin.SideAngle, 2);
        Assert.Equal(147.42f, layer.Child("StickRoot").LocalPosition.Y, 2);

        spin.CallBack_TouchMove(new Vector2(0, -120));
        Assert.Equal(0, spin.m_fSideRadiusPercent);
    }

    /// <summary>
    /// A stored flag of 1 ends the guide even at step 1, while 2 does not. With the flag at 0 the
    /// step decides: 5 and even -3 are still due, 6 is not.
    /// </summary>
    [Theory]
    [InlineData(0, 5, true)]
    [InlineData(0, -3, true)]
    [InlineData(2, 1, true)]
    [InlineData(0, 6, false)]
    [InlineData(1, 1, false)]
    public void TheGuideIsDueUntilItsLastStepWasSeen(int done, int step, bool isDue)
    {
        Prefs.SetInt("guide_ok", done);
        Prefs.SetInt("guide_step", step);
        // The preferences are only read again after a guide was destroyed.
        var guide = new SceneObject("guide") { Active = false }.Add<EB_GuideLayer>();
        guide.Hide(true);
        Assert.Equal(isDue, EB_GuideLayer.IsNeedShowGuide());
    }

    /// <summary>
    /// Without a foul the tip is empty, whatever the server sent. With one, an empty server text
    /// falls back to the game's own, but the word "NULL" blanks the tip.
    /// </summary>
    [Theory]
    [InlineData(0, true, null, "won")]
    [InlineData(1, true, "", "lost")]
    [InlineData(1, true, "the server's", "the server's")]
    [InlineData(1, true, "NULL", "")]
    [InlineData(1, false, "the server's", "")]
    public void TheEndTipIsTheServersThenTheGamesOwn(int winner, bool isFoul, string serverText, string tip)
    {
        Scenes.ActiveName = "table";
        GDUtil.init<EB_PlayerNode, EB_TableItem, EB_GlobalParams>();
        // The own seat is 0, so winner 0 means that this player won and winner 1 that he lost.
        EB_TableItem.Instance.iMyServerTablePos = 0;
        AssetUtil.SetAsset(BLD_Define.SceneAssets, "texts", new TextAsset("won\nlost"u8.ToArray()));
        AG_GameText.ClearText();
        AG_GameText.ReadTextFromFile("texts");
        var tips = serverText == null ? null : new EB_GameResultExTipDef { szTipBeforGameResult = serverText };
        Assert.Equal(tip, new MatchOutcome(winner, [0, 0], 0, isFoul, 2, new LossTexts(1, 2, 0), tips).EndTip);
    }

    /// <summary>
    /// The share 0.456 tells cutting from rounding: a rounded whole number would read 46%. The
    /// first-time cover keeps one decimal.
    /// </summary>
    [Theory]
    [InlineData(false, "45%")]
    [InlineData(true, "45.6%")]
    public void ThePlainLoadingCoverNeverGoesBack(bool isFirstTime, string shown)
    {
        var cover = Build("Text", "progressbar");
        var percent = cover.Child("Text").Add<Text>();
        new SceneObject("bar", cover.Child("progressbar")).Add<Image>();
        var layer = cover.Add<EB_LoadingLayer>();
        layer.IsFirstTime = isFirstTime;
        layer.SetProcess(0.456f);
        layer.Show();
        Assert.Equal(shown, percent.Text);
    }

    [Fact]
    public void ASnookerTipCallsBackAfterItsOwnTimeEvenWhenReplaced()
    {
        RegisterTemplate("8ball_Tips", "Tip_Strong/ImgSelfTip", "Tip_Strong/ImgOtherTip", "Tip_Weak/BG/Text");
        RegisterTemplate("bld_prfb_reward", "reward_bg/reward_title", "reward_num");
        RegisterTemplate("snooker_Combo",
            "combo_num/combo_num_text", "eff_glow_01/eff_glow_blue", "eff_glow_01/eff_glow_green", "eff_glow_01/eff_glow_yellow");
        var layer = Build().Add<SNK_GameAniLayer>();
        List<float> calledAt = [];
        // The clock is read here because only the time since the first tip counts, not the time
        // since the loop began.
        var began = Time.Now;
        layer.ShowAniTip("first", 2, "first", () => calledAt.Add(Time.Now - began));
        layer.ShowAniTip("second", 0.5f, "second", null);
        Assert.True(layer.IsShowingAni("second"));

        // Three seconds leave one spare after the expected call at 2, so a second call would make
        // the single-item check fail.
        for (var frame = 0; frame < 3 * 60; frame++)
            Loop.Step(1 / 60f);
        Assert.Equal(2, Assert.Single(calledAt), 0.05f);
    }

    [Fact]
    public void ASeatOfTheWaitingScreenIsFreeAgainWhenItsPlayerLeaves()
    {
        Scenes.ActiveName = "table";
        GDUtil.init<EB_PlayerNode, EB_TableItem, EB_GlobalParams>();
        EB_TableItem.Instance.iMyServerTablePos = 0;
        // The layer is later given only a seat, so the player has to be known to the table first.
        EB_TableItem.Instance.AddPlayerNode(1).szNickName = "Mei";
        var screen = WithTexts("match", "Matching/BgTime/TextTime", "vs", "Btn_Back");
        foreach (var seat in new[] { "Self_Info", "Other_Info" })
            foreach (var part in new[] { "HeadIcon_Mask/ImgHeadIcon", "TextName", "LevelIcon", "eff_touxiang_huantu" })
                AddText(screen, $"{seat}/{part}");
        screen.Child("Btn_Back").Add<Button>();
        screen.Active = true;
        var layer = screen.Add<MatchLayer>();
        layer.Show();
        var other = screen.Child("Other_Info").Get<EB_Match_PlayerInfo>();

        layer.AddPlayerNode(CueTableItem.OtherSeat);
        Assert.True(other.IsHavePlayer);
        layer.RemovePlayerNode(CueTableItem.OtherSeat);
        Assert.False(other.IsHavePlayer);
        Assert.True(screen.Child("Other_Info/eff_touxiang_huantu").Active);
    }

    static void RegisterTemplate(string name, params string[] texts) =>
        AssetUtil.SetAsset(BLD_Define.SceneAssets, name, WithTexts(name, texts));

    /// <summary>A hidden object with children at these paths, each of which ends in a text.</summary>
    static SceneObject WithTexts(string name, params string[] paths)
    {
        var root = new SceneObject(name) { Active = false };
        foreach (var path in paths)
            AddText(root, path);
        return root;
    }

    /// <summary>
    /// Walks the path from the root and creates only the parts that are missing, so
    /// "Tip_Strong/ImgSelfTip" and "Tip_Strong/ImgOtherTip" share one parent. Only the last part
    /// gets the text.
    /// </summary>
    static void AddText(SceneObject root, string path)
    {
        path.Split('/').Aggregate(root, ChildOf).Add<Text>();

        static SceneObject ChildOf(SceneObject parent, string name) =>
            parent.Child(name) == null ? new SceneObject(name, parent) : parent.Child(name);
    }

    /// <summary>
    /// Takes plain names, not paths, and leaves the children without components, which the tests
    /// add as needed.
    /// </summary>
    static SceneObject Build(params string[] children)
    {
        var root = new SceneObject("panel");
        foreach (var child in children)
            _ = new SceneObject(child, root);
        return root;
    }

    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string sMsg, object content) => posted.Add(sMsg);

    void IHandleMsgDispatcher.HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen) { }

    string IHandleMsgDispatcher.GetKey() => "panels";
}
