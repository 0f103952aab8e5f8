namespace Billiards;

/// <summary>Values of a result's <c>cIfLeaveTable</c>: what the server lets the player do next.</summary>
public static class AfterMatch
{
    public const sbyte Stay = 0, ChangeTable = 1, TooPoor = 2, TooRich = 3;
}
