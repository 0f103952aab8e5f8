using System.Diagnostics;
using Engine;
using Packer;

const string usage = """
    packer pack [--with CONTENT]...                                                    makes what changed
    packer look NAME... [--size WxH] [--at SECONDS] [--film SECONDS] [--play STATE]    content as PNG
    Both take --content FOLDER, --out FOLDER and --cache FOLDER.
    """;

try
{
    switch (args)
    {
        case ["pack", ..]:
            Pack(Options(args[1..]));
            return 0;
        case ["look", _, ..]:
            Look([.. args[1..].TakeWhile(word => !word.StartsWith("--"))], Options([.. args[1..].SkipWhile(word => !word.StartsWith("--"))]));
            return 0;
        default:
            Console.Error.WriteLine(usage);
            return 1;
    }
}
catch (Exception e) when (e is ContentException or Engine.Desktop.StartFailure or FormatException or Problems or InvalidDataException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

static void Pack(ILookup<string, string> options)
{
    var watch = Stopwatch.StartNew();
    var packing = new Packing(
        options["--content"].LastOrDefault("content"), [.. options["--with"]],
        options["--out"].LastOrDefault("out/content"), options["--cache"].LastOrDefault(Cache.UsersFolder));
    if (packing.Run())
        Console.WriteLine($"Packed in {watch.Elapsed.TotalSeconds:0.0} s.");
}

static void Look(string[] names, ILookup<string, string> options)
{
    (int, int)? size = options["--size"].LastOrDefault() is { } text ? Engine.Desktop.Options.ReadSize(text) : null;
    var looking = new Looking(options["--with"].Prepend(options["--content"].LastOrDefault("content")), options["--cache"].LastOrDefault(Cache.UsersFolder))
    {
        Play = options["--play"].LastOrDefault(),
        Film = float.Parse(options["--film"].LastOrDefault("0")),
    };
    foreach (var name in names)
        foreach (var file in looking.Draw(name, size, float.Parse(options["--at"].LastOrDefault("0.5")), options["--out"].LastOrDefault("out/look")))
            Console.WriteLine(file);
}

static ILookup<string, string> Options(string[] words)
{
    var options = words.Chunk(2).ToLookup(pair => pair[0], pair => pair.Length == 2 ? pair[1] : throw new InvalidDataException($"{pair[0]} needs a value"));
    string[] known = ["--with", "--content", "--out", "--cache", "--size", "--at", "--film", "--play"];
    return options.FirstOrDefault(option => !known.Contains(option.Key)) is not { } stray ? options : throw new InvalidDataException($"There is no {stray.Key}.\n{usage}");
}
