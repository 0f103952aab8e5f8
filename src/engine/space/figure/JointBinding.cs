using System.Numerics;

namespace Engine;

/// <summary>One clip's joint tracks bound to the figures below one player. Tracks of one joint are combined.</summary>
sealed class JointBinding
{
    sealed class Source(JointTrack track, bool isLeft)
    {
        readonly Vector3 side = isLeft ? track.Mirror : Vector3.One;
        readonly float lag = isLeft ? track.LeftLag : 0;
        int keyHint;

        public Vector3 At(float time) => track.Keys.At(time - lag, ref keyHint).AsVector3() * side;
    }

    readonly record struct Target(Figure Figure, FigureData Data, int Joint, TrackKind Kind)
    {
        public Vector3 Neutral => ClipTrack.Neutral(Kind).AsVector3();

        /// <summary>Whether the figure still exists and has the same data.</summary>
        public bool Exists => Figure != null && Figure.Data == Data;
    }

    readonly (Target Target, Source[] Sources)[] channels;

    public JointBinding(SceneObject player, JointTrack[] tracks)
    {
        var found = new List<(Target Target, Source Source)>();
        foreach (var track in tracks)
        {
            if (FigureOf(player, track) is not { Data: { } data } figure)
                continue;
            foreach (var joint in track.JointsOf(data))
            {
                var isLeft = data.Joints[joint].Name.EndsWith(JointTrack.Left);
                found.Add((new Target(figure, data, joint, track.Kind), new Source(track, isLeft)));
            }
        }
        channels = [.. found.GroupBy(one => one.Target, one => one.Source).Select(group => (group.Key, group.ToArray()))];
    }

    /// <summary>Whether all figures still exist unchanged; false when there was no figure to move.</summary>
    public bool IsValid => channels.Length > 0 && Array.TrueForAll(channels, channel => channel.Target.Exists);

    public static Figure FigureOf(SceneObject player, JointTrack track) =>
        (track.Path.Length == 0 ? player : player.Child(track.Path)) is { } part ? part.GetBelow<Figure>(hiddenToo: true) : null;

    public void Apply(float time)
    {
        foreach (var (target, sources) in channels)
        {
            if (!target.Exists)
                continue;
            var sum = target.Neutral;
            foreach (var source in sources)
                sum = target.Kind == TrackKind.Scale ? sum * source.At(time) : sum + source.At(time);
            target.Figure.Pose.Set(target.Joint, target.Kind, sum);
        }
    }

    /// <summary>Puts the joints back to rest, so that the next clip need not key them all, and lets the figures blend there.</summary>
    public void Release()
    {
        Figure blended = null;
        foreach (var (target, _) in channels)
        {
            if (!target.Exists)
                continue;
            if (!ReferenceEquals(blended, target.Figure))
            {
                blended = target.Figure;
                blended.BeginBlend();
            }
            target.Figure.Pose.Set(target.Joint, target.Kind, target.Neutral);
        }
    }
}
