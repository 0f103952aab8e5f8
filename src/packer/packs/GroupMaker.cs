using System.Collections.Concurrent;
using System.Text;

namespace Packer;

/// <summary>Makes the bundles and files of groups. A group comes from the cache while it and all that it may use are unchanged.</summary>
/// <param name="borrowerOf">Gives a unique name for a pack.</param>
sealed class GroupMaker(Library library, Cache cache, Func<Pack, string> borrowerOf, Progress progress)
{
    /// <summary>Makes one bundle, or the plain files of one source.</summary>
    sealed record Job(Group Group, long Effort, Func<MadeGroup> Run);

    readonly Assets assets = new(library, cache);
    readonly ILookup<Pack, Source> sourcesOf = library.Sources.ToLookup(source => source.Pack);
    readonly ConcurrentDictionary<Pack, Lazy<string>> contentHashes = new();
    readonly ConcurrentDictionary<Group, Lazy<Dictionary<Group, MadeGroup>>> remade = new();
    readonly Dictionary<string, Group> ownerOf = [];

    public Dictionary<Group, MadeGroup> GetAll(Group[] groups)
    {
        var cached = groups.Zip(Problems.Collect(groups, group => cache.Read(KeyOf(group)))).ToDictionary();
        var fresh = Make([.. groups.Where(group => cached[group] == null)]);
        var all = groups.ToDictionary(group => group, group => fresh.GetValueOrDefault(group) ?? MadeGroup.From(cached[group]));
        foreach (var (group, made) in all)
            foreach (var hash in made.Bundles.Select(bundle => bundle.Hash).Concat(made.Files.Select(file => file.Hash)))
                ownerOf[hash] = group;
        return all;
    }

    /// <summary>The bytes of a bundle or file from <see cref="GetAll"/>. If the cache has lost them, their group is made again.</summary>
    public byte[] Read(string hash)
    {
        if (cache.Read(hash) is { } kept)
            return kept;
        var group = ownerOf[hash];
        _ = remade.GetOrAdd(group, _ => new(() => Make([group]))).Value;
        return cache.Read(hash) ?? throw new IOException($"The cache had lost a file of '{group.Name}'. It is mended: please pack again.");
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

    /// <summary>The jobs of all groups share one queue, the longest first, so that no core is left alone with one at the end.</summary>
    Dictionary<Group, MadeGroup> Make(Group[] groups)
    {
        var planned = Problems.Collect([.. groups.SelectMany(group => group.Packs)], JobsOf);
        var jobs = planned.SelectMany(ofPack => ofPack).OrderByDescending(job => job.Effort).ToArray();
        progress.Expect(jobs.Sum(job => job.Effort));
        var results = jobs.Zip(Problems.Collect(jobs, job => progress.Run(job.Effort, job.Run)))
            .ToLookup(pair => pair.First.Group, pair => pair.Second);
        var made = groups.ToDictionary(group => group, group => MadeGroup.Join(results[group]));
        foreach (var group in groups)
            cache.Write(KeyOf(group), made[group].ToBytes());
        return made;
    }

    Job[] JobsOf(Pack pack)
    {
        var bundled = sourcesOf[pack].Where(source => source.IsBundled).ToArray();
        var borrowed = new Borrowed(borrowerOf(pack), bundled, assets);
        var maker = new BundleMaker(assets, cache, borrowed);
        var bundles = bundled.Concat(borrowed.Sources).GroupBy(source => borrowed.Rename(source.Bundle))
            .Select(bundle => new Job(pack.Group, bundle.Sum(Effort.Of), () => new MadeGroup([maker.Make(bundle.Key, bundle)], [])));
        var files = sourcesOf[pack].Except(bundled)
            .Select(source => new Job(pack.Group, Effort.Of(source), () => new MadeGroup([], MakeFiles(source))));
        return [.. bundles, .. files];
    }

    MadeFile[] MakeFiles(Source source)
    {
        var files = new ConcurrentBag<MadeFile>();
        if (source.Kind == "file")
            Add(source.Name, File.ReadAllBytes(source.Path));
        else
            new PlainPictures(Add, cache).Write(source);
        return [.. files];

        void Add(string name, byte[] bytes) => files.Add(new MadeFile(name, cache.Store(bytes)));
    }
}
