/*
 * Cuts quads already written to a draw list down to a rectangle in x and y, and repairs the
 * commands that refer to them. With ClipArea set, Clip copies the vertices aside, rewinds the list
 * and adds each quad again: whole, cut into up to three quads, or not at all. The scratch arrays
 * are reused, so an instance can serve only one call at a time.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>An axis-aligned rectangle in the world's x and y.</summary>
struct Area(Vector2 min, Vector2 max)
{
    public Vector2 Min = min, Max = max;

    public static readonly Area Everything = new(new Vector2(float.NegativeInfinity), new Vector2(float.PositiveInfinity));

    /// <summary>
    /// Areas that don't overlap give a Min beyond Max and no error: 0 to 100 with 120 to 150 gives
    /// 120 to 100. Callers have to test for that.
    /// </summary>
    public readonly Area Intersect(in Area by) => new(Vector2.Max(Min, by.Min), Vector2.Min(Max, by.Max));
}

/// <summary>
/// Clips quads to the visible rectangle, so that scroll views and reels need no stencil mask
/// and what is outside costs nothing more.
/// </summary>
sealed class Clipper
{
    enum Overlap { Inside, Partial, Outside }

    // A quad cut at four edges has eight corners at most.
    readonly Vertex[] corners = new Vertex[8], others = new Vertex[8];
    Vertex[] spare = new Vertex[1024];

    public Area ClipArea = Area.Everything;

    public bool Touches(Vector3 min, Vector3 max) =>
        min.X < ClipArea.Max.X && min.Y < ClipArea.Max.Y && max.X > ClipArea.Min.X && max.Y > ClipArea.Min.Y;

    /// <summary>
    /// Cuts all vertices from <paramref name="first"/> on; they belong to the commands from <paramref name="command"/> on.
    /// </summary>
    public void Clip(DrawList list, int command, int first)
    {
        if (AllInside(list.Vertices.AsSpan(first, list.VertexCount - first)))
            return;
        var count = list.VertexCount - first;
        if (spare.Length < count)
            spare = new Vertex[count * 2];
        // The copy comes before the rewind because a cut quad can grow to three, and the new
        // vertices could then overwrite old ones not yet read.
        list.Vertices.AsSpan(first, count).CopyTo(spare);
        list.VertexCount = first;
        for (; command < list.Commands.Count; command++)
        {
            var old = list.Commands[command];
            if (old.Kind != DrawKind.Quads || old.First + old.Count <= first)
                continue;
            // A command may begin before the first vertex to cut, and that part stays. With first
            // at 100 and 16 vertices from 92, kept is 8, from is 0 and start is again 92.
            var kept = Math.Max(0, first - old.First);
            var from = Math.Max(old.First, first) - first;
            var start = list.VertexCount - kept;
            for (var at = from; at < old.First + old.Count - first; at += 4)
                Add(list, spare.AsSpan(at, 4));
            ref var now = ref CollectionsMarshal.AsSpan(list.Commands)[command];
            now.First = start;
            now.Count = list.VertexCount - start;
            // Stepping back lets the loop's increment land on the command that moves into the gap.
            if (now.Count == 0)
                list.Commands.RemoveAt(command--);
        }
    }

    bool AllInside(ReadOnlySpan<Vertex> vertices)
    {
        var (min, max) = (ClipArea.Min, ClipArea.Max);
        foreach (ref readonly var v in vertices)
            if (v.Position.X < min.X || v.Position.X > max.X || v.Position.Y < min.Y || v.Position.Y > max.Y)
                return false;
        return true;
    }

    void Add(DrawList list, ReadOnlySpan<Vertex> quad)
    {
        switch (Classify(quad))
        {
            case Overlap.Inside:
                quad.CopyTo(list.Add(4));
                return;
            case Overlap.Partial:
                AddClipped(list, quad);
                return;
        }
    }

    /// <summary>
    /// Judges by the bounding box, so a rotated quad that lies outside can still count as Partial;
    /// cutting then leaves no corners and adds nothing.
    /// </summary>
    Overlap Classify(ReadOnlySpan<Vertex> quad)
    {
        Vector3 min = quad[0].Position, max = min;
        for (var i = 1; i < 4; i++)
        {
            min = Vector3.Min(min, quad[i].Position);
            max = Vector3.Max(max, quad[i].Position);
        }
        if (!Touches(min, max))
            return Overlap.Outside;
        return min.X >= ClipArea.Min.X && min.Y >= ClipArea.Min.Y && max.X <= ClipArea.Max.X && max.Y <= ClipArea.Max.Y
            ? Overlap.Inside
            : Overlap.Partial;
    }

    void AddClipped(DrawList list, ReadOnlySpan<Vertex> quad)
    {
        quad.CopyTo(corners);
        var count = 4;
        // Each step reads what the last one wrote, so after four the result is back in corners.
        // Side 1 keeps what is above the edge, -1 what is below.
        count = ClipEdge(corners, count, others, 0, 1, ClipArea.Min.X);
        count = ClipEdge(others, count, corners, 0, -1, ClipArea.Max.X);
        count = ClipEdge(corners, count, others, 1, 1, ClipArea.Min.Y);
        count = ClipEdge(others, count, corners, 1, -1, ClipArea.Max.Y);
        // A fan from the first corner, two triangles in each quad.
        for (var i = 1; i < count - 1; i += 2)
        {
            // Five corners give the quads 0 1 2 3 and 0 3 4 4; the repeated corner makes the last
            // one a triangle.
            var room = list.Add(4);
            room[0] = corners[0];
            room[1] = corners[i];
            room[2] = corners[i + 1];
            room[3] = corners[Math.Min(i + 2, count - 1)];
        }
    }

    /// <summary>One Sutherland-Hodgman step: clips the polygon against one edge.</summary>
    static int ClipEdge(Vertex[] from, int count, Vertex[] into, int axis, float side, float edge)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref var a = ref from[i];
            ref var b = ref from[i + 1 == count ? 0 : i + 1];
            var da = (a.Position[axis] - edge) * side;
            var db = (b.Position[axis] - edge) * side;
            if (da >= 0)
                into[kept++] = a;
            // Only one of the distances is negative here, so the divisor is never zero. Distances
            // of -1 and 3 give -1 / -4, a quarter of the way from a to b.
            if (da >= 0 != db >= 0)
                into[kept++] = Between(a, b, da / (da - db));
        }
        return kept;
    }

    static Vertex Between(in Vertex a, in Vertex b, float t) => new()
    {
        Position = Vector3.Lerp(a.Position, b.Position, t),
        Uv = Vector2.Lerp(a.Uv, b.Uv, t),
        Color = a.Color == b.Color ? a.Color : LerpColor(a.Color, b.Color, t),
    };

    /// <summary>Interpolates two packed colours, channel by channel.</summary>
    public static uint LerpColor(uint a, uint b, float t)
    {
        uint mixed = 0;
        // The cast cuts off, so 0.5 is added to round: halfway between 0 and 255 is 127.5, which
        // becomes 128.
        for (var shift = 0; shift < 32; shift += 8)
            mixed |= (uint)((a >> shift & 255) * (1 - t) + (b >> shift & 255) * t + 0.5f) << shift;
        return mixed;
    }
}
