using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_GlobalParams : S_GlobalParams
{
    /// <summary>Under this name the activity asks its own web service.</summary>
    public const string ms_strHttpKey = "Slot_Active";
}
