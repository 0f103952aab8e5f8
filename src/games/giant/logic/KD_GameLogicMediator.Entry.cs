/*
 * Decides what the player sees first and when the reels give way to something else. InitGame runs
 * straight from the entry notice, or from StopCG once an opening video has ended. It readies the
 * panels and lets CheckContinuGame restore what Player holds of an unfinished game. isPlaying ties
 * the rest together: it is set here for a game to resume, and while it is true neither the video
 * on demand nor the treasure hunt may begin.
 */
using static S_GameDefine;

namespace Giant;

/// <summary>
/// The first showing of the game, the offer to go on with an unfinished one, and what takes the game's place for a while.
/// </summary>
public partial class KD_GameLogicMediator
{
    void InitGame()
    {
        Slot_Base_LoadingPanel.GetInstance().ShowUI(false);
        SlotUi.Show(false, m_cgPanel);
        SlotUi.Show(true, m_topPanel, m_mainPanel, m_bottomPanel, m_effectPanel, m_modelPanel, m_modelContain, m_environment);
        m_topPanel.InitPanel();
        m_mainPanel.InitPanel();
        m_bottomPanel.InitPanel();
        m_effectPanel.InitPanel();
        m_modelPanel.InitPanel(m_modelContain.GetModelCamera());
        m_modelContain.InitContain();
        m_rulePanel.InitPanel();
        // Works on the effect panel, the bottom panel and the giant, so it must come after their
        // InitPanel and InitContain.
        CheckContinuGame();
        m_bullPanel.InitPanel();
        m_settingPanel.InitPanel();
        m_shopChannelPanel.InitPanel();
        EnterRoom();
    }

    void CheckContinuGame()
    {
        // A pending choice of free games outranks both flags. With five free games left and a bag
        // open, both are true: the offer is for the free games, yet the giant still resumes his
        // struggle below.
        var hasBag = Player.m_iSpecialBagType != 0 && !Player.MustChooseFreeGame;
        var hasFreeGames = Player.iFreeTimes > 0 && !Player.MustChooseFreeGame;
        isPlaying = Player.MustChooseFreeGame || hasFreeGames || hasBag;

        if (Player.MustChooseFreeGame)
            OfferResume(S_GameText.Line3, ContinueSelectFreeGame);
        else if (hasFreeGames)
            OfferResume(S_GameText.Line2, ClickContinueFreeGame);
        else if (hasBag)
            OfferResume(S_GameText.Line3, ContinuMainGame);

        if (hasFreeGames)
            ShowFreeGame();
        else
            ChangeGameType(MainGame);

        if (hasBag)
        {
            m_effectPanel.ContinueSilk();
            m_modelContain.ContinueSilk();
        }
        else
            m_modelContain.PlayAnim(CharacterAnimState.kd_anim_showup);
    }

    void ContinueSelectFreeGame() => m_effectPanel.m_getFree.PlayGetFree();

    void ContinuMainGame()
    {
        // Money equal to the bet is enough. With less, isPlaying falls back to false, or the video
        // and the treasure hunt would stay barred.
        if (Player.iMoney >= Player.m_lTotalBet)
        {
            SlotUi.Post(SPIN, 1);
            return;
        }
        isPlaying = false;
        SpinChecks.ShowShortOfMoney();
        OfferOnlySpin();
    }

    /// <summary>Hidden panels stand still, so the video must not begin in the middle of a spin.</summary>
    void ClickPlayCG(bool bPlay)
    {
        if (bPlay && isPlaying)
        {
            m_rulePanel.ShowUI(false);
            ShowTopTip();
            return;
        }
        SlotUi.Show(bPlay, m_cgPanel);
        SlotUi.Show(!bPlay, m_topPanel, m_mainPanel, m_bottomPanel, m_effectPanel, m_modelPanel, m_rulePanel);
        SlotUi.Show(!bPlay, m_modelContain.GetModelCamera());
        if (!bPlay)
        {
            GiantSounds.Resume();
            return;
        }
        Sounds.StopBackGroundMusic();
        Sounds.StopAllEffectSound();
        m_cgPanel.ClickPlayCG();
    }

    /// <param name="ending">Whether the player asked for the video, and whether he skipped it.</param>
    void StopCG(bool[] ending)
    {
        OpeningVideo.ReportEnd(skipped: ending[1]);
        // An automatic video ran before InitGame, so the game must still be set up; one asked for
        // only needs the panels back.
        if (ending[0])
            ClickPlayCG(false);
        else
            InitGame();
    }

    public override void HandleVokrEnter()
    {
        if (isPlaying)
            return;
        base.HandleVokrEnter();
        SlotUi.Show(false, m_mainPanel, m_effectPanel, m_modelContain, m_environment);
    }

    public override void ExitWaBao()
    {
        base.ExitWaBao();
        SlotUi.Show(true, m_mainPanel, m_effectPanel, m_modelContain, m_environment);
        // HandleVokrEnter lets nobody in while isPlaying, so the music to return to is the main
        // game's.
        GiantSounds.PlayMusic(MainGame);
        m_modelContain.ComeBack();
    }
}
