using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>
/// Pictures put together in a content file from lit bodies. Lengths count in the drawing's own view (100 by 100 unless
/// told), whatever size it is painted at; view="left,top,width,height" draws about an origin, which becomes the sprite's pivot.
/// Elements, from back to front:
/// <list type="bullet">
/// <item><c>body</c>: a lit shape; what stands inside the element is drawn on it and cut at its edge;
/// shade="…" is its colour away from the light, for pale things that would turn grey</item>
/// <item><c>paint</c>, inside a body: its surface in another colour, lit as the body is</item>
/// <item><c>ink</c>: a flat shape, with blur="…" a soft one; along="x1,y1,x2,y2" runs it into the colour to="…" and toAlpha</item>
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

    /// <summary>Draws the elements of one node with the size and colours that stand on another.</summary>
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
            new Brush(canvas, of).Children(parts);
        })
        { Pivot = corner is { } from ? new(-from.X / view.X, 1 + from.Y / view.Y) : new(0.5f) };
    }

    /// <summary>Draws elements; <paramref name="top"/> may give colours of its own by name.</summary>
    sealed class Brush(SKCanvas canvas, Node top)
    {
        /// <summary>The body whose inside is being drawn.</summary>
        (SKPath Path, Look Look, SKMatrix Place) under;

        /// <summary>The groups around what is being drawn, from the inside outwards, and last the drawing.</summary>
        readonly Stack<Node> around = new([top]);

        public void Children(Node node)
        {
            foreach (var child in node.Children)
                One(child);
        }

        void One(Node n)
        {
            // A Repeat adds a z to the places that it shifts.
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
                    canvas.Emblem(n.Mark("star"), at.X, at.Y, n.Float("size", 20) / 2, Color(n, "white"), Palette.IsMetal(Named(n, "white")));
                    break;
                case "gem":
                    canvas.Save();
                    canvas.Translate(at.X - n.Float("size", 20) / 2, at.Y - n.Float("size", 20) / 2);
                    canvas.Scale(n.Float("size", 20) / 100);
                    Gems.Draw(canvas, Gems.Cut(n), Color(n, "red"));
                    canvas.Restore();
                    break;
                case "glow":
                    canvas.Glow(at.X, at.Y, n.Float("size", 40) / 2, Color(n, "yellow"), n.Float("core", 0.05f), n.Float("fall", 2.2f), n.Float("alpha", 1));
                    break;
                case "sparkle":
                    canvas.Sparkle(at.X, at.Y, n.Float("size", 16) / 2, Skia.Color(Color(n, "white")[0.95f]));
                    break;
                default:
                    throw n.Error($"'{n.Name}' is no part of a drawing");
            }
        }

        void Body(Node n)
        {
            using var path = Shape(n);
            var look = Looks.Of(n, Surface(n), Palette.IsMetal(Named(n, "white")));
            canvas.Solid(path, look);
            if (n.Children.Count == 0)
                return;
            var outer = under;
            under = (path, look, canvas.TotalMatrix);
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            Children(n);
            canvas.Restore();
            under = outer;
        }

        void Paint(Node n)
        {
            if (under.Path == null)
                throw n.Error("paint: stands inside a body");
            using var path = Shape(n);
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            canvas.SetMatrix(under.Place);
            canvas.Solid(under.Path, under.Look.Bare with { Ramp = Surface(n), Tone = under.Look.Tone + n.Float("tone") });
            canvas.Restore();
        }

        void Ink(Node n)
        {
            using var path = Shape(n);
            using var paint = new SKPaint { IsAntialias = true, Color = Skia.Color(Color(n, "black")[0.5f + n.Float("tone")]).WithAlpha((byte)(n.Float("alpha", 1) * 255)) };
            if (n.Float("blur") is > 0 and var blur)
                paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            using var gradient = Gradient(n, paint.Color);
            if (gradient != null)
                (paint.Shader, paint.Color) = (gradient, SKColors.White);
            canvas.DrawPath(path, paint);
        }

        SKShader Gradient(Node n, SKColor first)
        {
            if (n["along"] == null)
                return null;
            if (n.Floats("along") is not [var x1, var y1, var x2, var y2])
                throw n.Wrong("along", "two points");
            var last = n["to"] == null ? first : Skia.Color(Color(n, "black", "to")[0.5f]);
            SKColor[] colors = [first, last.WithAlpha((byte)(n.Float("toAlpha", n.Float("alpha", 1)) * 255))];
            return SKShader.CreateLinearGradient(new(x1, y1), new(x2, y2), colors, SKShaderTileMode.Clamp);
        }

        void Group(Node n, Vector2 at)
        {
            foreach (var mirrored in n["mirror"] == null ? (bool[])[false] : [false, true])
            {
                canvas.Save();
                if (mirrored)
                    canvas.Concat(SKMatrix.CreateScale(-1, 1, n.Float("mirror"), 0));
                canvas.Translate(at.X, at.Y);
                canvas.RotateDegrees(n.Float("turn"));
                var scale = n.Vector2("scale", Vector2.One);
                canvas.Scale(scale.X, scale.Y);
                around.Push(n);
                Layer(n);
                around.Pop();
                canvas.Restore();
            }
        }

        void Layer(Node n)
        {
            if ((n["alpha"] ?? n["blur"] ?? n["tint"]) == null)
            {
                Children(n);
                return;
            }
            using var blur = n.Float("blur") is > 0 and var radius ? SKImageFilter.CreateBlur(radius, radius) : null;
            using var tint = SKColorFilter.CreateBlendMode(Skia.Color(n.Color("tint", Engine.Color.White)), SKBlendMode.Modulate);
            using var paint = new SKPaint { ImageFilter = blur, ColorFilter = tint };
            paint.Color = SKColors.White.WithAlpha((byte)(n.Float("alpha", 1) * 255));
            canvas.SaveLayer(paint);
            Children(n);
            canvas.Restore();
        }

        Ramp Surface(Node n) => n["shade"] == null ? Color(n, "white") : Ramp.Shaded(Color(n, "white")[0.5f], Color(n, "black", "shade")[0.5f]);

        string Named(Node n, string missing, string attribute = "color")
        {
            var name = n.Text(attribute, missing);
            foreach (var group in around)
                name = group[name] ?? name;
            return name;
        }

        Ramp Color(Node n, string missing, string attribute = "color") =>
            Palette.Ramp(Named(n, missing, attribute)) ?? throw n.Wrong(attribute, "a colour of the kit or #RRGGBB");
    }

    static SKPath Shape(Node n)
    {
        if (n["text"] != null)
            return RoundLetters.Shape(n);
        if (n["d"] is { } data)
        {
            var path = SKPath.ParseSvgPathData(data) ?? throw n.Wrong("d", "path data");
            return n["width"] == null ? path : Shapes.Line(path, n.Float("width"), n.Bool("round", true) ? SKStrokeCap.Round : SKStrokeCap.Butt);
        }
        return (n.Floats("circle"), n.Floats("oval"), n.Floats("box"), n.Floats("star")) switch
        {
            ([var x, var y, var r], _, _, _) => Shapes.Circle(x, y, r),
            (_, [var x, var y, var rx, var ry], _, _) => Shapes.Oval(x, y, rx, ry),
            (_, _, [var x, var y, var w, var h], _) => Shapes.Box(x, y, w, h),
            (_, _, [var x, var y, var w, var h, var r], _) => Shapes.Box(x, y, w, h, r),
            (_, _, _, [var x, var y, var r, var inner, var points]) => Shapes.Star(x, y, r, inner, (int)points, n.Float("turn")),
            _ => throw n.Error($"{n.Name}: needs a shape: d, circle=\"x,y,r\", oval=\"x,y,rx,ry\", box=\"x,y,w,h,r\" or star=\"x,y,r,inner,points\""),
        };
    }
}
