using System.Numerics;
using Engine;
using Engine.Desktop;
using Packer.Figures;
using SkiaSharp;

namespace Packer.Art;

static class Models
{
    /// <summary>Pixels for one design pixel; the picture is scaled down from there.</summary>
    const float Detail = 4;

    /// <summary>How far the shapes may reach from their origin, towards the viewer and away.</summary>
    const float Depth = 20;

    /// <summary>The direction towards the light, with the viewer at +z. It is the same as for figures on a canvas.</summary>
    static readonly Vector3 toLight = Vector3.Normalize(new Vector3(-0.5f, 0.65f, 0.6f));

    static readonly string[] ownAttributes = ["name", "view", "unit", "angles", "tilt", "ink", "detail", "rim"];
    static readonly Matrix4x4 flipZ = Matrix4x4.CreateScale(1, 1, -1);

    /// <summary>
    /// A picture of shapes that are written, lit and outlined as a figure is: view="left,top,width,height" about their origin,
    /// which becomes the pivot, unit="100" design pixels for one of theirs, angles as a Figure has them, and tilt="14" to look down
    /// on them; ink="…" for a wider outline and rim="…" for more light from behind. All other attributes are those of a figure.
    /// </summary>
    [Painter]
    public static Picture Model(Node of)
    {
        if (of.Floats("view") is not [var left, var top, var width, var height])
            throw of.Wrong("view", "left,top,width,height");
        var shot = new Lazy<SKImage>(() => Shoot(of, new Vector4(left, top, width, height)));
        return new Picture(width, height, canvas => canvas.DrawImage(shot.Value, new SKRect(0, 0, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)))
        { Pivot = new(-left / width, 1 + top / height) };
    }

    static SKImage Shoot(Node of, Vector4 view)
    {
        var shapes = new Node("figure") { File = of.File, Line = of.Line };
        shapes.Attributes.AddRange(of.Attributes.Where(attribute => !ownAttributes.Contains(attribute.Key)));
        shapes.Children.AddRange(of.Children);
        var figure = new Sculpture(shapes);
        var file = Mesher.Make(figure);
        var (width, height) = Skia.PixelsOf(view.Z * Detail, view.W * Detail);
        var list = new DrawList();
        list.Stages.Add(StageOf(of, view, new Vector2(width, height)));
        list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, Area = new Vector4(0, 0, width, height) });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Solid });
        list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage });
        list.Solids.Add(new Solid
        {
            Mesh = file.Paint([.. figure.Colors.Select(color => color.Value)]),
            Triangles = file.Sections[0].Fine,
            World = Turn(of.Vector3("angles", new Vector3(0, 180, 0))) * Turn(new Vector3(-of.Float("tilt"), 0, 0)),
            Color = Color.White,
            Material = new Material { Numbers = { ["_Outline"] = of.Float("ink", 1), ["_RimStrength"] = of.Float("rim", 0.25f) } },
            HasOutline = true,
        });
        var picture = Offscreen.Shot(list, width, height);
        var bitmap = Skia.Bitmap(width, height);
        picture.Pixels.CopyTo(bitmap.GetPixelSpan());
        return Skia.ImageOf(bitmap);
    }

    static Matrix4x4 Turn(Vector3 degrees) => Matrix4x4.CreateFromQuaternion(Angles.ToRotation(degrees));

    static Stage StageOf(Node of, Vector4 view, Vector2 pixels)
    {
        var unit = of.Float("unit", 100);
        var middle = new Vector2(view.X + view.Z / 2, -view.Y - view.W / 2) / unit;
        var toPicture = Matrix4x4.CreateTranslation(-middle.X, -middle.Y, 0)
            * Matrix4x4.CreateScale(2 * unit / view.Z, 2 * unit / view.W, 1 / Depth);
        return new Stage
        {
            Eye = flipZ,
            Lens = flipZ * toPicture,
            Pixels = pixels,
            ToLight = toLight,
            Light = Color.White,
            Sky = new AmbientLight().Sky,
            Equator = new AmbientLight().Equator,
            Ground = new AmbientLight().Ground,
            Samples = 4,
        };
    }
}
