using Engine;

namespace Packer;

/// <summary>One asset as it is written in content/: a tree, or a file that is taken as it is.</summary>
sealed class Source
{
    public required string Kind { get; init; }
    public required string Name { get; init; }
    public required Pack Pack { get; init; }

    /// <summary>The file's path, as error messages show it.</summary>
    public required string File { get; init; }

    /// <summary>Null for a plain file.</summary>
    public Node Node { get; set; }

    public string Path { get; init; }

    /// <summary>
    /// Templates, atlases, figures, videos and all that code loads by its path get a bundle each; sounds one for each source file;
    /// small things share one.
    /// </summary>
    public string Bundle => Kind switch
    {
        _ when Pack.OneBundle != null => Pack.OneBundle,
        "template" or "scene" or "atlas" or "font" => $"{Pack.Tag}/{Name}",
        "video" when Node["bundle"] is { } path => path,
        "figure" or "video" or "texture" when !Pack.Group.IsPackaged => $"{Pack.Tag}/_{Kind}-{Name}",
        _ when Pack.Group.IsPackaged => $"{Pack.Tag}/{Name}",
        "text" => $"{Pack.Tag}/_texts",
        "sound" => $"{Pack.Tag}/_sounds-{System.IO.Path.GetFileNameWithoutExtension(File)}",
        _ => $"{Pack.Tag}/_motion",
    };

    /// <summary>Whether the source is put into a bundle. Plain files and the pictures that become plain files are not.</summary>
    public bool IsBundled => Kind != "file" && !(Kind == "atlas" && Pack.Group.IsPlain);

    /// <summary>Runs work on this source; an unexpected exception is reported with its file and line too.</summary>
    public T Guard<T>(Func<T> work)
    {
        try { return work(); }
        catch (Exception e) when (e is not (ContentException or Problems or IOException))
        {
            var cause = e.GetBaseException();
            throw cause as ContentException ?? Error($"{cause.GetType().Name} in {cause.TargetSite?.DeclaringType?.Name}: {cause.Message}");
        }
    }

    public ContentException Error(string message) => Node?.Error(message) ?? new ContentException(File, 1, message);
}
