using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Servers.Slot;

/// <summary>How the start request of every slot game begins.</summary>
public partial class StartRequestHead : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
}
