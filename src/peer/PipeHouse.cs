using System.Collections.Concurrent;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>Asks the hall over the line that it left to this program, and waits for each answer.</summary>
sealed class PipeHouse : IHouse
{
    readonly PeerLine hall;
    readonly BlockingCollection<Answer> answers = [];
    readonly BlockingCollection<PeerMessage> orders = [];
    readonly Lock gate = new();

    public PipeHouse(PeerLine hall)
    {
        this.hall = hall;
        // Without the hall there is no money to play for.
        hall.Listen(Sort, closed: () => Environment.Exit(0));
    }

    /// <summary>
    /// What the hall says unasked; waits for the next one. Whoever carries it out may ask the hall for money meanwhile,
    /// so the line's own thread, which brings the answers, must not.
    /// </summary>
    public IEnumerable<PeerMessage> Orders => orders.GetConsumingEnumerable();

    public PlayerData Player => Ask(new GetPlayer());

    public bool IsPlayer(int userId, string token) => Ask(new CheckToken(userId, token)) != null;

    public PlayerData Book(Booking booking) => Ask(new Book(booking));

    void Sort(PeerMessage message)
    {
        if (message is Answer answer)
            answers.Add(answer);
        else
            orders.Add(message);
    }

    PlayerData Ask(Question question)
    {
        lock (gate)
        {
            hall.Send(question);
            return answers.Take().Player;
        }
    }
}
