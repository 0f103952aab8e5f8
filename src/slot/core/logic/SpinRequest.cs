/// <summary>The request types of a spin, which are also the content of "autoSpin".</summary>
public static class SpinRequest
{
    /// <summary>No spin: refused, or the run has ended.</summary>
    public const int None = -1;
    public const int Paid = 0, Free = 1;
}
