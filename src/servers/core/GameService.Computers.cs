namespace Servers;

public abstract partial class GameService
{
    /// <summary>Far above the ids of people.</summary>
    const int FirstComputerId = 900_001;

    int nextComputerId = FirstComputerId;

    /// <summary>The host decides where computer players run.</summary>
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
            seat.Tell(new PeerMessage.Speed(Clock.Speed));
            players.Add(seat);
            OnEnter(seat);
            return seat;
        }
    }

    /// <summary>Speeds up the clocks of the service and of its computer players.</summary>
    public void SetSpeed(double factor)
    {
        lock (Gate)
        {
            Clock.Speed = factor;
            foreach (var seat in players.OfType<ComputerSeat>())
                seat.Tell(new PeerMessage.Speed(factor));
        }
    }
}
