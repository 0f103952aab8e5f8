/*
 * Draws landing symbols and wins over the board's static icons. Scatters and wilds get animated
 * copies as they land, which are handed to the cell's icon so that ClearIcon can remove them.
 * CheckPlayLine opens the win display with all flagged cells of the board, and ShowLine replaces
 * them with the cells it is given. m_listLineSymbol holds the animated winners, which
 * ClearLineAndLineSymbol hides before it brings the static icons back.
 */
using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>Landing scatters and wilds, and winning symbols in their frames.</summary>
public partial class DVNL_EffectPanel
{
    const float FiveOfAKindSeconds = 3, NoWinSeconds = 0.5f;

    /// <summary>From so many total bets on, a win has the richer sound.</summary>
    const int MidWinBets = 2;

    /// <summary>Marks copies of the line frame, so that the pool can find them by type.</summary>
    sealed class LineFrame : Script;

    readonly List<Skeleton> m_listLineSymbol = [];

    /// <summary>On the last reel a scatter plays its landing animation only when the board wins free spins from the main game.</summary>
    public void PlayScatterAppear(int iResultIndex)
    {
        var scatter = Put(Scatter, iResultIndex);
        if (iResultIndex / Rows < Columns - 1 || (!Player.IsFreeGame && IsGetFreeGame()))
        {
            scatter.ShowThenLoop("smart", "idle");
            PlaySound(dvnl_scatter_appear);
        }
        else
            scatter.Set("idle", true);
        var frame = Put(ScatterFrame, iResultIndex);
        frame.ShowThenLoop("smart", "idle");
        Player.IconOf(iResultIndex).AddImgScatter(scatter, frame);
    }

    public void PlayWildAppear(int iResultIndex)
    {
        var wild = Put(Wild, iResultIndex);
        wild.Set("smart");
        Player.IconOf(iResultIndex).AddImgWild(wild);
    }

    void CheckPlayLine()
    {
        if (Player.m_lAllWin > 0)
        {
            PlaySound(WinSound());
            SlotUi.Post(ROUNDWIN);
            PlayLineSymbol(Player.m_szPosFlags);
            PlaySound(dvnl_linewin);
            PlayAllLinesOnce();
        }
        // Stands outside the test above: a main game spin posts this even when it has won nothing.
        if (!Player.IsFreeGame)
            SlotUi.Post(MAINGAMESPINWIN);
        CheckFiveOfKind(m_objFiveOfAKind, FiveOfAKindSeconds, NoWinSeconds);
    }

    DVNL_SoundClip WinSound()
    {
        var high = Rule.m_listNewPrizeLines.Exists(line => (DVNL_IconId)line.iItemId is >= DVNL_IconId.DVNL_H1 and <= DVNL_IconId.DVNL_H3);
        // With a total bet of 100, a win of 200 gets the mid sound and 199 the small one.
        if (Player.m_lAllWin >= MidWinBets * Player.GetTotalBet())
            return high ? dvnl_midwin_0 : dvnl_midwin;
        return high ? dvnl_smallwin_0 : dvnl_smallwin;
    }

    protected override void ShowLine(int[] cellFlags)
    {
        // The former frames and symbols must go first, or they would stay lit next to the new
        // ones.
        ClearLineAndLineSymbol();
        PlayLineSymbol(cellFlags);
    }

    /// <summary>Animates and frames the winning symbols, except scatters.</summary>
    void PlayLineSymbol(int[] szLine)
    {
        for (var cell = 0; cell < CellCount; cell++)
        {
            var symbol = Player.m_szResult[cell];
            var icon = Player.IconOf(cell);
            // A cell wins only with a flag of 1. Scatters pay in a step of their own,
            // PlayScatterPay.
            if (szLine[cell] != 1 || symbol == Scatter)
                continue;
            Put<LineFrame>(m_objLine, cell);
            icon.Object.Active = false;
            // A cell whose icon holds a wild reuses that copy; another would lie on top of it.
            var winner = icon.MBImgWild ? icon.MSpiImgWild : Put(symbol, cell);
            winner.Object.Active = true;
            winner.Set("pay", true);
            m_listLineSymbol.Add(winner);
        }
    }

    void ClearLineAndLineSymbol()
    {
        Pool.ClearList(m_objLine);
        foreach (var winner in m_listLineSymbol)
            winner.Object.Active = false;
        m_listLineSymbol.Clear();
        for (var cell = 0; cell < CellCount; cell++)
        {
            // A scatter cell is left as it is, since its animated copy goes on playing.
            if (Player.m_szResult[cell] == Scatter)
                continue;
            var icon = Player.IconOf(cell);
            SlotUi.Show(false, icon.MSpiImgWild);
            icon.Object.Active = true;
        }
    }

    /// <summary>Shows the scatters above everything else for this many seconds.</summary>
    void PlayScatterPay(float seconds)
    {
        ShowScatterNight(true);
        foreach (var scatter in Pool.GetList<Skeleton>(m_dicSymbol[Scatter].Object) ?? [])
        {
            scatter.Object.SetParent(m_objNetLateNode);
            scatter.Set("pay", true);
        }
        Later(seconds, EndScatterPay);
    }

    /// <summary>
    /// Undoes both the night and the move to the upper layer. ClearAllEffect calls it too, so it
    /// has to cope with a board on which no scatter has paid; a missing list counts as empty.
    /// </summary>
    void EndScatterPay()
    {
        ShowScatterNight(false);
        foreach (var scatter in Pool.GetList<Skeleton>(m_dicSymbol[Scatter].Object) ?? [])
        {
            SlotUi.ResetPose(scatter);
            scatter.Object.SetParent(m_objScatterNode);
        }
    }
    void ShowScatterNight(bool shown)
    {
        foreach (var layer in m_objScatterNight)
            layer.Active = shown;
    }
}
