using System.Numerics;
using Engine;

namespace Packer.Art;

/// <summary>A billiard table from above, drawn from distances in the table's own units and lit in linear light.</summary>
sealed class PoolTable
{
    /// <summary>
    /// Distances from the cushions' front edge: to the beginning and the end of the wood. The margin beyond is for the shadow.
    /// </summary>
    const float CushionWidth = 0.042f, RailEnd = 0.135f, Margin = 0.09f;
    const float CornerRounding = 0.085f, BevelWidth = 0.022f, BevelHeight = 0.014f, BrassWidth = 0.058f, LineWidth = 0.0012f;
    const float SightFromNose = 0.08f, SightSize = 0.008f;

    static readonly Vector3 darkWood = new(0.1f, 0.014f, 0.006f), lightWood = new(0.34f, 0.075f, 0.02f);
    static readonly Vector3 brass = new(0.95f, 0.56f, 0.12f), ivory = new(1, 0.95f, 0.85f);
    static readonly Vector3 halfwayToLamp = Vector3.Normalize(new(-0.25f, 0.42f, 1));

    readonly Vector2 bed;
    readonly Vector3 mouths, jaws, cornerPocket, middlePocket, cloth;
    readonly float pixelsPerUnit, baulk, radiusOfD, shade, stain;
    readonly bool hasSights;
    readonly float[] spots;

    PoolTable(Node of)
    {
        bed = of.Vector2("bed", new Vector2(1.038f, 0.519f));
        cornerPocket = of.Vector3("corner", new Vector3(bed + new Vector2(0.018f), 0.064f));
        middlePocket = of.Vector3("middle", new Vector3(0, bed.Y + 0.052f, 0.058f));
        mouths = of.Vector3("mouths", new Vector3(0.082f, 0.072f, 0.082f));
        jaws = of.Vector3("jaws", new Vector3(45, 65, 45)) * Angles.Degree;
        var color = of.Color("cloth", new Color(0.11f, 0.57f, 0.34f));
        cloth = new Vector3(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f));
        pixelsPerUnit = of.Float("pixels", 500);
        baulk = of.Float("baulk", -bed.X / 2);
        radiusOfD = of.Float("d");
        shade = of.Float("shadow", 0.75f);
        stain = of.Float("stain", 1);
        hasSights = of.Bool("sights", true);
        spots = of.Floats("spots");
    }

    /// <summary>
    /// Its middle is the bed's. All in the table's units: bed (half length and width between the cushions), corner and middle
    /// (x, z and radius of a pocket), mouths (where the cushions begin: a side's from the corner and from the middle,
    /// an end's from the corner), jaws (their angles there), baulk (x of the line), d (radius of the half circle on it), spots (x of each).
    /// Also cloth (a colour), stain (below 1 darkens the wood), sights (false for bare rails), shadow (its strength on the floor)
    /// and pixels (to a unit).
    /// </summary>
    [Painter]
    public static Picture BilliardTable(Node of)
    {
        var table = new PoolTable(of);
        var size = Vector2.Round((table.bed + new Vector2(RailEnd + Margin)) * 2 * table.pixelsPerUnit);
        return Pixels.Computed(size, (x, y) => table.At(new Vector2(x - size.X / 2, size.Y / 2 - y) / table.pixelsPerUnit));
    }

    Color At(Vector2 point)
    {
        var outside = ToOuterEdge(point);
        var shadow = shade * Pixels.SmoothStep(Margin, -0.03f, outside);
        var cover = Inside(outside);
        if (cover == 0)
            return Color.Black.WithAlpha(shadow);
        var (rail, pocket) = (ToRail(point), ToPocket(point));
        var onRail = Inside(-ToInnerEdge(point));
        var light = onRail == 1 ? Vector3.Zero : Cloth(point, rail) * (0.2f + 0.85f * Lamp(point));
        if (onRail > 0)
            light = Vector3.Lerp(light, Rail(point, outside, pocket) * (0.62f + 0.42f * Lamp(point)), onRail);
        var hole = new Vector3(0.03f, 0.018f, 0.012f) * MathF.Exp(Math.Min(pocket, 0) / 0.008f);
        light = Vector3.Max(Vector3.Lerp(light, hole, Inside(pocket)), Vector3.Zero) * cover;
        return new Color(Encode(light.X), Encode(light.Y), Encode(light.Z), float.Lerp(shadow, 1, cover));

        static float Encode(float linear) => MathF.Pow(linear, 1 / 2.2f);
    }

    /// <summary>The bed, dark under the cushions, and the cushions with their lit noses.</summary>
    Vector3 Cloth(Vector2 point, float rail)
    {
        var weave = cloth * (0.9f + 0.12f * Grain(700) + 0.05f * Grain(160) + 0.05f * Grain(7));
        var cushion = ToCushion(point);
        var onBed = weave * (1 - 0.65f * MathF.Exp(-Math.Max(cushion, 0) / 0.02f)) + new Vector3(0.16f) * Inside(ToMarkings(point));
        var nose = 0.6f + 0.85f * MathF.Exp(Math.Min(cushion, 0) / 0.012f);
        var shadowOfRail = 0.45f + 0.55f * Pixels.SmoothStep(0, 0.018f, rail);
        var onCushion = weave * nose * shadowOfRail;
        return Vector3.Lerp(onBed, onCushion, Inside(cushion));

        float Grain(float toUnit) => Noise.At(point.X * toUnit, point.Y * toUnit);
    }

    /// <summary>Bevelled wood with a brass line, sights, and brass around the pockets.</summary>
    Vector3 Rail(Vector2 point, float outside, float pocket)
    {
        var normal = RailNormal(point);
        var facing = Math.Max(Vector3.Dot(normal, halfwayToLamp), 0);
        var beyond = Vector2.Abs(point) - bed;
        var isEnd = beyond.X > beyond.Y;
        var (along, across) = isEnd ? (point.Y, point.X) : (point.X, point.Y);
        var rings = Noise.At(along * 4, across * 130 + 5 * Noise.At(along * 7, across * 7));
        var fibres = Noise.At(along * 14, across * 500);
        var grain = 0.6f * rings + 0.4f * fibres;
        var color = Vector3.Lerp(Vector3.Lerp(darkWood, lightWood, grain) * stain, brass, Inside(Math.Abs(outside + 0.024f) - 0.0014f));

        var apart = isEnd ? bed.Y / 2 : bed.X / 4;
        var alongToSight = Math.Abs(along - MathF.Round(along / apart) * apart);
        var acrossToSight = Math.Abs((isEnd ? beyond.X : beyond.Y) - SightFromNose);
        var toSight = alongToSight + 0.7f * acrossToSight - SightSize;
        color = Vector3.Lerp(color, ivory, hasSights && pocket > BrassWidth + 0.025f ? Inside(toSight) : 0);

        color *= 1 - 0.7f * Pixels.SmoothStep(BrassWidth + 0.015f, BrassWidth, pocket);
        var polish = 0.25f + 0.9f * MathF.Pow(facing, 9) + 0.2f * normal.Z * MathF.Sin(pocket * 70 + point.X * 25);
        color = Vector3.Lerp(color, brass * polish, Inside(pocket - BrassWidth));
        return color * (0.25f + 0.9f * facing * facing * facing) + new Vector3(0.5f * MathF.Pow(facing, 90));
    }

    Vector3 RailNormal(Vector2 point)
    {
        const float step = 0.0008f;
        var (right, up) = (new Vector2(step, 0), new Vector2(0, step));
        var slope = new Vector2(Height(point - right) - Height(point + right), Height(point - up) - Height(point + up));
        return Vector3.Normalize(new Vector3(slope, 2 * step));

        float Height(Vector2 at)
        {
            var toEdge = 1 - Math.Clamp(-Math.Max(ToRail(at), -ToPocket(at)) / BevelWidth, 0, 1);
            return BevelHeight * MathF.Sqrt(1.001f - toEdge * toEdge);
        }
    }

    float Lamp(Vector2 point) => 1.15f * MathF.Exp(-(point / bed * new Vector2(0.7f, 0.53f)).LengthSquared());

    float ToRail(Vector2 point) => Math.Max(ToOuterEdge(point), -ToInnerEdge(point));

    float ToOuterEdge(Vector2 point) => Shapes.DistanceToRoundBox(point, bed + new Vector2(RailEnd), CornerRounding);

    float ToInnerEdge(Vector2 point) => Shapes.DistanceToRoundBox(point, bed + new Vector2(CushionWidth), rounding: 0.01f);

    float ToPocket(Vector2 point)
    {
        return Math.Min(To(cornerPocket), To(middlePocket));

        float To(Vector3 pocket) => Vector2.Distance(Vector2.Abs(point), new Vector2(pocket.X, pocket.Y)) - pocket.Z;
    }

    float ToCushion(Vector2 point)
    {
        var quarter = Vector2.Abs(point);
        var beyond = quarter - bed;
        var toJaws = Math.Max(ToJaw(mouths.Y - quarter.X, beyond.Y, jaws.Y), ToJaw(beyond.X + mouths.X, beyond.Y, jaws.X));
        var side = Math.Max(-beyond.Y, toJaws);
        return Math.Min(side, Math.Max(-beyond.X, ToJaw(beyond.Y + mouths.Z, beyond.X, jaws.Z)));

        // The distance to the cushion's slanted end, from a point's distances past the end of the front edge and behind that edge.
        static float ToJaw(float past, float behind, float angle) => past * MathF.Sin(angle) - behind * MathF.Cos(angle);
    }

    float ToMarkings(Vector2 point)
    {
        var nearest = Math.Abs(point.X - baulk);
        if (radiusOfD > 0 && point.X < baulk)
            nearest = Math.Min(nearest, Math.Abs(Vector2.Distance(point, new Vector2(baulk, 0)) - radiusOfD));
        foreach (var spot in spots)
            nearest = Math.Min(nearest, Vector2.Distance(point, new Vector2(spot, 0)) - 0.004f);
        return nearest - LineWidth;
    }

    /// <summary>1 where a distance is below 0, with an edge of about one pixel.</summary>
    float Inside(float distance) => Math.Clamp(0.5f - distance * pixelsPerUnit * 1.3f, 0, 1);
}
