public static class UIData
{
    /// <summary>The depth given with the last panel that was shown.</summary>
    public static int depth;
}
