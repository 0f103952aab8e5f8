using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_GlobalParams : S_GlobalParams
{
    /// <summary>The key of the connection to the activity's own web service.</summary>
    public const string ms_strHttpKey = "Slot_Active";

    public override void SyncData(string strSceneName) => TakeLoginRecord();

    /// <summary>Shows or hides an object that may be missing.</summary>
    public static void SetActive(SceneObject obj, bool bActive)
    {
        if (obj != null && obj.Active != bActive)
            obj.Active = bActive;
    }
}
