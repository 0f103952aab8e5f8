using Billiards;

namespace Servers.Table;

public enum Ending { Played, Foul, GivenUp, TimedOut }

/// <summary>What a player does after a match, as the result message numbers it.</summary>
public enum Afterwards { Stay = AfterMatch.Stay, TooPoor = AfterMatch.TooPoor, TooRich = AfterMatch.TooRich }

/// <param name="Winner">Null for a draw.</param>
/// <param name="Seats">By server seat.</param>
public sealed record MatchResult(int? Winner, Ending Ending, IReadOnlyList<SeatResult> Seats);

/// <param name="Change">What the match has won or lost in all: the other player's stake, or the own one.</param>
/// <param name="Money">Without a level-up's award, which the client adds when its notice comes.</param>
public sealed record SeatResult(long Change, long Money, Afterwards Afterwards)
{
    /// <summary>The winner is shown the whole prize, his own stake included, as the table announced it.</summary>
    public long Shown => Change > 0 ? 2 * Change : Change;
}
