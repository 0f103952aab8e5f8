using System.Collections;
using System.Diagnostics;
using System.Globalization;

namespace Hall;

/// <summary>
/// What a walk can do in the hall, beyond looking and pressing. While the player is in a game, its program carries out the rest;
/// but from "till" on, lines are for the hall's pay page until that is answered.
/// <code>
/// player money=5000000 language=1   starts over with that; also gems, vip, level points (experience), name
/// open 75                           into that game, until it is ready. scene=NAME opens a developer's scene in its place,
///                                   back="[Err A3]" expects it to end at once with that text, start=none|short|late spoils the start message
/// leave                             back to the hall, by the game's own way out
/// agree                             the screen, what the game handed back and the ledger say the same
/// till                              waits until the game wants money for a purchase
/// next six-scatters                 what the game's server brings next; each has its own list
/// cut / mend                        the network
/// kill web                          or backup, server, game
/// </code>
/// </summary>
sealed class HallWalk
{
    const int Patience = 60;

    /// <summary>No line of a walk takes as long: the game hangs.</summary>
    const int LongestLine = 600;

    readonly FrontDesk desk;
    readonly Dictionary<string, Func<WalkLine, IEnumerator>> verbs;
    string speed = "1";

    /// <summary>What the last game answered to its line; null until it did.</summary>
    string answer;
    Visit last;

    public HallWalk(FrontDesk desk)
    {
        this.desk = desk;
        verbs = new()
        {
            ["player"] = Player, ["open"] = Open, ["leave"] = Leave, ["agree"] = Agree, ["next"] = Next, ["till"] = Till,
            ["cut"] = _ => Network(false), ["mend"] = _ => Network(true), ["kill"] = Kill,
        };
        desk.Moved += () =>
        {
            if (desk.Visit is not { } visit)
                return;
            last = visit;
            visit.Module.WalkAnswered += text => answer = text;
        };
    }

    public IEnumerator Steps(WalkLine line)
    {
        if (line.Verb == "speed")
            speed = line[0];
        return verbs.TryGetValue(line.Verb, out var verb) ? verb(line) : desk.Visit is not { Unpaid: null } ? null : Tell(line.Source);
    }

    IEnumerator Player(WalkLine line)
    {
        desk.Bank.StartOver(Number("money", Account.FreshMoney));
        desk.Bank.Update(a =>
        {
            a.Language = (int)Number("language", a.Language);
            a.Gems = (int)Number("gems", a.Gems);
            a.VipLevel = (int)Number("vip", a.VipLevel);
            a.Experience = Number("experience", 1);
            a.Name = line.Options.GetValueOrDefault("name", a.Name);
        });
        yield break;

        long Number(string name, long missing) =>
            !line.Options.TryGetValue(name, out var text) ? missing
            : long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number
            : throw new WalkException($"{name}={text} is no number");
    }

    IEnumerator Open(WalkLine line)
    {
        if (desk.Visit is { } open)
            throw new WalkException($"the player is still in game {open.Game}");
        var options = line.Options;
        var start = options.GetValueOrDefault("start");
        string held = null;
        desk.Open((int)line.Number(0), new Trial(options.GetValueOrDefault("scene"), start switch
        {
            "none" => _ => null,
            "short" => whole => whole[..100],
            "late" => Hold,
            _ => null,
        }));
        return InTurn(
            start == "late" ? BeLate(() => held) : Nothing(),
            options.TryGetValue("back", out var text) ? ComeBack(text) : InTurn(Tell("speed " + speed), Tell("ready")));

        string Hold(string message)
        {
            held = message;
            return null;
        }
    }

    /// <summary>The program waits longer in the background than a start may take.</summary>
    IEnumerator BeLate(Func<string> message)
    {
        while (message() == null)
            yield return null;
        for (var steps = Tell("away 901"); steps.MoveNext();)
            yield return null;
        desk.Visit.Module.Tell("cmdline", "0", message());
    }

    static IEnumerator InTurn(params IEnumerator[] ways)
    {
        foreach (var way in ways)
            while (way.MoveNext())
                yield return null;
    }

    IEnumerator ComeBack(string text)
    {
        for (var steps = WaitHome(); steps.MoveNext();)
            yield return null;
        var said = last.Result?.Record.szBackEventValue ?? "nothing";
        if (!said.Contains(text))
            throw new WalkException($"the game ended with '{said}'");
    }

    IEnumerator Leave(WalkLine line)
    {
        if (desk.Visit == null)
            throw new WalkException("nobody is in a game");
        desk.Visit.Module.Walk(line.Source);
        return WaitHome();
    }

    IEnumerator WaitHome() => Wait(() => desk.Visit == null, Patience, "the game does not end");

    /// <summary>In seconds on the wall: the programs around this one keep to them, however fast a walk lets its own time go.</summary>
    static IEnumerator Wait(Func<bool> isOver, double longest, string problem)
    {
        for (var waited = Stopwatch.StartNew(); !isOver();)
        {
            if (waited.Elapsed.TotalSeconds > longest)
                throw new WalkException(problem);
            yield return null;
        }
    }

    /// <summary>Has the game carry out a line. Whatever presses a key or a button may end it.</summary>
    IEnumerator Tell(string line)
    {
        answer = null;
        desk.Visit.Module.Walk(line);
        for (var steps = Wait(() => answer != null || desk.Visit == null, LongestLine, "the game does not answer any more"); steps.MoveNext();)
            yield return null;
        if (answer is { Length: > 0 } problem)
            throw new WalkException(problem);
        if (answer == null && line.Split(' ')[0] is "see" or "shot" or "ready" or "quiet")
            throw new WalkException($"the game has ended{(last.Result?.Record.szBackEventValue is { Length: > 0 } why ? ": " + why : "")}");
    }

    IEnumerator Till(WalkLine line) => Wait(() => desk.Visit is { Unpaid: not null }, Patience, "no game wants money");

    IEnumerator Next(WalkLine line)
    {
        if (desk.Visit == null)
            throw new WalkException("nobody is in a game");
        desk.Visit.Server.Next(line[0]);
        return Nothing();
    }

    IEnumerator Agree(WalkLine line)
    {
        var money = desk.Bank.Read(a => a.Money);
        if (last?.Result is not { } back)
            throw new WalkException("no game has handed the player back");
        if (back.Record.liMoney != money)
            throw new WalkException($"the game handed back {back.Record.liMoney}, the ledger says {money}");
        var shown = HallTexts.Money(money);
        return Wait(() => IsShown(shown), 5, $"the hall does not show {shown}");
    }

    static bool IsShown(string money)
    {
        var text = WalkEyes.Find("Money");
        return text != null && WalkEyes.TextOf(text) == money;
    }

    IEnumerator Network(bool on)
    {
        desk.Services.SetMood(on ? Mood.Well : Mood.Dead);
        if (desk.Visit == null)
            return Nothing();
        desk.Visit.Server.Connect(on);
        return Tell($"network {(on ? "on" : "off")}");
    }

    IEnumerator Kill(WalkLine line)
    {
        switch (line[0])
        {
            case "web": desk.Services.Main.Mood = Mood.Dead; break;
            case "backup": desk.Services.Backup.Mood = Mood.Dead; break;
            case "server": desk.Visit?.Server.Dispose(); break;
            case "game": desk.Visit?.Module.Kill(); break;
            default: throw new WalkException($"there is no service '{line[0]}'");
        }
        return Nothing();
    }

    static IEnumerator Nothing()
    {
        yield break;
    }
}
