/*
 * Runs the effect panel on a simulated clock and checks which messages it posts, in what order and
 * when. The constructor prepares the effects and fills the board with plain symbols; a test then
 * lands orbs or scatters, sets the player's state and calls Expect. Expect reports the stop of the
 * reels, steps the loop and compares the recorded messages with the expected times. Hear stamps
 * each message with the field now, which only Expect moves on.
 */
using static Slot_Base.CascadeDefine;
using static Tests.BareTemplates;

namespace Characters.Tests;

/// <summary>When the effect panel posts what, from the stop of a spin's last board on.</summary>
public sealed class TimeLineTests : BareGame<WQ_PlayerNode, WQ_TableItem, WQ_GlobalParams>
{
    /// <summary>Each step may end a frame late, so the frames are short here.</summary>
    const float Frame = 1 / 500f;

    readonly List<(string Message, float At)> heard = [];
    readonly WQ_EffectPanel director;
    float now;

    public TimeLineTests()
    {
        director = new SceneObject("Effects", new SceneObject("Canvas").Add<Canvas>().Object).Add<WQ_EffectPanel>();
        Fill(director);
        foreach (var name in "Line Offset Pick Trail CollectCoin".Split(' '))
            Load<Image>($"WQ_Eff_{name}");
        for (var symbol = 0; symbol <= LastSymbol; symbol++)
            Load<Skeleton>($"WQ_Eff_Symbol_{symbol}_1");
        var transition = Load<Image>("WQ_Eff_Transition").Object;
        new SceneObject("renwu", new SceneObject("Root", transition)).Add<RawImage>();
        MakeStage(transition);
        Load<Image>("Slot_Base_Eff_NetLate");
        Load<WQ_Eff_LineWinNum>("WQ_Eff_LineWinNum");
        Load<WQ_Eff_MultipleNum>("WQ_Eff_MultipleNum");
        Load<WQ_Eff_GetFree>("WQ_Eff_GetFree");
        var summary = Load<WQ_Eff_YouWin>("WQ_Eff_YouWin");
        summary.Stage = MakeStage(summary.Object);
        Load<WQ_Eff_BigWin>("WQ_Eff_BigWin");
        new SceneObject("UI Camera", new SceneObject("UI_Root")).Add<Camera>();
        director.InitPanel();
        // Gives each cell an icon and a symbol that is neither orb nor scatter, so a test needs to
        // land only the cells it cares about.
        for (var cell = 0; cell < CellCount; cell++)
            Land(cell, LastSymbol);
    }

    /// <summary>
    /// Message and content become one text; Trim removes the space left over when there is no
    /// content.
    /// </summary>
    protected override void Hear(string message, object content) => heard.Add(($"{message} {content}".Trim(), now));

    /// <summary>
    /// The orbs arrive 0.54 seconds apart, at 1.04, 1.58 and 2.12. The calculation starts one
    /// second after the last, its number shows after another 0.5, and the next spin may start 1.5
    /// later.
    /// </summary>
    [Fact]
    public void ThreeOrbsMultiplyAMainGame()
    {
        Win(orbs: [2, 5, 3]);
        Expect(("FirstMulFly", 1.04f), ("OneMulFlyEnd 2", 1.04f), ("OneMulFlyEnd 5", 1.58f), ("OneMulFlyEnd 3", 2.12f),
            ("PlayCalMulAnim", 3.12f), ("ShowCalMulNum", 3.62f), ("autoSpin -1", 5.12f));
    }

    /// <summary>
    /// The orb first flies to the series multiplier, which sets off 1.5 seconds later, at 2.54.
    /// From there the steps are spaced as in a main game.
    /// </summary>
    [Fact]
    public void AFreeGamesOrbGoesByWayOfTheSeriesMultiplier()
    {
        (player.iGameType, player.iFreeTimes) = (FreeGame, 3);
        Win(orbs: [8]);
        Expect(("OneMulFlyEnd 8", 1.04f), ("FirstMulFly", 2.54f), ("FreeGameMulFlyEnd", 2.54f),
            ("PlayCalMulAnim", 3.54f), ("ShowCalMulNum", 4.04f), ("autoSpin 1", 5.54f));
    }

    [Fact]
    public void AnAwardLeadsIntoFreeGamesAndOffersNoHelp()
    {
        (player.iFreeTimes, player.m_iAllowUseModelHelp, player.m_bHandStop) = (15, 1, true);
        // Puts a scatter into the first cell of each column from the third on. No orb lands, so
        // the steps of the multiplier take no time and the number comes at 0.
        for (var column = 2; column < Columns; column++)
            Land(column * Rows, Scatter);
        Win();
        Expect(("ShowCalMulNum", 0), ("AddScatterWin", 0), ("PlayChangeGameType 1", 6.2f), ("autoSpin 1", 8.5f));
    }

    /// <summary>
    /// No free game is left and the last spin won nothing, so the panel goes straight to the
    /// summary. The series' total of 7000 must arrive with the coins.
    /// </summary>
    [Fact]
    public void ASeriesEndsWithItsSummaryAndTheCoins()
    {
        (player.iGameType, player.iFreeTotalWin) = (FreeGame, 7_000);
        Expect(("PlayChangeGameType 0", 12.6f), ("collectCoin 7000", 14.8f), ("autoSpin -1", 16.4f));
    }

    static WQ_Stage MakeStage(SceneObject parent)
    {
        var stage = new SceneObject("Stage", parent).Add<WQ_Stage>();
        Fill(stage);
        return stage;
    }

    void Win(params int[] orbs)
    {
        // The orbs fill the cells from 0 on. The spin's win is always 100 and its multiplier their
        // sum, 10 for 2, 5 and 3, or 0 without orbs.
        foreach (var (cell, multiplier) in orbs.Index())
            Land(cell, Orb, multiplier);
        player.m_lSpinWin = 100;
        player.m_iSpinMultiple = orbs.Sum();
    }

    void Expect(params (string Message, float At)[] expected)
    {
        director.AllRollStop();
        // Runs one second past the last expected time, so that a surplus message is caught too.
        // The steps must therefore be given in order of time.
        while (now < expected[^1].At + 1)
        {
            now += Frame;
            Loop.Step(Frame);
        }
        Assert.Equal([CHECKROUNDWIN, .. expected.Select(step => step.Message)], heard.Select(step => step.Message));
        // The opening CHECKROUNDWIN is checked for its place only, not its time. The tolerance of
        // 0.03 seconds is 15 frames, room for several steps that each end a frame late.
        Assert.All(expected.Zip(heard.Skip(1)), step => Assert.Equal(step.First.At, step.Second.At, tolerance: 0.03f));
    }

    void Land(int cell, int symbol, int multiplier = 0)
    {
        var icon = new SceneObject("Cell").Add<Image>().Object.Add<WQ_Icon>();
        new SceneObject("Label", icon.Object).Add<Text>();
        icon.Init();
        icon.SetInfo(symbol, multiplier);
        (player.m_szResult[cell], player.m_szPosItems[cell], player.m_szResultIcon[cell]) = (symbol, multiplier, icon);
        // The director is told only the cell number, so the player's arrays must already hold the
        // new symbol, multiplier and icon.
        if (symbol == Scatter)
            director.PlayScatterAppear(cell);
        else if (symbol == Orb)
            director.PlayBonusAppear(cell);
    }
}
