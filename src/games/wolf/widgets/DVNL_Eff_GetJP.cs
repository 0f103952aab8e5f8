using static Wolf.DVNL_GameDefine.DVNL_AnimState;

namespace Wolf;

/// <summary>The card of a major or grand jackpot. Over a grand one the wolf looks down, with his claws on its edge.</summary>
public class DVNL_Eff_GetJP : Script
{
    public StateMachine m_aniGetJp;
    public Skeleton m_spiWolf, m_spiWolfClaw;
    public Text m_textJpValue;

    public void PlayGetJp(bool bGetGrand)
    {
        m_aniGetJp.Play(bGetGrand ? nameof(dvnl_anim_grand_appear) : nameof(dvnl_anim_major_appear));
        SlotUi.Show(bGetGrand, m_spiWolf, m_spiWolfClaw);
        if (!bGetGrand)
            return;
        m_spiWolf.ShowThenLoop("look_down_start_down", "look_down_loop_down");
        m_spiWolfClaw.ShowThenLoop("look_down_start_up", "look_down_loop_up");
    }

    public void PlayJpNumBurst(bool bGetGrand)
    {
        m_aniGetJp.Play(bGetGrand ? nameof(dvnl_anim_grand_numburst) : nameof(dvnl_anim_major_numburst));
        if (!bGetGrand)
            return;
        m_spiWolf.ShowThenLoop("look_down_end_down", "idle_down");
        m_spiWolfClaw.ShowThenLoop("look_down_end_up", "idle_up");
    }
}
