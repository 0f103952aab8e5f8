using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// For cascade games that list the wins of a spin beside the board. The list is hidden with the board during the treasure hunt.
/// </summary>
public abstract class OrbMediator : CascadeMediator
{
    protected abstract WinNoteList Notes { get; }

    public override void CheckContinueGame()
    {
        base.CheckContinueGame();
        if (Player.m_lSpinWin > 0)
            Notes.ReconnetWinNote();
    }

    public override void RoundWin()
    {
        base.RoundWin();
        if (Player.m_lRoundWin > 0)
            Notes.PlayWinNote();
    }

    public override void HandleVokrEnter()
    {
        if (Player.pGameStatus != S_GameDefine.S_GameStatus.Idle)
            return;
        base.HandleVokrEnter();
        Board.Object.Active = Effects.Object.Active = false;
    }

    public override void ExitWaBao()
    {
        base.ExitWaBao();
        Board.Object.Active = Effects.Object.Active = true;
        Effects.PlayMusic(MainGame);
    }

    protected override void StartSpin(int requestType)
    {
        base.StartSpin(requestType);
        StartNotes(requestType);
    }

    /// <summary>Clears the list for the new spin. Bounces are counted only in paid spins.</summary>
    protected void StartNotes(int requestType)
    {
        Notes.ClearWinNote();
        if (requestType != SpinRequest.Paid)
            return;
        Notes.SetNoteNumState(true);
        Notes.SetNoteNum(0);
    }
}
