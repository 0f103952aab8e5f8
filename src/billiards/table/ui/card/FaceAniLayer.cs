using System.Numerics;

namespace Billiards;

/// <summary>Holds the props that are in the air; several may fly at once.</summary>
public class FaceAniLayer : Script
{
    /// <summary>Added to the sorting orders of every prop.</summary>
    public int BaseOrder { get; set; }

    public void ShowFaceAni(int iFaceID, Vector3 posBegin, Vector3 posEnd)
    {
        var prop = TableUi.Attach<EB_FaceAni>(TableUi.Template("a_game_ani_face").Copy(), $"ani_face_{iFaceID}", Object);
        CommonMethod.AjustOrder(prop.Object, BaseOrder);
        prop.SetAniInfo(iFaceID, posBegin, posEnd);
    }

    public void ClearAllAni() => Object.RemoveAllChildren<EB_FaceAni>();
}
