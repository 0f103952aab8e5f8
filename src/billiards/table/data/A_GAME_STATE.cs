namespace Billiards;

/// <summary>Values of <see cref="AG_TableItem.GameState"/>.</summary>
public static class A_GAME_STATE
{
    /// <summary>Seated, no match.</summary>
    public const int A_GAME_NO = 0;
    public const int A_GAME_GETUP = 1;
    public const int A_GAME_WATCH = 2;
    public const int A_GAME_START = 3;
    public const int A_ONE_GAME_END = 4;
}
