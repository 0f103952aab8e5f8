namespace Engine;

/// <summary>
/// A kind of value that reads itself from a layout's attribute, such as a list of handlers or a curve.
/// Where the component's member is null, the layout creates the value first, so the type needs a constructor without parameters.
/// </summary>
public interface ILayoutValue : ICopied
{
    /// <summary>Parses the text; throws <see cref="LayoutScope.Error"/> when it is invalid.</summary>
    void Read(string text, LayoutScope scope);
}
