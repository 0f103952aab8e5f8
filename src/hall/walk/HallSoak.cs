using System.Collections;
using System.Diagnostics;
using static Hall.WalkSteps;
using static ProjectBase.Common.Global.AppBackCocosManager;

namespace Hall;

/// <summary>
/// A soak over as many visits as it takes. Whenever the game ends, the money must agree, and the player goes back in;
/// purchases are paid or refused at random. It ends in the game, and prints what it did.
/// <code>
/// soak 600                    seconds of game time
///      favour=BtnSpin,Cue     these get most presses
///      avoid=BtnDebug         these get none
///      cuts=2                 so often the network is cut for a while
///      kills=2                so often the server or the game is killed, in turn
/// </code>
/// </summary>
sealed class HallSoak(FrontDesk desk, HallWalk walk, WalkedGame game, WalkLine line)
{
    public const string Usage = "soak SECONDS favour= avoid= cuts= kills=";

    const float FaultSeconds = 40, SettlingTime = 5;
    const int Suspects = 3;

    readonly string[] favoured = line.List("favour");
    readonly HashSet<string> exits = [], everTouched = [];
    readonly List<string> touchedInVisit = [];
    readonly SortedDictionary<string, int> bookings = [];
    Entry lastEntry;
    Random random;
    double stay, elapsed;
    int touches, visits = 1;

    public IEnumerable<IEnumerator> Run()
    {
        if (game.Seed == null)
            game.SetSeed(Random.Shared.Next(1_000_000));
        var seed = game.Seed.Value;
        random = new Random(seed);
        var faults = PlanFaults();
        var stretch = line.Number(0) / (faults.Length + 1);
        stay = stretch / 3;
        var wall = Stopwatch.StartNew();
        Console.WriteLine($"soak: seed {seed}");
        lastEntry = desk.Bank.Read(a => a.Ledger.LastOrDefault());
        game.Touched += NoteTouch;
        desk.Bank.Changed += CountBookings;

        foreach (var fault in faults)
        {
            yield return InTurn(Play(stretch));
            yield return InTurn(InjectFault(fault));
        }
        yield return InTurn(Play(stretch));

        game.Touched -= NoteTouch;
        desk.Bank.Changed -= CountBookings;
        var booked = desk.Bank.Read(_ => string.Join(", ", bookings.Select(each => $"{each.Value} {each.Key}").DefaultIfEmpty("nothing")));
        Console.WriteLine($"soak: {line[0]} s in {wall.Elapsed.TotalSeconds:0} s, {visits} visits, "
            + $"{touches} touches on {everTouched.Count} things; booked: {booked}");
    }

    string[] PlanFaults()
    {
        var kills = Enumerable.Range(0, (int)line.Number("kills", 0)).Select(i => i % 2 == 0 ? "server" : "game");
        string[] all = [.. Enumerable.Repeat("network", (int)line.Number("cuts", 0)), .. kills];
        random.Shuffle(all);
        return all;
    }

    /// <summary>Begins and ends in the game.</summary>
    IEnumerable<IEnumerator> Play(double seconds)
    {
        for (var left = seconds; left > 0;)
        {
            yield return Press(left);
            left = desk.Visit == null ? left - Math.Max(1, elapsed) : 0;
            // The last press may have been the way out.
            yield return game.Tell($"wait {SettlingTime}");
            if (desk.Visit != null)
                continue;
            if (game.Last.Result?.Record is { iBackEventType: (int)BackEventType.ET_START_ERR } record)
                throw new WalkException($"the game ended with '{record.szBackEventValue}'");
            NoteExit();
            yield return InTurn(ComeBack());
        }
    }

    IEnumerable<IEnumerator> InjectFault(string fault)
    {
        yield return fault == "network" ? walk.Network(false) : walk.Kill(fault);
        yield return Press(FaultSeconds);
        yield return walk.Network(true);
        yield return game.Tell($"wait {SettlingTime}");
        // Without its server the game cannot go on, whether or not it has noticed the loss.
        if (desk.Visit != null && fault == "server")
            yield return game.End("leave");
        if (desk.Visit == null)
            yield return InTurn(ComeBack());
    }

    IEnumerable<IEnumerator> ComeBack()
    {
        yield return InTurn(walk.Agree());
        visits++;
        touchedInVisit.Clear();
        yield return walk.Reenter();
    }

    IEnumerator Press(double seconds)
    {
        elapsed = 0;
        var lists = $"favour=\"{string.Join(',', favoured)}\" avoid=\"{string.Join(',', line.List("avoid"))}\"";
        for (var steps = game.Tell($"soak {seconds} {lists} exits=\"{string.Join(',', exits)}\" stay={stay}"); steps.MoveNext();)
        {
            if (desk.Visit is { Unpaid: not null } visit)
                visit.Pay(random.Next(2) == 0);
            yield return null;
        }
    }

    void NoteTouch(double seconds, string path)
    {
        elapsed = seconds;
        touches++;
        if (path == "")
            return;
        everTouched.Add(path);
        touchedInVisit.Add(path);
    }

    /// <summary>
    /// Guesses which press has left the game: the rarest in this visit among the last ones, because leaving takes a moment.
    /// </summary>
    void NoteExit()
    {
        var suspects = touchedInVisit.TakeLast(Suspects).Reverse().Where(path => !Soak.IsAmong(path, favoured));
        if (suspects.MinBy(path => touchedInVisit.Count(each => each == path)) is { } exit)
            exits.Add(exit);
    }

    /// <summary>Counts the new bookings. Runs on the thread that booked; the bank's lock guards the counts.</summary>
    void CountBookings() => desk.Bank.Read(account =>
    {
        foreach (var entry in account.Ledger.Skip(account.Ledger.FindLastIndex(entry => ReferenceEquals(entry, lastEntry)) + 1))
            bookings[entry.Reason] = bookings.GetValueOrDefault(entry.Reason) + 1;
        return lastEntry = account.Ledger.LastOrDefault();
    });
}
