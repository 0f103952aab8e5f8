using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A picture as the renderer takes it: premultiplied RGBA, rows from the top. Without pixels it has a size only,
/// which is all that the game logic needs.
/// </summary>
public class Texture : Asset
{
    byte[] pixels;

    public Texture(int width, int height, byte[] pixels = null)
    {
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    /// <summary>The picture in a file, decoded on another thread where its head tells its size. Null when the bytes are no picture.</summary>
    public static Texture FromFile(byte[] file) => new PictureHeads().Read(file) != null ? new PictureFile(file) : Platform.Pictures.Read(file);

    public int Width { get; }
    public int Height { get; }
    public byte[] Pixels => pixels ??= Load();

    /// <summary>Brings the pixels of a texture that was made without them.</summary>
    protected virtual byte[] Load() => null;

    /// <summary>Textures whose pixels are there, as long as somebody holds them; a renderer may take them before they are drawn.</summary>
    public static ConcurrentQueue<WeakReference<Texture>> Ready { get; } = new();

    /// <summary>Repeats beyond its edges instead of going on with the last pixel.</summary>
    public bool Repeats { get; set; }

    /// <summary>Counts changes of the pixels; the renderer sends them again when it differs.</summary>
    public int Version { get; private set; }

    /// <summary>Rows that changed since the renderer looked last, as [from, to).</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>What the renderer keeps for this texture.</summary>
    public object Native { get; set; }

    /// <summary>Says that rows were changed in place.</summary>
    public void Changed(int fromRow, int toRow)
    {
        Version++;
        ChangedRows = ChangedRows.To == 0 ? (fromRow, toRow) : (Math.Min(ChangedRows.From, fromRow), Math.Max(ChangedRows.To, toRow));
    }

    /// <summary>The renderer has the pixels, or what changed in them.</summary>
    public virtual void Taken() => ChangedRows = default;

    /// <summary>Forgets the pixels, which <see cref="Load"/> can bring again.</summary>
    private protected void LetGo() => pixels = null;
}
