/*
 * Tests how the activity's mediator opens its panels and times the settlement, with one recording
 * class standing in for the views. Each message goes first to the scene and then by hand to the
 * mediator, so the data is up to date when the mediator reacts. LoadViews registers the panels as
 * assets; a test that skips it runs the mediator without them. Time moves in steps of 50
 * milliseconds, which the test makes itself by calling UpdateFiftyMs and stepping the loop.
 */
using MobrixBase.AssetLoad;
using MobrixCommon.VO;
using Slot_Base;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.Slot_Active_GameMsg;

namespace Slot.Tests;

public sealed class ActivityMediatorTests : IDisposable
{
    /// <summary>
    /// Static because the views are created through the scene and hold no reference to the test;
    /// the constructor empties it, or notes of an earlier test would be counted.
    /// </summary>
    static readonly List<string> calls = [];

    readonly SlotScene scene = new(0);
    readonly Slot_Active_LogicMediator mediator = new();

    /// <summary>Stands for any of the views, and notes the calls that must come only once.</summary>
    sealed class View : Script, IVokrEnterView, IVokrMainView, IVokrBullView, IVokrSettlementView, IVokrPagedView, IVokrRankView,
        IVokrMsgView
    {
        public void InitPanel() => calls.Add($"init {Object.Name}");
        public void ShowUI() => calls.Add($"show {Object.Name}");
        /// <summary>
        /// Leaves a trace on the object itself, which the test reads from the main panel.
        /// </summary>
        public void PlayEnter() => Object.Active = true;
        public void ShowUI(int page) { }
        public void CheckPlayFlyKey() { }
        public void PlayOddsChange() { }
        public void PlayInletTip() { }
        public void CloseInletTip() { }
        public void RefreshKeyNum(long count) { }
        public void RefreshFlyKeyNum(long count) { }
        public void PlayTransition(int type) { }
        public void ChangeBet() { }
        public void RefreshRankNum() { }
        public void OpenBkNotice() { }
        public void PlayBkImgAppear(int iBkIndex) { }
        public void PlayBkImgAppearEnd(int iBkIndex) { }
        public void PlayBkImgFlyEnd(int iBkIndex) { }
        public void CalcStartPosAndEndPos() { }
        public void StartPlay() { }
        public void StopPlayBull() { }
        public void ShowInfo(int stage) { }
        public void PlayTip(string text) { }
        public void PauseAnim() { }
    }

    public ActivityMediatorTests()
    {
        calls.Clear();
        // No reference is kept, so the tree of objects matters here by its existence and its names
        // alone.
        _ = new SceneObject("40", new SceneObject("UI Canvas", new SceneObject("UI_Root")));
        mediator.m_topPanel = new SceneObject("Top") { Active = false }.Add<Slot_Base_TopPanel>();
        mediator.m_bottomPanel = new SceneObject("Bottom") { Active = false }.Add<Slot_Base_BottomPanel>();
    }

    public void Dispose()
    {
        // Assets are registered statically. Views left behind would reach the test that needs them
        // to be missing.
        AssetUtil.DestoryAsset();
        scene.Dispose();
    }

    [Fact]
    public void AGameWithoutTheViewsKeepsItsSpeedWhateverTheServerSays()
    {
        using var log = new LogLines();
        // A value other than the normal 1 shows whether the mediator touches the speed.
        Time.Scale = 3;
        OpenBoard();
        Receive(WABAO_ACT_GAME_START_NOTICE, new WaBaoActGameStartNoticeDef { iUserState = RoundSettled });
        Assert.Equal(3, Time.Scale);
        Assert.DoesNotContain(log.Lines, line => line.Contains("Vokr_"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(14)]
    public void OpeningAllChestsSettlesOnceWhenTheAnswerIsThereAndHalfASecondHasPassed(int answerTick)
    {
        const int ticksOfHalfASecond = 10;
        LoadViews();
        OpenBoard();
        // The second announcement, as OpenBoard made the first. The main panel must still be
        // initialised once.
        Announce();
        Assert.True(mediator.m_vokrMainPanel.Object.Active);
        Assert.Single(calls, "init Vokr_MainPanel");

        Slot_Active_GameSendMsg.SendOpenBkReq(Slot_Active_GameSendMsg.OpenAll);
        // Thirty ticks go well past both conditions, so a settlement shown twice would be noticed.
        for (var tick = 0; tick < 30; tick++)
        {
            if (tick == answerTick)
                Receive(WABAO_ACT_GAME_START_NOTICE, new WaBaoActGameStartNoticeDef { iUserState = OpenAllSettled });
            if (tick == ticksOfHalfASecond)
                mediator.HandleInsideMsg(VokrPlaySettlement, null);
            mediator.UpdateFiftyMs();
            // Both conditions must hold: with the answer at tick 1 the panel waits for tick 10,
            // with the answer at tick 14 it comes at 14. The check follows the update, so it sees
            // the same tick's effect.
            Assert.Equal(tick >= Math.Max(answerTick, ticksOfHalfASecond) ? 1 : 0,
                calls.Count(call => call == "show Vokr_SettlementPanel"));
            Loop.Step(0.05f);
        }
    }

    static void LoadViews()
    {
        // The object's name ends up in the notes, so these names must agree with the strings the
        // tests look for.
        foreach (var name in "Enter Main Bull Settlement Guide Rank Rule Msg".Split(' ').Select(view => $"Vokr_{view}Panel"))
            AssetUtil.SetAsset(SlotAssets.Type, name, new SceneObject(name).Add<View>().Object);
    }

    void Announce() =>
        Receive(SLOT_ACT_BASE_INFO_NOTICE,
            new SlotActBaseInfoNotice { msgBaseInfo = new() { iActivityID = VokrActivityId, iActivityState = 1 } });

    void OpenBoard()
    {
        Announce();
        Receive(WABAO_ACT_GAME_ENTER_NOTICE, new WaBaoActGameEnterNoticeDef());
    }

    void Receive(int type, WireRecord record)
    {
        scene.Receive(type, record);
        mediator.HandleNetMsg(type, SlotScene.Bytes(record), record.RecordSize, "");
    }
}
