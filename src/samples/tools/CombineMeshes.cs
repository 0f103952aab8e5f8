using System.Numerics;

namespace Sample;

/// <summary>Merges the listed figures, and their materials' maps, into one on its own object.</summary>
public class CombineMeshes : Script
{
    public List<SceneObject> objCombines = [];

    protected override void OnStart()
    {
        Object.Add<Figure>().Data = FigureData.Merge(objCombines.ConvertAll(listed => listed.Get<Figure>()));
        objCombines.ForEach(listed => listed.Active = false);
        Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI);
    }
}
