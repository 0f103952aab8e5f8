namespace Servers;

public abstract partial class GameService
{
    /// <summary>The first user id of computer players, far above the ids of people.</summary>
    const int FirstComputerId = 900_001;

    int nextComputerId = FirstComputerId;

    /// <summary>Creates the link to a new computer player. The host sets it, and so decides where computer players run.</summary>
    public Func<ComputerSeat> NewSeat { private get; set; } = () => new ThreadSeat();

    /// <summary>
    /// Brings a computer player into a room. He gets a user id of his own and enters (<see cref="OnEnter"/>) within this call;
    /// what is sent to him waits until he has started.
    /// </summary>
    /// <param name="player">A <see cref="ComputerPlayer"/> with a constructor without arguments.</param>
    /// <param name="who">His name, face, level and money.</param>
    protected ComputerSeat SeatComputer(Type player, PlayerData who, int room)
    {
        lock (Gate)
        {
            var seat = NewSeat();
            seat.UserId = who.UserId = nextComputerId++;
            seat.Room = room;
            seat.House = new MemoryHouse(who);
            seat.Start(player, this);
            seat.Tell(new PeerMessage.Seed(Random.Next()));
            players.Add(seat);
            OnEnter(seat);
            return seat;
        }
    }

    /// <summary>Moves the clocks of the service and of its computer players on, and does what is due by then.</summary>
    public void Skip(double seconds)
    {
        lock (Gate)
        {
            Clock.Advance(seconds);
            foreach (var seat in players.OfType<ComputerSeat>())
                seat.Tell(new PeerMessage.Skip(seconds));
            Tick();
        }
    }
}
