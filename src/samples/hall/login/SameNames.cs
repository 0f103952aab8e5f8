namespace Sample;

/// <summary>The login's replies and the records that keep them share some seventy field names.</summary>
static class SameNames
{
    /// <summary>Copies each public field for which the target has one of the same name. Of two such, the derived class's counts.</summary>
    public static void Copy(object from, object to, string except = null)
    {
        foreach (var field in from.GetType().GetFields().Where(field => field.Name != except))
            to.GetType().GetField(field.Name)?.SetValue(to, field.GetValue(from));
    }
}
