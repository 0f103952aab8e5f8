/*
 * Answers the game's messages inside the client: a login gets the entry notice, a start request a
 * played board, a fill request new symbols. Dealer keeps the state of the open spin, while series,
 * isFree and totalBet keep what must outlast one board. Each start request goes through Play,
 * which opens a spin or carries on the open one.
 */
using MobrixCommon.Net;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>Plays the battle without a network, on the real server's dealer. It keeps nothing between visits and books nothing.</summary>
public class YR_GameLogic : LoginOnlyServer
{
    const int Lines = 10000, FixedBoards = 5, AnyBoard = -1;

    static readonly int[] unitBets = [1, 2, 5, 10, 20, 50, 100];

    /// <summary>
    /// For developers. Without random boards, this many spins begin with the fixed board <c>iR</c>; with -1, with any of the five.
    /// </summary>
    public bool bRandResult = true;
    /// <summary>
    /// iR is added to BombId to give the first column's symbol, but just while iResultIndex holds a
    /// count; at AnyBoard the symbol is drawn. Fill requests use up the count too.
    /// </summary>
    public int iR = AnyBoard, iResultIndex = AnyBoard;

    /// <summary>The free games left and won, and their win.</summary>
    (int Left, int Total, long Win) series;
    /// <summary>
    /// Settled when a spin opens and kept for its later boards, so the last free game still counts
    /// as free once series.Left is 0.
    /// </summary>
    bool isFree;
    /// <summary>
    /// The stake of the last paid spin. Free games are played at it, whatever bet their request
    /// carries.
    /// </summary>
    long totalBet;

    internal BattleDealer Dealer { get => field ??= new BattleDealer(MonsterOdds.Loaded); set; }

    protected override void OnLogin()
    {
        var info = new BaseInfoBase
        {
            iBigWinGrade = [1, 2, 3],
            iAutoSpinTimes = [10, 100, 500, -1, -1],
            iUnitBet = 1,
            iBetNum = 1,
            iLineNum = Lines,
            iMaxBetIndex = unitBets.Length - 1,
        };
        // The array in the notice must already have room for the seven steps, or the copy throws.
        unitBets.CopyTo(info.iBetScopes, 0);
        Array.Fill(info.iBetPerReel, 1, 0, unitBets.Length);
        SendMsgToClient(BASE_INFO_NOTICE_MSG, Dealer.EntryNotice(info));
    }

    /// <summary>
    /// A message that fails to decode misses its guarded case and ends in the default, unanswered.
    /// </summary>
    protected override bool TryAnswer(int type, byte[] message)
    {
        switch (type)
        {
            case GAME_START_REQ_MSG when XConvert.TryToObject(message, out GameStartReqDef start):
                Play((long)start.iUnitBet * start.iBetNum * start.iLineNum);
                SendMsgToClient(GAME_INFO_NOTICE_MSG, Dealer.BoardNotice(series, experience: 0));
                return true;
            case GAME_FILL_ITEM_REQ_MSG when XConvert.TryToObject(message, out GameFillItemReqDef fill):
                var answer = new GameFillItemNoticeDef { iResult = bRandResult ? RandomBoard() : FixedBoard(), iGameType = fill.iGameType };
                SendMsgToClient(GAME_FILL_ITEM_REQ_MSG, answer);
                return true;
            case FactoryMessage.NETWORK_TEST_MSG:
                SendMsgToClient(type, message);
                return true;
            default:
                return false;
        }
    }

    void Play(long bet)
    {
        var order = default(BoardOrder);
        if (!Dealer.State.IsOpen)
        {
            isFree = series.Left > 0;
            if (isFree)
                series.Left--;
            else
            {
                series = default;
                totalBet = bet;
            }
            if (!bRandResult)
                order = new BoardOrder(board => FixedBoard().CopyTo(board, 0));
        }
        Dealer.Play(isFree, totalBet, order);
        // Added after the board is dealt: with 5 left, a free game that wins 3 more goes to 4,
        // then 7.
        series.Left += Dealer.FreeGamesWon;
        series.Total += Dealer.FreeGamesWon;
        series.Win += isFree ? Dealer.State.BoardWin : 0;
    }

    /// <summary>A board whose first column is one cluster.</summary>
    int[] FixedBoard()
    {
        const int InPlaceOfWild = (int)YR_IconId.Purple;
        var first = BombId + (iResultIndex == AnyBoard ? Chance.Int(0, FixedBoards) : iR);
        // The symbol is already picked here, so a count of 3 gives three fixed boards, and the
        // third call switches back to random ones.
        if (iResultIndex != AnyBoard && --iResultIndex <= 0)
        {
            iR = AnyBoard;
            iResultIndex = AnyBoard;
            bRandResult = true;
        }
        return Board(cell => cell < Rows ? first : (first + cell) % (IconCount - 1), () => InPlaceOfWild);
    }

    static int[] RandomBoard() => Board(_ => Chance.Int(0, IconCount), () => Chance.Int(BombId, IconCount));

    /// <summary>
    /// The replacement is not checked again, so inPlaceOfWild must not itself return Wild.
    /// </summary>
    static int[] Board(Func<int, int> symbolAt, Func<int> inPlaceOfWild) =>
        [.. Enumerable.Range(0, CellCount).Select(symbolAt).Select(symbol => symbol == (int)YR_IconId.Wild ? inPlaceOfWild() : symbol)];
}
