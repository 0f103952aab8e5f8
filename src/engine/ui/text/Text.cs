using System.Numerics;

namespace Engine;

/// <summary>Draws its text with an outline, a shadow and a gradient, and pictures of a number font as they are.</summary>
public class Text : TextBlock
{
    Vector3? drawnAt;
    float? drawnScale;

    /// <summary>The colour at the bottom of the letters; without one they have a single colour.</summary>
    public Color Gradient { get; set; }

    /// <summary>The width of the outline, in units.</summary>
    public float Outline { get; set; }
    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>The offset of the shadow; zero for no shadow.</summary>
    public Vector2 Shadow { get; set; }
    public Color ShadowColor { get; set; } = new(0, 0, 0, 0.5f);

    protected internal override void Draw(Painter painter)
    {
        var cells = Cells;
        if (cells.Length == 0 || Color.A <= 0)
            return;
        var place = painter.Matrix.Translation;
        var inFlight = painter.HasPerspective && drawnScale is { } scale && scale != painter.PixelScale;
        var pen = new GlyphPen(painter, UsedFont, FitScale, Outline, drawnAt is not { } before || before == place, inFlight);
        drawnAt = place;
        drawnScale = painter.PixelScale;
        if (!pen.Sees(cells))
            return;
        var faded = new Color(1, 1, 1, Color.A);
        if (Shadow != Vector2.Zero)
            pen.DrawUnder(cells, Shadow * FitScale, painter.Pack(ShadowColor * faded), true);
        if (Outline > 0)
            pen.DrawUnder(cells, Vector2.Zero, painter.Pack(OutlineColor * faded), false);
        var top = painter.Pack(Color);
        var bottom = Gradient.A > 0 ? painter.Pack(Gradient * faded) : top;
        foreach (ref readonly var cell in cells)
        {
            if (!cell.HasColor)
            {
                pen.Draw(cell, top, bottom);
                continue;
            }
            var own = painter.Pack(cell.Color * faded);
            pen.Draw(cell, own, own);
        }
    }
}
