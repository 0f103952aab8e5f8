using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>A chest on the board: it rattles when tapped, and opens once the server has said what is in it.</summary>
public class Vokr_Bk : Script
{
    const int Pearl = 5;

    public Skeleton m_spiBk;
    Vokr_BkImg m_bkImg;

    public void NoteBkImg(Vokr_BkImg prize) => m_bkImg = prize;

    public Vokr_BkImg GetBkImg() => m_bkImg;

    public void SetSpiAllowClick(bool bState) => RigmoTool.GetInstance().SetRaycastTarget(m_spiBk, bState);

    public void PlayBkAppear()
    {
        Object.Active = true;
        m_spiBk.RestartThenLoop("cx", "idle");
    }

    /// <summary>
    /// Reports a tap on the chest. The last tapped chest is not stored, so that a player who returns can still open one.
    /// </summary>
    public void ClickBk(int iBkIndex)
    {
        HuntPlayer.m_szClicked[iBkIndex] = 1;
        if (HuntPlayer.m_iOpendNum + 1 < VokrSymbols.Chests && HuntPlayer.m_iBetKeyNum == 1)
        {
            HuntPlayer.m_szOpendPos[iBkIndex] = 1;
            HuntPlayer.WriteVokrBkOpenState(Hunt.m_iId, HuntPlayer.m_szOpendPos);
        }
        PlayBkHuang(iBkIndex);
    }

    public void PlayBkHuang(int iBkIndex) => Restart(m_spiBk, "huang").Completed = _ =>
    {
        if (HuntPlayer.m_iOpenNoticeEd == 1)
        {
            PlayBkHuangEnd(iBkIndex);
            return;
        }
        PlayBkHuangLoop();
        HuntPlayer.m_listOpen.Add(iBkIndex);
    };

    public void PlayBkHuangLoop() => Restart(m_spiBk, "huang_loop", true);

    public void PlayBkHuangEnd(int iBkIndex)
    {
        PlayBkOpen(iBkIndex);
        if (HuntPlayer.m_iGameState == OpeningOneByOne)
            Post(VokrPlayBkHuangEnd, iBkIndex);
    }

    public void PlayBkOpen(int iBkIndex)
    {
        // When several rounds were played at once, the result holds counts of symbols and not the content of single chests.
        var holdsPearl = HuntPlayer.m_iGameState == OpeningOneByOne && HuntPlayer.m_szGameResult[iBkIndex] == Pearl;
        Restart(m_spiBk, holdsPearl ? "open_zhenzhu" : "open").Completed = _ => Object.Active = false;
    }
}
