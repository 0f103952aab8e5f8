namespace MobrixBase.AssetLoad;

/// <summary>Files with their hashes: a name, a blank and the 32 digits of the file's MD5 in each line. Names may hold blanks; other lines are none.</summary>
static class HashList
{
    const int HashLength = 32;

    public static IEnumerable<(string Name, string Hash)> Read(IEnumerable<string> lines) =>
        from line in lines
        let blank = line.LastIndexOf(' ')
        where blank >= 0 && line.Length - blank - 1 == HashLength
        select (line[..blank], line[(blank + 1)..]);
}
