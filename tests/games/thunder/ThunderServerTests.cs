/*
 * Plays the thunder server through its messages and books each series as the client would show it,
 * then compares the money. Guest is one visit, and making a new one on the same player is a
 * re-entry. The other tests measure a long run and compare the texts and panels with the odds.
 */
using Servers;
using Servers.Slot;
using Servers.Thunder;
using Slot_Base;
using static ProjectBase.Game.SCommon.Msg.SlotGameMessages;

namespace Thunder.Tests;

/// <summary>
/// What the thunder server adds to the cascade: multipliers in the main game, their sum over a series, and the win notes.
/// </summary>
public sealed class ThunderServerTests
{
    const int Unit = 100, Bet = Unit * ThunderOdds.Lines;

    readonly PlayerData who = new() { Money = 50_000_000 };

    [Fact]
    public void TheLedgerGetsWhatTheClientShowsThroughAnyReEntry()
    {
        var chance = new Random(7);
        var guest = new Guest(who, 0);
        var last = new GameInfoNoticeDef();
        var (money, gathered, highest) = (who.Money, 0, 0);
        for (var request = 1; request < 12_000; request++)
        {
            // A round that won is followed by another of the same series, which costs nothing.
            var isOpen = last.lRoundWin > 0;
            // The sign gives 1 while free games are left and 0 otherwise, which are the values of
            // the free and the main game here.
            var type = isOpen ? last.iGameType : Math.Sign(last.iFreeTimes);
            if (chance.Next(30) == 0)
            {
                guest = new Guest(who, request);
                // The notes sent on entry must add up to what the open series has won so far.
                // Between series there are none to add.
                Assert.Equal(isOpen ? last.lSpinWin : 0, guest.Notes.Sum(note => note.lPrizeNum));
                Assert.Equal(type == CascadeDefine.FreeGame ? gathered : 0, guest.Entry.iFreeGameMultiple);
            }
            last = guest.Ask(type);
            if (!isOpen && type == CascadeDefine.MainGame)
                (money, gathered) = (money - Bet, 0);
            // Nothing is paid while the series goes on. The total is booked with the round that
            // wins nothing, which ends it.
            if (last.lRoundWin > 0)
                continue;

            // The orbs of a winning free game are added before the total is worked out, so they
            // already count for their own spin: 18 gathered and 12 on the board make 30. Without a
            // win they are lost.
            if (type == CascadeDefine.FreeGame && last.lSpinWin > 0)
                gathered += last.szPosItems.Sum();
            var client = new Torvax_PlayerNode
            {
                iGameType = type, m_lSpinWin = last.lSpinWin, m_iSpinMultiple = last.szPosItems.Sum(), m_iFreeGameMultiple = gathered,
            };
            // The client's own class works out the total, so the server is held to what the player
            // sees. The scatter win is added without a multiplier.
            money += client.TotalSpinWin + last.lScatterWin;
            Assert.Equal((money, gathered), (who.Money, last.iFreeGameMultiple));
            highest = Math.Max(highest, gathered);
        }
        Assert.True(highest > 20, "The run must pass through a series with several orbs");
    }

    [Fact]
    public void TheGameIsWorthPlaying()
    {
        var tally = LongRun.Play(() => new ThunderServer(new MemoryHouse(who)).Machine, SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "thunder/torvax/texts/torvax_game_text", "return");
        Assert.InRange(tally.Hits.Of(tally.Spins), 0.25, 0.5);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
    }

    [Fact]
    public void TheRulesAndAwardsNameTheServersNumbers()
    {
        var odds = ThunderOdds.Odds;
        var prizes = RuleText.Load<Slot_Base_GameRule>(typeof(ThunderServer)).m_szScatterPrizes;
        // The first entry is the prize for one scatter, hence the + 1: prizes of 0, 0, 0, 5 give
        // 4.
        var fewestThatPay = prizes.AsSpan().IndexOfAnyExcept(0) + 1;
        foreach (var texts in Enumerable.Range(0, 3).Select(language => $"thunder/torvax/texts/torvax_game_text_{language}.txt"))
        {
            Assert.Equal([CascadeOdds.ScattersToTrigger, odds.FreeGames], Written.InText(texts, "free1"));
            Assert.Equal([CascadeOdds.ScattersToRetrigger, odds.MoreFreeGames, fewestThatPay], Written.InText(texts, "free2"));
        }
        Assert.Equal([odds.FreeGames], Written.InElement("thunder/torvax/panels/Torvax_Eff_GetFree.xml", "Count"));
        Assert.Equal([odds.MoreFreeGames], Written.InElement("thunder/torvax/panels/Torvax_Eff_GetFreeAgain.xml", "Count"));
        // Gives the lowest and highest value of each tier. The values are sorted first, because
        // groups come out in the order in which their first value appears.
        var ranges = odds.Main.Orbs.Values.Order().GroupBy(OrbTiers.Of).SelectMany(tier => new double[] { tier.Min(), tier.Max() });
        Assert.Equal(ranges, Written.InElement("thunder/torvax/panels/Torvax_RulePanel.xml", "Orbs"));
    }

    sealed class Guest : ServerVisit<ThunderServer>
    {
        public Guest(PlayerData who, int seed) : base(new ThunderServer(new MemoryHouse(who)), who, seed)
        {
            Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);
            // The notes follow the entry record in the same message, so reading them starts where
            // that record ends.
            var offset = Entry.RecordSize;
            Notes = Heard<PrizeNote>(BASE_INFO_NOTICE_MSG, Entry.iPrizeNoteCount, ref offset);
        }

        public BaseInfoNoticeDef Entry { get; }
        public List<PrizeNote> Notes { get; }

        public GameInfoNoticeDef Ask(int gameType)
        {
            var request = new GameStartReq { iGameType = gameType, iUnitBet = Unit, iBetNum = 1, iLineNum = ThunderOdds.Lines };
            return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
        }
    }
}
