using System.Numerics;

namespace Engine;

/// <summary>One clip's tracks bound to the objects below one player.</summary>
sealed class ClipPose
{
    struct BoundTrack
    {
        public ClipTrack ClipTrack;
        public SceneObject Part;
        public Component Target;
        public RestValue Rest;
        public int KeyHint;
        /// <summary>The next track animates the same property: the combined value is written only after that one.</summary>
        public bool CombinesWithNext;
    }

    readonly SceneObject root;
    readonly Clip clip;
    readonly RestPose rest;
    readonly BoundTrack[] boundTracks;
    bool isFullyBound;
    JointBinding joints;

    public ClipPose(SceneObject root, Clip clip, RestPose rest)
    {
        this.root = root;
        this.clip = clip;
        this.rest = rest;
        boundTracks = new BoundTrack[clip.Tracks.Length];
        Bind();
    }

    /// <summary>Looks up the animated objects; repeats that when some were missing or have been destroyed.</summary>
    public void Bind()
    {
        if (clip.JointTracks.Length > 0 && joints is not { IsValid: true })
            joints = new JointBinding(root, clip.JointTracks);
        if (isFullyBound && !Array.Exists(boundTracks, t => t.Part == null))
            return;
        isFullyBound = true;
        for (var i = 0; i < boundTracks.Length; i++)
        {
            var track = clip.Tracks[i];
            var part = track.Path.Length == 0 ? root : root.Child(track.Path);
            isFullyBound &= part != null;
            boundTracks[i] = new BoundTrack { ClipTrack = track };
            if (part == null)
                continue;
            boundTracks[i].Part = part;
            boundTracks[i].Target = Posing.Target(part, track.Property);
            boundTracks[i].Rest = rest.Of(part, track.Property);
            var next = i + 1 < boundTracks.Length ? clip.Tracks[i + 1] : null;
            boundTracks[i].CombinesWithNext = next?.Path == track.Path && next.Property == track.Property;
        }
    }

    /// <summary>Called when another clip takes over: puts the joints of figures back to rest.</summary>
    public void Release() => joints?.Release();

    public void Apply(float time)
    {
        joints?.Apply(time);
        Vector4 sum = default;
        var begins = true;
        for (var i = 0; i < boundTracks.Length; i++)
        {
            ref var bound = ref boundTracks[i];
            if (bound.Part == null)
                continue;
            var track = bound.ClipTrack;
            if (begins)
                sum = ClipTrack.Neutral(track.Property);
            var value = track.Keys.At(time, ref bound.KeyHint);
            // An absolute position becomes an offset from the rest position; z only if the key gives it.
            if (track.Kind == TrackKind.At)
                value -= bound.Rest.Value * new Vector4(1, 1, value.W, 0);
            track.Combine(ref sum, value);
            begins = !bound.CombinesWithNext;
            if (begins)
                Write(bound, sum);
        }
    }

    static void Write(in BoundTrack bound, Vector4 sum)
    {
        var track = bound.ClipTrack;
        var rest = bound.Rest.Value;
        RestValue value = track.Property switch
        {
            TrackKind.Move => new(rest + sum),
            TrackKind.Turn => new(Rotated(rest, sum)),
            TrackKind.Sprite => new(default, track.Sprites[(int)sum.X]),
            TrackKind.Active or TrackKind.Fill => new(sum),
            _ => new(rest * sum),
        };
        Posing.Write(bound.Part, bound.Target, track.Property, value);
    }

    static Vector4 Rotated(Vector4 rest, Vector4 degrees)
    {
        var by = degrees.X == 0 && degrees.Y == 0
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * Angles.Degree)
            : Angles.ToRotation(degrees.AsVector3());
        return Quaternion.Concatenate(by, rest.AsQuaternion()).AsVector4();
    }
}
