using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Whole backgrounds with depth, for landscape and portrait alike.</summary>
static class Scenery
{
    static readonly Dictionary<string, Func<SKCanvas, Node, Vector2, Scene>> all = new()
    {
        ["hall"] = (canvas, of, size) => new HallScene(canvas, of, size),
        ["farm"] = (canvas, of, size) => new FarmScene(canvas, of, size),
        ["storm"] = (canvas, of, size) => new StormScene(canvas, of, size),
        ["jungle"] = (canvas, of, size) => new JungleScene(canvas, of, size),
        ["poolroom"] = (canvas, of, size) => new PoolRoomScene(canvas, of, size),
        ["beach"] = (canvas, of, size) => new BeachScene(canvas, of, size),
    };

    /// <summary>
    /// place (hall, farm, storm, jungle, poolroom, beach), size, hue (degrees by which all colours turn),
    /// night (0 day to 1 night), seed (another arrangement).
    /// </summary>
    [Painter]
    public static Picture Background(Node of) => Of(of, of.Vector2("size", new Vector2(1560, 720)));

    public static Picture Of(Node of, Vector2 size)
    {
        if (!all.TryGetValue(of.Text("place", "hall"), out var create))
            throw of.Wrong("place", "one of " + string.Join(", ", all.Keys));
        return new Picture(size.X, size.Y, canvas => create(canvas, of, size).Draw());
    }
}
