/*
 * Routes connections, messages and ticks to one current table. A person who sits down opens the
 * table, and a tick seats a computer player once a short random delay has passed; his own entry
 * then attaches him to the free seat. When the person's link goes, the table stays as long as a
 * match runs or a result is unanswered, and entering again picks it up. If no table is in memory
 * but the account still holds a room, the match is rebuilt from the account or its stake is
 * refunded.
 */
using Billiards;
using MobrixCommon.Util;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>
/// The server of both billiards games, with a port for each room. The hall has one human player, so there is one table at a time:
/// he sits down, and a computer player joins him. Each game adds a <see cref="Match"/> and a <see cref="TableComputer"/>.
/// Script mode: <c>next win</c>, <c>next lose</c>, and what the running match knows.
/// </summary>
[Serves(BLD_Define.EightBall, BLD_Define.Snooker)]
public sealed class TableServer : GameService
{
    const double ShortestWait = 1.5, LongestWait = 3.5;

    /// <summary>By language.</summary>
    static readonly string[] moneyDoesNotFit =
    [
        "你的金币不符合该房间的要求，\n请选择其他房间。",
        "Your coins don't fit this room.\nPlease choose another one.",
        "Koin Anda tidak sesuai untuk ruangan ini.\nSilakan pilih ruangan lain.",
    ];

    readonly IHouse house;
    readonly Dictionary<int, TableRules> rules;
    /// <summary>
    /// Null until the person sits down or a kept match is restored, and again after CloseTable.
    /// </summary>
    Table? table;

    /// <summary>When the next computer player may come.</summary>
    double computerDue;

    public TableServer(IHouse house) : this(house, TableRules.Find()) { }

    internal TableServer(IHouse house, Dictionary<int, TableRules> rules) : base(house.IsPlayer)
    {
        this.house = house;
        this.rules = rules;
    }

    public override IReadOnlyList<int> Rooms => [.. BilliardsRooms.All.Select(room => room.Room)];

    public override IReadOnlyList<RoomListing> Listings =>
        [.. BilliardsRooms.All.Select(room => room with { Players = rules.ContainsKey(room.Game) ? ComputerProfiles.Count : 0 })];

    protected override int GameOf(int room) => BilliardsRooms.Of(room).Game;

    /// <summary>
    /// Finds the room that the account is still bound to by a running match or an unanswered
    /// result. Booking a hold with room 0 releases it.
    /// </summary>
    protected override int? HoldingRoom()
    {
        var held = house.Player.HeldGames;
        return Array.Find(BilliardsRooms.All, room => held.GetValueOrDefault(room.Game) == room.Room)?.Room;
    }

    protected override void OnEnter(Client player)
    {
        if (player is ComputerSeat computer)
        {
            table!.AttachComputer(computer);
            return;
        }
        var room = BilliardsRooms.Of(player.Room);
        // Only without a table in memory: a live table is newer than the kept state, which dates
        // from the start of the last turn. After a refund the table is still null, so the person
        // gets the sit-down info below.
        if (table == null && HoldingRoom() != null)
            RestoreMatch(room, player);
        if (table is { IsPlaying: true })
            table.Attach(table.Person, player);
        else if (table is { HasUnansweredResult: true })
            table.ShowResultAgain(player);
        else
            player.Send(GAME_GAMEINFO_RES_MSG, Table.GameInfo(room, GameInfoResDef.SitDown));
    }

    protected override void OnLeave(Client player)
    {
        if (table?.SeatOf(player) is not { } seat)
            return;
        table.Detach(seat);
        // A computer player's seat is filled again after a new delay. The person's table closes
        // only when nothing is left for him to come back to.
        if (seat != table.Person)
            DelayComputer();
        else if (table is { IsPlaying: false, HasUnansweredResult: false })
            CloseTable();
    }

    protected override void OnMessage(Client player, int type, byte[] message)
    {
        // Sitting down and asking for money come before the seat lookup, since a player without a
        // seat may do both.
        if (type == GAME_SITDOWN_REQ_MSG && player is not ComputerSeat)
            SitDown(player);
        else if (type == GAME_REFRESH_USERINFO && XConvert.TryToObject(message, out RefreshUserInfoReqDef request))
            SendMoney(player, request.iType);
        else if (table?.SeatOf(player) is { } seat)
            AtTable(table, seat, type, message);
    }

    protected override void OnTick()
    {
        table?.Tick();
        // An opponent who is still set here belongs to an interrupted match, so the same profile
        // returns with his money; otherwise a new one is picked.
        if (table?.WantedComputer is { } kind && Clock.Now >= computerDue)
            SeatComputer(kind, table.Opponent?.House.Player ?? ComputerProfiles.Pick(table.Room, Random), table.Room.Room);
    }

    protected override void OnNext(string what)
    {
        if (table?.Next(what) != true)
            base.OnNext(what);
    }

    void AtTable(Table at, Seat seat, int type, byte[] message)
    {
        switch (type)
        {
            case GAME_READY_REQ_MSG:
                at.SetReady(seat);
                break;
            case GAME_LEVAVE_TABLE_REQ_MSG:
                if (XConvert.TryToObject(message, out PlayerLeaveTableReqDef request))
                    StandUp(at, seat, request.iLeaveState);
                break;
            case GAME_CHAT_MSG:
                if (XConvert.TryToObject(message, out GameChatInfoDef chat))
                    at.Chat(seat, chat);
                break;
            case GAME_FACE_CHAT_MSG:
                if (XConvert.TryToObject(message, out FaceChatMsgDef prop))
                    at.Throw(seat, prop);
                break;
            default:
                at.Play(seat, type, message);
                break;
        }
    }

    void SitDown(Client player)
    {
        if (table is { IsPlaying: true })
            return;
        // Comes before the money check, so an old table and its unanswered result are gone even if
        // the person is then turned away.
        CloseTable();
        var room = BilliardsRooms.Of(player.Room);
        var person = house.Player;
        if (!room.Admits(person.Money))
        {
            // A language without a text gets the English one: index 3 is past the end, yields null
            // and falls back to index 1.
            KickOut(player, SentTo.Hall, moneyDoesNotFit.ElementAtOrDefault(person.Language) ?? moneyDoesNotFit[1]);
            return;
        }
        var seat = new Seat(Random.Next(2), house);
        OpenTable(new Table(room, rules.GetValueOrDefault(room.Game), seat, Clock, () => Random)).Attach(seat, player);
        DelayComputer();
    }

    /// <summary>Leaving a running match concedes it.</summary>
    void StandUp(Table at, Seat seat, int leaveState)
    {
        if (leaveState is not (LeaveState.Left or LeaveState.ChangeTable or LeaveState.Exit or LeaveState.StandUp))
            return;
        // Must come before Unseat, which may drop the table: the stakes are paid and the result
        // sent while both seats exist. If seat 0 leaves, 1 - 0 makes seat 1 the winner. Without a
        // running match it does nothing.
        at.Finish(1 - seat.Number, Ending.GivenUp);
        seat.Link?.Send(GAME_LEVAVE_TABLE_MSG, seat.Notice(leaveState));
        Unseat(seat);
    }

    void Unseat(Seat seat)
    {
        if (seat == table?.Person)
            CloseTable();
        else if (seat.Link is ComputerSeat computer)
            Leave(computer);
    }

    Table OpenTable(Table opened)
    {
        opened.MustLeave += Unseat;
        return table = opened;
    }

    /// <summary>The computer player goes first, so that the person's client hears of it.</summary>
    void CloseTable()
    {
        // Releases the account's hold; otherwise the next entry would restore the result that was
        // just left behind.
        table?.ForgetResult();
        if (table?.Opponent?.Link is { } computer)
            Leave(computer);
        table = null;
    }

    void RestoreMatch(RoomListing room, Client player)
    {
        // Restore yields null for a kept state that it can't read, which leads to the refund just
        // as missing rules do.
        if (rules.TryGetValue(room.Game, out var gameRules) && Table.Restore(room, gameRules, house, Clock, () => Random) is { } restored)
        {
            OpenTable(restored);
            return;
        }
        Log.Warning($"The kept match of game {room.Game} cannot go on: its stake is given back");
        house.Book(Table.Refund(room));
        SendMoney(player, 0);
    }

    void SendMoney(Client player, int requestType)
    {
        var money = ((player as ComputerSeat)?.House ?? house).Player.Money;
        player.Send(GAME_REFRESH_USERINFO, new RefreshUserInfoResDef { iType = requestType, iUserID = player.UserId, liMoney = money });
    }

    /// <summary>
    /// A random value of 0.5 gives 1.5 + 0.5 * 2 = 2.5 seconds.
    /// </summary>
    void DelayComputer() => computerDue = Clock.Now + double.Lerp(ShortestWait, LongestWait, Random.NextDouble());
}
