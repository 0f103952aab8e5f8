/*
 * Runs the start of free games as a chain of timed steps, each naming its successor through
 * SetNextDo. PlayGetFree shows the card and locks taps; CloseGetFreeAnimator unlocks them. Either
 * a tap or the 4 second wait then leads to PlayChangeToFreeGame, which starts the cut, swaps the
 * look while the screen is covered, and ends in CheckPlayYouWin. InitFreeGames has to run first,
 * since it loads the cards and wires their taps.
 */
namespace Game_Logic.Zestorine.View.Panel;

/// <summary>
/// The start of free games: the lollipops pay, a card announces the games, and day turns to night. Also the award of further ones.
/// </summary>
public partial class ZQ_EffectPanel
{
    /// <summary>
    /// AwardWaitSeconds also times the summary card. Untapped, the whole sequence takes 0.83 + 4 +
    /// 1.2 + 1.3 = 7.33 seconds.
    /// </summary>
    const float AwardAppearSeconds = 0.83f, AwardWaitSeconds = 4, AwardLeaveSeconds = 0.6f;

    /// <summary>Seconds until the transition covers the screen, and from there until it is over.</summary>
    const float CutCoverSeconds = 1.2f, CutToNightRestSeconds = 1.3f;

    public SceneObject m_objGetFreeAgainNode;

    /// <summary>
    /// One transition object serves both directions; PlayCut picks the clip.
    /// </summary>
    SceneObject m_objFgCut;
    ZQ_Eff_GetFree m_getFree;
    ZQ_Eff_GetFreeAgain m_getFreeAgain;
    ZQ_Eff_YouWin m_youWin;

    protected override float ScatterPaySeconds => 4;
    protected override SceneObject MoreGamesBanner => m_getFreeAgain.Object;

    protected override void OnMoreGamesLeave() => m_getFreeAgain.PlayAnimDisAppear();
    protected override void OnMoreGamesCounted() => SlotUi.Post(REFRESHFREETIMES);

    void InitFreeGames()
    {
        m_objFgCut = Load("ZQ_Eff_FgCut", m_objTransitionNode);
        m_getFree = Load("ZQ_Eff_GetFree", m_objGetFreeNode).Get<ZQ_Eff_GetFree>();
        m_getFreeAgain = Load("ZQ_Eff_GetFreeAgain", m_objGetFreeAgainNode).Get<ZQ_Eff_GetFreeAgain>();
        m_youWin = Load("ZQ_Eff_YouWin", m_objYouWinNode).Get<ZQ_Eff_YouWin>();
        m_getFree.SetClick(ClickGetFree);
        m_youWin.SetClick(ClickYouWin);
    }

    protected override void PlayScatterPay()
    {
        foreach (var scatter in Scatters)
        {
            // The move to the flare node is undone by ClearAllPlay, which puts the scatters back
            // under the scatter node.
            SetScatterNodeOrder(scatter.Object, isPaying: true);
            scatter.Set("pay", true);
        }
        PlaySound(Player.IsFreeGame ? ZQ_SoundClip.zq_extra_scatterpay : ZQ_SoundClip.zq_scatter_pay);
    }

    void SetScatterNodeOrder(SceneObject scatter, bool isPaying) => scatter.SetParent(isPaying ? m_objFlareNode : m_objScatterNode);

    protected override void PlayGetFree()
    {
        m_getFree.SetUnAllowClick();
        // The animator is still off if the last card was closed without a tap.
        m_getFree.OpenGetFreeAnimator();
        m_getFree.Object.Active = true;
        SetNextDo(CloseGetFreeAnimator, AwardAppearSeconds);
    }

    void CloseGetFreeAnimator()
    {
        m_getFree.CloseGetFreeAnimator();
        m_getFree.SetAllowClick();
        SetNextDo(PlayChangeToFreeGame, AwardWaitSeconds);
    }

    void ClickGetFree()
    {
        m_getFree.SetUnAllowClick();
        // CloseGetFreeAnimator switched the animator off, so it has to run again before the
        // disappear state can play.
        m_getFree.OpenGetFreeAnimator();
        m_getFree.PlayAniDisappear();
        PlaySound(ZQ_SoundClip.zq_btn_click);
        SetNextDo(PlayChangeToFreeGame, AwardLeaveSeconds);
    }

    void PlayChangeToFreeGame()
    {
        m_getFree.Object.Active = false;
        PlayCut("zq_anim_to_night");
        SetNextDo(PlayChangeToFreeGameUI, CutCoverSeconds);
    }

    void PlayChangeToFreeGameUI()
    {
        SlotUi.Post(PLAYCHANGEGAMETYPEUI, FreeGame);
        SetNextDo(PlayChangeToFreeGameEnd, CutToNightRestSeconds);
    }

    void PlayChangeToFreeGameEnd()
    {
        m_objFgCut.Active = false;
        CheckPlayYouWin();
    }

    void PlayCut([ContentName("clip")] string state)
    {
        PlaySound(ZQ_SoundClip.zq_transfer_appear);
        // Shown before playing, because an animator starts afresh when shown and would lose the
        // state.
        m_objFgCut.Active = true;
        m_objFgCut.Get<StateMachine>().Play(state);
    }
}
