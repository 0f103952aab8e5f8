/*
 * Turns a tree of nodes into shapes on a Skia canvas. DrawChildren is the way in and recurses
 * through Draw, which picks a method by the node's name; later siblings cover earlier ones. Two
 * pieces of state follow the recursion: body, the shape that a paint recolours, and enclosing,
 * where colour names are looked up. Body and Group put them back after their children, so siblings
 * do not affect each other.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Draws the elements of a drawing (see <see cref="Drawings"/>). The attributes of <paramref name="root"/> name colours.</summary>
sealed class DrawingBrush(SKCanvas canvas, Node root)
{
    /// <summary>The body whose inside is being drawn.</summary>
    (SKPath Path, Look Look, SKMatrix Matrix) body;

    /// <summary>The groups around what is being drawn, from the inside outwards, and last the root.</summary>
    readonly Stack<Node> enclosing = new([root]);

    public void DrawChildren(Node node)
    {
        foreach (var child in node.Children)
            Draw(child);
    }

    void Draw(Node n)
    {
        // Only x and y are read: a Repeat writes a z as well.
        var at = n.Vector3("at", default).AsVector2();
        switch (n.Name)
        {
            case "body":
                Body(n);
                break;
            case "paint":
                Paint(n);
                break;
            case "ink":
                Ink(n);
                break;
            case "group":
                Group(n, at);
                break;
            case "emblem":
                var isMetal = Palette.IsMetal(ColorName(n, "white"));
                canvas.Emblem(n.Mark("star"), at.X, at.Y, n.Float("size", 20) / 2, RampOf(n, "white"), isMetal);
                break;
            case "gem":
                var size = n.Float("size", 20);
                using (canvas.Placed(at.X - size / 2, at.Y - size / 2, size / 100))
                    Gems.Draw(canvas, Gems.Cut(n), RampOf(n, "red"));
                break;
            case "glow":
                var (core, fall) = (n.Float("core", 0.05f), n.Float("fall", 2.2f));
                canvas.Glow(at.X, at.Y, n.Float("size", 40) / 2, RampOf(n, "yellow"), core, fall, n.Float("alpha", 1));
                break;
            case "sparkle":
                canvas.Sparkle(at.X, at.Y, n.Float("size", 16) / 2, Skia.Color(RampOf(n, "white")[0.95f]));
                break;
            default:
                throw n.Error($"'{n.Name}' is no part of a drawing");
        }
    }

    void Body(Node n)
    {
        using var path = ShapeOf(n);
        var look = Looks.Of(n, SurfaceOf(n), Palette.IsMetal(ColorName(n, "white")));
        canvas.Solid(path, look);
        // Bodies nest, and the inner one counts only for its own children. The matrix is kept
        // because groups inside the body move the canvas before a paint is reached.
        var outer = body;
        body = (path, look, canvas.TotalMatrix);
        DrawInside(n, path);
        body = outer;
    }

    void DrawInside(Node n, SKPath path)
    {
        if (n.Children.Count == 0)
            return;
        using var clip = canvas.Clipped(path);
        DrawChildren(n);
    }

    /// <summary>
    /// Draws the whole body again in another colour, cut to the paint's shape. Light and bevel thus
    /// run on across the border of the patch.
    /// </summary>
    void Paint(Node n)
    {
        if (body.Path == null)
            throw n.Error("paint: stands inside a body");
        using var path = ShapeOf(n);
        using var clip = canvas.Clipped(path);
        // Has to follow the clip: that is fixed under the present matrix, with the shifts of
        // groups, while the body must land exactly on its first drawing.
        canvas.SetMatrix(body.Matrix);
        canvas.Solid(body.Path, body.Look.Bare with { Ramp = SurfaceOf(n), Tone = body.Look.Tone + n.Float("tone") });
    }

    void Ink(Node n)
    {
        using var path = ShapeOf(n);
        var color = Skia.Color(RampOf(n, "black")[0.5f + n.Float("tone")]).WithAlpha(AlphaOf(n.Float("alpha", 1)));
        using var paint = n["along"] == null ? new SKPaint { IsAntialias = true, Color = color } : Gradient(n, color);
        if (n.Float("blur") is > 0 and var blur)
            paint.MaskFilter = Paints.Blur(blur);
        canvas.DrawPath(path, paint);
        // Children are cut to the ink's shape, but body is unchanged, so a paint in here still
        // recolours the body around the ink.
        DrawInside(n, path);
    }

    SKPaint Gradient(Node n, SKColor first)
    {
        if (n.Floats("along") is not [var x1, var y1, var x2, var y2])
            throw n.Wrong("along", "two points");
        // Without "to" the colour stays and only the opacity can change: a toAlpha of 0 fades it
        // out.
        var last = n["to"] == null ? first : Skia.Color(RampOf(n, "black", "to")[0.5f + n.Float("toTone")]);
        return Paints.Linear(new(x1, y1), new(x2, y2), [first, last.WithAlpha(AlphaOf(n.Float("toAlpha", n.Float("alpha", 1))))]);
    }

    void Group(Node n, Vector2 at)
    {
        var scale = n.Vector2("scale", Vector2.One);
        foreach (var mirrored in n["mirror"] == null ? (bool[])[false] : [false, true])
        {
            using var saved = canvas.Saved();
            // Comes before the group's own move, turn and scale, so the axis counts in the
            // coordinates around the group: with mirror="50" a point at 30 goes to 70.
            if (mirrored)
                canvas.Concat(SKMatrix.CreateScale(-1, 1, n.Float("mirror"), 0));
            canvas.Translate(at.X, at.Y);
            canvas.RotateDegrees(n.Float("turn"));
            canvas.Scale(scale.X, scale.Y);
            enclosing.Push(n);
            if ((n["alpha"] ?? n["blur"] ?? n["tint"]) == null)
                DrawChildren(n);
            else
                DrawAsLayer(n);
            enclosing.Pop();
        }
    }

    /// <summary>
    /// Collects the children on a layer that Restore puts down as one picture. If each child had
    /// the opacity itself, overlapping ones would show through each other.
    /// </summary>
    void DrawAsLayer(Node n)
    {
        using var blur = n.Float("blur") is > 0 and var radius ? SKImageFilter.CreateBlur(radius, radius) : null;
        using var tint = SKColorFilter.CreateBlendMode(Skia.Color(n.Color("tint", Color.White)), SKBlendMode.Modulate);
        using var paint = new SKPaint { ImageFilter = blur, ColorFilter = tint };
        paint.Color = SKColors.White.WithAlpha(AlphaOf(n.Float("alpha", 1)));
        canvas.SaveLayer(paint);
        DrawChildren(n);
        canvas.Restore();
    }

    Ramp SurfaceOf(Node n) => n["shade"] switch
    {
        null => RampOf(n, "white"),
        "rosy" => Ramp.Skin(RampOf(n, "white")[0.5f]),
        _ => Ramp.Shaded(RampOf(n, "white")[0.5f], RampOf(n, "black", "shade")[0.5f]),
    };

    /// <summary>
    /// Follows a name outwards: a group, and at last the root, may have an attribute of that name,
    /// whose value is then looked up further out. With color="coat" in a group with coat="main"
    /// under a root with main="red", the result is red. A name not found comes back unchanged.
    /// </summary>
    string ColorName(Node n, string missing, string attribute = "color")
    {
        var name = n.Text(attribute, missing);
        foreach (var group in enclosing)
            name = group[name] ?? name;
        return name;
    }

    Ramp RampOf(Node n, string missing, string attribute = "color") =>
        Palette.Ramp(ColorName(n, missing, attribute)) ?? throw n.Wrong(attribute, "a colour of the kit or #RRGGBB");

    /// <summary>
    /// Expects 0 to 1 and drops the fraction: 0.5 gives 127.
    /// </summary>
    static byte AlphaOf(float opacity) => (byte)(opacity * 255);

    /// <summary>
    /// The caller disposes the path. "text" goes before "d", and "d" before the others, of which
    /// the first with the right count of numbers wins; a circle of two numbers is passed over.
    /// </summary>
    static SKPath ShapeOf(Node n)
    {
        if (n["text"] != null)
            return RoundLetters.Shape(n);
        if (n["d"] is { } data)
        {
            var path = SKPath.ParseSvgPathData(data) ?? throw n.Wrong("d", "path data");
            var cap = n.Bool("round", true) ? SKStrokeCap.Round : SKStrokeCap.Butt;
            return n["width"] == null ? path : Shapes.Stroke(path, n.Float("width"), cap);
        }
        const string shapes = "d, circle=\"x,y,r\", oval=\"x,y,rx,ry\", box=\"x,y,w,h,r\" or star=\"x,y,r,inner,points\"";
        return (n.Floats("circle"), n.Floats("oval"), n.Floats("box"), n.Floats("star")) switch
        {
            ([var x, var y, var r], _, _, _) => Shapes.Circle(x, y, r),
            (_, [var x, var y, var rx, var ry], _, _) => Shapes.Oval(x, y, rx, ry),
            (_, _, [var x, var y, var w, var h], _) => Shapes.Box(x, y, w, h),
            (_, _, [var x, var y, var w, var h, var r], _) => Shapes.Box(x, y, w, h, r),
            (_, _, _, [var x, var y, var r, var inner, var points]) => Shapes.Star(x, y, r, inner, (int)points, n.Float("turn")),
            _ => throw n.Error($"{n.Name}: needs a shape: {shapes}"),
        };
    }
}
