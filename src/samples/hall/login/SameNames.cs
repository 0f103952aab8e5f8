namespace Sample;

/// <summary>
/// Copies fields between the login's replies and the records that store them, which have some seventy field names in common.
/// </summary>
static class SameNames
{
    /// <summary>
    /// Copies each public field to the target's field of the same name, if there is one. If the source has two, that of the derived
    /// class is used.
    /// </summary>
    public static void Copy(object from, object to, string except = null)
    {
        foreach (var field in from.GetType().GetFields().Where(field => field.Name != except))
            to.GetType().GetField(field.Name)?.SetValue(to, field.GetValue(from));
    }
}
