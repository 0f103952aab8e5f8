namespace Servers;

/// <summary>The hall as a game's server sees it: it authenticates the player and stores his data.</summary>
public interface IHouse
{
    bool IsPlayer(int userId, string token);

    /// <summary>The player as he is now; a purchase can change him at any time. For reading only: changes are booked.</summary>
    PlayerData Player { get; }

    /// <summary>
    /// Makes all of the booking's changes and saves them together, so that no crash comes between them.
    /// Gives the player afterwards; null, and nothing happens, when he lacks something that the booking takes.
    /// </summary>
    PlayerData? Book(Booking booking);
}
