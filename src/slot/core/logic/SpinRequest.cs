/// <summary>The types of spin requests. The message "autoSpin" contains one of them.</summary>
public static class SpinRequest
{
    /// <summary>No spin: the request was refused, or the series of spins has ended.</summary>
    public const int None = -1;
    public const int Paid = 0, Free = 1;
}
