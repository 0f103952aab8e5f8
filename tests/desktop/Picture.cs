using System.Numerics;

namespace Engine.Desktop.Tests;

/// <summary>Puts quads into a draw list, in pixels from the lower left, and looks at the drawn result.</summary>
sealed class Picture(int width, int height)
{
    readonly DrawList list = new();
    readonly Matrix4x4 view = new(2f / width, 0, 0, 0, 0, 2f / height, 0, 0, 0, 0, 1, 0, -1, -1, 0, 1);
    Texture shot;

    public DrawList List => list;

    public Picture Quad(
        float x, float y, float w, float h, uint color, Texture texture = null, Material material = null, DrawKind kind = DrawKind.Quads) =>
        Quad(x, y, w, h, color, new Vector4(0, 0, 1, 1), texture, material, kind);

    public Picture Quad(float x, float y, float w, float h, uint color, Vector4 uv, Texture texture, Material material = null,
        DrawKind kind = DrawKind.Quads)
    {
        list.Commands.Add(new DrawCommand
        {
            Kind = kind,
            First = list.VertexCount,
            Count = 4,
            Texture = texture,
            Material = material,
            View = view,
        });
        var corners = list.Add(4);
        corners[0] = new Vertex { Position = new(x, y, 0), Uv = new(uv.X, uv.W), Color = color };
        corners[1] = new Vertex { Position = new(x, y + h, 0), Uv = new(uv.X, uv.Y), Color = color };
        corners[2] = new Vertex { Position = new(x + w, y + h, 0), Uv = new(uv.Z, uv.Y), Color = color };
        corners[3] = new Vertex { Position = new(x + w, y, 0), Uv = new(uv.Z, uv.W), Color = color };
        return this;
    }

    public Picture Text(string text, float x, float y, int pixels, int outline, uint color, Font font = null)
    {
        font ??= new Font { Bold = true };
        foreach (var rune in text.EnumerateRunes())
        {
            var glyph = Platform.Glyphs.Shape(font, rune.Value, pixels, outline);
            if (glyph.Page != null)
                Quad(MathF.Round(x) + glyph.Offset.X, y + glyph.Offset.Y, glyph.Size.X, glyph.Size.Y, color, glyph.Uv, glyph.Page);
            x += Platform.Glyphs.Advance(font, rune.Value) * pixels;
        }
        return this;
    }

    public Picture Draw()
    {
        shot = Offscreen.Shot(list, width, height, Color.Black);
        return this;
    }

    /// <summary>The pixel as RRGGBB, counted from the lower left.</summary>
    public string this[int x, int y] => Convert.ToHexString(shot.Pixels, ((height - 1 - y) * width + x) * 4, 3);

    public int Red(int x, int y) => Convert.ToInt32(this[x, y][..2], 16);
}
