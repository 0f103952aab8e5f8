using MobrixCommon.VO;

namespace Servers.Table;

/// <summary>
/// The rules of one match between seats 0 and 1. The table does the rest: stakes, the turn clock, absence, saving, paying.
/// <code>
/// [Rules(typeof(EightBallComputer), BLD_Define.EightBall)]
/// sealed class EightBallMatch : Match { ... }
/// </code>
/// The match stands still while the person is away, for any length of time. What the computer player sends meanwhile
/// reaches <see cref="OnMessage"/> after the person's <see cref="Resume"/>.
/// </summary>
public abstract class Match
{
    internal Table Table { get; set; } = null!;

    /// <summary>Whose turn it is.</summary>
    protected int Shooter => Table.Turn.Seat;

    protected Random Random => Table.Random;

    /// <summary>The match as text: what <see cref="Load"/> needs to go on from the start of the present turn.</summary>
    public abstract string Save();

    /// <summary>A text that does not read throws a <c>JsonException</c>; the stake is then given back.</summary>
    public abstract void Load(string saved);

    /// <summary>Racks the balls and gives the seat that breaks. Nothing is sent yet.</summary>
    public abstract int SetUp();

    /// <summary>The stakes are taken and the breaker's turn has begun: sends the start and the first turn.</summary>
    public abstract void Start();

    /// <summary>Sends a player who has come back the table as it is now, and the running turn.</summary>
    public abstract void Resume(int seat);

    /// <summary>Any message that is not the table's own.</summary>
    public abstract void OnMessage(int seat, int type, byte[] message);

    /// <summary>The shooter's time ran out, and not for the last time allowed: begins the next turn, or ends the match.</summary>
    public abstract void OnTimeOut();

    /// <summary>The game's result message for that seat. Everything is booked by now.</summary>
    public abstract void SendResult(int seat, MatchResult result);

    /// <summary>Script mode; false for what the game does not know.</summary>
    public virtual bool Next(string what) => false;

    protected static int Other(int seat) => 1 - seat;

    protected long MoneyOf(int seat) => Table.Seats[seat].House.Player.Money;

    protected void Send(int seat, int type, params WireRecord[] records) => Table.Seats[seat]?.Link?.Send(type, records);

    protected void Send(int seat, int type, byte[] message) => Table.Seats[seat]?.Link?.Send(type, message);

    protected void SendBoth(int type, params WireRecord[] records) => Table.SendAll(type, records);

    /// <summary>The head of a resume message; the game's own record follows it.</summary>
    protected WireRecord ResumeHead() => Table.ResumeHead();

    /// <summary>Starts that seat's clock and saves the match, so the game's own state must be the new turn's by now.</summary>
    protected void BeginTurn(int seat) => Table.BeginTurn(seat);

    /// <summary>The shooter has struck: no client's report can time him out while the shot is computed.</summary>
    protected void BeginShot() => Table.Turn.BeginShot();

    /// <summary>A client says that this seat's time is up. Both clients do; a second or an early report changes nothing.</summary>
    protected void ReportTimeOut(int seat) => Table.ReportTimeOut(seat);

    /// <param name="winner">Null for a draw, which gives both their stakes back.</param>
    /// <param name="showAfter">Seconds until the players are sent the result. It is booked at once.</param>
    protected void Finish(int? winner, Ending ending = Ending.Played, double showAfter = 0) => Table.Finish(winner, ending, showAfter);
}
