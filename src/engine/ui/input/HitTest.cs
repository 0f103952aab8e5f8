using System.Numerics;

namespace Engine;

/// <summary>
/// Finds what a touch hits: the graphic drawn last at that pixel, among those on canvases that take touches.
/// It hits nothing where <see cref="JustClosed"/> keeps the touch away.
/// </summary>
static class HitTest
{
    static readonly Layers layers = new(false);
    static readonly List<Layer> seen = [];

    public static SceneObject At(Vector2 screen)
    {
        layers.Gather();
        for (var i = layers.Cameras.Count - 1; i >= 0; i--)
            if (layers.Cameras[i].Target == null && At(screen, layers.Cameras[i], out var order) is { } hit)
                return JustClosed.Covered(hit, screen, layers.Cameras[i].Depth, order) ? null : hit;
        return null;
    }

    static SceneObject At(Vector2 screen, Camera camera, out int order)
    {
        order = 0;
        var part = screen / new Vector2(Screen.Width, Screen.Height) - new Vector2(camera.Viewport.X, camera.Viewport.Y);
        if (part.X < 0 || part.Y < 0 || part.X >= camera.Viewport.Z || part.Y >= camera.Viewport.W)
            return null;
        layers.SeenBy(camera, seen);
        var ray = camera.Ray(screen);
        for (var i = seen.Count - 1; i >= 0; i--)
        {
            if (seen[i].Canvas is null)
                continue;
            var items = seen[i].Items;
            for (var at = items.Count - 1; at >= 0; at--)
            {
                var item = items[at];
                if (item.Kind != ItemKind.Graphic || !item.Graphic.Touchable || !Crossing.Of(ray, item.Object, out var local))
                    continue;
                if (!item.Graphic.Contains(local) || !IsReachable(item.Object, seen[i].Root, ray))
                    continue;
                order = seen[i].Order;
                return item.Object;
            }
        }
        return null;
    }

    /// <summary>
    /// Whether a touch here reaches the object: the groups above it take touches, and the masks of its layer show this place.
    /// </summary>
    static bool IsReachable(SceneObject o, SceneObject layerRoot, (Vector3, Vector3) ray)
    {
        var masksCount = true;
        for (var at = o; at is not null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { Visible: true, Touchable: false })
                return false;
            if (masksCount && !ReferenceEquals(at, o) && at.Get<Mask>() is { Visible: true } && !Shows(at, ray))
                return false;
            masksCount &= !ReferenceEquals(at, layerRoot);
        }
        return true;
    }

    static bool Shows(SceneObject mask, (Vector3, Vector3) ray) => Crossing.Of(ray, mask, out var local) && mask.RectContains(local);
}
