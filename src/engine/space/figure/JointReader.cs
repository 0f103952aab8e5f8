using System.Numerics;

namespace Engine;

/*
A clip moves the joints of a figure with three more elements, which combine: angles and offsets add, scales multiply.

    <clip name="chop" then="idle">
      <use clip="figure-breathe" strength="0.5" />
      <pose time="0" />
      <pose time="0.3" chest="-10 30 0" arm.R="-150 0 0" hips.move="0 -0.1 0" />
      <pose time="0.4" ease="InQuad" chest="20 -20 0" arm.R="-30 0 0" />
      <joint name="tail" turn="0: 0 20 0; 0.2: 0 -20 0; 0.4: 0 20 0" />
    </clip>

  <pose time ease>   the whole figure at one moment: joint="x y z" turns it by degrees, joint.move and joint.scale do the rest.
                     A joint that only other poses of the clip name is at rest in this one. The ease, by default InOutSine,
                     shapes the way from the pose before
  <joint name>       rows of keys for one joint's turn, move and scale. In a clip that loops, delay shifts them,
                     and alternate="true" lets the left one of a pair come half a round later
  <use clip>         the joint tracks of another clip, with length, delay and strength; a clip that loops is repeated in whole rounds.
                     If nothing else gives this clip an end, it loops too. Joints that the figure lacks are left out
"arm" means both arms and "arm.L" one; on the left side all values are mirrored. "root" is the whole figure.
Each of the three takes path="…" where the player has several figures below it.
*/
sealed class JointReader(ILinks links)
{
    static readonly string[] ofPose = ["time", "ease", "path"], ofJoint = ["name", "path", "delay", "alternate"];
    static readonly string[] ofUse = ["clip", "path", "length", "delay", "strength"];

    readonly List<Node> poses = [];
    readonly List<(Node Node, TrackKind Kind, Timeline Keys)> rows = [];
    readonly List<(Node Node, Clip Clip)> uses = [];

    /// <summary>The end of the last key or used clip, in seconds.</summary>
    public float End { get; private set; }

    /// <summary>Whether the clip uses another one that loops.</summary>
    public bool Loops => uses.Exists(use => use.Clip.Wrap == Wrap.Loop);

    /// <summary>
    /// The length of the longest looping clip that this clip uses. It counts only when nothing else gives this clip a length.
    /// </summary>
    public float LongestRound { get; private set; }

    public void Add(Node node)
    {
        if (node.Name == "pose")
            AddPose(node);
        else if (node.Name == "joint")
            AddRows(node);
        else
            AddUse(node);
    }

    public JointTrack[] Tracks(float length, bool loops) =>
    [
        .. poses.GroupBy(pose => pose.Text("path")).SelectMany(group => PoseTracks(group.Key, [.. group])),
        .. rows.Select(row => RowTrack(row.Node, row.Kind, row.Keys, loops ? length : 0)),
        .. uses.SelectMany(use => UsedTracks(use.Node, use.Clip, length, loops)),
    ];

    void AddPose(Node pose)
    {
        if (poses.FindLast(other => other["path"] == pose["path"]) is { } before && pose.Float("time") <= before.Float("time"))
            throw pose.Wrong("time", "later than the pose before");
        poses.Add(pose);
        End = Math.Max(End, pose.Float("time"));
    }

    void AddRows(Node joint)
    {
        if (joint["name"] == null)
            throw joint.Error("a joint needs a name");
        foreach (var (key, _) in joint.Attributes.Where(attribute => !ofJoint.Contains(attribute.Key)))
        {
            var kind = KindOf(key) ?? throw joint.Error($"a joint has turn, move and scale, no '{key}'");
            var keys = Timeline.Read(joint, key, ReaderOf(kind));
            rows.Add((joint, kind, keys));
            End = Math.Max(End, keys.Length);
        }
    }

    void AddUse(Node use)
    {
        if (use.Attributes.Find(attribute => !ofUse.Contains(attribute.Key)).Key is { } unknown)
            throw use.Error($"use: there is no '{unknown}' to set");
        var clip = links.Require<Clip>("clip", use["clip"], use);
        var length = use.Float("length", clip.Length);
        if (length <= 0 && clip.Length > 0)
            throw use.Wrong("length", "above 0");
        uses.Add((use, clip));
        if (clip.Wrap == Wrap.Loop)
            LongestRound = Math.Max(LongestRound, length);
        else
            End = Math.Max(End, use.Float("delay") + length);
    }

    static JointTrack RowTrack(Node joint, TrackKind kind, Timeline keys, float round)
    {
        var leftLag = joint.Bool("alternate") ? round / 2 : 0;
        return new JointTrack(joint.Text("path"), joint["name"], kind, keys.Retimed(1, joint.Float("delay"), round), joint, leftLag);
    }

    static IEnumerable<JointTrack> UsedTracks(Node use, Clip clip, float clipLength, bool clipLoops)
    {
        var length = use.Float("length", clip.Length);
        var loops = clip.Wrap == Wrap.Loop && clip.Length > 0;
        if (loops && clipLoops)
            length = clipLength / Math.Max(1, MathF.Round(clipLength / length));
        var stretch = clip.Length > 0 && length > 0 ? length / clip.Length : 1;
        foreach (var track in clip.JointTracks)
        {
            var keys = track.Keys.Retimed(stretch, use.Float("delay"), loops ? length : 0);
            keys = keys.Amplified(ClipTrack.Neutral(track.Kind), use.Float("strength", 1));
            yield return track with { Path = use.Text("path", track.Path), Keys = keys, Source = null, LeftLag = track.LeftLag * stretch };
        }
    }

    static IEnumerable<JointTrack> PoseTracks(string path, Node[] poses)
    {
        var named = poses.SelectMany(pose => pose.Attributes.Select(attribute => attribute.Key)).Except(ofPose).Select(Split).ToArray();
        foreach (var (joint, kind) in named.SelectMany(one => SidesOf(one, named)).Distinct())
        {
            var keys = Array.ConvertAll(poses, pose => (pose.Float("time"), ValueOf(pose, joint, kind), pose.Enum("ease", Ease.InOutSine)));
            var source = Array.Find(poses, pose => AttributeOf(pose, joint, kind) != null);
            yield return new JointTrack(path, joint, kind, Timeline.Of(keys), source);
        }
    }

    /// <summary>
    /// The tracks of a joint: one for both sides of a pair, or one for each side as soon as any pose names a single side.
    /// </summary>
    static (string Joint, TrackKind Kind)[] SidesOf((string Joint, TrackKind Kind) one, (string, TrackKind)[] named)
    {
        (string, TrackKind)[] sides = [(one.Joint + JointTrack.Right, one.Kind), (one.Joint + JointTrack.Left, one.Kind)];
        return sides.Intersect(named).Any() ? sides : [one];
    }

    static Vector4 ValueOf(Node pose, string joint, TrackKind kind)
    {
        if (AttributeOf(pose, joint, kind) is not { } key)
            return ClipTrack.Neutral(kind);
        var words = pose[key].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return ReaderOf(kind)(words) ?? throw pose.Wrong(key, "three numbers");
    }

    /// <summary>The attribute that sets a joint: its own, or that of its pair.</summary>
    static string AttributeOf(Node pose, string joint, TrackKind kind)
    {
        var pair = joint.EndsWith(JointTrack.Left) || joint.EndsWith(JointTrack.Right) ? joint[..^JointTrack.Left.Length] : joint;
        return Of(joint) ?? Of(pair);

        string Of(string name) => pose.Attributes.Find(attribute => Split(attribute.Key) == (name, kind)).Key;
    }

    static (string Joint, TrackKind Kind) Split(string attribute)
    {
        var dot = attribute.LastIndexOf('.');
        return dot > 0 && KindOf(attribute[(dot + 1)..]) is { } kind ? (attribute[..dot], kind) : (attribute, TrackKind.Turn);
    }

    static TrackKind? KindOf(string word) => word switch
    {
        "turn" => TrackKind.Turn,
        "move" => TrackKind.Move,
        "scale" => TrackKind.Scale,
        _ => null,
    };

    static Func<string[], Vector4?> ReaderOf(TrackKind kind) => kind switch
    {
        TrackKind.Turn => Timeline.Degrees,
        TrackKind.Move => Timeline.Point,
        _ => Timeline.Factors,
    };
}
