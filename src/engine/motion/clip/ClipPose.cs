using System.Numerics;

namespace Engine;

/// <summary>One clip's tracks tied to the objects below one player.</summary>
sealed class ClipPose
{
    struct Thread
    {
        public ClipTrack ClipTrack;
        public SceneObject Part;
        public Component Target;
        public RestValue Rest;
        public int Near;
        /// <summary>The next track moves the same thing: what comes out is written only after it.</summary>
        public bool GoesOn;
    }

    readonly SceneObject root;
    readonly Clip clip;
    readonly RestPose rest;
    readonly Thread[] threads;
    bool whole;
    JointBinding joints;

    public ClipPose(SceneObject root, Clip clip, RestPose rest)
    {
        this.root = root;
        this.clip = clip;
        this.rest = rest;
        threads = new Thread[clip.Tracks.Length];
        Tie();
    }

    /// <summary>Looks for the parts, again for those that were missing or are gone since.</summary>
    public void Tie()
    {
        if (clip.JointTracks.Length > 0 && joints is not { Holds: true })
            joints = new JointBinding(root, clip.JointTracks);
        if (whole && !Array.Exists(threads, t => t.Part == null))
            return;
        whole = true;
        for (var i = 0; i < threads.Length; i++)
        {
            var track = clip.Tracks[i];
            var part = track.Path.Length == 0 ? root : root.Child(track.Path);
            whole &= part != null;
            threads[i] = new Thread { ClipTrack = track };
            if (part == null)
                continue;
            threads[i].Part = part;
            threads[i].Target = Posing.Target(part, track.Moves);
            threads[i].Rest = rest.Of(part, track.Moves);
            threads[i].GoesOn = i + 1 < threads.Length && clip.Tracks[i + 1].Path == track.Path && clip.Tracks[i + 1].Moves == track.Moves;
        }
    }

    /// <summary>Another clip takes over; the joints of figures go back to rest.</summary>
    public void Release() => joints?.Release();

    public void Apply(float time)
    {
        joints?.Apply(time);
        Vector4 sum = default;
        var begins = true;
        for (var i = 0; i < threads.Length; i++)
        {
            ref var thread = ref threads[i];
            if (thread.Part == null)
                continue;
            var track = thread.ClipTrack;
            if (begins)
                sum = ClipTrack.Neutral(track.Moves);
            var value = track.Keys.At(time, ref thread.Near);
            // A place that does not depend on the layout's, in z only when the clip names one.
            if (track.Kind == TrackKind.At)
                value -= thread.Rest.Value * new Vector4(1, 1, value.W, 0);
            track.Join(ref sum, value);
            begins = !thread.GoesOn;
            if (begins)
                Write(thread, sum);
        }
    }

    static void Write(in Thread thread, Vector4 sum)
    {
        var track = thread.ClipTrack;
        var rest = thread.Rest.Value;
        RestValue value = track.Moves switch
        {
            TrackKind.Move => new(rest + sum),
            TrackKind.Turn => new(Turned(rest, sum)),
            TrackKind.Sprite => new(default, track.Sprites[(int)sum.X]),
            TrackKind.Active or TrackKind.Fill => new(sum),
            _ => new(rest * sum),
        };
        Posing.Write(thread.Part, thread.Target, track.Moves, value);
    }

    static Vector4 Turned(Vector4 rest, Vector4 degrees)
    {
        var by = degrees.X == 0 && degrees.Y == 0
            ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees.Z * Angles.Degree)
            : Angles.ToRotation(degrees.AsVector3());
        var to = Quaternion.Concatenate(by, new Quaternion(rest.X, rest.Y, rest.Z, rest.W));
        return new Vector4(to.X, to.Y, to.Z, to.W);
    }
}
