using System.Collections.Concurrent;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>Gives a server process access to the hall. Each call sends a request over the pipe and waits for the answer.</summary>
sealed class PipeHouse : IHouse
{
    readonly PeerLine hall;
    readonly BlockingCollection<Answer> answers = [];
    readonly BlockingCollection<PeerMessage> orders = [];
    readonly Lock gate = new();

    public PipeHouse(PeerLine hall)
    {
        this.hall = hall;
        // The process ends with the hall, because a server cannot book anything without it.
        hall.Listen(Route, closed: () => Environment.Exit(0));
    }

    /// <summary>
    /// The hall's requests; iterating waits for the next one. They must not be handled on the pipe's reader thread, because a handler
    /// may ask the hall something, and that thread must then read the answer.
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
