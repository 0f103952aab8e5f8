/*
 * Defines the candy game's messages: a start request, and board and entry notices that repackage
 * their fields as the shared CascadeRound.
 */
using ProjectBase.Game.SCommon.Msg;

namespace Game_Logic.Zestorine.Msg;

public sealed class ZQ_FactoryMessage : SlotGameMessages;

public partial class GameStartReq : SlotStartRequest;

public partial class GameInfoNoticeDef : CascadeBoardNotice
{
    public long lSpinWin;
    public int iRoundMultiple, iSpinMultiple;
    public long lScatterWin;

    /// <summary>
    /// The arguments are positional, so the two int multipliers could be swapped without a compile
    /// error.
    /// </summary>
    public override CascadeRound Round => new(szResult, szPosItems, iRoundNum, lRoundWin, iRoundMultiple, lSpinWin, iSpinMultiple);
    public override long ScatterWin => lScatterWin;
}

public partial class BaseInfoNoticeDef : CascadeEntryNotice
{
    public long lSpinWin;
    public int iRoundMultiple, iSpinMultiple;

    public override CascadeRound Round => new(szResult, szPosItems, iRoundNum, lRoundWin, iRoundMultiple, lSpinWin, iSpinMultiple);
}
