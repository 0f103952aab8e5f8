/*
 * Makes the look of a body in two steps: a named preset builds it from the given ramp, then the
 * node's attributes replace single values. Outline, line and drop shadow bypass the presets and
 * fall back to constants or null, while the grain comes from the preset alone.
 */
using Engine;

namespace Packer.Art;

/// <summary>Preset looks by name. A body's attributes override single values.</summary>
static class Looks
{
    /// <summary>
    /// Holds functions because the ramp differs from body to body. What a preset leaves out keeps
    /// the default of Look, so "flat" still has a Bevel of 8.
    /// </summary>
    static readonly Dictionary<string, Func<Ramp, Look>> all = new()
    {
        ["paint"] = r => new(r) { Bevel = 7, Steep = 0.8f, Slope = 0.24f, Shine = 0.5f, Bounce = 0.4f },
        ["candy"] = r => new(r) { Bevel = 14, Slope = 0.2f, Gloss = 0.22f, GlossInset = 4, Shine = 0.9f, Tight = 40, Bounce = 0.7f },
        ["pillow"] = r => new(r) { Bevel = 16, Soft = 2.5f, Slope = 0.2f, Shine = 0.35f, Tight = 14, Bounce = 0.4f },
        ["skin"] = r => new(r) { Bevel = 18, Steep = 0.5f, Soft = 2, Slope = 0.12f, Shine = 0.12f, Tight = 10, Bounce = 0.25f },
        ["metal"] = r => new(r) { Metal = 1, Bevel = 5, Slope = 0.32f, Shine = 0.7f },
        ["cloth"] = r => new(r) { Bevel = 5, Steep = 0.5f, Slope = 0.2f, Shine = 0.08f, Bounce = 0.2f },
        ["wood"] = r => new(r) { Bevel = 4, Steep = 0.7f, Slope = 0.12f, Shine = 0.15f, Grain = Grains.Wood(18) },
        ["stone"] = r => new(r) { Bevel = 6, Soft = 0.6f, Slope = 0.16f, Shine = 0.1f, Grain = Grains.Stone() },
        ["flat"] = r => new(r) { Edge = Edge.Flat, Slope = 0.14f, Shine = 0 },
    };

    /// <summary>The look that the attribute "look" names. Without it, metals get the look "metal" and all else "paint".</summary>
    public static Look Of(Node n, Ramp color, bool metal)
    {
        // The flag picks no more than the default name. A metal with look="candy" therefore gets a
        // Metal of 0 unless the node sets that attribute too.
        var name = n.Text("look", metal ? "metal" : "paint");
        if (!all.TryGetValue(name, out var make))
            throw n.Error($"look=\"{name}\" is none of {string.Join(", ", all.Keys)}");
        var look = make(color);
        // With look="candy" and bevel="6", the Bevel of 14 becomes 6 and the Gloss of 0.22 stays.
        // An Outline, Line, Drop, Blur or Shadow added to a preset would be lost here, as their
        // fallbacks do not read it. Blur is read from "fade".
        return look with
        {
            Edge = n.Enum("edge", look.Edge),
            Bevel = n.Float("bevel", look.Bevel),
            Steep = n.Float("steep", look.Steep),
            Soft = n.Float("soft", look.Soft),
            Grow = n.Float("grow", look.Grow),
            Metal = n.Float("metal", look.Metal),
            Tone = n.Float("tone", look.Tone),
            Slope = n.Float("slope", look.Slope),
            Core = n.Float("core", look.Core),
            Sunk = n.Float("sunk", look.Sunk),
            Shine = n.Float("shine", look.Shine),
            Tight = n.Float("tight", look.Tight),
            Gloss = n.Float("gloss", look.Gloss),
            GlossInset = n.Float("glossInset", look.GlossInset),
            Bounce = n.Float("bounce", look.Bounce),
            Outline = n.Float("outline", 2),
            Line = n["line"] == null ? null : n.Color("line", default),
            Drop = n.Float("drop", 2),
            Blur = n.Float("fade", 3),
            Shadow = n.Float("shadow", 0.35f),
        };
    }
}
