/*
 * Turns a tree of nodes into bytes and back. Writing walks the tree once, numbers each distinct
 * string where it first appears, and then puts the finished string table in front of the tree.
 * Reading loads the table first and rebuilds the nodes depth first, so the two recursive methods
 * must handle the same values in the same order. Bytes that don't fit this form end as an
 * InvalidDataException. BundleFile uses the same Reader for its directory.
 */
using System.Text;

namespace Engine;

/// <summary>The binary form of element trees: a table of all strings, then the tree as indexes into it.</summary>
public static class NodeBytes
{
    /// <summary>Limits the recursion: a damaged file must not overflow the stack.</summary>
    const int MaxDepth = 500;

    public static byte[] Write(Node root)
    {
        var texts = new Dictionary<string, int>();
        var tree = new MemoryStream();
        // The writer leaves the stream open, because tree.Length is needed below and throws on a
        // closed stream.
        using (var writer = new BinaryWriter(tree, Encoding.UTF8, true))
            Write(root, writer, text =>
            {
                // The index is the table's size before the addition: the first text gets 0, the
                // next different one 1, and a repeated text its earlier number.
                if (!texts.TryGetValue(text, out var at))
                    texts.Add(text, at = texts.Count);
                return at;
            });
        var whole = new MemoryStream();
        using (var writer = new BinaryWriter(whole))
        {
            writer.Write7BitEncodedInt(texts.Count);
            // Read takes a text's position as its index, so this relies on the keys coming in the
            // order of insertion, which holds as long as nothing is removed.
            foreach (var text in texts.Keys)
                writer.Write(text);
            writer.Write(tree.GetBuffer(), 0, (int)tree.Length);
        }
        return whole.ToArray();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> when the bytes are no tree.</summary>
    public static Node Read(ReadOnlyMemory<byte> bytes)
    {
        using var reader = Reader(bytes);
        try
        {
            var texts = new string[ReadCount(reader)];
            for (var i = 0; i < texts.Length; i++)
                texts[i] = reader.ReadString();
            return Read(reader, texts, MaxDepth);
        }
        catch (Exception e) when (e is IOException or FormatException or IndexOutOfRangeException)
        {
            // An index outside the string table arrives here as IndexOutOfRangeException, and
            // bytes that end too early as EndOfStreamException, an IOException.
            throw new InvalidDataException("a tree in it is damaged");
        }
    }

    /// <summary>Reads an item count. Each item takes at least a byte, so it cannot exceed the bytes that are left.</summary>
    static int ReadCount(BinaryReader reader)
    {
        var count = reader.Read7BitEncodedInt();
        return count >= 0 && count <= reader.BaseStream.Length - reader.BaseStream.Position ? count : throw new FormatException();
    }

    /// <summary>
    /// Reads directly from the array behind the memory where there is one, and copies the bytes
    /// otherwise. Position counts from the start of the slice, as ReadCount needs.
    /// </summary>
    internal static BinaryReader Reader(ReadOnlyMemory<byte> bytes) =>
        System.Runtime.InteropServices.MemoryMarshal.TryGetArray(bytes, out var part)
            ? new BinaryReader(new MemoryStream(part.Array, part.Offset, part.Count, false))
            : new BinaryReader(new MemoryStream(bytes.ToArray()));

    static void Write(Node node, BinaryWriter writer, Func<string, int> text)
    {
        writer.Write7BitEncodedInt(text(node.Name));
        writer.Write7BitEncodedInt(text(node.File));
        writer.Write7BitEncodedInt(node.Line);
        writer.Write7BitEncodedInt(node.Attributes.Count);
        foreach (var (key, value) in node.Attributes)
        {
            writer.Write7BitEncodedInt(text(key));
            writer.Write7BitEncodedInt(text(value));
        }
        writer.Write7BitEncodedInt(node.Children.Count);
        foreach (var child in node.Children)
            Write(child, writer, text);
    }

    static Node Read(BinaryReader reader, string[] texts, int depth)
    {
        // The root comes with 500 and each level passes on one less, so 500 nested levels are read
        // and the 501st throws.
        if (depth == 0)
            throw new FormatException();
        var node = new Node(ReadText()) { File = ReadText(), Line = reader.Read7BitEncodedInt() };
        var attributes = ReadCount(reader);
        node.Attributes.EnsureCapacity(attributes);
        for (; attributes > 0; attributes--)
            node.Attributes.Add(new(ReadText(), ReadText()));
        var children = ReadCount(reader);
        node.Children.EnsureCapacity(children);
        for (; children > 0; children--)
            node.Children.Add(Read(reader, texts, depth - 1));
        return node;

        string ReadText() => texts[reader.Read7BitEncodedInt()];
    }
}
