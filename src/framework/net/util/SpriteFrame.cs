using System.Drawing;
using System.Numerics;

namespace MobrixCommon.Util;

/// <summary>A sprite sheet's plist as read; the origin is the sheet's top left corner.</summary>
public struct SpriteFrame
{
    public List<Frames> frames;
    public Metadata metadata;
}

/// <summary>One picture of the sheet.</summary>
public struct Frames
{
    public string name;
    public RectangleF frame;
    public Vector2 offset;
    /// <summary>Stored rotated by 90 degrees.</summary>
    public bool rotated;
    public RectangleF sourceColorRect;
    public Vector2 sourceSize;
}

public struct Metadata
{
    public int format;
    public string realTextureFileName;
    public Vector2 size;
    public string smartupdate;
    public string textureFileName;
}
