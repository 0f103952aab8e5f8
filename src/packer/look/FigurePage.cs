/*
 * Renders a figure in a small scene of its own and returns the page as an encoded picture. Sides
 * and Strips both open a Studio, build a canvas as large as the page, put figures on it with Place
 * and captions with Write, run one loop step and take the Shot. Strips also sets each figure to a
 * moment of a clip with Pose. The studio must stay open until Shot has returned, since Shot draws
 * what is in the scene at that time.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Packer;

/// <summary>A figure from all sides on one page, and its clips as strips on another.</summary>
static class FigurePage
{
    const int Moments = 9, Caption = 90;
    const float SideCell = 480, MomentCell = 210, Tilt = -12, ThreeQuarters = 135;

    static readonly Color page = new(0.36f, 0.2f, 0.55f);

    /// <summary>Degrees about y: a figure faces along its z axis, so 180 shows its front.</summary>
    static readonly (string Name, float Turn)[] sides =
    [
        ("front (+z)", 180), ("three quarters", ThreeQuarters), ("its right (+x)", 90),
        ("back (-z)", 0), ("its left (-x)", 270), ("from above", 150),
    ];

    public static byte[] Sides(FigureData data)
    {
        const int columns = 3;
        // The number of sides must be a multiple of the columns, or the division drops the last
        // row.
        var size = new Vector2(columns, sides.Length / columns) * SideCell;
        using var studio = new Studio((int)size.X, (int)size.Y);
        var canvas = CanvasOf(size);
        foreach (var (i, (name, turn)) in sides.Index())
        {
            // The canvas has its origin in the middle and y points up. Side 4 is in column 1 of
            // row 1: (720, -720) plus (-720, 480) gives (0, -240).
            var middle = new Vector2(i % columns + 0.5f, -(i / columns) - 0.5f) * SideCell + size * new Vector2(-0.5f, 0.5f);
            Place(data, canvas, middle, SideCell * 0.46f, turn, i == sides.Length - 1 ? -50 : Tilt).Active = true;
            Write(name, canvas, middle - new Vector2(0, SideCell / 2 - 12));
        }
        // A step of zero seconds gives the new objects one pass of the loop without moving time
        // on.
        Loop.Step(0);
        return Shot(size);
    }

    /// <param name="only">The one clip to show, larger; null for all.</param>
    public static byte[] Strips(FigureData data, Controller controller, string only)
    {
        var clips = controller.Clips.Where(clip => only == null || clip.Name == only).ToArray();
        if (clips.Length == 0)
            throw new InvalidDataException($"Controller '{controller.Name}' has no clip '{only}'.");
        // All clips get a row of 9 moments each; a single clip gets 3 rows of 4 at double size, so
        // 12 moments.
        var (cell, columns) = only == null ? (MomentCell, Moments) : (2 * MomentCell, Moments / 2);
        var moments = only == null ? Moments : 3 * columns;
        var size = new Vector2(Caption + cell * columns, cell * (clips.Length * moments / columns));
        using var studio = new Studio((int)size.X, (int)size.Y);
        var canvas = CanvasOf(size);
        for (var i = 0; i < clips.Length * moments; i++)
        {
            var clip = clips[i / moments];
            // The caption column takes the left 90 units, and subtracting half the size moves the
            // origin to the middle of the page.
            var middle = new Vector2(Caption + (i % columns + 0.5f) * cell - size.X / 2, size.Y / 2 - (i / columns + 0.5f) * cell);
            // The last picture of a loop is left out, because it equals the first.
            var time = clip.Length * (i % moments) / (clip.Wrap == Wrap.Loop ? moments : moments - 1);
            Pose(Place(data, canvas, middle, cell * 0.45f, ThreeQuarters, Tilt), clip, time);
            Write($"{time:0.00}", canvas, middle - new Vector2(0, cell / 2 - 10));
            // The clip's name appears once, beside its first moment and centred in the caption
            // column.
            if (i % moments == 0)
                Write(clip.Name, canvas, middle with { X = (Caption - size.X) / 2 });
        }
        Loop.Step(0);
        return Shot(size);
    }

    static void Pose(SceneObject figure, Clip clip, float time)
    {
        var player = figure.Add<ClipPlayer>();
        player.Clips.Add(clip);
        // The figure is activated with its clip in place, and only then is the current playback
        // moved to the wanted time.
        figure.Active = true;
        player.Current.Time = time;
        player.Sample();
        // With the player switched off, the loop step before the shot leaves the sampled pose
        // alone.
        player.Enabled = false;
    }

    static SceneObject CanvasOf(Vector2 size)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Reference = size;
        return canvas.Object;
    }

    /// <summary>Creates a hidden figure. Its bounding sphere gets this centre and radius on the page.</summary>
    static SceneObject Place(FigureData data, SceneObject canvas, Vector2 middle, float radius, float turn, float tilt)
    {
        // The nesting sets the order, from the inside out: the bounds' centre moves to the origin,
        // then the figure is scaled and turned about it, then tilted and put in place. Centring
        // further out would let the figure swing away from its cell.
        var tilted = new SceneObject("Tilt", canvas) { LocalPosition = new Vector3(middle, 0), LocalAngles = new Vector3(tilt, 0, 0) };
        var scale = new Vector3(radius / data.Bounds.Radius);
        var turned = new SceneObject("Turn", tilted) { LocalAngles = new Vector3(0, turn, 0), LocalScale = scale };
        var centred = new SceneObject("Centre", turned) { LocalPosition = -data.Bounds.Centre };
        var figure = new SceneObject("Figure", centred) { Active = false };
        figure.Add<Figure>().Data = data;
        return figure;
    }

    static void Write(string words, SceneObject canvas, Vector2 middle)
    {
        var text = new SceneObject("Caption", canvas) { AnchoredPosition = middle, Size = new Vector2(2 * Caption, 24) }.Add<Text>();
        (text.Text, text.FontSize) = (words, 15);
    }

    static byte[] Shot(Vector2 size)
    {
        var list = new DrawList();
        Drawing.Fill(list);
        return Platform.Pictures.Write(Snapshot.Take(list, (int)size.X, (int)size.Y, page));
    }
}
