using System.Collections.Concurrent;
using System.Globalization;
using Framework;
using Servers;

namespace Peer;

/// <summary>Asks the hall over the line that it left to this program. An answer is worth waiting for: nothing is played without it.</summary>
sealed class PipeHouse : IHouse
{
    readonly LinePipe pipe;
    readonly BlockingCollection<string> answers = [];
    readonly BlockingCollection<(string Name, string[] Texts)> orders = [];
    readonly Lock gate = new();

    public PipeHouse(string fromHall, string toHall)
    {
        pipe = LinePipe.Join(fromHall, toHall);
        pipe.Received += (name, texts) =>
        {
            if (name == "answer")
                answers.Add(texts[0]);
            else
                orders.Add((name, texts));
        };
        // Without the hall there is no money to play for.
        pipe.Closed += () => Environment.Exit(0);
        pipe.Listen();
    }

    /// <summary>
    /// What the hall says unasked; waits for the next one. Whoever carries it out may ask the hall for money meanwhile,
    /// so the line's own thread, which brings the answers, must not.
    /// </summary>
    public IEnumerable<(string Name, string[] Texts)> Orders => orders.GetConsumingEnumerable();

    public long Money => long.Parse(Ask("money"), CultureInfo.InvariantCulture);

    public string Kept
    {
        get => Ask("kept");
        set => Ask("keep", value);
    }

    public bool IsPlayer(int userId, string token) => Ask("player", userId.ToString(CultureInfo.InvariantCulture), token) == "yes";

    public bool Move(long change, string reason) => Ask("move", change.ToString(CultureInfo.InvariantCulture), reason) == "yes";

    public void Say(string name, string text) => pipe.Send(name, text);

    string Ask(params string[] question)
    {
        lock (gate)
        {
            pipe.Send("ask", question);
            return answers.Take();
        }
    }
}
