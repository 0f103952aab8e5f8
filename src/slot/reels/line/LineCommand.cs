using ProjectBase.Game.SCommon.Logic;
using ProjectBase.Game.SCommon.Msg;

namespace Slot_Base;

/// <summary>
/// The common part of the line slots' commands. They accept one message for entering the game, and then one result for each request.
/// </summary>
public abstract class LineCommand : Slot_Active_LogicCommand
{
    const int MainGame = 0, FreeGame = 1;

    bool hasEntered;

    protected bool AwaitsResult => hasEntered && myPlay.AwaitsAnswer;

    protected bool CanEnter(BaseInfoBase info) =>
        !hasEntered && info is { iGameType: MainGame or FreeGame, iUnitBet: > 0, iBetNum: > 0, iLineNum: > 0, iFreeTimes: >= 0 };

    protected void TakeEntry(BaseInfoBase info)
    {
        hasEntered = true;
        SetBaseInfoBase(info);
        myPlay.m_lTotalBet = myPlay.GetTotalBet();
        S_HistoryBigWin.ReadHistoryInfo(myPlay.iUserID);
    }
}
