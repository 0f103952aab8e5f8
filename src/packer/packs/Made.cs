namespace Packer;

/// <summary>A finished bundle. Its bytes wait in the cache, so that a run holds few of them at a time.</summary>
/// <param name="Identity">The identity that is written in the bundle itself.</param>
/// <param name="Hash">MD5 of its file, and its name in the cache.</param>
/// <param name="ServedHash">MD5 of the file without its header, as the server sends it.</param>
/// <param name="Needs">The other bundles that must be open before it.</param>
/// <param name="Assets">The kind and name of each asset.</param>
sealed record MadeBundle(string Name, string Identity, string Hash, string ServedHash, string[] Needs, string[] Assets);

/// <summary>A file that ships as it is; the hash is its name in the cache.</summary>
sealed record MadeFile(string Name, string Hash);

/// <summary>All that one group turns into.</summary>
sealed record MadeGroup(MadeBundle[] Bundles, MadeFile[] Files)
{
    public static MadeGroup Join(IEnumerable<MadeGroup> parts) =>
        new([.. parts.SelectMany(part => part.Bundles)], [.. parts.SelectMany(part => part.Files)]);

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        WriteAll(Bundles, bundle =>
        {
            WriteAll([bundle.Name, bundle.Identity, bundle.Hash, bundle.ServedHash], writer.Write);
            WriteAll(bundle.Needs, writer.Write);
            WriteAll(bundle.Assets, writer.Write);
        });
        WriteAll(Files, file => WriteAll([file.Name, file.Hash], writer.Write));
        return bytes.ToArray();

        void WriteAll<T>(T[] items, Action<T> write)
        {
            writer.Write(items.Length);
            Array.ForEach(items, write);
        }
    }

    public static MadeGroup From(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        return new MadeGroup(ReadAll(() => ReadBundle(ReadTexts())), ReadAll(() => ReadFile(ReadTexts())));

        MadeBundle ReadBundle(string[] head) => new(head[0], head[1], head[2], head[3], ReadTexts(), ReadTexts());
        MadeFile ReadFile(string[] texts) => new(texts[0], texts[1]);
        string[] ReadTexts() => ReadAll(reader.ReadString);
        T[] ReadAll<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => read())];
    }
}
