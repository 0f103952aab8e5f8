namespace Characters;

/// <summary>The board, the player's characters, and their help: a paid spin that keeps the orbs of the board before.</summary>
public class WQ_PlayerNode : OrbPlayerNode
{
    /// <summary>1 when the help may be offered after this spin, and 1 from its acceptance until its first board has landed.</summary>
    public int m_iAllowUseModelHelp, m_iUseModelHelp;

    public readonly WQ_ModelData m_modelData = new();

    public static WQ_PlayerNode Current => GDUtil.MyPlay<WQ_PlayerNode>();

    public bool GetIfUseModelHelp() => m_iUseModelHelp != 0;

    public int GetModelEquipId() => m_modelData.m_iEquipId;

    /// <summary>True when the symbol on this cell was removed. A help spin removes the scatters too.</summary>
    public override bool WasRemoved(int cell) =>
        GetIfUseModelHelp() ? m_szLastRoundPosFlags[cell] == 1 : base.WasRemoved(cell);

    public void UseModelHelpFixData()
    {
        m_iUseModelHelp = 1;
        UseModelHelpFixData_Disk();
    }

    /// <summary>Flags everything but the orbs for removal.</summary>
    public void UseModelHelpFixData_Disk()
    {
        for (var cell = 0; cell < CellCount; cell++)
            m_szPosFlags[cell] = m_szResult[cell] == Orb ? 0 : 1;
        NoteLastRound();
    }

    /// <summary>Cancels the help when the player can't pay for it. The next spin is an ordinary one.</summary>
    public void DropModelHelp()
    {
        m_iUseModelHelp = 0;
        Array.Clear(m_szPosFlags);
        NoteLastRound();
    }
}
