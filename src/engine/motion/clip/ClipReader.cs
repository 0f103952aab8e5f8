using System.Numerics;

namespace Engine;

/*
A clip is an animation, written as an element of its own or inside a controller or skeleton:

    <clip name="badge_appear">
      <pop-in />
      <pulse path="Value" delay="0.4" strength="1.5" />
      <part path="Shine" move="0: -80 0; 0.6: 80 0" alpha="0: 0; 0.1: 1; 0.6: 0" />
      <event time="0.5" name="PlayHit" text="big" />
    </clip>

    <clip name="idle" scale="0: 1; 1: 1.03; 2: 1" wrap="loop" />

THE CLIP
  name="appear"   in a file of its own it is the file's
  length="1.2"    seconds; by default as long as its last key or event
  wrap="loop"     once, loop, ping-pong, or hold (stays on its last picture and keeps it there)

PARTS. path leads to an object below the player (in a skeleton: the name of a part); without one it is the player's own.
The clip element itself takes the same attributes for the player's own object. Each attribute is a row of keys,
"seconds: value Ease; …". The ease says how the value gets there from the key before: InOutSine by default;
Linear, Step (jumps), OutBack (overshoots), OutBounce … as in tweens. A single value without a time holds all the time.
  move="0: 0 300; 0.5: 0 0 OutBounce"   away from its place in the layout, in pixels, x right, y up; z may follow
  at="0: 10 20; 1: 30 20"               an absolute place, counted from the anchor, whatever the layout says
  scale="0: 0; 0.2: 1.2; 0.3: 1"        times its size in the layout; two numbers for width and height
  turn="0: 0; 1: -360 Linear"           added to its turn in the layout, degrees, anticlockwise; three for x, y, z
  color="0: #FFFFFF; 0.1: #FF8888"      tints it
  alpha="0: 0; 0.3: 1"                  times its opacity, all below it included
  fill="0: 1; 10: 0 Linear"             the filled part of a picture
  sprite="0: coin-1; 0.1: coin-2"       changes the picture
  active="0: false; 0.5: true"          switches the object

PRESETS are ready-made animations, one element each, with path, delay, length, strength (1 by default) and, where
something travels, by="x,y". They combine with other keys of the same part: factors multiply, offsets add.
  pop-in  pop-out  stamp  fall-in  slide-in  slide-out  fly-up  fade-in  fade-out  vanish   appear and disappear
  pulse  beat  wobble  shake  cheer  flash  blink  flip  press  land  gleam  count          draw attention
  breathe  swing  hover  spin  twinkle                                                     repeat forever: the clip loops,
    each fills it with whole rounds near its length, and a delay only shifts it, so that several don't move in step

FIGURES in 3D have joints, which pose, joint and use move: see JointReader.cs.

IN A LAYOUT what moves one object stands in its player, without a clip element around it:
  <Image sprite="star"><with><ClipPlayer><stamp delay="0.3" strength="1.5" /></ClipPlayer></with></Image>

EVENTS call an operation by name on the scripts of the player's object, with the text if it takes one (the clip's name
by default). A skeleton tells its listeners instead.
*/
static class ClipReader
{
    static readonly string[] ofClip = ["name", "length", "wrap"];

    /// <param name="others">Attributes that the caller reads itself.</param>
    public static Clip Read(Node node, ILinks links, params string[] others)
    {
        var tracks = new List<ClipTrack>();
        var events = new List<ClipEvent>();
        var presets = new List<Presets.Instance>();
        var joints = new JointReader(links);
        AddTracks(node, links, tracks, [.. ofClip, .. others]);
        foreach (var child in node.Children)
        {
            switch (child.Name)
            {
                case "part":
                    AddTracks(child, links, tracks, ["path"]);
                    break;
                case "event":
                    events.Add(
                        new ClipEvent(child.Float("time"), child["name"] ?? throw child.Error("an event needs a name"), child["text"]));
                    break;
                case "pose" or "joint" or "use":
                    joints.Add(child);
                    break;
                default:
                    presets.Add(new Presets.Instance(child));
                    break;
            }
        }
        float[] ends = [joints.End, .. tracks.Select(t => t.Keys.Length), .. events.Select(e => e.Time), .. presets.Select(p => p.End)];
        var end = ends.Max();
        var length = node.Float("length", end > 0 ? end : joints.LongestRound);
        var loopsByDefault = presets.Exists(p => p.Loops) || (joints.Loops && end == 0);
        var wrap = ReadWrap(node, loopsByDefault ? Wrap.Loop : Wrap.Once);
        if (events.Find(e => e.Time > length) is { } late)
            throw node.Error($"{node.Name} {node["name"]} ends after {length} s, before its event '{late.Name}'");
        tracks.AddRange(presets.SelectMany(p => p.Tracks(length, wrap == Wrap.Loop)));
        return new Clip(tracks, events, length)
        {
            Name = node.Text("name"),
            Wrap = wrap,
            JointTracks = joints.Tracks(length, wrap == Wrap.Loop),
        };
    }

    static string TrackNames => string.Join(", ", Enum.GetNames<TrackKind>()).ToLowerInvariant();

    static Wrap ReadWrap(Node node, Wrap missing) =>
        node["wrap"] == "ping-pong" ? Wrap.PingPong : node.Enum("wrap", missing);

    static void AddTracks(Node node, ILinks links, List<ClipTrack> tracks, string[] others)
    {
        foreach (var (key, _) in node.Attributes)
        {
            if (others.Contains(key))
                continue;
            if (!char.IsAsciiLetterLower(key[0]) || !Enum.TryParse<TrackKind>(key, true, out var kind))
                throw node.Error($"{node.Name}: there is no '{key}' to set; there are {TrackNames}");
            var path = node.Name == "part" ? node.Text("path") : "";
            var sprites = new List<Sprite>();
            // Sprites and switches cannot be interpolated.
            var ease = kind is TrackKind.Sprite or TrackKind.Active ? Ease.Step : Ease.InOutSine;
            var keys = Timeline.Read(node, key, Reader(kind, node, links, sprites), ease);
            tracks.Add(new ClipTrack(path, kind, keys, [.. sprites]));
        }
    }

    static Func<string[], Vector4?> Reader(TrackKind kind, Node node, ILinks links, List<Sprite> sprites) => kind switch
    {
        TrackKind.At or TrackKind.Move => Timeline.Point,
        TrackKind.Scale => Timeline.Factors,
        TrackKind.Turn => Timeline.Degrees,
        TrackKind.Color => Timeline.Color,
        TrackKind.Active => Timeline.Switch,
        TrackKind.Sprite => words => words is [var name] ? new Vector4(Add(name, node, links, sprites)) : null,
        _ => Timeline.Number,
    };

    static int Add(string name, Node node, ILinks links, List<Sprite> sprites)
    {
        sprites.Add(links.Require<Sprite>("sprite", name, node));
        return sprites.Count - 1;
    }
}
