/*
 * Shows the summary card after the last free spin and passes control on in every other case.
 * CheckYouWin starts the chain: the total counts up, PlayYouWinNumEnd lets it stand,
 * PlayExitYouWin closes the card, and PlayYouWinEnd returns to the main game. Delayed steps go
 * through the panel's SetNextDo. When the card was shown, the chain leaves through
 * CheckPlayCollectCoin instead of CheckYouWinEnd.
 */
using static Giant.KD_GameDefine.FuseAnimState;
using static Slot_Base.Slot_Base_EffectPanel;

namespace Giant;

/// <summary>The card that sums up a free game.</summary>
public class KD_YouWin : Script
{
    const float CountSeconds = 7.9f, SkipBegin = 3, StaySeconds = 5, ExitSeconds = 0.5f;
    const int MostSpinsAtFullSize = 99;

    public KD_EffectPanel m_effectPanel;
    public StateMachine m_atorYouWin;
    public Button m_btnCloseYouWin;
    public Text m_textYouWin, m_textTimes;

    /// <summary>The coins that fly while the win is counted.</summary>
    public SceneObject m_objCoins;

    /// <summary>True from when the total could be read until the card begins to close.</summary>
    bool canClose;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    public void InitYouWin() => m_btnCloseYouWin.Click.Add(ClickCloseYouWin);

    public void CheckYouWin()
    {
        if (Player.IsLastFreeSpin)
            PlayYouWin();
        else
            m_effectPanel.CheckYouWinEnd();
    }

    void PlayYouWin()
    {
        GiantSounds.StopMusic();
        PlaySound(SoundClip.kd_free_end);
        // Hidden until AllowClose, so a press during the count cannot close the card.
        m_btnCloseYouWin.Object.Active = false;
        m_atorYouWin.Object.Active = true;
        m_objCoins.Active = Player.iFreeTotalWin > 0;
        Report(BigWinReport.Shown);
        m_textTimes.Text = $"{Player.iFreeTotalRound}";
        SetFreeNumScale();
        var total = Player.iFreeTotalWin;
        m_effectPanel.Run(m_effectPanel.LoopNumber(0, total, CountSeconds, m_textYouWin, PlayYouWinNumEnd, 0, SkipBegin, CountSeconds));
    }

    void SetFreeNumScale()
    {
        // With 99 spins the text keeps scale 1; from 100 on it is placed at scale 0.8 and 3 units
        // off in height.
        if (Player.iFreeTotalRound > MostSpinsAtFullSize)
            SlotUi.Place(m_textTimes.Object, new Vector2(-99, -21), 0.8f);
        else
            SlotUi.Place(m_textTimes.Object, new Vector2(-99, -24), 1);
    }

    void PlayYouWinNumEnd(bool bSkip)
    {
        Report(bSkip ? BigWinReport.Skipped : BigWinReport.Watched);
        var hasWon = Player.iFreeTotalWin > 0;
        if (hasWon)
            PlaySound(SoundClip.kd_free_end_stop);
        m_atorYouWin.Play(hasWon ? kd_anim_youwin_3 : kd_anim_youwin_3_2);
        // The button works only after TotalStandSeconds; without a press the card closes by itself
        // after StaySeconds.
        Later(TotalStandSeconds, AllowClose);
        m_effectPanel.SetNextDo(PlayExitYouWin, StaySeconds);
    }

    void AllowClose() => m_btnCloseYouWin.Object.Active = canClose = true;

    void ClickCloseYouWin()
    {
        if (canClose)
            PlayExitYouWin();
    }

    void PlayExitYouWin()
    {
        // Reached by a press or by the timer. Cancelling AllowClose keeps a late call from
        // enabling the button on a closing card, and clearing canClose makes a second press do
        // nothing.
        Cancel(AllowClose);
        canClose = false;
        m_atorYouWin.Play(kd_anim_youwin_2);
        m_effectPanel.SetNextDo(PlayYouWinEnd, ExitSeconds);
    }

    /// <summary>The card's sounds stop first, or the river and the coins would be silenced with them.</summary>
    void PlayYouWinEnd()
    {
        SlotUi.Sounds.StopAllEffectSound();
        SlotUi.Post(ChangeToMainGame);
        m_atorYouWin.Object.Active = false;
        m_textYouWin.Text = "";
        m_effectPanel.CheckPlayCollectCoin();
    }
}
