namespace MobrixBase.AssetLoad;

/// <summary>Parses lines of a file name, a blank and the file's MD5. Names may contain blanks; other lines are skipped.</summary>
static class HashList
{
    const int HashLength = 32;

    public static IEnumerable<(string Name, string Hash)> Read(IEnumerable<string> lines) =>
        from line in lines
        let blank = line.LastIndexOf(' ')
        where blank >= 0 && line.Length - blank - 1 == HashLength
        select (line[..blank], line[(blank + 1)..]);
}
