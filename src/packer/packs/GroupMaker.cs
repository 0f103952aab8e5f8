using System.Collections.Concurrent;
using System.Text;

namespace Packer;

/// <summary>Makes a group's bundles and files, unless it and all that it may use are as they once were.</summary>
/// <param name="borrowerOf">A name for a pack that no other has.</param>
sealed class GroupMaker(Library library, Cache cache, Func<Pack, string> borrowerOf, Progress progress)
{
    readonly Assets assets = new(library, cache);
    readonly ILookup<Pack, Source> sourcesOf = library.Sources.ToLookup(source => source.Pack);
    readonly ConcurrentDictionary<Pack, Lazy<string>> contentHashes = new();
    readonly ConcurrentDictionary<Group, Lazy<MadeGroup>> madeNow = new();
    readonly ConcurrentDictionary<string, Group> makerOf = new();

    public MadeGroup Get(Group group)
    {
        var made = MadeGroup.From(cache.KeepAs(KeyOf(group), () => MakeOnce(group).ToBytes()));
        foreach (var hash in made.Bundles.Select(bundle => bundle.Hash).Concat(made.Files.Select(file => file.Hash)))
            makerOf[hash] = group;
        return made;
    }

    /// <summary>The bytes of a bundle or file of a group that was asked for. If the cache has lost them, the group is made again.</summary>
    public byte[] Read(string hash)
    {
        if (cache.Read(hash) is { } kept)
            return kept;
        var group = makerOf[hash];
        cache.Write(KeyOf(group), MakeOnce(group).ToBytes());
        return cache.Read(hash) ?? throw new IOException($"The cache had lost a file of '{group.Name}'. It is mended now: please pack again.");
    }

    string KeyOf(Group group)
    {
        var packs = library.Reach(group).SelectMany(reached => reached.Packs);
        var hashes = packs.Select(pack => contentHashes.GetOrAdd(pack, _ => new(() => HashOf(pack))).Value);
        return Cache.Hash(CodeHash.Program + string.Concat(hashes));
    }

    string HashOf(Pack pack)
    {
        var text = new StringBuilder($"{pack.Tag} {borrowerOf(pack)} {string.Join(' ', pack.Group.Uses)}");
        foreach (var file in Files.Below(pack.Folder))
            text.Append('\n').Append(file).Append(' ').Append(Cache.Hash(File.ReadAllBytes(file)));
        return Cache.Hash(text + Cache.KeyOf(library.ReplacementsIn(pack)));
    }

    MadeGroup MakeOnce(Group group) => madeNow.GetOrAdd(group, _ => new(() => Make(group))).Value;

    MadeGroup Make(Group group)
    {
        var bundles = Problems.Collect(group.Packs, MakeBundles).SelectMany(made => made);
        var plain = group.Packs.SelectMany(pack => sourcesOf[pack]).Where(source => !source.IsBundled);
        return new MadeGroup([.. bundles], MakeFiles(plain));
    }

    MadeBundle[] MakeBundles(Pack pack)
    {
        var own = sourcesOf[pack].Where(source => source.IsBundled).ToArray();
        var borrowed = new Borrowed(borrowerOf(pack), own, assets);
        var maker = new BundleMaker(assets, cache, borrowed);
        // The longest work first, so that no core is left with it at the end.
        var bundles = own.Concat(borrowed.Sources).GroupBy(source => borrowed.Rename(source.Bundle))
            .OrderByDescending(bundle => bundle.Any(source => source.Kind is "atlas" or "sound")).ToArray();
        return progress.Collect(bundles, bundle => maker.Make(bundle.Key, bundle));
    }

    /// <summary>File for file, as the group has them.</summary>
    MadeFile[] MakeFiles(IEnumerable<Source> sources)
    {
        var files = new ConcurrentBag<MadeFile>();
        var plain = sources.ToLookup(source => source.Kind == "file");
        foreach (var file in plain[true])
            Add(file.Name, File.ReadAllBytes(file.Path));
        progress.Collect([.. plain[false]], new PlainPictures(Add, cache).Write);
        return [.. files];

        void Add(string name, byte[] bytes) => files.Add(new MadeFile(name, cache.Store(bytes)));
    }
}
