namespace Engine.Desktop;

/// <summary>The files of the shaders folder, which are built into the program.</summary>
static class ShaderFiles
{
    public const string Version = "#version 330 core\n";

    public static string Read(string name)
    {
        using var reader = new StreamReader(typeof(ShaderFiles).Assembly.GetManifestResourceStream(name));
        return reader.ReadToEnd();
    }
}
