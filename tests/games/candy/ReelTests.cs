/*
 * Runs the client's falling board without graphics, frame by frame, and checks its timing and the
 * pictures it ends with. The constructor builds six columns of five PlainIcon cells, which only
 * record what they are told to show. Messages posted by the board land in a list, and FramesUntil
 * steps the loop until a given one appears there. One test feeds the board with the boards of a
 * real candy server, so client and server must agree on how a cascade refills.
 */
using Game_Logic.Zestorine.Logic.VO;
using Game_Logic.Zestorine.Msg;
using Game_Logic.Zestorine.Scripts.UI;
using Servers;
using Slot_Base;

namespace Candy.Tests;

/// <summary>The falling reel, with the candy game's measures.</summary>
public sealed class ReelTests : BareGame<ZQ_PlayerNode, ZQ_TableItem, ZQ_GlobalParams>
{
    readonly List<string> heard = [];
    readonly FallingBoard board;

    public ReelTests()
    {
        player.m_szResult = new ZQ_TableItem().GetRandomInitialResult();
        board = new SceneObject("Board").Add<FallingBoard>();
        board.m_objRoller = board.Object;
        for (var column = 0; column < 6; column++)
            AddColumn();
        board.InitPanel();
    }

    protected override void Hear(string message, object content) => heard.Add($"{message}{content}");

    /// <summary>
    /// The steps are fixed in time, not in frames: 24 frames at 60 per second and 12 at 30 both
    /// last 0.4 seconds, and 55 and 28 both come to about 0.92. The third row shows the shorter
    /// times after a stop by hand.
    /// </summary>
    [Theory]
    [InlineData(60, false, 24, 55)]
    [InlineData(30, false, 12, 28)]
    [InlineData(60, true, 14, 25)]
    public void TheBoardEmptiesAndFillsInItsFixedSteps(int framesPerSecond, bool isStopped, int framesOut, int framesIn)
    {
        board.FallDownStart();
        if (isStopped)
            board.SetHandStop();
        Assert.Equal(framesOut, FramesUntil("AllFallDownStop", framesPerSecond));
        Assert.All(player.m_szResultIcon, icon => Assert.False(icon.Object.Active));

        player.m_bHandStop = isStopped;
        board.FillDownStart();
        Assert.Equal(framesIn, FramesUntil("allRollStop", framesPerSecond));
    }

    /// <summary>
    /// The one flagged cell holds a scatter, which a refill leaves in place, so nothing falls. The
    /// closing message must come all the same, or the game would wait for it forever.
    /// </summary>
    [Fact]
    public void ARefillWithNothingToReplaceEnds()
    {
        (player.m_szLastRoundResult[7], player.m_szLastRoundPosFlags[7]) = (CascadeDefine.Scatter, 1);
        board.FillOffsetStart();
        Assert.Equal(1, FramesUntil("allRollStop"));
    }

    /// <summary>
    /// Symbols that stay keep their pictures, so any difference between the refills of client and server would be visible.
    /// </summary>
    [Fact]
    public void EveryCellShowsWhatTheServerSent()
    {
        var guest = new Guest(new MemoryHouse(new PlayerData()));
        // Leaves free games owed, without which the server would refuse the requests of type 1
        // below.
        guest.Spin(0, "free-games");
        foreach (var script in new[] { "chain-4", "chain-3+orb-9+orb-100+scatters-4", "chain-6+scatters-2", "super-win+orb-2" })
        {
            // Queued once for each spin; the further requests of the loop go on with the same
            // cascade.
            guest.Server.Next(script);
            do
                Show(guest.Ask(1));
            while (player.m_lRoundWin > 0);
        }
    }

    void Show(GameInfoNoticeDef notice)
    {
        // Must come before the new board overwrites these fields, since the refill works from the
        // last round's symbols and flags.
        player.NoteLastRound();
        (player.m_szResult, player.m_szPosItems, player.m_lRoundWin) = (notice.szResult, notice.szPosItems, notice.lRoundWin);
        // Scatters are marked as winning too, as the rule engine does when they pay.
        player.m_szPosFlags =
            [.. notice.szResult.Select(id => id == 0 || (id > 2 && notice.szResult.Count(other => other == id) >= 8) ? 1 : 0)];
        // Round 0 starts from cleared icons and a full fall. Later rounds refill only, so a wrong
        // idea of which symbols stay would leave a wrong picture behind.
        if (notice.iRoundNum == 0)
        {
            Array.ForEach(player.m_szResultIcon, icon => icon.ClearInfo());
            board.FillDownStart();
        }
        else
        {
            board.FillOffsetStart();
        }
        FramesUntil("allRollStop");

        for (var cell = 0; cell < 30; cell++)
        {
            var icon = (PlainIcon)player.m_szResultIcon[cell];
            // The cell must also rest at its row's height: cell 7 is row 2, at 174 - 188 = -14.
            Assert.Equal((notice.szResult[cell], notice.szPosItems[cell], 174f - 94 * (cell % 5)), (icon.Symbol, icon.Multiplier, icon.Y));
            // Checked only on a spin's first board, where each cell with a multiplier must have
            // been announced and no other.
            if (notice.iRoundNum == 0)
                Assert.Equal(notice.szPosItems[cell] > 0, heard.Contains($"PlayBonusAppear{cell}"));
        }
    }

    /// <summary>
    /// Counts the frames until the message is heard. The list is emptied first, so a message posted
    /// before this call does not count. After 300 frames the test fails instead of looping forever.
    /// </summary>
    int FramesUntil(string message, int framesPerSecond = 60)
    {
        heard.Clear();
        var frames = 0;
        for (; !heard.Contains(message); frames++)
        {
            Assert.True(frames < 300, $"{message} never comes");
            Loop.Step(1f / framesPerSecond);
        }
        return frames;
    }

    void AddColumn()
    {
        var column = new SceneObject("Column", board.Object).Add<ZQ_Roller>();
        for (var row = 0; row < 5; row++)
        {
            var cell = new SceneObject("Cell", column.Object);
            new SceneObject("Label", cell).Add<Text>();
            cell.Add<PlainIcon>().Y = 174 - 94 * row;
        }
    }

    sealed class PlainIcon : CascadeIcon
    {
        public int Symbol, Multiplier;

        public override void SetImg(int iIconId, int iMultiple) => (Symbol, Multiplier) = (iIconId, iMultiple);
    }
}
