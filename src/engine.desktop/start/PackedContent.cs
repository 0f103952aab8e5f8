namespace Engine.Desktop;

/// <summary>Finds what the packer made for the program.</summary>
public static class PackedContent
{
    /// <summary>The folder with the files that the resource server offers for download.</summary>
    public static string Packs => Path.Combine(App.PackagedFolder, "..", "server");

    /// <summary>The folder with the files that the hall copies into the games' cache folder.</summary>
    public static string HostFiles => Path.Combine(App.PackagedFolder, "..", "host");

    /// <summary>Opens what ships with the program, and for developers the scenes of further content folders.</summary>
    public static void Open(bool furtherToo)
    {
        var content = Find() ?? throw new StartFailure("The packed content is missing. Start with ./play, which packs it first.");
        App.PackagedFolder = Path.Combine(content, "program");
        Packaged.Open(Path.Combine(App.PackagedFolder, "bundles"));
        if (!furtherToo)
            return;
        foreach (var folder in Further())
            Packaged.Open(Path.Combine(folder, "bundles"));
        foreach (var file in FurtherScripts)
            System.Reflection.Assembly.LoadFrom(file);
    }

    /// <summary>The scripts of a further content folder are an assembly of the same name, beside this program or its folder.</summary>
    public static IEnumerable<string> FurtherScripts => Further().Select(FindScripts).Where(file => file != null);

    static string FindScripts(string folder)
    {
        var name = Path.GetFileName(folder);
        var file = char.ToUpperInvariant(name[0]) + name[1..] + ".dll";
        string[] places = [file, Path.Combine("..", name, file)];
        return places.Select(place => Path.GetFullPath(place, AppContext.BaseDirectory)).FirstOrDefault(File.Exists);
    }

    static IEnumerable<string> Further() => Directory.GetDirectories(Path.Combine(App.PackagedFolder, ".."))
        .Where(folder => Path.GetFileName(folder) != "program" && Directory.Exists(Path.Combine(folder, "bundles")))
        .Order(StringComparer.Ordinal);

    /// <summary>
    /// Finds the packed content: beside the program, or in the "out" folder of the sources from which the program was built.
    /// </summary>
    static string Find()
    {
        for (var at = AppContext.BaseDirectory; at != null; at = Path.GetDirectoryName(at))
            foreach (var place in new[] { "content", "out/content" })
                if (Directory.Exists(Path.Combine(at, place, "program")))
                    return Path.Combine(at, place);
        return null;
    }
}
