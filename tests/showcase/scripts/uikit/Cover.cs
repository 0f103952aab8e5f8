using System.Numerics;

namespace Showcase;

/// <summary>Grows until the short side of a design is as long as that of the screen.</summary>
public sealed class Cover : Script
{
    const float ShortSide = 720;

    protected override void OnCreate()
    {
        Object.Parent.Resized += Grow;
        Grow(Object.Parent);
    }

    protected override void OnDestroy() => Object.Parent.Resized -= Grow;

    void Grow(SceneObject screen) => Object.LocalScale = new Vector3(Math.Max(1, Math.Min(screen.Size.X, screen.Size.Y) / ShortSide));
}
