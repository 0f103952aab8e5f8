using Billiards;
using MobrixCommon.VO;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>The person's table: his seat, a computer player's, and the matches between them.</summary>
sealed partial class Table
{
    const int Id = 1, SeatCount = 2;

    readonly ServerClock clock;
    readonly TableRules? rules;
    readonly Func<Random> random;

    /// <param name="rules">Null for a game without rules, which gets no opponent.</param>
    public Table(RoomListing room, TableRules? rules, Seat person, ServerClock clock, Func<Random> random)
    {
        Room = room;
        Person = person;
        Turn = new TurnClock(clock);
        this.clock = clock;
        this.rules = rules;
        this.random = random;
    }

    public RoomListing Room { get; }
    public Seat Person { get; }

    /// <summary>Null while the person waits for an opponent.</summary>
    public Seat? Opponent { get; private set; }

    /// <summary>Both players by seat number, once there are two.</summary>
    public IReadOnlyList<Seat> Seats => Person.Number == 0 ? [Person, Opponent!] : [Opponent!, Person];

    public Random Random => random();

    /// <summary>The kind of computer player that the table waits for; null when it waits for none.</summary>
    public Type? WantedComputer =>
        Person.Link != null && Opponent?.Link == null && !HasUnansweredResult ? rules?.ComputerPlayer : null;

    public static GameInfoResDef GameInfo(RoomListing room, sbyte kind)
    {
        var info = new GameInfoResDef
        {
            cResType = kind,
            cMinStartNum = SeatCount,
            iBaseScore = room.Stake,
            iSendCardTime = TurnClock.Seconds,
            liKickMoney = room.MinMoney,
        };
        info.iGameInfo[0] = TurnClock.TimeOutsThatLose;
        return info;
    }

    public Seat? SeatOf(Client client) => Person.Link == client ? Person : Opponent?.Link == client ? Opponent : null;

    public void SendAll(int type, params WireRecord[] records)
    {
        Person.Link?.Send(type, records);
        Opponent?.Link?.Send(type, records);
    }

    /// <summary>Gives a seat its player: a new one, or in a running match the one who was away.</summary>
    public void Attach(Seat seat, Client link)
    {
        seat.Link = link;
        var other = OtherOf(seat);
        if (match == null)
            link.Send(GAME_SITDOWN_RES_MSG, new GameSitDownResDef { cTableNumExtra = (sbyte)seat.Number, cIFSendReady = 1, iTableID = Id });
        link.Send(GAME_GAMEINFO_RES_MSG, GameInfo(Room, GameInfoResDef.AtTable));
        // A client needs its own player's seat first, since it places the others relative to that.
        link.Send(GAME_PLAYER_INFO_MSG, seat.Describe(Room.Game));
        if (other != null)
            link.Send(GAME_PLAYER_INFO_MSG, other.Describe(Room.Game));
        if (match == null)
            other?.Link?.Send(GAME_PLAYER_INFO_MSG, seat.Describe(Room.Game));
        else
            Resume(seat, match);
    }

    public void AttachComputer(ComputerSeat computer)
    {
        Opponent ??= new Seat(SeatCount - 1 - Person.Number, computer.House);
        Opponent.House = computer.House;
        // He may have a new user id, which the person's client must know.
        if (match != null)
            Person.Link?.Send(GAME_PLAYER_INFO_MSG, Opponent.Describe(Room.Game));
        Attach(Opponent, computer);
    }

    /// <summary>A link is gone. A match keeps the seat; without one, an opponent's seat is free again.</summary>
    public void Detach(Seat seat)
    {
        seat.Link = null;
        OtherOf(seat)?.Link?.Send(GAME_LEVAVE_TABLE_MSG, seat.Notice(match == null ? LeaveState.Left : LeaveState.Disconnected));
        if (match != null || seat != Opponent)
            return;
        Opponent = null;
        Person.IsReady = false;
    }

    public void SetReady(Seat seat)
    {
        if (match != null || resultDue != null || seat.IsReady)
            return;
        seat.IsReady = true;
        if (seat == Person)
            ForgetResult();
        SendAll(GAME_READY_NOTICE_MSG, new GamePlayerReadyNoticeDef { cTableNumExtra = (sbyte)seat.Number });
        if (Person.IsReady && Opponent is { IsReady: true })
            StartMatch();
    }

    public GameAgainLoginResDef ResumeHead()
    {
        var head = new GameAgainLoginResDef { iTableID = Id, cGameState = A_GAME_STATE.A_GAME_START };
        head.iBaseAgainMsgLen = head.RecordSize;
        return head;
    }

    /// <summary>The speaker hears himself too: clients show only what comes back.</summary>
    public void Chat(Seat speaker, GameChatInfoDef chat)
    {
        if (chat.cChatType is not (GameChatInfoDef.QuickPhrase or GameChatInfoDef.Emote))
            return;
        chat.cTableNumExtra = (sbyte)speaker.Number;
        SendAll(GAME_CHAT_MSG, chat);
    }

    /// <summary>Props are free: 0 to 5 for everybody, 10 to 15 for a VIP. A refusal goes to the thrower only.</summary>
    public void Throw(Seat thrower, FaceChatMsgDef prop)
    {
        var mayThrow = prop.cType is >= 0 and <= 5 || (prop.cType is >= 10 and <= 15 && thrower.House.Player.VipLevel > 0);
        var isAllowed = mayThrow && prop.cAceptPos == OtherOf(thrower)?.Number;
        prop.cRes = (sbyte)(isAllowed ? 0 : 1);
        prop.cSendPos = (sbyte)thrower.Number;
        prop.iUseMoney = 0;
        if (isAllowed)
            SendAll(GAME_FACE_CHAT_MSG, prop);
        else
            thrower.Link?.Send(GAME_FACE_CHAT_MSG, prop);
    }

    Seat? OtherOf(Seat seat) => seat == Person ? Opponent : Person;
}
