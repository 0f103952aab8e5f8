using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture's pixels and their first mipmap level. They lie outside the managed heap, which would keep the room of such large arrays.
/// </summary>
public sealed unsafe class DecodedPicture : IDisposable
{
    readonly int length, halfLength;
    byte* memory;

    /// <summary>A file that cannot be read gives a clear picture and an error in the log.</summary>
    internal DecodedPicture(ReadOnlySpan<byte> file, Texture picture)
    {
        length = picture.Width * picture.Height * 4;
        halfLength = picture.Width / 2 * (picture.Height / 2) * 4;
        memory = (byte*)NativeMemory.Alloc((nuint)(length + halfLength));
        if (!Platform.Pictures.ReadInto(file, picture.Width, picture.Height, Pixels))
        {
            Log.Error($"The picture '{picture.Name}' cannot be read");
            Pixels.Clear();
        }
        Mipmap.HalfSize(Pixels, picture.Width, picture.Height, HalfSize);
    }

    ~DecodedPicture() => NativeMemory.Free(memory);

    public Span<byte> Pixels => new(memory, length);
    public Span<byte> HalfSize => new(memory + length, halfLength);

    public void Dispose()
    {
        NativeMemory.Free(memory);
        memory = null;
        GC.SuppressFinalize(this);
    }
}
