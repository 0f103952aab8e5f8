namespace Engine;

/// <summary>
/// A kind of value that reads itself from a layout's attribute, such as a list of handlers or a curve.
/// The component's member may be null before: then one is made, so the kind needs a constructor without parameters.
/// </summary>
public interface ILayoutValue : ICopied
{
    /// <summary>Parses the text; throws <see cref="LayoutScope.Error"/> when it is invalid.</summary>
    void Read(string text, LayoutScope scope);
}
