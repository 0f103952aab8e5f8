using System.Numerics;

namespace Engine;

/// <summary>
/// Everything that is drawn. Below a canvas it is drawn at its place in the tree and may take touches;
/// elsewhere each camera that sees its layer draws it.
/// </summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether presses and drags hit this graphic; otherwise they go through to what lies beneath.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Blends additively instead of covering what lies beneath.</summary>
    public bool Additive { get; set; }

    public Material Material { get; set; }

    /// <summary>All materials of this graphic, for classes that draw with several.</summary>
    [Runtime]
    public virtual Material[] Materials { get => [Material]; set => Material = value[0]; }

    /// <summary>
    /// Hands quads to the painter, in the object's local space.
    /// Called once a frame while shown; it must not change the scene.
    /// </summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Whether a touch at that local point hits it; by default, whether it lies in the rectangle.</summary>
    public virtual bool Contains(Vector2 local) => Object.RectContains(local);
}
