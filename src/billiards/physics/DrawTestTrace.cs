/*
 * Draws a path through the points given to AddDot, in a random colour unless SetColor chooses one.
 * The polyline lives in a child object that exists only from the first point until Clear, so a
 * null line means an empty trace.
 */
#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>A thin line in one colour, built point by point.</summary>
public sealed class DrawTestTrace : Component
{
    const float Width = 0.005f;

    static readonly Color[] hues = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, 1, 0), new(1, 0, 1), new(0, 1, 1), new(1, 1, 1)];

    Color color = RandomColor();
    Polyline? lineRender;

    public void SetColor(Color value)
    {
        color = value;
        // The colour is kept in the field as well, so it also holds for a line created later.
        if (lineRender != null)
            lineRender.Color = value;
    }

    public void AddDot(Vector3 pos)
    {
        if (lineRender == null)
        {
            lineRender = new SceneObject("LineRender", Object).Add<Polyline>();
            lineRender.Color = color;
            lineRender.Width = Width;
            lineRender.InWorld = true;
        }
        lineRender.Points.Add(pos);
    }

    public int TracePosCount() => lineRender == null ? 0 : lineRender.Points.Count;

    public void Clear()
    {
        if (lineRender != null)
            lineRender.Object.Destroy();
        // Forgetting the destroyed line makes the next AddDot start a new one.
        lineRender = null;
    }

    static Color RandomColor()
    {
        var brightness = Chance.Float();
        // Multiplying by a grey darkens the hue without changing it: yellow at 0.5 becomes (0.5,
        // 0.5, 0).
        return hues[Chance.Int(0, hues.Length)] * new Color(brightness, brightness, brightness);
    }
}
