using Billiards;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>
/// The end of a match: what it pays, and its result. Until the person answers the result, the table holds him like a running match, also
/// in later visits: he may not have seen it, and his next match is for him to begin.
/// </summary>
sealed partial class Table
{
    /// <param name="Award">What the person got for a new level; 0 without one.</param>
    sealed record MatchEnd(int? Winner, Ending Ending, int Award);

    sealed record FinishedMatch(Match Match, MatchResult Result, ClientPlayerInfoDef Opponent, int Award);

    FinishedMatch? unanswered;

    /// <summary>The time at which the result is sent; null afterwards.</summary>
    double? resultDue;

    public bool HasUnansweredResult => unanswered != null;

    public void Finish(int? winner, Ending ending, double showAfter = 0)
    {
        if (match is not { } ended)
            return;
        match = null;
        heldMessages.Clear();
        KeepResult(ended, Pay(ended, winner, ending));
        foreach (var seat in Seats)
        {
            seat.IsReady = false;
            seat.TimeOuts = 0;
        }
        resultDue = clock.Now + showAfter;
        if (showAfter <= 0)
            SendResults();
    }

    public void ShowResultAgain(Client link)
    {
        var (ended, result, opponent, award) = unanswered!;
        resultDue = null;
        Person.Link = link;
        link.Send(GAME_GAMEINFO_RES_MSG, GameInfo(Room, GameInfoResDef.AtTable));
        foreach (var player in new[] { Person.Describe(Room.Game), opponent })
        {
            // Both players are shown as ready. A client that finds the other one not ready reports itself ready, which would start a new
            // match.
            player.cIfReady = 1;
            link.Send(GAME_PLAYER_INFO_MSG, player);
        }
        // Since the match, the person may have bought coins.
        var own = ResultOf(Person, result.Winner, award);
        ended.SendResult(Person.Number, result with { Seats = [.. result.Seats.Select((seat, i) => i == Person.Number ? own : seat)] });
        SendLevelUp(award);
    }

    /// <summary>The person has answered the result, so it holds him no longer.</summary>
    public void ForgetResult()
    {
        if (unanswered == null)
            return;
        unanswered = null;
        Person.House.Book(new Booking("answer") { Kept = Kept(null), Hold = new Hold(Room.Game, 0) });
    }

    void KeepResult(Match ended, MatchEnd end)
    {
        var result = new MatchResult(end.Winner, end.Ending, [.. Seats.Select(seat => ResultOf(seat, end.Winner, end.Award))]);
        var opponent = Opponent!.Describe(Room.Game);
        opponent.cIfDis = 0;
        unanswered = new FinishedMatch(ended, result, opponent, end.Award);
    }

    void SendResults()
    {
        resultDue = null;
        var (ended, result, _, award) = unanswered!;
        ended.SendResult(0, result);
        ended.SendResult(1, result);
        SendLevelUp(award);
        if (Opponent is { Link: null } absent)
            Detach(absent);
        else if (Opponent != null && result.Seats.Any(seat => seat.Afterwards != Afterwards.Stay))
            MustLeave?.Invoke(Opponent);
    }

    void SendLevelUp(int award)
    {
        if (award > 0)
            Person.Link?.Send(GAME_UPDATE_LV_NOTICE, new PlayerUpdateLvdDef { fNowExp = Person.House.Player.Experience, iAwardMoney = award });
    }

    /// <summary>The client adds the level's award when its notice comes, so the money here is without it.</summary>
    SeatResult ResultOf(Seat seat, int? winner, int award)
    {
        var money = seat.House.Player.Money - (seat == Person ? award : 0);
        var afterwards = Room.Admits(money) ? Afterwards.Stay : money < Room.MinMoney ? Afterwards.TooPoor : Afterwards.TooRich;
        return new SeatResult(PotOf(seat, winner) - Room.Stake, money, afterwards);
    }

    long PotOf(Seat seat, int? winner) => winner == null ? Room.Stake : winner == seat.Number ? 2L * Room.Stake : 0;

    /// <summary>The person comes last: what is kept with his booking includes what the opponent has now.</summary>
    MatchEnd Pay(Match ended, int? winner, Ending ending)
    {
        Opponent!.House.Book(Payment(Opponent, winner));
        var payment = Payment(Person, winner);
        var end = new MatchEnd(winner, ending, MatchExperience.Award(Person.House.Player, payment.Experience));
        Person.House.Book(payment with { Win = payment.Win + end.Award, Kept = Kept(ended, end) });
        return end;
    }

    Booking Payment(Seat seat, int? winner)
    {
        var hasWon = winner == seat.Number;
        return new Booking("match")
        {
            Win = PotOf(seat, winner),
            Experience = winner == null ? 0 : MatchExperience.Gain(seat.House.Player, Room.Stake, hasWon),
            IsMatch = true,
            Counts = new() { [MatchStatistics.Games(Room.Game)] = 1, [MatchStatistics.Wins(Room.Game)] = hasWon ? 1 : 0 },
            Records = new() { [MatchStatistics.LargestWin(Room.Game)] = hasWon ? Room.Stake : 0 },
        };
    }
}
