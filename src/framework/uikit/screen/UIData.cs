public static class UIData
{
    /// <summary>The sorting depth of the panel that was shown last.</summary>
    public static int depth;
}
