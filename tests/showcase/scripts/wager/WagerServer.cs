using Servers;

namespace Showcase;

/// <summary>Pays back every bet a second later, and goes wrong in the ways that walks must notice.</summary>
[Serves(Game)]
public sealed class WagerServer(IHouse house) : GameService(house.IsPlayer)
{
    public const int Game = 2;
    public const int Spin = 0x100, Stop = 0x101, Poison = 0x102;

    const int Bet = 100;

    readonly Queue<(double Due, Client Player, byte[] Message)> spins = [];
    string next;

    protected override void OnNext(string what) => next = what;

    protected override void OnMessage(Client player, int type, byte[] message)
    {
        switch (next)
        {
            case "silence": return;
            case "server-exception": throw new InvalidOperationException("the server's own fault");
            case "server-exit": Environment.Exit(0); break;
            case "game-exception": player.Send(Poison, message); break;
        }
        house.Book(new Booking("spin") { Stake = Bet, Win = next == "secret-win" ? 2 * Bet : Bet });
        player.Send(Spin, message);
        spins.Enqueue((Clock.Now + 1, player, message));
    }

    /// <summary>The second answer ends the spin: without a clock that follows the game's, fast walks would wait for it in vain.</summary>
    protected override void OnTick()
    {
        while (spins.TryPeek(out var spin) && Clock.Now >= spin.Due)
        {
            spins.Dequeue();
            spin.Player.Send(Stop, spin.Message);
        }
    }
}
