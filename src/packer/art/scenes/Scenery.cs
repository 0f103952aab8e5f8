using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Whole backgrounds with depth, for landscape and portrait alike.</summary>
static class Scenery
{
    static readonly Dictionary<string, Action<Scene>> all = new()
    {
        ["hall"] = HallScene.Draw,
        ["farm"] = FarmScene.Draw,
        ["seabed"] = SeabedScene.Draw,
        ["storm"] = StormScene.Draw,
        ["jungle"] = JungleScene.Draw,
        ["candy"] = CandyScene.Draw,
        ["poolroom"] = PoolRoomScene.Draw,
        ["beach"] = BeachScene.Draw,
    };

    /// <summary>
    /// place (hall, farm, seabed, storm, jungle, candy, poolroom, beach), size, hue (degrees by which all colours turn),
    /// night (0 day to 1 night), seed (another arrangement), and layer: "far", "middle" or "near" draw only that part,
    /// see-through around it, so that the parts can move against each other.
    /// </summary>
    [Painter]
    public static Picture Background(Node of)
    {
        var size = of.Vector2("size", new Vector2(1560, 720));
        var place = of.Text("place", "hall");
        if (!all.TryGetValue(place, out var draw))
            throw of.Wrong("place", "one of " + string.Join(", ", all.Keys));
        return new Picture(size.X, size.Y, canvas =>
            draw(new Scene(canvas, size.X, size.Y) { Hue = of.Float("hue"), Night = of.Float("night"), Seed = of.Int("seed"), Layer = of.Text("layer", "all") }));
    }
}
