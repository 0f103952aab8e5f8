using System.Xml;

namespace Engine;

/// <summary>Reads a content file. What an element holds as text becomes its attribute "text".</summary>
public static class NodeXml
{
    static readonly XmlReaderSettings settings = new()
    {
        IgnoreComments = true,
        IgnoreWhitespace = true,
        DtdProcessing = DtdProcessing.Prohibit,
    };

    /// <summary>Reads the file; <paramref name="shownAs"/> is how errors name it.</summary>
    public static Node Read(string file, string shownAs = null) => Parse(File.ReadAllText(file), shownAs ?? file);

    public static Node Parse(string xml, string file = "")
    {
        using var reader = XmlReader.Create(new StringReader(xml), settings);
        try
        {
            reader.MoveToContent();
            return Element(reader, file);
        }
        catch (XmlException e)
        {
            throw new ContentException(file, e.LineNumber, e.Message);
        }
    }

    static Node Element(XmlReader reader, string file)
    {
        var node = new Node(reader.Name) { File = file, Line = ((IXmlLineInfo)reader).LineNumber };
        var isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
            node.Attributes.Add(new(reader.Name, reader.Value));
        if (isEmpty)
            return node;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                node.Children.Add(Element(reader, file));
            else if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA)
                node.Attributes.Add(new("text", reader.Value.Trim()));
        }
        return node;
    }
}
