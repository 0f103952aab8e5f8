using System.Numerics;
using System.Xml;
using MobrixCommon.Util;

/// <summary>
/// The sprites of the host's sheets and of single picture files, by name, until the scene ends.
/// Some are stored rotated by 90 degrees; an image that shows one is rotated back.
/// </summary>
public static class UISpriteFrame
{
    static readonly Dictionary<string, SpriteFrame> m_dicSpriteFrame = [];
    static readonly Dictionary<string, Sprite> m_dicSprite = [];
    static readonly HashSet<string> rotated = [];

    /// <summary>Registers a sprite sheet whose picture has the same path as the plist.</summary>
    public static void AddPlist(string plistPath) => AddPlist(plistPath, plistPath.Replace(".plist", ".png"));

    /// <summary>
    /// Registers a sprite sheet. Nothing happens when a file is missing, the name is registered already, or the format is neither 1
    /// nor 2.
    /// </summary>
    public static void AddPlist(string plistPath, string texturePath)
    {
        plistPath = WithExtension(plistPath, ".plist");
        texturePath = WithExtension(texturePath, ".png");
        var name = Path.GetFileNameWithoutExtension(plistPath);
        if (m_dicSpriteFrame.ContainsKey(name) || !FileTools.Exists(plistPath) || !FileTools.Exists(texturePath))
            return;
        if (Read(plistPath) is not { metadata.format: 1 or 2 } sheet || ReadTexture(texturePath) is not { } texture)
            return;
        // A texture larger than the stated size is a higher resolution of the same sheet.
        var textureScale = sheet.metadata.size.X is > 0 and var width ? Math.Max(1, MathF.Round(texture.Width / width)) : 1;
        foreach (var frame in sheet.frames)
            Add(frame, texture, textureScale);
        m_dicSpriteFrame.Add(name, sheet);
    }

    /// <summary>Registers a whole picture under the file's name without its ending, unless that name is taken.</summary>
    public static void AddSpriteWithFile(string filePath)
    {
        var name = Path.GetFileNameWithoutExtension(filePath);
        if (!m_dicSprite.ContainsKey(name) && FileTools.Exists(filePath) && ReadTexture(filePath) is { } texture)
            m_dicSprite.Add(name, Sprite.Whole(texture, name));
    }

    public static Sprite GetSpriteWithFile(string filePath)
    {
        AddSpriteWithFile(filePath);
        return GetSprite(Path.GetFileNameWithoutExtension(filePath));
    }

    public static Sprite GetSprite([ContentName("sprite")] string spriteName) => m_dicSprite.GetValueOrDefault(spriteName);

    public static bool HasSprite(string spriteName) => m_dicSprite.ContainsKey(spriteName);

    /// <summary>Whether the sprite is stored rotated by 90 degrees.</summary>
    public static bool GetSpriteRotate(string spriteName) => rotated.Contains(spriteName);

    public static void SetSprite([ContentName("sprite")] string spriteName, Image image, bool bNativeSize)
    {
        if (GetSprite(spriteName) is not { } sprite)
            return;
        image.Sprite = sprite;
        image.Object.Turn = GetSpriteRotate(spriteName) ? 90 : 0;
        if (bNativeSize)
            image.SetNativeSize();
    }

    /// <summary>Gives the sprite nine-slice edges, for every later use too. The edges are those of the upright picture.</summary>
    public static void SetSpriteByBorder([ContentName("sprite")] string spriteName, Image image,
        float Border_x, float Border_y, float Border_z, float Border_w)
    {
        if (GetSprite(spriteName) is not { } sprite)
            return;
        if (GetSpriteRotate(spriteName))
            (Border_x, Border_y, Border_z, Border_w) = RotateBorder(Border_x, Border_y, Border_z, Border_w);
        m_dicSprite[spriteName] = SetSpriteBorder(sprite, Border_x, Border_y, Border_z, Border_w);
        SetSpriteByBorder(spriteName, image);
    }

    /// <summary>Shows a sprite. An image that shows one that is stored rotated is rotated back, and keeps its visible size.</summary>
    public static void SetSpriteByBorder([ContentName("sprite")] string spriteName, Image image)
    {
        if (GetSprite(spriteName) is not { } sprite)
            return;
        image.Sprite = sprite;
        if (!GetSpriteRotate(spriteName))
            return;
        image.Object.Size = new(image.Object.Size.Y, image.Object.Size.X);
        image.Object.Turn = 90;
    }

    public static (float Left, float Bottom, float Right, float Top) RotateBorder(float Border_x,
        float Border_y, float Border_z, float Border_w) =>
        (Border_y, Border_z, Border_w, Border_x);

    public static Sprite SetSpriteBorder(Sprite sprite, float Border_x, float Border_y, float Border_z, float Border_w) => new()
    {
        Name = sprite.Name,
        Texture = sprite.Texture,
        X = sprite.X,
        Y = sprite.Y,
        Width = sprite.Width,
        Height = sprite.Height,
        Size = sprite.Size,
        Border = new(Border_x, Border_y, Border_z, Border_w),
    };

    public static void Clear()
    {
        m_dicSpriteFrame.Clear();
        m_dicSprite.Clear();
        rotated.Clear();
    }

    static string WithExtension(string path, string extension) => path.Contains(extension) ? path : path + extension;

    /// <summary>Reads a sprite sheet's plist; null, with an error in the log, when the host's file is broken.</summary>
    static SpriteFrame? Read(string path)
    {
        var reader = new PlistFileReader();
        try
        {
            reader.Load(path);
            return reader.spriteFrame;
        }
        catch (Exception e) when (e is XmlException or FormatException or IOException)
        {
            Log.Error($"{path}: {e.Message}");
            return null;
        }
    }

    static Texture ReadTexture(string path) => ImageTools.GetImage(path) is { Length: > 0 } data ? Texture.FromFile(data) : null;

    /// <summary>The frame's size is that of the upright picture.</summary>
    static void Add(in Frames frame, Texture texture, float textureScale)
    {
        var name = frame.name.Replace(".png", "").Replace(".jpg", "");
        var size = frame.rotated ? new Vector2(frame.frame.Height, frame.frame.Width) : new Vector2(frame.frame.Width, frame.frame.Height);
        var sprite = new Sprite
        {
            Name = name,
            Texture = texture,
            X = frame.frame.X * textureScale,
            Y = frame.frame.Y * textureScale,
            Width = size.X * textureScale,
            Height = size.Y * textureScale,
            Size = size,
        };
        if (!m_dicSprite.TryAdd(name, sprite))
            Log.Warning($"There are two sprites named {name}: the first stays");
        else if (frame.rotated)
            rotated.Add(name);
    }
}
