using System.Text.Json;

namespace Servers.Table;

/// <summary>A match between two visits: an unfinished one, or one whose result the person has not answered.</summary>
sealed partial class Table
{
    /// <summary>For a kept match: a missing part throws a <see cref="JsonException"/> while reading, not later during the match.</summary>
    public static readonly JsonSerializerOptions WholeOnly = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    /// <param name="End">Null while the match goes on.</param>
    sealed record SavedMatch(int PersonSeat, PlayerData Opponent, int Shooter, int[] TimeOuts, string Game, MatchEnd? End = null);

    /// <summary>The table as it stood at the start of the last turn, with both players away. Null when nothing readable is kept.</summary>
    public static Table? Restore(RoomListing room, TableRules rules, IHouse house, ServerClock clock, Func<Random> random)
    {
        try
        {
            if (JsonSerializer.Deserialize<SavedMatch>(house.Player.Kept($"{room.Game}"), WholeOnly)
                is not { PersonSeat: 0 or 1, Shooter: 0 or 1, TimeOuts.Length: SeatCount } kept)
                return null;
            var table = new Table(room, rules, new Seat(kept.PersonSeat, house), clock, random);
            table.Load(kept);
            return table;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Ends a hold whose match cannot go on, and gives the stake back.</summary>
    public static Booking Refund(RoomListing room) =>
        new("refund") { Win = room.Stake, Kept = new() { [$"{room.Game}"] = "" }, Hold = new Hold(room.Game, 0) };

    void Load(SavedMatch kept)
    {
        Opponent = new Seat(SeatCount - 1 - kept.PersonSeat, new MemoryHouse(kept.Opponent));
        foreach (var seat in Seats)
        {
            seat.IsReady = true;
            seat.TimeOuts = kept.TimeOuts[seat.Number];
        }
        Turn.Begin(kept.Shooter);
        match = NewMatch();
        match.Load(kept.Game);
        if (kept.End is not { } end)
            return;
        KeepResult(match, end);
        match = null;
        Opponent = null;
    }

    /// <summary>The saved state to book with the account. Without a match it is empty, which deletes the last one.</summary>
    Dictionary<string, string> Kept(Match? saved, MatchEnd? end = null)
    {
        if (saved == null)
            return new() { [$"{Room.Game}"] = "" };
        int[] timeOuts = [.. Seats.Select(seat => seat.TimeOuts)];
        var kept = new SavedMatch(Person.Number, Opponent!.House.Player, Turn.Seat, timeOuts, saved.Save(), end);
        return new() { [$"{Room.Game}"] = JsonSerializer.Serialize(kept) };
    }
}
