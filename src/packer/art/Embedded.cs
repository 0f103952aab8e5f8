using Engine;

namespace Packer.Art;

/// <summary>The XML files that are compiled into the packer, because painters need them whatever content is packed.</summary>
static class Embedded
{
    public static IEnumerable<string> Names => typeof(Embedded).Assembly.GetManifestResourceNames();

    public static Node Read(string name)
    {
        using var reader = new StreamReader(typeof(Embedded).Assembly.GetManifestResourceStream(name));
        return NodeXml.Parse(reader.ReadToEnd(), name);
    }
}
