using System.Text;
using MobrixBase.AssetLoad;

namespace Fuzz;

/// <summary>Lists of files with their hashes: no name in them leads out of its folder.</summary>
sealed class HashListTarget : Target
{
    const string Folder = "/cache/packs/", Hash = "00112233445566778899aabbccddeeff";

    public override string Name => "hash-lists";
    public override int RoomPerByte => 512;

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        Encoding.UTF8.GetBytes(
            $"ui/main panel {Hash}\nkit/plain {Hash}\r\n../x {Hash}\n/etc/passwd {Hash}\nui/../../y {Hash}\n\n{Hash}\nshort 0011"),
    ];

    public override void Read(byte[] input)
    {
        foreach (var (name, hash) in HashList.Read(Encoding.UTF8.GetString(input).Split('\n')))
        {
            if (hash.Length != Hash.Length)
                throw new InvalidDataException("a hash of the wrong length");
            if (SafeFile.Inside(Folder, name) is not { } path)
                continue;
            if (!path.StartsWith(Folder, StringComparison.Ordinal) || path.Split('/').Contains(".."))
                throw new InvalidDataException($"'{name}' leads out");
        }
    }
}
