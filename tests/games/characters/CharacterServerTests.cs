/*
 * Tests the character server through a nested Guest that enters, reads the three parts of the
 * entry message and queues its scripts, one for each spin to come. The tests then spin, with or
 * without the help, or equip a character, and compare notices and money. A second Guest for the
 * same player stands for a later visit, and the last test measures the game's return and
 * frequencies over a long run.
 */
using Servers;
using Servers.Characters;
using Servers.Slot;
using Slot_Base;
using static Characters.WQ_FactoryMessage;
using static ProjectBase.Game.SCommon.Msg.SlotGameMessages;

namespace Characters.Tests;

/// <summary>What the character server adds to the cascade: the help, and unlocking and equipping.</summary>
public sealed class CharacterServerTests
{
    const int Unit = 100;

    /// <summary>
    /// Each Guest makes its own server and house, so what one visit leaves for the next can travel
    /// only in this object.
    /// </summary>
    readonly PlayerData who = new() { Money = 50_000_000 };

    [Fact]
    public void TheHelpIsAPaidSpinInWhichTheOrbsSink()
    {
        var guest = new Guest(who, "lose+orb-5+orb-20+scatters-3+help", "lose");
        var offer = guest.Spin();
        // Read after the first spin, so that the difference below is the price of the helped spin
        // alone.
        var moneyBefore = who.Money;
        var helped = guest.Spin(withHelp: true);

        // The helped spin is a new one, round 0, and does not offer the help again.
        Assert.Equal((1, 0, 0), (offer.iAllowUseModelHelp, helped.iAllowUseModelHelp, helped.iRoundNum));
        Assert.Equal(moneyBefore - Unit * CharacterOdds.Lines, who.Money);
        // OrderBy is stable and puts false first, so empty cells rise and the orbs keep their
        // order at the bottom: 5, 0, 20, 0 becomes 0, 0, 5, 20.
        var sunk = offer.szPosItems.Chunk(CascadeDefine.Rows).SelectMany(column => column.OrderBy(multiplier => multiplier > 0));
        Assert.Equal(sunk, helped.szPosItems);
    }

    /// <summary>
    /// The rows: no help was offered, the bet differs from that of the offer, the player has
    /// entered again since the offer, and the spin won free games. Each must leave the money as it
    /// was.
    /// </summary>
    [Theory]
    [InlineData("lose+orb-5", Unit, false)]
    [InlineData("lose+orb-5+help", 2 * Unit, false)]
    [InlineData("lose+orb-5+help", Unit, true)]
    [InlineData("lose+orb-5+free-games+help", Unit, false)]
    public void HelpThatIsNotOnOfferIsRefusedAndCostsNothing(string before, int unit, bool entersAgain)
    {
        var guest = new Guest(who, before);
        guest.Spin();
        var money = who.Money;
        Assert.Null((entersAgain ? new Guest(who) : guest).Spin(withHelp: true, unit));
        Assert.Equal(money, who.Money);
    }

    [Fact]
    public void SixtySpinsUnlockTheSecondCharacterWhoThenStaysEquipped()
    {
        var guest = new Guest(who, [.. Enumerable.Repeat("lose", 61)]);
        Assert.Equal(0, guest.Equip(2).iEquipResult);

        // ToList makes the spins happen here; a lazy query would not have played them all before
        // the second attempt to equip.
        var spins = Enumerable.Range(0, 61).Select(_ => guest.Spin()).Select(board => (board.iExpModelId, board.iExp)).ToList();
        // A spin brings 10 points: 590 after 59 spins and 600 after 60, which unlocks character 2.
        // The next spin already counts for character 3.
        Assert.Equal([(2, 590), (2, 600), (3, 10)], spins[^3..]);
        Assert.Equal(EquipModelNotice.Equipped, guest.Equip(2).iEquipResult);

        var next = new Guest(who);
        Assert.Equal((2, 3), (next.Entry.iEquipModel, next.Entry.iExpModelId));
        Assert.Equal([(1, 0), (1, 600), (0, 10), (0, 0)], next.Cast.Select(character => (character.iOwn, character.iExp)));
    }

    [Fact]
    public void TheCharactersFollowTheNotesOfAnOpenCascade()
    {
        // Only the first board of the chain is requested, so the cascade is still open when the
        // next guest enters.
        var first = new Guest(who, "chain-2").Spin();
        var next = new Guest(who);
        Assert.Equal(first.lSpinWin, next.Notes.Sum(note => note.lPrizeNum));
        // The characters lie behind a varying number of prize notes, so the right ids prove that
        // the notes were skipped by their true length.
        Assert.Equal([1, 2, 3, 4], next.Cast.Select(character => character.iId));
    }

    [Fact]
    public void TheGameIsWorthPlaying()
    {
        var tally = LongRun.Play(() => new CharacterServer(new MemoryHouse(who)).Machine, SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "characters/qw/texts/qw_game_text", "return");
        Assert.InRange(tally.Hits.Of(tally.Spins), 0.25, 0.5);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
        // The help must come up once in 50 to 150 spins, counted separately from the free games.
        Assert.InRange(tally.Spins / tally.Features["help"], 50, 150);
    }

    sealed class Guest : ServerVisit<CharacterServer>
    {
        public Guest(PlayerData who, params string[] scripts) : base(new CharacterServer(new MemoryHouse(who)), who, seed: 1)
        {
            Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);
            // The entry message holds the notice, then the prize notes, then the characters. Each
            // read moves the offset on, so the order of these reads must follow the message.
            var offset = Entry.RecordSize;
            Notes = Heard<PrizeNote>(BASE_INFO_NOTICE_MSG, Entry.iPrizeNoteCount, ref offset);
            Cast = Heard<ModelInfoNotice>(BASE_INFO_NOTICE_MSG, Entry.iOwnModelCount, ref offset);
            // QueueScript answers false for a script it does not accept. The assertion stops the
            // test there, before it could play an unplanned spin.
            foreach (var script in scripts)
                Assert.True(Server.Machine.QueueScript(script));
        }

        public BaseInfoNoticeDef Entry { get; }
        public List<PrizeNote> Notes { get; }
        public List<ModelInfoNotice> Cast { get; }

        /// <summary>Null when it is refused.</summary>
        public GameInfoNoticeDef Spin(bool withHelp = false, int unit = Unit)
        {
            var request =
                new GameStartReq { iUnitBet = unit, iBetNum = 1, iLineNum = CharacterOdds.Lines, iUseModelHelp = withHelp ? 1 : 0 };
            return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
        }

        public EquipModelNotice Equip(int id) =>
            Ask<EquipModelNotice>(EQUIP_MODEL_REQ_MSG, new EquipModelReq { iEquipIdReq = id }, EQUIP_MODEL_NOTICE_MSG);
    }
}
