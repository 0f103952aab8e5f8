/*
 * Lets a single column of five cells fall and reads the messages it sends on the way. The
 * constructor builds the column by hand, FillDown starts a fall onto cleared cells, and Run moves
 * it on frame by frame. The player's arrays must hold the new result before a fall is started.
 */
using Slot_Base;

namespace Thunder.Tests;

/// <summary>What a column announces while it falls in.</summary>
public sealed class StrikeTests : BareThunder
{
    readonly FallingBoard board;

    public StrikeTests()
    {
        Array.Fill(player.m_szResult, 3);
        board = new SceneObject("Board").Add<FallingBoard>();
        board.m_objRoller = board.Object;
        var column = new SceneObject("Column", board.Object).Add<Torvax_Roller>();
        for (var row = 0; row < 5; row++)
        {
            var cell = new SceneObject("Cell", column.Object);
            new SceneObject("Label", cell).Add<Text>();
            // The rows lie 101 apart, from 201.5 at the top down to -202.5.
            cell.Add<PlainIcon>().Y = 201.5f - 101 * row;
        }
        // Comes last, when the column and its cells are in place.
        board.InitPanel();
    }

    [Fact]
    public void TheCellsLandAndRestInTheirSteps()
    {
        Array.Fill(player.m_szResult, CascadeDefine.Scatter);
        FillDown();
        var steps = new List<int>();
        for (var step = 1; step <= 40; step++)
        {
            Run(1);
            // Each message is entered as the number of the frame that sent it, and the list is
            // then emptied, so two messages in one frame would show as the same number twice.
            steps.AddRange(heard.Select(_ => step));
            heard.Clear();
        }
        Assert.Equal([9, 11, 12, 14, 16, 27], steps);
    }

    /// <summary>
    /// A multiplier of 1 brings no thunder, and the shock joins in at 100. The 2 in the messages is
    /// the orb's cell and not its multiplier, as it stays the same at 99.
    /// </summary>
    [Theory]
    [InlineData(1, "PlayBonusAppear2")]
    [InlineData(2, "PlayThunderEarly PlayThunder2 PlayBonusAppear2")]
    [InlineData(99, "PlayThunderEarly PlayThunder2 PlayBonusAppear2")]
    [InlineData(100, "PlayThunderEarly PlayThunder2 PlayShock2 PlayBonusAppear2")]
    public void AnOrbIsStruckOnceByItsMultiplier(int multiplier, string messages)
    {
        player.m_szResult[2] = CascadeDefine.Orb;
        player.m_szPosItems[2] = multiplier;
        FillDown();
        Run(40);
        Assert.Equal($"{messages} allRollStop", string.Join(' ', heard));

        // The cell at the bottom wins, and the orb sinks by one row.
        player.m_szPosFlags[4] = 1;
        // Must be called while the player still holds the old round, before the new result
        // replaces it.
        player.NoteLastRound();
        player.m_szResult = [3, 3, 3, CascadeDefine.Orb, 3];
        player.m_szPosItems = [0, 0, 0, multiplier, 0];
        heard.Clear();
        board.FillOffsetStart();
        Run(40);
        Assert.DoesNotContain(heard, message => message.StartsWith("PlayThunder"));
    }

    void FillDown()
    {
        foreach (var icon in player.m_szResultIcon[..5])
            icon.ClearInfo();
        board.FillDownStart();
    }

    sealed class PlainIcon : Torvax_Icon
    {
        public override void SetImg(int iIconId, int iMultiple) { }
    }
}
