using System.Numerics;

namespace Engine;

public abstract partial class Tween
{
    public static Tween Position(SceneObject o, Vector3 to, float time = 1) =>
        new MoveTween(o, o, Channel.Position, new Vector4(to, 0), time);

    public static Tween LocalPosition(SceneObject o, Vector3 to, float time = 1) =>
        new MoveTween(o, o, Channel.LocalPosition, new Vector4(to, 0), time);

    public static Tween AnchoredPosition(SceneObject o, Vector2 to, float time = 1) =>
        new MoveTween(o, o, Channel.AnchoredPosition, new Vector4(to, 0, 0), time);

    public static Tween Size(SceneObject o, Vector2 to, float time = 1) => new MoveTween(o, o, Channel.Size, new Vector4(to, 0, 0), time);

    public static Tween Scale(SceneObject o, Vector3 to, float time = 1) => new MoveTween(o, o, Channel.Scale, new Vector4(to, 0), time);

    public static Tween Scale(SceneObject o, float to, float time = 1) => Scale(o, new Vector3(to), time);

    public static Tween Color(Graphic graphic, Color to, float time = 1) => new MoveTween(graphic.Object, graphic, Channel.Color, to, time);

    public static Tween Alpha(Graphic graphic, float to, float time = 1) =>
        new MoveTween(graphic.Object, graphic, Channel.Alpha, new Vector4(to), time);

    public static Tween Alpha(CanvasGroup group, float to, float time = 1) =>
        new MoveTween(group.Object, group, Channel.GroupAlpha, new Vector4(to), time);

    public static Tween Fill(Image image, float to, float time = 1) =>
        new MoveTween(image.Object, image, Channel.Fill, new Vector4(to), time);

    /// <summary>Turns in the plane of the screen, to an angle in degrees, by the shorter way.</summary>
    public static Tween Turn(SceneObject o, float to, float time = 1) => Turn(o, new Vector3(0, 0, to), time);

    /// <summary>Turns in space, to angles in degrees, by the shortest way.</summary>
    public static Tween Turn(SceneObject o, Vector3 to, float time = 1) => new TurnTween(o, Angles.ToRotation(to), default, time);

    /// <summary>Turns on by so many degrees in the plane of the screen, anticlockwise; 360 is a full turn.</summary>
    public static Tween Spin(SceneObject o, float by, float time = 1) => Spin(o, new Vector3(0, 0, by), time);

    /// <summary>Turns on by so many degrees about the object's own axes.</summary>
    public static Tween Spin(SceneObject o, Vector3 by, float time = 1) => new TurnTween(o, default, by, time);

    /// <summary>Moves an object from its position through points in the world, on straight lines or on one curve.</summary>
    public static Tween Path(SceneObject o, Vector3[] points, float time = 1, bool curved = false) =>
        new PathTween(o, points, curved, time);

    /// <summary>Interpolates a number and passes each value to the callback. Ends when the owner is destroyed.</summary>
    public static Tween Number(SceneObject owner, float from, float to, float time, Action<float> each) =>
        new NumberTween(owner, from, to, time, each);

    public static Tween Number(SceneObject owner, long from, long to, float time, Action<long> each) =>
        new WholeNumberTween(owner, from, to, time, each);

    /// <summary>
    /// Shakes an object around its position, vibrato times a second. Randomness is by how many degrees an offset
    /// may differ from the opposite of the last; snapping keeps to whole units; fading makes the offsets smaller and smaller.
    /// </summary>
    public static Tween Shake(
        SceneObject o, float time, Vector3 strength, int vibrato = 10, float randomness = 90, bool snapping = false, bool fading = true) =>
        new ShakeTween(o, Channel.LocalPosition, time, strength, vibrato, randomness, snapping, fading).With(Ease.Linear);

    /// <summary>Shakes an object's scale, with the same settings.</summary>
    public static Tween ShakeScale(
        SceneObject o, float time, Vector3 strength, int vibrato = 10, float randomness = 90, bool fading = true) =>
        new ShakeTween(o, Channel.Scale, time, strength, vibrato, randomness, false, fading).With(Ease.Linear);

    /// <summary>
    /// One-shot moves with other defaults: 1 s and ease-out exponential. Several may run on one object at once,
    /// each after its own delay.
    /// </summary>
    public static class Once
    {
        public static Tween Position(SceneObject o, Vector3 to, float time = 1) => Tween.Position(o, to, time).With(Ease.OutExpo);
        public static Tween LocalPosition(SceneObject o, Vector3 to, float time = 1) => Tween.LocalPosition(o, to, time).With(Ease.OutExpo);
        public static Tween Scale(SceneObject o, Vector3 to, float time = 1) => Tween.Scale(o, to, time).With(Ease.OutExpo);
        public static Tween Scale(SceneObject o, float to, float time = 1) => Tween.Scale(o, to, time).With(Ease.OutExpo);
        public static Tween Turn(SceneObject o, float to, float time = 1) => Tween.Turn(o, to, time).With(Ease.OutExpo);
        public static Tween Turn(SceneObject o, Vector3 to, float time = 1) => Tween.Turn(o, to, time).With(Ease.OutExpo);
        public static Tween Path(SceneObject o, Vector3[] points, float time = 1) => Tween.Path(o, points, time).With(Ease.OutExpo);
    }
}
