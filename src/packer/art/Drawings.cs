using System.Numerics;
using Engine;

namespace Packer.Art;

/// <summary>
/// Pictures put together in a content file from lit bodies. Lengths count in the drawing's own view (100 by 100 unless
/// told), whatever size it is painted at; view="left,top,width,height" draws about an origin, which becomes the sprite's pivot.
/// Elements, from back to front:
/// <list type="bullet">
/// <item><c>body</c>: a lit shape; what stands inside the element is drawn on it and cut at its edge;
/// shade="…" is its colour away from the light, for pale things that would turn grey, or "rosy" for skin;
/// <see cref="Looks"/> has its other attributes</item>
/// <item><c>paint</c>, inside a body: its surface in another colour, lit as the body is</item>
/// <item><c>ink</c>: a flat shape, with blur="…" a soft one; what stands inside is cut at its edge;
/// along="x1,y1,x2,y2" makes it a gradient towards to="…", toTone and toAlpha</item>
/// <item><c>emblem</c>, <c>gem</c>, <c>glow</c>, <c>sparkle</c>: pieces of the kit</item>
/// <item><c>group</c>: at, turn, scale for what it holds; mirror="50" draws it again on the other side of x = 50;
/// alpha, blur and tint (multiplies) act on it as a whole; copy="…" fills it with another picture (see <see cref="Copies"/>)</item>
/// </list>
/// A shape is one of d (path data; width="…" makes it a line), circle="x,y,r", oval="x,y,rx,ry", box="x,y,w,h,r",
/// star="x,y,r,inner,points", text="WORD" (see <see cref="RoundLetters"/>).
/// A colour may name an attribute of a group around it or of the drawing itself, which then says the colour.
/// </summary>
static class Drawings
{
    [Painter]
    public static Picture Drawing(Node of) => Draw(of, of);

    /// <summary>Draws the elements of one node. The other node gives the size and the colours.</summary>
    public static Picture Draw(Node parts, Node of)
    {
        var (corner, view) = parts.Floats("view") is [var left, var top, var width, var height]
            ? (new Vector2(left, top), new Vector2(width, height))
            : ((Vector2?)null, parts.Vector2("view", new Vector2(100)));
        var size = of.Vector2("size", view);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / view.X, size.Y / view.Y);
            canvas.Translate(-corner?.X ?? 0, -corner?.Y ?? 0);
            new DrawingBrush(canvas, of).DrawChildren(parts);
        })
        { Pivot = corner is { } from ? new(-from.X / view.X, 1 + from.Y / view.Y) : new(0.5f) };
    }
}
