using Billiards;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>
/// The end of a match: what it pays, and its result. A person who comes back without having answered the result is shown it again:
/// he may not have seen it, and his next match is for him to begin.
/// </summary>
sealed partial class Table
{
    /// <param name="LevelUp">The person's; null without one.</param>
    sealed record FinishedMatch(Match Match, MatchResult Result, ClientPlayerInfoDef Opponent, PlayerUpdateLvdDef? LevelUp);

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
        var levelUp = Seats.Select(seat => Pay(seat, winner)).ToArray()[Person.Number];
        var result = new MatchResult(winner, ending, [.. Seats.Select(seat => ResultOf(seat, winner, levelUp, Room))]);
        unanswered = new FinishedMatch(ended, result, Opponent!.Describe(Room.Game), levelUp);
        foreach (var seat in Seats)
        {
            seat.IsReady = false;
            seat.TimeOuts = 0;
        }
        resultDue = clock.Now + showAfter;
        if (showAfter <= 0)
            SendResults();
    }

    /// <param name="room">The room that the player has entered now. Its limits decide what he may do next.</param>
    public void ShowResultAgain(Client link, RoomListing room)
    {
        var (ended, result, opponent, levelUp) = unanswered!;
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
        var own = ResultOf(Person, result.Winner, levelUp, room);
        ended.SendResult(Person.Number, result with { Seats = [.. result.Seats.Select((seat, i) => i == Person.Number ? own : seat)] });
        SendLevelUp(levelUp);
    }

    void SendResults()
    {
        resultDue = null;
        var (ended, result, _, levelUp) = unanswered!;
        ended.SendResult(0, result);
        ended.SendResult(1, result);
        SendLevelUp(levelUp);
        if (Opponent is { Link: null } absent)
            Detach(absent);
        else if (Opponent != null && result.Seats.Any(seat => seat.Afterwards != Afterwards.Stay))
            MustLeave?.Invoke(Opponent);
    }

    void SendLevelUp(PlayerUpdateLvdDef? levelUp)
    {
        if (levelUp != null)
            Person.Link?.Send(GAME_UPDATE_LV_NOTICE, levelUp);
    }

    /// <summary>The client adds the level's award when its notice comes, so the money here is without it.</summary>
    SeatResult ResultOf(Seat seat, int? winner, PlayerUpdateLvdDef? levelUp, RoomListing room)
    {
        var money = seat.House.Player.Money - (seat == Person ? levelUp?.iAwardMoney ?? 0 : 0);
        var afterwards = room.Admits(money) ? Afterwards.Stay : money < room.MinMoney ? Afterwards.TooPoor : Afterwards.TooRich;
        return new SeatResult(PotOf(seat, winner) - Room.Stake, money, afterwards);
    }

    long PotOf(Seat seat, int? winner) => winner == null ? Room.Stake : winner == seat.Number ? 2L * Room.Stake : 0;

    /// <summary>Null unless the person has reached a new level.</summary>
    PlayerUpdateLvdDef? Pay(Seat seat, int? winner)
    {
        var hasWon = winner == seat.Number;
        var before = seat.House.Player;
        var experience = winner == null ? 0 : MatchExperience.Gain(before, Room.Stake, hasWon);
        var level = (int)(before.Experience + experience);
        var award = seat == Person && level > before.Level() ? MatchExperience.Award(level) : 0;
        var after = seat.House.Book(new Booking("match")
        {
            Win = PotOf(seat, winner) + award,
            Experience = experience,
            Counts = new() { [MatchStatistics.Games(Room.Game)] = 1, [MatchStatistics.Wins(Room.Game)] = hasWon ? 1 : 0 },
            Records = new() { [MatchStatistics.LargestWin(Room.Game)] = hasWon ? Room.Stake : 0 },
            Kept = Kept(null),
            Hold = new Hold(Room.Game, 0),
        })!;
        return award > 0 ? new PlayerUpdateLvdDef { fNowExp = after.Experience, iAwardMoney = award } : null;
    }
}
