using System.Buffers.Binary;

namespace MobrixCommon.Util;

/// <summary>
/// Decodes the host's scrambled pictures: "vtrx", the version, four spare bytes,
/// then a usual picture file of which every 1024th byte is changed.
/// </summary>
public static class KxEncImageLoader
{
    const int HeadLength = 12, Version = 2000, Step = 1024;
    internal const byte Key = 0xA7;

    /// <summary>Descrambles a picture. Other data is returned unchanged.</summary>
    public static byte[] GetImageData(byte[] data)
    {
        if (data.Length <= HeadLength || !data.AsSpan().StartsWith("vtrx"u8)
            || BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(4)) != Version)
            return data;
        var picture = data[HeadLength..];
        for (var i = 0; i < picture.Length; i += Step)
            picture[i] ^= Key;
        return picture;
    }
}
