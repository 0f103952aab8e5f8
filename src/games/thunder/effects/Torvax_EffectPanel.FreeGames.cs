/*
 * Leads from the paying scatters into the free games by a chain of timed steps, each of which
 * hands the next one to SetNextDo. The chain shows the banner, confirms it, covers the screen,
 * changes the area and ends in CheckPlayYouWin. InitFreeGames has to load the effects first, as
 * the steps switch these loaded objects on and off.
 */
namespace Thunder;

/// <summary>
/// The start of free games: the scatters pay, the god calls the storm, and clouds cover the board. Also the award of further ones.
/// </summary>
public partial class Torvax_EffectPanel
{
    /// <summary>The scatters play their animation twice.</summary>
    const float ScatterRoundSeconds = 1.5f;
    const float BannerWaitSeconds = 4, ConfirmSeconds = 1;

    /// <summary>Seconds until a transition covers the screen, and from there until the one into the storm is over.</summary>
    const float CoverSeconds = 1.2f, UncoverSeconds = 1.3f;

    public SceneObject m_objGetFreeAgainNode;

    SceneObject m_objChangeToFreeGame, m_objChangeToMainGame;
    Torvax_Eff_GetFree m_getFree;
    Torvax_Eff_GetFreeAgain m_getFreeAgain;
    Torvax_Eff_YouWin m_youWin;

    /// <summary>
    /// Two rounds of 1.5 seconds give 3, as long as the two plays that PlayScatterPay asks of each
    /// scatter.
    /// </summary>
    protected override float ScatterPaySeconds => 2 * ScatterRoundSeconds;
    protected override SceneObject MoreGamesBanner => m_getFreeAgain.Object;

    protected override void PlayGetFreeAgain()
    {
        PlaySound(Torvax_SoundClip.torvax_free_again);
        base.PlayGetFreeAgain();
    }

    protected override void OnMoreGamesLeave()
    {
        PlayTorvaxDownLight();
        m_getFreeAgain.PlayAnimDisAppear();
    }

    protected override void OnMoreGamesCounted()
    {
        SlotUi.Post(RefrashFreeTimes);
        PlaySound(Torvax_SoundClip.torvax_fall_bling);
    }

    void InitFreeGames()
    {
        m_objChangeToFreeGame = Load("Torvax_Eff_BaseToFree", m_objTransitionNode);
        m_objChangeToMainGame = Load("Torvax_Eff_FreeToBase", m_objTransitionNode);
        m_getFree = Load("Torvax_Eff_GetFree", m_objGetFreeNode).Get<Torvax_Eff_GetFree>();
        m_getFreeAgain = Load("Torvax_Eff_GetFreeAgain", m_objGetFreeAgainNode).Get<Torvax_Eff_GetFreeAgain>();
        m_youWin = Load("Torvax_Eff_YouWin", m_objYouWinNode).Get<Torvax_Eff_YouWin>();
        m_getFree.SetClick(ClickGetFree);
        m_youWin.SetClick(ClickYouWin);
    }

    protected override void PlayScatterPay()
    {
        foreach (var scatter in Scatters)
            PlayRigmo(scatter, "scatter", false, "scatter", false, ScatterRoundSeconds, "idle", true, ScatterRoundSeconds);
        PlaySound(Torvax_SoundClip.torvax_scatter_pay);
        PlayTorvaxHoldLight();
        // The scatters can also pay during free games, when the eagle's area is hidden, so he is
        // startled only in the main game.
        if (!Player.IsFreeGame)
            SlotUi.Post(PlayEagleBigShock);
    }

    protected override void PlayGetFree()
    {
        PlaySound(Torvax_SoundClip.torvax_free_enter);
        m_getFree.Object.Active = true;
        m_getFree.PlaySpiTorvaxIdle();
        m_getFree.SetAllowClick();
        PlayTorvaxAsSphere();
        // Without a click the chain goes on by itself after 4 seconds, and ends 1 + 1.2 + 1.3 =
        // 3.5 seconds later. A click calls the same step early.
        SetNextDo(PlayOnGetFreeTorvax, BannerWaitSeconds);
    }

    void ClickGetFree()
    {
        PlayOnGetFreeTorvax();
        PlaySound(Torvax_SoundClip.torvax_free_enter_btn);
    }

    void PlayOnGetFreeTorvax()
    {
        // The banner stops taking clicks before the confirmation is timed, so that another click
        // does not begin this step again.
        m_getFree.SetUnAllowClick();
        m_getFree.PlaySpiTorvax();
        SetNextDo(PlayChangeToFreeGame, ConfirmSeconds);
    }

    void PlayChangeToFreeGame()
    {
        PlaySound(Torvax_SoundClip.torvax_trans_enter);
        m_objChangeToFreeGame.Active = true;
        SetNextDo(PlayChangeToFreeGameUI, CoverSeconds);
    }

    void PlayChangeToFreeGameUI()
    {
        // The transition covers the screen by now, so the change of area and the banner's removal
        // are not seen.
        SlotUi.Post(PlayChangeGameTypeUI, FreeGame);
        m_getFree.Object.Active = false;
        PlayTorvaxAsSphereReset();
        PlayTorvaxIdle();
        SetNextDo(PlayChangeToFreeGameEnd, UncoverSeconds);
    }

    void PlayChangeToFreeGameEnd()
    {
        SlotUi.Post(PlayAnimFreeGameBgLighting);
        // The transition object is switched off only after 1.2 + 1.3 = 2.5 seconds, once it has
        // uncovered the new area.
        m_objChangeToFreeGame.Active = false;
        CheckPlayYouWin();
    }
}
