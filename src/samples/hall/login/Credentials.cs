using System.Security.Cryptography;
using System.Text;

namespace Sample;

/// <summary>
/// Passwords and keys, encrypted with a key that is made on first use. All files are readable by their owner only.
/// This keeps secrets out of preferences, logs and searches. It does not protect against someone logged in as that user.
/// </summary>
public static class Credentials
{
    const int KeyLength = 32, NonceLength = 12, TagLength = 16;

    static string Folder => Path.Combine(App.DataFolder, "credentials");

    /// <summary>A stored secret; empty when there is none or it is damaged.</summary>
    public static string Get(string name)
    {
        var path = Path.Combine(Folder, name);
        if (!File.Exists(path) || File.ReadAllBytes(path) is not { Length: > NonceLength + TagLength } file)
            return "";
        var plain = new byte[file.Length - NonceLength - TagLength];
        using var cipher = new AesGcm(Key(), TagLength);
        try
        {
            cipher.Decrypt(file.AsSpan(0, NonceLength), file.AsSpan(NonceLength + TagLength), file.AsSpan(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (AuthenticationTagMismatchException)
        {
            return "";
        }
    }

    public static void Set(string name, string secret)
    {
        var plain = Encoding.UTF8.GetBytes(secret ?? "");
        var nonce = RandomNumberGenerator.GetBytes(NonceLength);
        var tag = new byte[TagLength];
        var encrypted = new byte[plain.Length];
        using var cipher = new AesGcm(Key(), TagLength);
        cipher.Encrypt(nonce, plain, encrypted, tag);
        SafeFile.Write(Path.Combine(Folder, name), [.. nonce, .. tag, .. encrypted]);
    }

    static byte[] Key()
    {
        var path = Path.Combine(Folder, "key");
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeyLength } kept)
            return kept;
        Directory.CreateDirectory(Folder);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(Folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var key = RandomNumberGenerator.GetBytes(KeyLength);
        SafeFile.Write(path, key);
        return key;
    }
}
