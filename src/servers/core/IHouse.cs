namespace Servers;

/// <summary>The hall as a game's server sees it: it knows the player, holds his money and keeps his unfinished game.</summary>
public interface IHouse
{
    bool IsPlayer(int userId, string token);

    long Money { get; }

    /// <summary>Takes or gives money; false, and nothing happens, when there is not enough.</summary>
    bool Move(long change, string reason);

    /// <summary>What this game's server wants to find again at the player's next visit; empty for nothing.</summary>
    string Kept { get; set; }
}

/// <summary>Marks the server of a game. It is made with the house as its only argument.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServesAttribute(int game) : Attribute
{
    public int Game => game;
}
