using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>What the player sees or does, for statistics.</summary>
public partial class GameMobOrPCUserGameStateDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    /// <summary>What happened; the kind of report comes after it.</summary>
    public int iState;
    public int iType, iGameID, iBuffA, iBuffB;
    [My(12)] public string cBuffC, cBuffD;
}

public partial class GameRecordGameStateResDef : WireRecord
{
    public int iRt;
    [My(8)] public int[] iNowState;
}
