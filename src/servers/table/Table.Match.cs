using Billiards;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>A match from the stakes to its last shot. It stands still while the person is away.</summary>
sealed partial class Table
{
    /// <summary>What the computer player sent while the person was away.</summary>
    readonly Queue<(int Type, byte[] Message)> heldMessages = [];

    Match? match;

    public TurnClock Turn { get; }

    public bool IsPlaying => match != null;

    /// <summary>Raised when the two can't play another match, because the money of one is outside the room's limits.</summary>
    public event Action<Seat>? MustLeave;

    public void Play(Seat seat, int type, byte[] message)
    {
        if (match != null && Person.Link == null)
            heldMessages.Enqueue((type, message));
        else
            match?.OnMessage(seat.Number, type, message);
    }

    public void Tick()
    {
        if (match != null && Person.Link != null && Turn.IsOverdue)
            TimeOut(match);
        if (clock.Now >= resultDue)
            SendResults();
    }

    public void BeginTurn(int seat)
    {
        Turn.Begin(seat);
        Person.House.Book(new Booking("turn") { Kept = Kept(match) });
    }

    public void ReportTimeOut(int seat)
    {
        if (match != null && Turn.Accepts(seat))
            TimeOut(match);
    }

    /// <summary>Script mode: "win" and "lose" end the match for the person; the rest is the game's own.</summary>
    public bool Next(string what)
    {
        if (match == null || what is not ("win" or "lose"))
            return match?.Next(what) ?? false;
        Finish(what == "win" ? Person.Number : Opponent!.Number, Ending.Played);
        return true;
    }

    /// <summary>The person's stake and his hold on the match are one booking, so no crash loses either.</summary>
    void StartMatch()
    {
        var next = NewMatch();
        Turn.Begin(next.SetUp());
        var stake = new Booking("stake") { Stake = Room.Stake };
        if (Person.House.Book(stake with { Kept = Kept(next), Hold = new Hold(Room.Game, Room.Room) }) == null)
        {
            MustLeave?.Invoke(Person);
            return;
        }
        Opponent!.House.Book(stake);
        match = next;
        next.Start();
    }

    Match NewMatch()
    {
        var made = rules!.NewMatch();
        made.Table = this;
        return made;
    }

    void Resume(Seat seat, Match running)
    {
        if (seat == Person || seat.Number == Turn.Seat)
            Turn.Begin(Turn.Seat);
        running.Resume(seat.Number);
        OtherOf(seat)?.Link?.Send(GAME_LEVAVE_TABLE_MSG, seat.Notice(LeaveState.BackAgain));
        while (heldMessages.TryDequeue(out var held))
            running.OnMessage(Opponent!.Number, held.Type, held.Message);
    }

    void TimeOut(Match running)
    {
        var late = Seats[Turn.Seat];
        if (++late.TimeOuts >= TurnClock.TimeOutsThatLose)
            Finish(OtherOf(late)!.Number, Ending.TimedOut);
        else
            running.OnTimeOut();
    }
}
