/*
 * Fits canvas and background to the screen's orientation, once at the start and again at each
 * resize until the object is destroyed.
 */
using System.Numerics;

namespace Showcase;

/// <summary>The canvas keeps 1280x720 in sight, or 720x1280 when upright, and shows the background for it.</summary>
public sealed class Stage : Script
{
    public SceneObject Lying, Standing;

    protected override void OnCreate()
    {
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroy() => Screen.Resized -= Arrange;

    void Arrange()
    {
        Object.Get<Canvas>().Reference = Screen.IsPortrait ? new Vector2(720, 1280) : new Vector2(1280, 720);
        Lying.Active = !Screen.IsPortrait;
        Standing.Active = Screen.IsPortrait;
        var ground = Screen.IsPortrait ? Standing : Lying;
        var missing = Object.Size / ground.Size;
        // The larger ratio covers both sides: a canvas of 1600x720 over a ground of 1280x720 gives
        // 1.25 and 1, so 1.25. It never shrinks below 1.
        ground.LocalScale = new Vector3(Math.Max(1, Math.Max(missing.X, missing.Y)));
    }

    void TurnScreen() => Screen.Turn(!Screen.IsPortrait);

    void Leave() => App.Close();
}
