using System.Globalization;
using System.Security;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace MobrixCommon.Util;

/// <summary>The settings file format of host and module: below a root, one element per key with its value as text.</summary>
public static class KeyedXml
{
    /// <summary>
    /// False when the file exists but cannot be parsed; do not overwrite it then.
    /// A file that is not there has no values.
    /// </summary>
    public static bool TryRead(string path, string root, out OrderedDictionary<string, string> values)
    {
        values = [];
        if (!File.Exists(path))
            return true;
        try
        {
            values = Read(File.ReadAllText(path), root);
            return true;
        }
        catch (Exception e) when (e is XmlException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read: {e.Message}");
            return false;
        }
    }

    public static OrderedDictionary<string, string> Read(string text, string root)
    {
        using var reader = XmlReader.Create(new StringReader(text), new XmlReaderSettings { CheckCharacters = false });
        var top = XDocument.Load(reader, LoadOptions.PreserveWhitespace).Root;
        if (top.Name != root)
            throw new XmlException($"the root is {top.Name} and not {root}");
        var values = new OrderedDictionary<string, string>();
        foreach (var element in top.Elements())
            values[XmlConvert.DecodeName(element.Name.LocalName)] = element.Value;
        return values;
    }

    public static void Write(string path, string root, OrderedDictionary<string, string> values) =>
        SafeFile.Write(path, Encoding.UTF8.GetBytes(ToText(root, values)));

    public static string ToText(string root, OrderedDictionary<string, string> values)
    {
        var text = new StringBuilder($"<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<{root}>\n");
        foreach (var (key, value) in values)
        {
            var name = XmlConvert.EncodeLocalName(key);
            text.Append(CultureInfo.InvariantCulture, $"\t<{name}>{Escape(value)}</{name}>\n");
        }
        return text.Append(CultureInfo.InvariantCulture, $"</{root}>").ToString();
    }

    static string Escape(string value)
    {
        var text = SecurityElement.Escape(value ?? "");
        return text.Any(NeedsCharacterReference)
            ? string.Concat(text.Select(c => NeedsCharacterReference(c) ? $"&#{(int)c};" : $"{c}"))
            : text;
    }

    /// <summary>Whether a character must be written as a numeric reference, because XML readers drop or refuse it otherwise.</summary>
    static bool NeedsCharacterReference(char c) => char.IsControl(c) || c >= '\uFFFE';
}
