using static S_GameDefine;

namespace Giant;

/// <summary>The light over the reel that still spins in a near win. It frightens the giant.</summary>
public class KD_DelayLight : Script
{
    const float Height = 470;

    public SceneObject m_delayLight;
    bool m_bIsPlayingFear;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    /// <summary>Called when that reel has stopped. Shows the light over the next one if a near win is possible.</summary>
    public void CheckPlayDelayLight(int iColOrder)
    {
        if (!Player.IsNearWinAfter(iColOrder))
            return;
        var next = iColOrder + 1;
        if (next >= KD_TableItem.ms_iMaxColOrder)
        {
            CheckPlayDelayLightEnd();
            return;
        }
        if (!Player.m_bHandStop)
        {
            PlaySound(S_SoundClip.slot_base_nearwin);
            m_delayLight.AnchoredPosition = new Vector2((next - BagColumn) * ReelDistance, Height);
            m_delayLight.Active = true;
        }
        if (m_bIsPlayingFear || Player.IsFreeGame || Player.IsBagOpen)
            return;
        m_bIsPlayingFear = true;
        SlotUi.Post(PlayFear, FearBegins);
    }

    public void CheckPlayDelayLightEnd()
    {
        StopSound(S_SoundClip.slot_base_nearwin);
        m_delayLight.Active = false;
        if (!m_bIsPlayingFear)
            return;
        m_bIsPlayingFear = false;
        SlotUi.Post(PlayFear, KD_GameRule.WinsFreeGames ? FearComesTrue : FearPasses);
    }
}
