using Billiards;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>A match from the stakes to the result. It stands still while the person is away.</summary>
sealed partial class Table
{
    const float ExperienceOfWin = 0.25f, ExperienceOfLoss = 0.1f;
    const int AwardPerLevel = 10_000;

    /// <summary>What the computer player sent while the person was away.</summary>
    readonly Queue<(int Type, byte[] Message)> heldMessages = [];

    Match? match;

    public TurnClock Turn { get; }

    public bool IsPlaying => match != null;

    /// <summary>A player's money no longer fits the room: he cannot stay for another match.</summary>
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

    public void Finish(int? winner, Ending ending)
    {
        if (match is not { } ended)
            return;
        match = null;
        heldMessages.Clear();
        var seats = Seats;
        var payouts = seats.Select(seat => Pay(seat, winner)).ToArray();
        var result = new MatchResult(winner, ending, [.. payouts.Select(payout => payout.Result)]);
        foreach (var seat in seats)
        {
            seat.IsReady = false;
            seat.TimeOuts = 0;
            ended.SendResult(seat.Number, result);
            if (payouts[seat.Number].LevelUp is { } levelUp)
                seat.Link?.Send(GAME_UPDATE_LV_NOTICE, levelUp);
        }
        if (Opponent is { Link: null } absent)
            Detach(absent);
        foreach (var seat in seats.Where(seat => result.Seats[seat.Number].Afterwards != Afterwards.Stay))
            MustLeave?.Invoke(seat);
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

    (SeatResult Result, PlayerUpdateLvdDef? LevelUp) Pay(Seat seat, int? winner)
    {
        var hasWon = winner == seat.Number;
        var pot = winner == null ? Room.Stake : hasWon ? 2L * Room.Stake : 0;
        var experience = hasWon ? ExperienceOfWin : ExperienceOfLoss;
        var before = seat.House.Player;
        var level = (int)(before.Experience + experience);
        var award = seat == Person && level > before.Level() ? level * AwardPerLevel : 0;
        var after = seat.House.Book(new Booking("match")
        {
            Win = pot + award,
            Experience = experience,
            Counts = new() { [MatchStatistics.Games(Room.Game)] = 1, [MatchStatistics.Wins(Room.Game)] = hasWon ? 1 : 0 },
            Records = new() { [MatchStatistics.LargestWin(Room.Game)] = hasWon ? Room.Stake : 0 },
            Kept = Kept(null),
            Hold = new Hold(Room.Game, 0),
        })!;
        var money = after.Money - award;
        var afterwards = Room.Admits(money) ? Afterwards.Stay : money < Room.MinMoney ? Afterwards.TooPoor : Afterwards.TooRich;
        var levelUp = award > 0 ? new PlayerUpdateLvdDef { fNowExp = after.Experience, iAwardMoney = award } : null;
        return (new SeatResult(pot - Room.Stake, money, afterwards), levelUp);
    }
}
