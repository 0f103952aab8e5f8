/*
 * Builds small scenes, reads back what is drawn and plays the player's hand for the UI tests. Put
 * makes an object with one component under a parent, and Picture with Quads turns the current
 * drawing into strings that a test can compare. Hand queues input with PointerInput and then steps
 * the loop by a sixtieth of a second, so the input has been handled when its methods return.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>Small pieces of UI for tests.</summary>
static class Ui
{
    public static readonly Sprite Gem = Sprite.Whole(new Texture(64, 64), "gem");

    public static Canvas Canvas(string name = "Canvas", int order = 0)
    {
        var canvas = new SceneObject(name).Add<Canvas>();
        canvas.Order = order;
        return canvas;
    }

    /// <summary>An object with a component, its middle at a place in its parent, counted from the parent's middle.</summary>
    public static T Put<T>(Component parent, string name, float x, float y, float width, float height) where T : Component, new() =>
        Put<T>(parent.Object, name, x, y, width, height);

    public static T Put<T>(SceneObject parent, string name, float x, float y, float width, float height) where T : Component, new()
    {
        // Size, place and component are set before the object enters its parent, so it joins the
        // scene complete. Enter has to come last.
        var o = SceneObject.Begin(name);
        o.Size = new Vector2(width, height);
        o.AnchoredPosition = new Vector2(x, y);
        var component = o.Add<T>();
        o.Enter(parent);
        return component;
    }

    public static DrawList Picture()
    {
        var list = new DrawList();
        Drawing.Fill(list);
        return list;
    }

    /// <summary>What is drawn, as "minX,minY..maxX,maxY" of each quad in order.</summary>
    public static string[] Quads(DrawList list)
    {
        var quads = new List<string>();
        foreach (var command in list.Commands)
        {
            if (command.Kind != DrawKind.Quads)
                continue;
            // Four vertices in a row form a quad, and First and Count are counted in vertices.
            // Commands of other kinds are skipped above.
            for (var i = command.First; i < command.First + command.Count; i += 4)
            {
                var corners = list.Vertices.AsSpan(i, 4);
                // The smallest and largest corner are searched, so the order of the corners does
                // not matter; of a turned quad this gives the surrounding box.
                Vector3 min = corners[0].Position, max = min;
                foreach (var corner in corners)
                {
                    min = Vector3.Min(min, corner.Position);
                    max = Vector3.Max(max, corner.Position);
                }
                quads.Add(FormattableString.Invariant($"{min.X:0.#},{min.Y:0.#}..{max.X:0.#},{max.Y:0.#}"));
            }
        }
        return [.. quads];
    }
}

/// <summary>A hand on the screen; places count from its middle, in pixels.</summary>
static class Hand
{
    /// <summary>
    /// Dividing by 2f keeps the half pixel of an odd screen size.
    /// </summary>
    static Vector2 Pixel(float x, float y) => new(Screen.Width / 2f + x, Screen.Height / 2f + y);

    public static void Press(float x, float y)
    {
        PointerInput.Press(Pixel(x, y));
        Loop.Step(1 / 60f);
    }

    public static void Move(float x, float y)
    {
        PointerInput.Move(Pixel(x, y));
        Loop.Step(1 / 60f);
    }

    public static void Release(float x, float y)
    {
        PointerInput.Release(Pixel(x, y));
        Loop.Step(1 / 60f);
    }

    /// <summary>
    /// Takes two frames, one with the pointer down and one for the release. Tests that count frames
    /// must include them.
    /// </summary>
    public static void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public static void Type(string text)
    {
        PointerInput.Type(text);
        Loop.Step(1 / 60f);
    }

    /// <summary>
    /// All keys go down before the first comes up, within one frame, so several keys act as a
    /// combination.
    /// </summary>
    public static void Key(params Key[] keys)
    {
        foreach (var key in keys)
            PointerInput.KeyDown(key);
        foreach (var key in keys)
            PointerInput.KeyUp(key);
        Loop.Step(1 / 60f);
    }
}
