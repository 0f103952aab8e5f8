using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Servers.Slot;

/// <summary>How the start request of every slot game begins.</summary>
public partial class StartRequestHead : WireRecord
{
    public MsgHeadDef msgHeadInfo = new();
    public int iGameType, iUnitBet, iBetNum, iLineNum;
}
