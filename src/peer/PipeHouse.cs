using System.Collections.Concurrent;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>The hall as a server process sees it: each call is a question over the pipe that waits for its answer.</summary>
sealed class PipeHouse : IHouse
{
    readonly PeerLine hall;
    readonly BlockingCollection<Answer> answers = [];
    readonly BlockingCollection<PeerMessage> orders = [];
    readonly Lock gate = new();

    public PipeHouse(PeerLine hall)
    {
        this.hall = hall;
        // A server cannot book anything without the hall.
        hall.Listen(Route, closed: () => Environment.Exit(0));
    }

    /// <summary>
    /// The hall's orders; blocks until the next one. They must not run on the pipe's reader thread,
    /// because an order may ask the hall something, and that thread delivers the answer.
    /// </summary>
    public IEnumerable<PeerMessage> Orders => orders.GetConsumingEnumerable();

    public PlayerData Player => Ask(new GetPlayer());

    public bool IsPlayer(int userId, string token) => Ask(new CheckToken(userId, token)) != null;

    public PlayerData Book(Booking booking) => Ask(new Book(booking));

    void Route(PeerMessage message)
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
