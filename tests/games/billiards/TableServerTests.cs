/*
 * Checks the table server from outside: seating, stakes, turns, kept matches and booked money,
 * mostly under the practice rules. Each test hands a MemoryHouse with the player's data to a
 * TableVisit, sends messages from either seat and moves the clock by hand, then compares what the
 * person heard with what the house holds. The house outlives a visit, so a second TableVisit on
 * the same house plays the part of a restarted server. Shooter and PersonSeat look into messages
 * already received, so they can be read only once a started or resumed match has announced them.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using Servers;
using Servers.Table;
using static Billiards.AG_FactoryMessage;
using static Billiards.Tests.TableVisit;

namespace Billiards.Tests;

public sealed class TableServerTests
{
    const long Money = 1_000_000;

    static MemoryHouse House(long money = Money) => new(new PlayerData { Money = money });

    static TableVisit Playing(IHouse house)
    {
        var visit = new TableVisit(house);
        visit.StartMatch();
        return visit;
    }

    /// <summary>
    /// Counts over the person's present link only. Connect makes a new link, so the count starts
    /// again at zero with each connection.
    /// </summary>
    static int Results(TableVisit visit) => visit.Person.All<CommonMsgDef>(PracticeMatch.Result).Count;

    /// <summary>
    /// The whole message order is compared, so an added, missing or swapped message fails the test.
    /// The stake leaves the player's money at the start, 1,000,000 to 990,000, and the held game
    /// maps game 33 to its room.
    /// </summary>
    [Fact]
    public void APlayerHearsOfHisOwnSeatFirstAndTheStakeIsHeld()
    {
        var house = House();
        var visit = Playing(house);

        int[] expected =
        [
            FactoryMessage.AUTHEN_RES_MSG, GAME_GAMEINFO_RES_MSG, GAME_SITDOWN_RES_MSG, GAME_GAMEINFO_RES_MSG, GAME_PLAYER_INFO_MSG,
            GAME_PLAYER_INFO_MSG, GAME_READY_NOTICE_MSG, GAME_READY_NOTICE_MSG, PracticeMatch.Started, PracticeMatch.Turn,
        ];
        Assert.Equal(expected, visit.Person.Received.Select(message => message.Type));
        Assert.Equal(visit.Person.UserId, visit.Person.All<ClientPlayerInfoDef>(GAME_PLAYER_INFO_MSG)[0].iUserID);
        Assert.Equal((Money - Stake, CheapRoom), (house.Player.Money, house.Player.HeldGames[33]));
    }

    /// <summary>
    /// The room takes 10,000 to 5,000,000. Losing from 15,000 leaves 5,000, too little for another
    /// stake, and winning at 5,000,000 gives 5,010,000, above the upper limit. In both cases the
    /// computer player is dismissed too.
    /// </summary>
    [Theory]
    [InlineData(Money, "win", Money + Stake, Afterwards.Stay)]
    [InlineData(15_000, "lose", 5_000, Afterwards.TooPoor)]
    [InlineData(5_000_000, "win", 5_010_000, Afterwards.TooRich)]
    public void AResultIsBookedAndSaysWhetherThePlayerMayStay(long before, string outcome, long after, Afterwards afterwards)
    {
        var house = House(before);
        var visit = Playing(house);
        visit.Server.Next(outcome);

        var result = visit.Person.Received.Single(message => message.Type == PracticeMatch.Result).Body;
        // The result body is two records on end: a CommonMsgDef, then the player's refreshed data.
        // The slice skips the first by its wire size.
        var own = XConvert.ToObject<RefreshUserInfoResDef>(result.AsSpan(XConvert.GetObjectSize<CommonMsgDef>()));
        Assert.Equal((after, after, afterwards), (house.Player.Money, own.liMoney, (Afterwards)own.iType));
        Assert.Equal((1, outcome == "win" ? 1 : 0), (house.Player.Statistics["33.games"], house.Player.Statistics["33.wins"]));
        Assert.Equal(afterwards != Afterwards.Stay, visit.Computer.IsDismissed);
    }

    [Fact]
    public void TheRulesNameTheSecondsOfATurnInEachLanguage()
    {
        var rules = File.ReadAllText(Path.Combine(Sources.Root, "content/billiards/billiards_common/game_8ball_rule_conf.txt"));
        // The text must give the turn's length exactly three times, once per language, and each
        // number must equal the server's own constant. Changing TurnClock.Seconds therefore means
        // changing the rule text as well.
        var named = Regex.Matches(rules, "([0-9]+) ?(?:秒|seconds|detik)").Select(match => match.Groups[1].Value);
        Assert.Equal(Enumerable.Repeat($"{TurnClock.Seconds}", 3), named);
    }

    /// <summary>
    /// One coin below the lower limit and one above the upper limit. The last message heard must be
    /// the kick-out.
    /// </summary>
    [Theory]
    [InlineData(Stake - 1)]
    [InlineData(5_000_001)]
    public void MoneyOutsideTheRoomsLimitsGetsNoSeat(long money)
    {
        var visit = new TableVisit(House(money));
        visit.Connect();
        visit.Send(visit.Person, GAME_SITDOWN_REQ_MSG, new GameSitDownReqDef());

        Assert.Equal(FactoryMessage.COMMON_KICKOUT_MSG, visit.Person.Received[^1].Type);
    }

    /// <summary>
    /// Turns alternate, so five time-outs fall three to the first shooter and two to the other. The
    /// result therefore comes in the fifth round and names the seat 1 - first as winner.
    /// </summary>
    [Fact]
    public void ATimeOutCountsOnceAndNotEarlyAndTheThirdInAMatchLoses()
    {
        var visit = Playing(House());
        var first = visit.Shooter;
        for (var turn = 0; turn < 5; turn++)
        {
            // The report names the seat whose time is up. It is built before the turn changes, so
            // the copies sent later still name the old shooter.
            var late = new CommonMsgDef { iResult = visit.Shooter };
            visit.Wait(20);
            visit.Send(visit.Computer, PracticeMatch.TimeIsUp, late);
            // After 20 seconds the report is too early: the turn has not moved and no result has
            // come.
            Assert.Equal((late.iResult, 0), (visit.Shooter, Results(visit)));
            visit.Wait(10);
            visit.Send(visit.Person, PracticeMatch.TimeIsUp, late);
            // A second report of the same time-out must change nothing. If it also counted against
            // the next shooter, both seats would gain one each round and a result would come too
            // soon for the check above.
            visit.Send(visit.Computer, PracticeMatch.TimeIsUp, late);
        }

        Assert.Equal(1 - first, Assert.Single(visit.Person.All<CommonMsgDef>(PracticeMatch.Result)).iResult);

        visit.GetReady();
        var second = visit.Shooter;
        // The last match left three time-outs on one seat and two on the other. If they carried
        // over, this one would end the new match whoever shoots, so a result count still at 1
        // shows that counting starts afresh.
        visit.Wait(71);
        Assert.Equal((1 - second, 1), (visit.Shooter, Results(visit)));
    }

    /// <summary>
    /// Neither seat sends TimeIsUp here, so the server has to end the turn by its own clock. The 71
    /// seconds are enough for one turn to end, but not two.
    /// </summary>
    [Fact]
    public void ATurnThatNobodyReportsEndsToo()
    {
        var visit = Playing(House());
        var first = visit.Shooter;
        visit.Wait(71);

        Assert.Equal(1 - first, visit.Shooter);
    }

    [Fact]
    public void TheMatchStandsStillWhileThePersonIsAway()
    {
        var visit = Playing(House());
        // The computer's seat must be the one to shoot when the person leaves, so a first turn of
        // the person's is played away.
        if (visit.Shooter == visit.PersonSeat)
            visit.Shoot();
        var own = visit.PersonSeat;
        visit.Server.Leave(visit.Person);
        // This shot arrives while the person is away. It is neither lost nor played at once: on
        // return the person hears the computer's turn first and then his own, although 1,000
        // seconds have passed.
        visit.Send(visit.Computer, PracticeMatch.Shot, new CommonMsgDef());
        for (var minute = 0; minute < 10; minute++)
            visit.Wait(100);
        visit.Connect();

        Assert.Equal([1 - own, own], visit.Person.All<CommonMsgDef>(PracticeMatch.Turn).Select(turn => turn.iResult));
    }

    /// <summary>
    /// The match is decided with the person gone, so the result has to wait for him. Both the stake
    /// and the award must be booked once, however often the result is shown.
    /// </summary>
    [Theory]
    [InlineData("win", 1.875f, Money + Stake, 10_000)]
    [InlineData("lose", 1, Money - Stake, 0)]
    public void AResultIsShownAgainUntilItIsAnsweredAndNoMatchStartsMeanwhile(string outcome, float experience, long money, int award)
    {
        var house = new MemoryHouse(new PlayerData { Money = Money, Experience = experience, FilledByMatches = 0.375f });
        var visit = Playing(house);
        visit.Server.Leave(visit.Person);
        visit.Server.Next(outcome);
        for (var entry = 0; entry < 3; entry++)
        {
            // Entries 0 and 1 use the same server. Entry 2 ends it and opens another on the same
            // house, so the result must also survive in what the house keeps.
            if (entry == 2)
            {
                visit.Server.End();
                visit = new TableVisit(house, seed: 2);
            }
            visit.Connect();
            visit.Wait(30);
            // Connect gave a fresh link, so exactly one result per visit is expected, even after
            // 30 more seconds with both seats marked ready.
            var result = Assert.Single(visit.Person.Received, message => message.Type == PracticeMatch.Result).Body;
            // The result does not include the award, because the client adds that with the notice that follows.
            Assert.Equal(money, XConvert.ToObject<RefreshUserInfoResDef>(result.AsSpan(XConvert.GetObjectSize<CommonMsgDef>())).liMoney);
            Assert.Equal(award, visit.Person.All<PlayerUpdateLvdDef>(GAME_UPDATE_LV_NOTICE).Sum(notice => notice.iAwardMoney));
            Assert.Equal([1, 1], visit.Person.All<ClientPlayerInfoDef>(GAME_PLAYER_INFO_MSG).Select(player => (int)player.cIfReady));
            Assert.Equal(money + award, house.Player.Money);
        }

        // Leaving the table is what answers the result. The held game is gone after that, and the
        // next connection hears no result.
        visit.Send(visit.Person, GAME_LEVAVE_TABLE_REQ_MSG, new PlayerLeaveTableReqDef { iLeaveState = LeaveState.Left });
        Assert.Empty(house.Player.HeldGames);
        visit.Connect();
        Assert.Empty(visit.Person.All<CommonMsgDef>(PracticeMatch.Result));
    }

    /// <summary>
    /// Four shots are played before the server ends and one after. The result comes on that fifth
    /// shot, so the earlier four must have been kept.
    /// </summary>
    [Fact]
    public void AKeptMatchGoesOnInItsRoomAtTheNextVisit()
    {
        var house = House();
        var first = Playing(house);
        for (var shot = 0; shot < 4; shot++)
            first.Shoot();
        first.Server.End();

        var second = new TableVisit(house, seed: 2);
        // While a match is held in one room, another room refuses the player. The refusal carries
        // the game and room to go back to, here 33 and 33001.
        second.Connect(room: 37001);
        var refusal = Assert.Single(second.Person.All<AuthenResDef>(FactoryMessage.AUTHEN_RES_MSG));
        Assert.Equal((1, 33, CheapRoom), (refusal.cError, refusal.iGameID, refusal.iCenterServerID));
        second.Connect();
        // No time passes, but the server gets one tick before the resumed match is read.
        second.Wait(0);
        Assert.Equal((first.PersonSeat, first.Shooter), (second.PersonSeat, second.Shooter));
        Assert.Equal(first.Computer.House.Player.Name, second.Computer.House.Player.Name);
        second.Shoot();
        Assert.Equal(1, Results(second));
    }

    [Fact]
    public void AKeptMatchThatDoesNotReadIsRefunded()
    {
        var house = House();
        Playing(house).Server.End();
        // Overwrites the kept text with JSON that breaks off after a key. The match cannot be
        // resumed, so the stake must come back and the held game must go.
        house.Book(new Booking("damage") { Kept = new() { ["33"] = "{\"PersonSeat\":" } });
        new TableVisit(house).Connect();

        Assert.Equal(Money, house.Player.Money);
        Assert.Empty(house.Player.HeldGames);
    }

    /// <summary>With any one list or record of it missing or empty, a kept match is either played on or refunded.</summary>
    [Theory]
    [InlineData(33, CheapRoom, Stake)]
    [InlineData(37, 37001, 2 * Stake)]
    public void AKeptMatchWithoutAPartOfItIsPlayedOrRefunded(int game, int room, int stake)
    {
        // These are the rules found for the real games, not the practice match, so the damage hits
        // the text that those matches really save.
        var rules = TableRules.Find();
        var house = House();
        var first = new TableVisit(house, rules: rules);
        first.StartMatch(room);
        first.Server.End();
        var refunds = 0;
        // Each damaged text gets its own house and server, so one outcome cannot affect the next.
        foreach (var damaged in Damage(house.Player.Kept($"{game}")))
        {
            var owner = new MemoryHouse(house.Player);
            owner.Book(new Booking("damage") { Kept = new() { [$"{game}"] = damaged } });
            var visit = new TableVisit(owner, rules: rules);
            visit.Connect(room);
            if (owner.Player.HeldGames.Count == 0)
            {
                // The saved player's stake is already taken, so a refund means his money plus one
                // stake.
                Assert.Equal(house.Player.Money + stake, owner.Player.Money);
                refunds++;
                continue;
            }
            // Nobody shoots or reports, so five turns run out in a row. That gives one seat its
            // third time-out, and a match that was resumed must then be over and counted once.
            for (var turn = 0; turn < 5; turn++)
                visit.Wait(71);
            Assert.Equal(1, owner.Player.Statistics[$"{game}.games"]);
        }
        // Guards the test itself: if the damage no longer reached anything the server needs, every
        // case would be played on and the loop would prove little.
        Assert.True(refunds > 5, $"only {refunds} refunds");

        // The match itself is a text inside the text.
        static IEnumerable<string> Damage(string saved)
        {
            var whole = JsonNode.Parse(saved)!;
            var match = JsonNode.Parse((string)whole["Game"])!;
            // The outer record is damaged first, while its Game text is still whole. Only then is
            // each damaged match put into Game, so every text has damage on one level only.
            return [.. Emptied(whole, whole), .. Emptied(match, match).Select(text =>
            {
                whole["Game"] = text;
                return whole.ToJsonString();
            })];
        }

        // Yields the root's text once for each single damage, innermost first. {"a":{"b":[1]}}
        // gives b as null, b as an empty list, then a as null: three texts. Elements of lists are
        // not entered.
        static IEnumerable<string> Emptied(JsonNode root, JsonNode at)
        {
            // Copied to an array because the loop assigns to the same object that it walks
            // through.
            foreach (var (name, part) in at.AsObject().Where(each => each.Value is JsonObject or JsonArray).ToArray())
            {
                if (part is JsonObject)
                {
                    foreach (var text in Emptied(root, part))
                        yield return text;
                }
                JsonNode[] replacements = part is JsonArray ? [null, new JsonArray()] : [null];
                foreach (var replacement in replacements)
                {
                    at[name] = replacement;
                    yield return root.ToJsonString();
                }
                // Puts the part back before the next one is damaged, so damages do not add up.
                at[name] = part;
            }
        }
    }

    /// <summary>
    /// Each sender claims the other's seat, and the server must put in the true one. Of the three
    /// props only the first, prop 5 aimed at the opponent, comes back with cRes 0; prop 10 and a
    /// prop aimed at oneself come back with 1.
    /// </summary>
    [Fact]
    public void ChatAndPropsComeBackWithTheTrueSeat()
    {
        var visit = Playing(House());
        var own = (sbyte)visit.PersonSeat;
        var other = (sbyte)(1 - visit.PersonSeat);
        visit.Send(visit.Computer, GAME_CHAT_MSG, new GameChatInfoDef { cChatType = GameChatInfoDef.Emote, cTableNumExtra = own });
        foreach (var (prop, target) in new (sbyte, sbyte)[] { (5, other), (10, other), (5, own) })
            visit.Send(visit.Person, GAME_FACE_CHAT_MSG, new FaceChatMsgDef { cType = prop, cSendPos = other, cAceptPos = target });

        Assert.Equal(other, Assert.Single(visit.Person.All<GameChatInfoDef>(GAME_CHAT_MSG)).cTableNumExtra);
        var props = visit.Person.All<FaceChatMsgDef>(GAME_FACE_CHAT_MSG);
        Assert.Equal([(0, own), (1, own), (1, own)], props.Select(prop => ((int)prop.cRes, prop.cSendPos)));
    }

    /// <summary>
    /// After any events, the money is the start plus stakes won and level awards, less stakes lost or held. What is kept of a finished
    /// match names its winner.
    /// </summary>
    [Fact]
    public void NoOrderOfEventsMakesOrLosesMoney()
    {
        // Ready requests and shots are listed twice so that they are drawn twice as often as the
        // others, which lets more matches start and finish.
        int[] types =
        [
            GAME_SITDOWN_REQ_MSG, GAME_READY_REQ_MSG, GAME_READY_REQ_MSG, GAME_LEVAVE_TABLE_REQ_MSG,
            PracticeMatch.Shot, PracticeMatch.Shot,
        ];
        var matches = 0L;
        for (var seed = 0; seed < 20; seed++)
        {
            // Seeded by the loop number, so a failing order of events can be repeated.
            var random = new Random(seed);
            var house = House();
            var visit = Playing(house);
            for (var step = 0; step < 600; step++)
            {
                // A new visit has no computer player until the server makes its seat, so the
                // person sends instead.
                var from = random.Next(2) == 0 ? visit.Person : (Client)visit.Computer ?? visit.Person;
                switch (random.Next(40))
                {
                    case 0: visit.Server.Leave(from); break;
                    // The old server is dropped without End, so the new one has only what the
                    // house had kept up to then.
                    case 1: (visit = new TableVisit(house, seed)).Connect(); break;
                    case < 4: visit.Connect(random.Next(3) == 0 ? 37001 : CheapRoom); break;
                    case < 12: visit.Wait(random.Next(40)); break;
                    // iResult runs from 0 to 3, so reports also name seats that do not exist.
                    default: visit.Send(from, types[random.Next(types.Length)], new CommonMsgDef { iResult = random.Next(4) }); break;
                }
                // Checked after each step, so a failure points at the event that broke the
                // balance.
                Assert.Equal(Expected(house.Player), house.Player.Money);
            }
            matches += house.Player.Statistics.GetValueOrDefault("33.games");
        }
        Assert.True(matches > 40, $"only {matches} matches were played");

        static long Expected(PlayerData player) =>
            Money + Enumerable.Range(2, player.Level() - 1).Sum(level => level * 10_000L)
            + Net(player, 33, Stake) + Net(player, 37, 2 * Stake);

        // Won stakes less lost ones are wins - (games - wins), hence 2 * wins - games, and a
        // running match holds one more. With 3 games, 2 wins and a match running the net is 4 - 3
        // - 1 = 0 stakes.
        static long Net(PlayerData player, int game, long stake) => stake * (2 * player.Statistics.GetValueOrDefault($"{game}.wins")
            - player.Statistics.GetValueOrDefault($"{game}.games") - (IsRunning(player, game) ? 1 : 0));

        // A finished match stays held until its result is answered, though its stake is already
        // booked. Its kept text then has a Winner entry, and counting it as running would take the
        // stake off twice.
        static bool IsRunning(PlayerData player, int game) =>
            player.HeldGames.ContainsKey(game) && !player.Kept($"{game}").Contains("\"Winner\":");
    }
}
