using System.Text;
using Billiards;

namespace Servers.Table;

/// <summary>
/// Script mode. <c>my-turn</c> and <c>their-turn</c> hand the table to the person or the computer player. <c>they-WISH</c> orders one
/// more of the computer player's turns: <c>they-wait</c> lets the time pass, <c>they-clear</c> makes him a champion for good, and the
/// rest are the wishes of <see cref="ShotPlanner"/>. A game adds its own layouts.
/// </summary>
public abstract partial class CueMatch<TState>
{
    const string OrderPrefix = "they-";

    protected int PersonSeat => Table.Person.Number;

    public override bool Next(string what)
    {
        if (what is "my-turn" or "their-turn")
        {
            Restage((TState)((CueState)State with { Shooter = what == "my-turn" ? PersonSeat : Other(PersonSeat) }));
            return true;
        }
        if (!what.StartsWith(OrderPrefix) || !CueComputer.IsOrder(what[OrderPrefix.Length..]))
            return false;
        Send(Other(PersonSeat), CueComputer.OrderMessage, Encoding.UTF8.GetBytes(what[OrderPrefix.Length..]));
        return true;
    }

    /// <summary>Begins a turn in that state, and shows both players the table anew.</summary>
    protected void Restage(TState state)
    {
        EnterTurn(state);
        Resume(0);
        Resume(1);
    }
}
