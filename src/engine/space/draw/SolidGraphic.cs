using System.Numerics;

namespace Engine;

/// <summary>The order in which opaque solids are drawn: front to back, so that hidden pixels are never shaded.</summary>
enum OpaquePass { None, Figures, Water, Sky }

/// <summary>
/// A graphic that hides what is behind it by depth. In the world it is drawn before everything flat, whatever its order;
/// below a canvas at its place in the tree, with a depth buffer of its own. It takes no touches.
/// </summary>
public abstract class SolidGraphic : Graphic
{
    /// <summary>
    /// When it is drawn among the opaque solids; none while it is translucent, since it is then sorted among the flat graphics.
    /// </summary>
    internal abstract OpaquePass Pass { get; }

    public override bool Contains(Vector2 local) => false;
}
