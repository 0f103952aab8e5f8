using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Game.SCommon.Msg;

/// <summary>
/// The common beginning of all slot games' start requests. Such a request asks for a spin, or for the next board of a cascade.
/// </summary>
public abstract class SlotStartRequest : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
}
