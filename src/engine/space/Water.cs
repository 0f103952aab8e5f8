using System.Numerics;

namespace Engine;

/// <summary>
/// A level sheet of moving water in the object's x and z, as large as its size. It is shallow and foams around its shores.
/// Its material may set _DepthGradientShallow, _DepthGradientDeep, _FoamColor, _HorizonColor, _DeepAt (distance from the shore),
/// _WaveSize and _Flow (units a second along x).
/// </summary>
public sealed class Water : SolidGraphic
{
    public const int MostShores = 12;

    /// <summary>Circles of land that melt into one coast: x, z and radius of each, in the object's space.</summary>
    public List<Vector3> Shores { get; set; } = [];

    internal override OpaquePass Pass => OpaquePass.Water;

    protected internal override void Draw(Painter painter)
    {
        var solid = new Solid { Kind = SolidKind.Water, World = painter.Matrix, Color = Color, Material = Material };
        var shores = Math.Min(Shores.Count, MostShores);
        var vectors = painter.Vectors(ref solid, 1 + shores);
        vectors[0] = new Vector4(Object.Size / 2, shores, 0);
        for (var i = 0; i < shores; i++)
            vectors[1 + i] = new Vector4(Shores[i], 0);
        painter.AddToWorld(solid);
    }
}
