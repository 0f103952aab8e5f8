using System.Numerics;

namespace Engine;

/// <summary>
/// Draws a 3D figure, building or piece of landscape with toon light and an outline. Clips move its joints, which are no scene
/// objects; a child that is named after a joint follows that joint, and carries weapons, trails and effects along.
/// A material may set _BaseColor, _BaseMap, _Brightness, _Contrast, _Saturation, _RimColor, _RimStrength, _Gloss, _Outline and _Emission.
/// </summary>
public sealed class Figure : SolidGraphic
{
    /// <summary>How much the bounding sphere at rest is enlarged: to hold any pose, and for figures without joints.</summary>
    const float PoseReach = 1.7f, RigidReach = 1.05f;

    FigurePose pose;
    bool hasBeenPosed;

    public FigureData Data
    {
        get;
        set
        {
            field = value;
            pose = null;
        }
    }

    /// <summary>Replaces some of the figure's named colours, as in "roof #3366FF, wall #FFFFFF".</summary>
    public string Palette { get; set; } = "";

    /// <summary>Materials that replace the figure's own from the second on; <see cref="Graphic.Material"/> replaces the first.</summary>
    public Material[] FurtherMaterials { get; set; } = [];

    public bool CastsShadow { get; set; } = true;

    /// <summary>Seconds of cross-fade between two clips.</summary>
    public float BlendTime { get; set; } = 0.14f;

    [Runtime]
    public override Material[] Materials
    {
        get => [.. Enumerable.Range(0, Data?.Materials.Length ?? 1).Select(MaterialAt)];
        set
        {
            Material = value.FirstOrDefault();
            FurtherMaterials = [.. value.Skip(1)];
        }
    }

    internal FigurePose Pose => pose ??= new FigurePose(Data.Joints);

    internal override OpaquePass Pass => Color.A < 1 ? OpaquePass.None : OpaquePass.Figures;

    /// <summary>Starts the cross-fade to another clip. A figure that has just appeared has no pose to fade from.</summary>
    internal void BeginBlend()
    {
        if (hasBeenPosed)
            Pose.BeginBlend();
    }

    protected override void OnHide()
    {
        hasBeenPosed = false;
        pose?.Blend(1);
    }

    protected override void OnShow() => CarryChildren();

    protected override void OnFrameEnd()
    {
        hasBeenPosed = true;
        pose?.Blend(BlendTime > 0 ? Time.Delta / BlendTime : 1);
        CarryChildren();
    }

    void CarryChildren()
    {
        if (Data is not { Joints.Length: > 1 })
            return;
        foreach (var child in Object.ChildList)
        {
            var joint = Data.IndexOf(child.Name);
            if (joint < 0)
                continue;
            var skin = Pose.Skin[joint];
            child.LocalPosition = Vector3.Transform(Data.Joints[joint].At, skin);
            if (Matrix4x4.Decompose(skin, out var scale, out var rotation, out _))
            {
                child.LocalScale = scale;
                child.LocalRotation = rotation;
            }
        }
    }

    Material MaterialAt(int slot)
    {
        var own = slot == 0 ? Material : FurtherMaterials.ElementAtOrDefault(slot - 1);
        return own ?? Data?.Materials[slot];
    }

    protected internal override void Draw(Painter painter)
    {
        var color = painter.Tinted(Color);
        if (color.A <= 0 || Data?.MeshWith(Palette ?? "") is not { } mesh)
            return;
        var (centre, radius) = BoundsIn(painter.Matrix);
        var isSeen = painter.Sees(centre, radius);
        if (!isSeen && !(CastsShadow && painter.HasShadowMap))
            return;
        var hasOwnStage = painter.OpenOwnStage(this, centre, radius);
        var solid = new Solid
        {
            Mesh = mesh,
            World = painter.Matrix,
            Color = color,
            HasOutline = RenderQuality.HasOutlines,
            IsOnlyShadow = !isSeen,
        };
        if (Data.Joints.Length > 1)
            WriteSkin(painter.Vectors(ref solid, 3 * Data.Joints.Length));
        else
            solid.World = Pose.Skin[0] * solid.World;
        var sections = Data.Sections;
        for (var slot = 0; slot < sections.Length; slot++)
        {
            solid.Material = MaterialAt(slot);
            solid.Triangles = RenderQuality.HasFineMeshes ? sections[slot].Fine : sections[slot].Coarse;
            solid.ShadowTriangles = CastsShadow ? sections[slot].Coarse : default;
            painter.Add(solid);
        }
        if (hasOwnStage)
            painter.CloseStage();
    }

    /// <summary>The bounding sphere, which follows the first joint below the root.</summary>
    (Vector3 Centre, float Radius) BoundsIn(in Matrix4x4 world)
    {
        var isJointed = Data.Joints.Length > 1;
        var body = Pose.Skin[isJointed ? 1 : 0] * world;
        var (centre, radius) = Data.Bounds;
        return (Vector3.Transform(centre, body), radius * Directions.LargestScale(body) * (isJointed ? PoseReach : RigidReach));
    }

    /// <summary>
    /// The rectangle around the present pose. A vertex lies between the places to which each of its joints alone would move it.
    /// </summary>
    internal Area AreaIn(in Matrix4x4 world)
    {
        var min = world.Translation.AsVector2();
        var max = min;
        var skin = Pose.Skin;
        for (var joint = 0; joint < skin.Length; joint++)
        {
            var (centre, radius) = Data.BoundsOfJoints[joint];
            if (radius < 0)
                continue;
            var moved = skin[joint] * world;
            var middle = Vector3.Transform(centre, moved).AsVector2();
            var reach = new Vector2(radius * Directions.LargestScale(moved));
            min = Vector2.Min(min, middle - reach);
            max = Vector2.Max(max, middle + reach);
        }
        return new Area(min, max);
    }

    void WriteSkin(Span<Vector4> rows)
    {
        var skin = Pose.Skin;
        for (var i = 0; i < skin.Length; i++)
        {
            var columns = Matrix4x4.Transpose(skin[i]);
            rows[3 * i] = columns.X;
            rows[3 * i + 1] = columns.Y;
            rows[3 * i + 2] = columns.Z;
        }
    }
}
