using System.Numerics;
using System.Text;
using Billiards;

namespace Servers.Table;

/// <summary>
/// Script mode. <c>my-turn</c> and <c>their-turn</c> hand the table to the person or the computer player; <c>my-break</c> and
/// <c>their-break</c> also rack the balls anew. <c>they-SHOT</c> orders one more of the computer player's turns: <c>they-wait</c>
/// lets the time pass, <c>they-clear</c> makes him a champion for good, and the rest are the scripted shots of
/// <see cref="ShotPlanner"/>. <c>damage</c> lets the computer player's next shot arrive with paths that cannot be read.
/// A game adds its own layouts.
/// </summary>
public abstract partial class CueMatch<TState>
{
    const string OrderPrefix = "they-";

    bool damagesNextShot;

    protected int PersonSeat => Table.Person.Number;

    public override bool Next(string what)
    {
        var opponent = Other(PersonSeat);
        switch (what)
        {
            case "my-turn": GiveTurn(PersonSeat); break;
            case "their-turn": GiveTurn(opponent); break;
            case "my-break": Rerack(PersonSeat); break;
            case "their-break": Rerack(opponent); break;
            case "damage": damagesNextShot = true; break;
            case var _ when what.StartsWith(OrderPrefix) && CueComputer.IsOrder(what[OrderPrefix.Length..]):
                Send(opponent, CueComputer.OrderMessage, Encoding.UTF8.GetBytes(what[OrderPrefix.Length..]));
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>Lays out a table in mid-match.</summary>
    protected void ArrangeBalls(IEnumerable<Vector2?> places)
    {
        SetPoses(places);
        // Before the first shot a client would show the rack.
        Shots = Math.Max(Shots, 1);
    }

    /// <summary>Begins a turn in that state, and shows both players the table anew.</summary>
    protected void RestartTurn(TState state)
    {
        EnterTurn(state);
        Resume(0);
        Resume(1);
    }

    byte[] Damaged(byte[] shot)
    {
        // The paths are the packed end of the message.
        byte[] damaged = [.. shot];
        damaged[^20] ^= 0xFF;
        return damaged;
    }

    void GiveTurn(int seat) => RestartTurn((TState)((CueState)State with { Shooter = seat }));

    void Rerack(int breaker)
    {
        SetUp();
        Shots = 0;
        GiveTurn(breaker);
    }
}
