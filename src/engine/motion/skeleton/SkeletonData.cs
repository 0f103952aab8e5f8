using System.Numerics;

namespace Engine;

/*
A skeleton is a figure or an effect of many pictures that one component draws:

    <skeleton name="bear" size="220x260" blend="0.12">
      <part name="body" sprite="bear-body" pivot="0.5,0">
        <part name="head" sprite="bear-head" at="0,140" pivot="0.5,0.1" />
        <part name="arm" sprite="bear-arm" at="60,110" pivot="0,1" order="-1" />
        <part name="glow" sprite="glow" additive="true" alpha="0" />
      </part>
      <skin name="winter"><part name="head" sprite="bear-head-hat" /></skin>
      <animation name="idle" wrap="loop"><breathe path="body" /><swing path="head" strength="0.5" /></animation>
      <animation name="pay">
        <cheer path="body" /><flash path="glow" delay="0.2" />
        <part path="arm" turn="0: 0; 0.3: 140 OutBack; 0.9: 0" />
        <event time="0.4" name="weiyi" />
      </animation>
    </skeleton>

The skeleton's origin is the pivot of its object; size is the object's size where the layout sets none: by default
large enough for all parts except additive ones.

PARTS are children of the part that encloses them, and move, turn and scale with it. The attributes are the set-up pose.
  sprite="bear-body"      the picture; a part without one only carries others
  at="x,y"                its pivot, counted from the pivot of the part that it hangs on
  pivot="0.5,0"           the point about which the picture turns and grows, as fractions of its size; by default the sprite's
  turn="15" scale="1.2" size="80x60" color="#FFCC00" alpha="0.5" additive="true" active="false"
  alpha="0"               invisible except in animations that key its alpha
  order="-1"              drawn before those of a higher order; those of one order are drawn as they are written

SKINS exchange pictures. Without one the parts show their own.
A skeleton with like="bear" has that one's parts and animations, so that a skin can travel in a pack of its own.

ANIMATIONS are clips (see there) whose paths are names of parts; without a path they move the first part.
What an animation doesn't key stays in the set-up pose. Its events go to the listeners of the skeleton.
  blend="0.12"            seconds of cross-fade from the previous pose; on the skeleton it is the default for all
*/

/// <summary>The parts, skins and animations of a skeleton.</summary>
public sealed class SkeletonData : Asset
{
    internal sealed class Part
    {
        public string Name;
        /// <summary>The index of its parent, which always comes earlier; -1 for none.</summary>
        public int Parent;
        public Sprite Sprite;
        public Vector2 At, Scale = Vector2.One;
        public Vector2? Size, Pivot;
        public float Turn, Alpha = 1;
        public Color Color = Color.White;
        public bool Additive, Active = true;
        public int Order;

        /// <summary>Such a part is invisible until an animation keys its alpha, which then replaces the part's own.</summary>
        public bool IsTransparent => Alpha == 0;

        /// <summary>The lower left and upper right corners of a picture of this part, relative to the pivot.</summary>
        public (Vector2 Min, Vector2 Max) Bounds(Sprite sprite)
        {
            var size = Size ?? sprite.Size;
            var min = -size * (Pivot ?? sprite.Pivot);
            return (min, min + size);
        }
    }

    internal sealed class Animation
    {
        public Clip Clip;
        public float Blend;
        /// <summary>The index of the part that each of the clip's tracks moves.</summary>
        public int[] Parts;
    }

    readonly Dictionary<string, Sprite[]> skins = [];

    internal Part[] Parts { get; private set; }

    /// <summary>The indexes of the parts in drawing order.</summary>
    internal int[] Order { get; private set; }

    internal Dictionary<string, Animation> Animations { get; } = [];

    public Vector2 Size { get; private set; }

    public IReadOnlyCollection<string> AnimationNames => Animations.Keys;

    public bool Has(string animation) => Animations.ContainsKey(animation);

    /// <summary>The length of an animation in seconds; 0 when there is none of that name.</summary>
    public float LengthOf(string animation) => Animations.TryGetValue(animation, out var found) ? found.Clip.Length : 0;

    /// <summary>Whether an animation is written as a loop.</summary>
    public bool Loops(string animation) =>
        Animations.TryGetValue(animation, out var found) && found.Clip.Wrap is Wrap.Loop or Wrap.PingPong;

    /// <summary>The picture of every part in a skin; null for their own or when there is no such skin.</summary>
    internal Sprite[] Skin(string name) => skins.GetValueOrDefault(name ?? "");

    public static SkeletonData Read(Node node, ILinks links)
    {
        var parts = new List<Part>();
        var model = node["like"] is { } like ? links.Require<SkeletonData>("skeleton", like, node) : null;
        parts.AddRange(model?.Parts ?? []);
        ReadParts(node, -1, parts, links);
        if (parts.Count == 0)
            throw node.Error("a skeleton needs a part");
        var data = new SkeletonData
        {
            Name = node.Text("name"),
            Parts = [.. parts],
            Order = [.. Enumerable.Range(0, parts.Count).OrderBy(i => parts[i].Order)],
        };
        foreach (var (name, animation) in model?.Animations ?? [])
            data.Animations[name] = animation;
        data.Size = node.Vector2("size", new SkeletonPose(data).Extent());
        foreach (var child in node.Children)
        {
            switch (child.Name)
            {
                case "part":
                    break;
                case "skin":
                    data.ReadSkin(child, links);
                    break;
                case "animation":
                    data.ReadAnimation(child, links, node.Float("blend"));
                    break;
                default:
                    throw child.Error($"a skeleton has part, skin and animation, no {child.Name}");
            }
        }
        return data;
    }

    static void ReadParts(Node node, int above, List<Part> parts, ILinks links)
    {
        foreach (var child in node.Children)
        {
            if (child.Name != "part")
                continue;
            var part = new Part { Name = child["name"] ?? throw child.Error("a part needs a name"), Parent = above };
            if (parts.Exists(p => p.Name == part.Name))
                throw child.Error($"there are two parts named '{part.Name}'");
            foreach (var (key, _) in child.Attributes)
                Set(part, child, key, links);
            parts.Add(part);
            ReadParts(child, parts.Count - 1, parts, links);
        }
    }

    static void Set(Part part, Node node, string key, ILinks links)
    {
        switch (key)
        {
            case "name": break;
            case "sprite": part.Sprite = FindSprite(node, links); break;
            case "at": part.At = node.Vector2(key, default); break;
            case "scale": part.Scale = node.Vector2(key, default); break;
            case "size": part.Size = node.Vector2(key, default); break;
            case "pivot": part.Pivot = node.Vector2(key, default); break;
            case "turn": part.Turn = node.Float(key); break;
            case "alpha": part.Alpha = node.Float(key); break;
            case "color": part.Color = node.Color(key, default); break;
            case "additive": part.Additive = node.Bool(key); break;
            case "active": part.Active = node.Bool(key); break;
            case "order": part.Order = node.Int(key); break;
            default: throw node.Error($"a part has no '{key}' to set");
        }
    }

    static Sprite FindSprite(Node node, ILinks links) => links.Require<Sprite>("sprite", node["sprite"], node);

    void ReadSkin(Node node, ILinks links)
    {
        var sprites = Array.ConvertAll(Parts, p => p.Sprite);
        foreach (var child in node.Children)
            sprites[PartOf(child, "name")] = child["sprite"] == "" ? null : FindSprite(child, links);
        skins[node["name"] ?? throw node.Error("a skin needs a name")] = sprites;
    }

    void ReadAnimation(Node node, ILinks links, float blend)
    {
        foreach (var child in node.Children)
            if (child["path"] != null)
                PartOf(child, "path");
        if (node["name"] == null)
            throw node.Error("an animation needs a name");
        var clip = ClipReader.Read(node, links, "blend");
        if (Array.Exists(clip.Tracks, t => t.Kind == TrackKind.Fill))
            throw node.Error("parts of a skeleton have no 'fill'");
        Animations[clip.Name] = new Animation
        {
            Clip = clip,
            Blend = node.Float("blend", blend),
            Parts = Array.ConvertAll(clip.Tracks, t => t.Path.Length == 0 ? 0 : Array.FindIndex(Parts, p => p.Name == t.Path)),
        };
    }

    int PartOf(Node node, string attribute)
    {
        var index = Array.FindIndex(Parts, p => p.Name == node[attribute]);
        return index >= 0 ? index : throw node.Wrong(attribute, "a part: " + string.Join(", ", Parts.Select(p => p.Name)));
    }
}
