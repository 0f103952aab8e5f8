/*
 * Turns a sprite sheet's property list into a SpriteFrame value. Load, PlistParser and
 * PlistXmlParser all lead to Parse, which loads the XML and hands the top dictionary down to the
 * parsers for frames and metadata. These walk it with Pairs, which relies on the reader settings
 * dropping whitespace, so that a key and its value are neighbouring nodes. Only Load stores its
 * result; the other methods just return theirs.
 */
using System.Drawing;
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace MobrixCommon.Util;

/// <summary>
/// Reads a sprite sheet's plist (formats 1 and 2). A parse error throws and leaves the last result unchanged.
/// </summary>
public sealed class PlistFileReader
{
    // The files name a DTD on the network, which must not be fetched.
    static readonly XmlReaderSettings settings = new()
    {
        DtdProcessing = DtdProcessing.Ignore,
        XmlResolver = null,
        IgnoreWhitespace = true,
    };

    /// <summary>
    /// Until a Load succeeds this is the default struct, whose frames list is null. Load assigns it
    /// only after parsing has returned, so an exception keeps the old value.
    /// </summary>
    public SpriteFrame spriteFrame { get; private set; }

    public void Load(string path) => spriteFrame = PlistParser(path);

    public SpriteFrame PlistParser(string path)
    {
        using var file = File.OpenRead(path);
        return Parse(XmlReader.Create(file, settings));
    }

    public SpriteFrame PlistXmlParser(string text) => Parse(XmlReader.Create(new StringReader(text), settings));

    SpriteFrame Parse(XmlReader reader)
    {
        var root = XDocument.Load(reader).Root;
        // Another root, or a plist without a dict directly below it, gives null here and a
        // FormatException on the next line.
        var dict = root.Name.LocalName == "plist" ? root.Element("dict") : null;
        return SpriteFrameParser(dict ?? throw new FormatException("no property list with a dictionary"));
    }

    public SpriteFrame SpriteFrameParser(XElement dict)
    {
        // Starting with an empty list means that a dictionary without "frames" gives no pictures
        // rather than null.
        var sheet = new SpriteFrame { frames = [] };
        foreach (var (key, value) in Pairs(dict))
        {
            if (key == "frames")
                sheet.frames = FramesParser(value);
            else if (key == "metadata")
                sheet.metadata = MetadataParser(value);
            else
                break;
        }
        return sheet;
    }

    public List<Frames> FramesParser(XElement dict)
    {
        var frames = new List<Frames>();
        foreach (var (name, value) in Pairs(dict))
        {
            // A value that is not a dictionary ends the list; the frames read before it are kept.
            if (value.Name.LocalName != "dict")
                break;
            frames.Add(FramesParser(name, value));
        }
        return frames;
    }

    /// <summary>Reads the frame of one picture. Reading ends at an unknown key, so that data of other formats is ignored.</summary>
    public Frames FramesParser(string name, XElement dict)
    {
        var frame = new Frames { name = name };
        foreach (var (key, value) in Pairs(dict))
        {
            switch (key)
            {
                case "frame": frame.frame = Rectangle(value); break;
                case "offset": frame.offset = Pair(value); break;
                // A plist boolean is an empty element, so the value is the element's name: <true/>
                // gives "true". Any name but true or false throws.
                case "rotated": frame.rotated = bool.Parse(value.Name.LocalName); break;
                case "sourceColorRect": frame.sourceColorRect = Rectangle(value); break;
                case "sourceSize": frame.sourceSize = Pair(value); break;
                default: return frame;
            }
        }
        return frame;
    }

    public Metadata MetadataParser(XElement dict)
    {
        var metadata = new Metadata();
        foreach (var (key, value) in Pairs(dict))
        {
            switch (key)
            {
                case "format": metadata.format = int.Parse(value.Value, CultureInfo.InvariantCulture); break;
                case "realTextureFileName": metadata.realTextureFileName = value.Value; break;
                case "size": metadata.size = Pair(value); break;
                case "smartupdate": metadata.smartupdate = value.Value; break;
                case "textureFileName": metadata.textureFileName = value.Value; break;
                default: return metadata;
            }
        }
        return metadata;
    }

    /// <summary>Keys and values must alternate; any other node ends the dictionary.</summary>
    static IEnumerable<(string Key, XElement Value)> Pairs(XElement dict)
    {
        var node = dict.FirstNode;
        // A key without a following element, or a comment between the two, stops the walk without
        // an error.
        while (node is XElement { Name.LocalName: "key" } key && key.NextNode is XElement value)
        {
            yield return (key.Value, value);
            node = value.NextNode;
        }
    }

    static RectangleF Rectangle(XElement value)
    {
        var n = Numbers(value, 4);
        return new RectangleF(n[0], n[1], n[2], n[3]);
    }

    static Vector2 Pair(XElement value)
    {
        var n = Numbers(value, 2);
        return new Vector2(n[0], n[1]);
    }

    static float[] Numbers(XElement value, int count)
    {
        // Dropping the braces flattens nested pairs: "{{2,3},{40,50}}" becomes "2,3,40,50", four
        // pieces for Rectangle. Spaces around a number are accepted by the parse below.
        var pieces = value.Value.Replace("{", "").Replace("}", "").Split(',');
        var numbers = new float[count];
        // Too few pieces throw, as "{5}" does for a count of 2, while surplus pieces are ignored.
        for (var i = 0; i < count; i++)
            if (i >= pieces.Length || !float.TryParse(pieces[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"'{value.Value}' does not hold {count} numbers");
        return numbers;
    }
}
