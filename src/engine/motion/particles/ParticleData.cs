using System.Globalization;
using System.Numerics;

namespace Engine;

/*
A particle system is one element:

    <particles name="win-coins" like="coins" sprites="coin-1 coin-2 coin-3 coin-4" burst="40" />
    <particles name="spin-dust" like="smoke" sprites="puff" rate="12" color="#C8B090" />

like= takes over all attributes of a ready-made kind; what the element sets wins:
  coins  sparks  smoke  confetti  bubbles  glitter  rain
With two numbers ("0.8 1.2") each particle gets a random one between them.

WHEN
  burst="30"             that many at the start; or at several times: burst="0: 30; 0.4: 20"
  rate="25"              that many a second
  time="1.5"             the seconds after which the emission ends
  loop="true"            the emission starts over instead; a burst at time 0 is not repeated
  life="0.8 1.2"         seconds that a particle lives
MOTION
  area="400x0"           they start anywhere in a rectangle about the object's pivot
  direction="90"         degrees: 0 right, 90 up;  spread="40": how far to both sides of it
  speed="300 700"        pixels a second;  drag="1.5": how fast the speed wears off
  gravity="-1200"        pixels a second squared, upwards; two numbers for right and up
  follow="true"          particles move with the object; else they stay where they were thrown
  around="true"          in the world: thrown to all sides about the object's y axis, not only in its plane.
                         There the particles face the viewer, and the object's scale says how large a pixel is
LOOKS
  sprites="a b c"        each particle shows one of these;  frames="15": each plays them all, at 15 a second
  size="0.5 0.8"         scale of the sprite;  grow="0: 0.4; 0.2: 1; 1: 0"  a further factor, over the life from 0 to 1
  color="#FFD34D #FF7A59"  each particle has one of these;  alpha="0: 1; 0.7: 1; 1: 0"  over the life
  turn="0 360"           degrees at the start;  spin="-200 200": degrees a second
  flip="1 3"             tumbles so many times a second, as coins and paper do
  stretch="0.02"         turned along its flight, and longer by this factor for each pixel a second
  additive="true"        additive blending
*/

/// <summary>How particles are emitted and how they look.</summary>
public sealed class ParticleData : Asset
{
    internal Sprite[] Sprites;
    internal Color[] Colors;
    internal (float Time, int Count)[] Bursts;
    internal Timeline Grow, Alpha;
    internal Vector2 Area, Gravity, Life, Speed, Size, Turn, Spin, Flip;
    internal float Rate, Time, Direction, Spread, Drag, Frames, Stretch;
    internal bool Follows, Additive, Around;

    public bool Loops { get; private set; }

    static readonly string[] names =
    [
        "name", "like", "burst", "rate", "time", "loop", "life", "area", "direction", "spread", "speed", "drag", "gravity", "follow",
        "sprites", "frames", "size", "grow", "color", "alpha", "turn", "spin", "flip", "stretch", "additive", "around",
    ];

    /// <summary>The built-in kinds of particles, which the attribute "like" selects.</summary>
    static readonly Dictionary<string, Node> kinds = NodeXml.Parse("""
        <kinds>
          <coins burst="0: 7; 0.06: 7; 0.12: 7; 0.2: 5" life="1.2 1.8"
                 area="60x10" direction="90" spread="26" speed="650 1350" gravity="-2200" drag="0.3"
                 size="0.7 1" grow="0: 0.5; 0.12: 1" alpha="0: 1; 0.85: 1; 1: 0" turn="0 360" spin="-160 160" flip="1 2.4" />
          <sparks burst="34" life="0.35 0.85"
                  spread="180" speed="160 820" gravity="-420" drag="3.4"
                  size="0.35 0.8" grow="0: 1; 1: 0.2" alpha="0: 1; 0.5: 1; 1: 0" stretch="0.0035"
                  color="#FFE9A8 #FFC64D #FFFFFF" additive="true" />
          <smoke rate="16" time="1" loop="true" life="1.2 2"
                 area="24x8" direction="90" spread="20" speed="80 170" drag="0.5"
                 size="0.5 0.8" grow="0: 0.4; 1: 1.9 OutQuad" alpha="0: 0; 0.18: 0.42; 1: 0" turn="0 360" spin="-35 35" />
          <confetti burst="0: 50; 0.1: 30" life="2.6 4"
                    direction="90" spread="48" speed="500 1500" gravity="-440" drag="2"
                    size="0.7 1.3" alpha="0: 1; 0.85: 1; 1: 0" turn="0 360" spin="-220 220" flip="1 3"
                    color="#FF5D73 #FFC845 #4CD7A1 #4DA8FF #B57BFF #FFFFFF" />
          <bubbles rate="9" time="1" loop="true" life="1.4 2.4"
                   area="40x6" direction="90" spread="14" speed="70 150" gravity="60"
                   size="0.3 0.9" grow="0: 0.2; 0.15: 1; 0.95: 1.1; 1: 1.4" alpha="0: 0; 0.1: 0.9; 0.93: 0.8; 1: 0" />
          <glitter rate="14" time="1" loop="true" life="0.7 1.3"
                   area="200x200" spread="180" speed="0 18" follow="true"
                   size="0.3 0.8" grow="0: 0; 0.4: 1; 1: 0" turn="0 90" spin="-60 60" additive="true" />
          <rain rate="26" time="1" loop="true" life="2.2 2.8"
                area="1200x20" direction="-90" spread="5" speed="260 420" gravity="-420"
                size="0.6 1" turn="0 360" spin="-120 120" flip="0.8 2" />
        </kinds>
        """).Children.ToDictionary(kind => kind.Name);

    public static ParticleData Read(Node node, ILinks links)
    {
        foreach (var (key, _) in node.Attributes)
            if (!names.Contains(key))
                throw node.Error($"particles have no '{key}' to set");
        if (node["like"] is { } kind)
            node = WithDefaults(node, kinds.GetValueOrDefault(kind) ?? throw node.Wrong("like", "one of " + string.Join(", ", kinds.Keys)));
        var data = new ParticleData
        {
            Name = node.Text("name"),
            Sprites = Array.ConvertAll(Words(node, "sprites"), name => links.Require<Sprite>("sprite", name, node)),
            Colors = Array.ConvertAll(Words(node, "color"), word => ReadColor(node, word)),
            Bursts = ReadBursts(node),
            Grow = ReadKeys(node, "grow"),
            Alpha = ReadKeys(node, "alpha"),
            Area = node.Vector2("area", default),
            Gravity = node.Floats("gravity") is [var up] ? new Vector2(0, up) : node.Vector2("gravity", default),
            Life = node.Vector2("life", Vector2.One),
            Speed = node.Vector2("speed", default),
            Size = node.Vector2("size", Vector2.One),
            Turn = node.Vector2("turn", default),
            Spin = node.Vector2("spin", default),
            Flip = node.Vector2("flip", default),
            Rate = node.Float("rate"),
            Time = node.Float("time", 1),
            Direction = node.Float("direction", 90),
            Spread = node.Float("spread"),
            Drag = node.Float("drag"),
            Frames = node.Float("frames"),
            Stretch = node.Float("stretch"),
            Follows = node.Bool("follow"),
            Additive = node.Bool("additive"),
            Around = node.Bool("around"),
            Loops = node.Bool("loop"),
        };
        if (data.Sprites.Length == 0)
            throw node.Error("particles need sprites");
        if (data.Time <= 0)
            throw node.Wrong("time", "above 0");
        return data;
    }

    /// <summary>The element, with the kind's attributes as defaults.</summary>
    static Node WithDefaults(Node node, Node kind)
    {
        var filled = new Node(node.Name) { File = node.File, Line = node.Line };
        filled.Attributes.AddRange(node.Attributes);
        foreach (var (key, value) in kind.Attributes)
            if (node[key] == null)
                filled.Attributes.Add(new(key, value));
        return filled;
    }

    static string[] Words(Node node, string attribute) => node.Text(attribute).Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);

    static Color ReadColor(Node node, string word) =>
        Color.TryParse(word, out var color) ? color : throw node.Wrong("color", "made of colours such as #FFCC00");

    static Timeline ReadKeys(Node node, string attribute) =>
        node[attribute] == null ? null : Timeline.Read(node, attribute, Timeline.Number);

    static (float, int)[] ReadBursts(Node node)
    {
        var bursts = new List<(float, int)>();
        foreach (var part in node.Text("burst").Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var colon = part.IndexOf(':');
            var time = 0f;
            if ((colon >= 0 && !Numbers.TryParse(part.AsSpan(0, colon), out time))
                || !int.TryParse(part.AsSpan(colon + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out var count))
                throw node.Wrong("burst", "a number, or times and numbers such as \"0: 30; 0.4: 20\"");
            bursts.Add((time, count));
        }
        return [.. bursts];
    }
}
