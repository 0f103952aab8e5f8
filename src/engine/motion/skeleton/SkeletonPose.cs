/*
 * Poses a skeleton in two steps: Set works out how each part differs from the set-up pose, then
 * PlaceParts turns these joints into the Parts array. Joints, Parts and the kept pose share the
 * part indices of the data. For a cross-fade, KeepForBlend must come before the first Set with a
 * weight below 1, because Set then reads the kept pose for each joint.
 */
using System.Numerics;

namespace Engine;

/// <summary>How the parts of one skeleton stand at a moment.</summary>
sealed class SkeletonPose
{
    /// <summary>How an animation changes one part against the set-up pose.</summary>
    struct Joint
    {
        public Vector4 Move, Scale, Turn, Color;
        public float Alpha;
        public Sprite Sprite;
        /// <summary>
        /// Null leaves the choice to the part's own Active.
        /// </summary>
        public bool? Active;

        /// <summary>
        /// A default Joint would have scale, colour and alpha 0, so resetting starts from this
        /// instead.
        /// </summary>
        public static readonly Joint Neutral = new() { Scale = Vector4.One, Color = Vector4.One, Alpha = 1 };
    }

    /// <summary>A part's final transform, colour and sprite.</summary>
    public struct Shown
    {
        public Matrix3x2 Place;
        public Sprite Sprite;
        public Color Color;
        public float Alpha;
    }

    readonly SkeletonData data;
    readonly Joint[] joints;
    Joint[] before = [];
    /// <summary>
    /// Indexed by track and kept between calls. The array only grows, so a hint may stem from
    /// another animation's track.
    /// </summary>
    int[] keyHints = [];

    public SkeletonPose(SkeletonData data)
    {
        this.data = data;
        joints = new Joint[data.Parts.Length];
        Parts = new Shown[data.Parts.Length];
        Reset();
    }

    public Shown[] Parts { get; }

    /// <summary>Back to the set-up pose.</summary>
    public void Reset()
    {
        // Parts marked transparent get alpha 0 and stay invisible until an alpha track lifts them.
        Array.Fill(joints, Joint.Neutral);
        for (var i = 0; i < joints.Length; i++)
            if (data.Parts[i].IsTransparent)
                joints[i].Alpha = 0;
    }

    /// <summary>Saves the current pose as the start of a cross-fade.</summary>
    public void KeepForBlend()
    {
        if (before.Length == 0)
            before = new Joint[joints.Length];
        // Copies the joints as last set, so a fade that interrupts another starts from the
        // half-blended pose.
        joints.CopyTo(before, 0);
    }

    /// <summary>Poses the joints; <paramref name="weight"/> is the animation's blend weight against the kept pose, 0 to 1.</summary>
    public void Set(SkeletonData.Animation animation, float time, float weight)
    {
        // Tracks combine with what the joints hold; without the reset, changes would pile up from
        // call to call.
        Reset();
        if (animation != null)
            Apply(animation, time);
        if (weight >= 1)
            return;
        weight = Ease.InOutSine.At(weight);
        for (var i = 0; i < joints.Length; i++)
            Blend(ref joints[i], before[i], weight);
    }

    /// <summary>Computes every part's transform, colour and sprite from the joints.</summary>
    public void PlaceParts(Sprite[] skin)
    {
        // A child multiplies by its parent's finished entry, so parents need lower indices than
        // their children.
        for (var i = 0; i < joints.Length; i++)
            PlaceParts(i, skin);
    }

    /// <summary>The size of a rectangle centred on the origin that holds the set-up pose, without additive parts.</summary>
    public Vector2 Extent()
    {
        // Works from the current joints, so call it while they are in the set-up pose. It also
        // overwrites Parts, without a skin.
        PlaceParts(null);
        var far = Vector2.Zero;
        for (var i = 0; i < Parts.Length; i++)
        {
            if (Parts[i].Sprite is not { } sprite || data.Parts[i].Additive)
                continue;
            var (min, max) = data.Parts[i].Bounds(sprite);
            // A turned part may reach farthest with any corner. One at (-30, 10) makes the result
            // at least 60 by 20.
            foreach (var corner in (ReadOnlySpan<Vector2>)[min, max, new(min.X, max.Y), new(max.X, min.Y)])
                far = Vector2.Max(far, Vector2.Abs(Vector2.Transform(corner, Parts[i].Place)));
        }
        return far * 2;
    }

    void Apply(SkeletonData.Animation animation, float time)
    {
        var tracks = animation.Clip.Tracks;
        if (keyHints.Length < tracks.Length)
            keyHints = new int[tracks.Length];
        // Multiplying could never lift a transparent part from 0. A separate pass keeps the
        // product of several alpha tracks on one part: 0.5 and 0.5 give 0.25.
        for (var i = 0; i < tracks.Length; i++)
            if (tracks[i].Property == TrackKind.Alpha)
                joints[animation.Parts[i]].Alpha = 1;
        for (var i = 0; i < tracks.Length; i++)
        {
            var track = tracks[i];
            ref var joint = ref joints[animation.Parts[i]];
            var value = track.Keys.At(time, ref keyHints[i]);
            switch (track.Property)
            {
                case TrackKind.Move:
                    // An absolute position becomes an offset from the set-up pose.
                    if (track.Kind == TrackKind.At)
                        value -= new Vector4(data.Parts[animation.Parts[i]].At, 0, 0);
                    track.Combine(ref joint.Move, value);
                    break;
                case TrackKind.Scale: track.Combine(ref joint.Scale, value); break;
                case TrackKind.Turn: track.Combine(ref joint.Turn, value); break;
                case TrackKind.Color: track.Combine(ref joint.Color, value); break;
                case TrackKind.Alpha: joint.Alpha *= value.X; break;
                case TrackKind.Sprite: joint.Sprite = track.Sprites[(int)value.X]; break;
                case TrackKind.Active: joint.Active = value.X > 0.5f; break;
            }
        }
    }

    /// <summary>
    /// Sprite and Active don't blend; they switch at once, even at weight 0. Angles blend as plain
    /// numbers, so 350 to 10 passes through 180.
    /// </summary>
    static void Blend(ref Joint joint, in Joint from, float weight)
    {
        joint.Move = Vector4.Lerp(from.Move, joint.Move, weight);
        joint.Scale = Vector4.Lerp(from.Scale, joint.Scale, weight);
        joint.Turn = Vector4.Lerp(from.Turn, joint.Turn, weight);
        joint.Color = Vector4.Lerp(from.Color, joint.Color, weight);
        joint.Alpha = float.Lerp(from.Alpha, joint.Alpha, weight);
    }

    void PlaceParts(int index, Sprite[] skin)
    {
        var part = data.Parts[index];
        ref var joint = ref joints[index];
        ref var shown = ref Parts[index];
        var scale = part.Scale * joint.Scale.AsVector2();
        // Turned about x or y a flat picture only gets narrower.
        if (joint.Turn.X != 0 || joint.Turn.Y != 0)
            scale *= new Vector2(MathF.Cos(joint.Turn.Y * Angles.Degree), MathF.Cos(joint.Turn.X * Angles.Degree));
        var (sin, cos) = MathF.SinCos((part.Turn + joint.Turn.Z) * Angles.Degree);
        var at = part.At + joint.Move.AsVector2();
        // Scales, then turns, then moves: with scale (2, 1) and a turn of 90, the point (1, 0)
        // lands at (0, 2) from the part's position.
        shown.Place = new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, at.X, at.Y);
        var alpha = part.IsTransparent ? joint.Alpha : part.Alpha * joint.Alpha;
        var isActive = joint.Active ?? part.Active;
        // Alpha 0 also hides the children, which multiply by it below; colour isn't passed on.
        shown.Alpha = isActive ? alpha : 0;
        shown.Color = part.Color * new Color(joint.Color.X, joint.Color.Y, joint.Color.Z);
        // With a skin, a null entry shows nothing rather than the part's own sprite.
        shown.Sprite = joint.Sprite ?? (skin != null ? skin[index] : part.Sprite);
        if (part.Parent < 0)
            return;
        ref var parent = ref Parts[part.Parent];
        // The local transform stands on the left, so it applies before the parent's.
        shown.Place *= parent.Place;
        shown.Alpha *= parent.Alpha;
    }
}
