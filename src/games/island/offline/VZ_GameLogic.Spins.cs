/*
 * Answers a spin from a fixed set of boards and lets a developer pick the board with on-screen
 * buttons. A press stores a board number, and the next HandleGameStartReq plays that board or
 * draws one. The handler first pays single symbols and moves the shark bar, then settles fishing,
 * and only then copies the totals into the answer. A steal or an attack follows as a message of
 * its own. The hammers, stars, bar and pool are fields shared with the rest of the class, so they
 * carry over from spin to spin.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.VZ_FactoryMessage;

namespace GameLogic.Corvessa;

// The canned boards, and the developer's buttons that choose among them.
public partial class VZ_GameLogic
{
    /// <summary>
    /// Lies outside the array on purpose: ElementAtOrDefault then gives null, and the spin draws a
    /// board.
    /// </summary>
    const int RandomBoard = -1;
    const int BarStep = 3, BetsPerPoolCoin = 50, GrandJackpot = 4;
    const int MostForSack = 500, MostForCoin = 200;
    const long AttackAward = 3_000_000, SharkPool = 100_000;
    const int ButtonWidth = 100, ButtonHeight = 50;
    const string CatchShark = "钓鲨鱼";

    /// <summary>
    /// The buttons and iResultIndex refer to these rows by position, so a new board belongs at the
    /// end.
    /// </summary>
    static readonly int[][] boards =
    [
        [3, 6, 4, 5, 6, 7, 8, 6, 9],
        [3, 7, 4, 5, 7, 7, 8, 7, 9],
        [2, 4, 3, 5, 6, 7, 8, 7, 9],
        [2, 5, 4, 3, 5, 6, 7, 5, 9],
        [3, 2, 4, 5, 2, 7, 8, 2, 9],
        [3, 9, 4, 5, 9, 7, 8, 9, 8],
        [3, 6, 4, 5, 6, 7, 8, 7, 9],
        [3, 6, 4, 5, 5, 7, 8, 7, 9],
        [3, 8, 4, 5, 8, 7, 8, 8, 8],
    ];

    /// <summary>The developer's buttons. Their places count from the screen's lower right corner.</summary>
    static readonly (string Label, int Column, int Row, int Board)[] buttons =
    [
        ("累计星星", 6, 2, 8), ("无奖励2", 5, 2, 7), ("无奖励1", 4, 2, 6), ("普通奖励", 3, 2, 2), ("累计锤子", 2, 2, 5),
        ("累计JP", 7, 1, 4), (CatchShark, 6, 1, 3), ("钓普通鱼", 5, 1, 3), ("攻击", 4, 1, 1), ("偷窃", 3, 1, 0), ("随机", 2, 1, RandomBoard),
    ];

    static readonly int[] cannedFish = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 8, 7, 6, 5];

    static readonly int[][] cannedDigs =
        [[1001, 1002, 1003], [1001, 1002, 2015], [1001, 2015, 2015], [2015, 2015, 2015], [1001, 1002, 0], [2015, 2015, 0]];

    /// <summary>The board that answers every spin; any other number draws one each time.</summary>
    public int iResultIndex = RandomBoard;

    bool bResultControl;
    int iBetIndex;

    protected override void OnFrame()
    {
        // The opening button shares its place with the one for a random board. Returning here
        // keeps one press from counting for both.
        if (!bResultControl)
        {
            bResultControl = IsPressed("盘面控制", 2, 1);
            return;
        }
        foreach (var (label, column, row, board) in buttons)
        {
            if (!IsPressed(label, column, row))
                continue;
            iResultIndex = board;
            bResultControl = false;
            // Both fishing buttons pick board 3. This one also fills the bar, so the spin passes
            // the BarFull test in GoFishing; the draw there still decides whether the pool is
            // paid.
            if (label == CatchShark)
            {
                iBonusAccumNum = BarFull;
                iBonusGrandValue = SharkPool;
            }
        }
    }

    static bool IsPressed(string label, int column, int row) =>
        Overlay.Button(Screen.Width - column * ButtonWidth, Screen.Height - row * ButtonHeight, ButtonWidth, ButtonHeight, label);

    void HandleGameStartReq(GameStartReqDef request)
    {
        // The index picks the jackpot's base value in GoFishing. A unit bet of 10 gives index 3,
        // hence 136,000,000. Any bet that is not a single listed one keeps the former index.
        if (request.iBetNum == 1 && Array.IndexOf(iBetScopes, request.iUnitBet) is >= 0 and var index)
            iBetIndex = index;
        // The cast comes before the product, so large bets are multiplied as long and not as int.
        var multiple = (long)request.iUnitBet * request.iBetNum;
        var result = new GameInfoNoticeDef();
        (boards.ElementAtOrDefault(iResultIndex) ?? boards[Chance.Int(0, boards.Length)]).CopyTo(result.iResult, 0);
        // Must run before GoFishing and before the bar is copied below, because a shark changes
        // both bar values.
        PaySingleSymbols(result, multiple * Lines);
        var alike = ThreeOfAKind(result.iResult);
        var fishing = alike == Fish ? GoFishing(result, multiple) : null;
        result.iFreeTimes = alike switch { Fish => Fishing, Cat => Steal, Cannon => Attack, _ => NoFeature };
        // The sum is assigned back first, so the client gets the new total and not the gain.
        result.iStar = iStar += alike == Star ? 1 : 0;
        result.iHammer = iHammer += alike == Hammer ? 1 : 0;
        // Read after GoFishing, which may have emptied the bar and the pool.
        result.iBonusAccumNum = iBonusAccumNum;
        result.iBonusGrandValue = iBonusGrandValue;
        // Spin and fishing records travel in one message, the spin first.
        SendMsgToClient(GAME_INFO_NOTICE_MSG, fishing == null ? [result] : [result, fishing]);
        if (alike == Cat)
            SendSteal(multiple * Lines);
        else if (alike == Cannon)
            SendAttack();
    }

    void PaySingleSymbols(GameInfoNoticeDef result, long totalBet)
    {
        int[] row = [.. MiddleRow.Select(cell => result.iResult[cell])];
        // Contains counts a symbol once: two sharks in the row still add 3 to the bar. With a
        // total bet of 10,000 the pool grows by 10,000 / 50 = 200.
        if (row.Contains(Shark))
        {
            iBonusAccumNum += BarStep;
            iBonusGrandValue += totalBet / BetsPerPoolCoin;
        }
        if (row.Contains(Sack))
            result.lAllWin += totalBet * Chance.Int(0, MostForSack);
        if (row.Contains(Coin))
            result.lAllWin += totalBet * Chance.Int(0, MostForCoin);
    }

    /// <summary>Pays what the client will show: the jackpot, or else the sum of the fish.</summary>
    GameFishingInfoNoticeDef GoFishing(GameInfoNoticeDef result, long multiple)
    {
        var fishing = new GameFishingInfoNoticeDef { iFishGroup = cannedFish };
        result.lAllWin = multiple * cannedFish.Sum(VZ_FishProfiles.GetFishGoldValue);
        if (iBonusAccumNum < BarFull)
            return fishing;
        // The full bar is used up before the draw, so it is spent even when only the fish are
        // paid.
        iBonusAccumNum = 0;
        fishing.iObtainBonusType = GrandJackpot;
        if (Chance.Int(0, 2) == 0)
            return fishing;
        // The jackpot replaces the sum of the fish. At bet index 0 with a pool of 100,000 it pays
        // 16,100,000.
        result.lAllWin = fishing.iObtainBonusValue = iBonusGrandInitValue[iBetIndex] + iBonusGrandValue;
        iBonusGrandValue = 0;
        return fishing;
    }

    void SendSteal(long totalBet)
    {
        var digs = cannedDigs[Chance.Int(0, cannedDigs.Length)];
        var notice = new GameStealInfoNoticeDef { msgUserGameInfo = Victim("Steal", lowestLevel: 0), iStealResult = digs };
        (notice.iStealHammer, notice.iStealMoney) = LootOf(digs, totalBet);
        // The spin's answer has already gone out with the hammer total before this loot.
        iHammer += notice.iStealHammer;
        SendMsgToClient(GAME_STEAL_INFO_NOTICE_MSG, notice);
    }

    /// <summary>
    /// The lowest level of 1 leaves no building of the victim at level 0, whereas a steal may show
    /// such buildings.
    /// </summary>
    void SendAttack() => SendMsgToClient(GAME_ATTACK_INFO_NOTICE_MSG,
        new GameAttackInfoNoticeDef { msgUserGameInfo = Victim("Attack", lowestLevel: 1), iAttackAwardMoney = AttackAward });

    static GameUserGameInfoDef Victim(string name, int lowestLevel)
    {
        var home = IslandState.Empty(Chance.Int(1, 9));
        for (var building = 0; building < IslandState.Buildings; building++)
            home.Levels[building] = Chance.Int(lowestLevel, IslandState.TopLevel + 1);
        return new GameUserGameInfoDef
        {
            iUserID = 20000,
            szNickName = name,
            iShowID = 1,
            iSexType = 1,
            szImgUrl = " ",
            iMoney = OthersMoney,
            iHammer = 2000,
            iBonusGrandValue = 300_000,
            szGameInfo = home.Pack(),
        };
    }
}
