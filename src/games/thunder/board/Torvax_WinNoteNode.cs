namespace Thunder;

/// <summary>The win notes under the eagle, who looks down at them when a paid spin has brought many.</summary>
public class Torvax_WinNoteNode : WinNoteList
{
    public SceneObject m_objDiMain, m_objDiFree;

    /// <summary>The background of the list and of its rows.</summary>
    public void ChangeNoteDi(int iGameType)
    {
        m_objDiMain.Active = iGameType == MainGame;
        m_objDiFree.Active = iGameType != MainGame;
        foreach (Torvax_LineWinNote row in m_listNote)
            row.SetDi(iGameType);
    }

    /// <summary>
    /// Sorts the last result's wins by the cells that they hold: the one with the earlier cell comes first. The summary keeps its place.
    /// The game does not need this order.
    /// </summary>
    public static void SetLineOrder()
    {
        var lines = Slot_Base_GameRule.GetInstance().m_listNewPrizeLines;
        for (var i = 0; i < lines.Count; i++)
            for (var later = i + 1; later < lines.Count && lines[i].iItemId != Slot_Base_PrizeLine.Summary; later++)
                if (IsBefore(lines[later].szPosFlags, lines[i].szPosFlags))
                    (lines[i], lines[later]) = (lines[later], lines[i]);
    }

    static bool IsBefore(int[] flags, int[] others)
    {
        var cell = flags.AsSpan().CommonPrefixLength(others);
        return cell < flags.Length && flags[cell] > 0;
    }

    protected override void OnManyNotes() => SlotUi.Post(PlayEagleLookDown);
}
