namespace Characters;

/// <summary>
/// The start of free games: the scatters pay, a banner announces the games, and the character leads into them. Also the award of further
/// ones.
/// </summary>
public partial class WQ_EffectPanel
{
    /// <summary>The scatters play their animation twice.</summary>
    const float ScatterRoundSeconds = 1.5f;
    const float SecondPaySoundDelay = ScatterRoundSeconds + 2, BlingDelay = 0.66f;
    const float BannerSeconds = 1.6f, BannerLeaveSeconds = 0.4f;

    /// <summary>Seconds until the transition covers the screen, and from there until it is over.</summary>
    const float CoverSeconds = 1.2f, UncoverSeconds = 2.3f;

    SceneObject m_objChangeToFreeGame;
    RawImage m_rawimgTranPic;

    /// <summary>Where the character leads into the free games.</summary>
    WQ_Stage m_transitionStage;
    WQ_Eff_GetFree m_getFree;
    WQ_Eff_YouWin m_youWin;

    protected override float ScatterPaySeconds => 2 * ScatterRoundSeconds;
    protected override SceneObject MoreGamesBanner => m_getFree.Object;
    protected override (float Stays, float Leaves, float Counted) MoreGamesTimes => (BannerSeconds, BannerLeaveSeconds, 0);

    protected override void OnMoreGamesLeave() => m_getFree.PlayExit();
    protected override void OnMoreGamesCounted() => SlotUi.Post(RefrashFreeTimes);

    protected override void PlayGetFreeAgain()
    {
        m_getFree.SetFreeGameAgainTimes();
        PlaySound(WQ_SoundClip.pepo_free_again);
        PlaySound(WQ_SoundClip.pepo_fall_bling, BlingDelay);
        base.PlayGetFreeAgain();
    }

    void InitFreeGames()
    {
        var character = Player.GetModelEquipId();
        m_objChangeToFreeGame = Load("WQ_Eff_Transition", m_objTransitionNode);
        m_rawimgTranPic = TransformUtil.getComponent<RawImage>(m_objChangeToFreeGame, "Root/renwu");
        var picture = WQ_ModelRes.GetTranlPanelPic(character) ?? WQ_ModelRes.GetTranlPanelPic(BuiltInCharacter);
        WQ_ModelRes.ShowPicture(m_rawimgTranPic, picture);
        m_transitionStage = m_objChangeToFreeGame.GetBelow<WQ_Stage>(true);
        m_transitionStage.SetModel(character);
        m_getFree = Load("WQ_Eff_GetFree", m_objGetFreeNode).Get<WQ_Eff_GetFree>();
        m_youWin = Load("WQ_Eff_YouWin", m_objYouWinNode).Get<WQ_Eff_YouWin>();
        m_youWin.InitEff(character);
        m_youWin.SetClick(ClickYouWin);
    }

    protected override void PlayScatterPay()
    {
        foreach (var scatter in Scatters)
            PlayRigmo(scatter, "pay", false, "pay", false, ScatterRoundSeconds, "idle", true, ScatterRoundSeconds);
        PlaySound(WQ_SoundClip.pepo_scatter_pay);
        PlaySound(WQ_SoundClip.pepo_scatter_pay, SecondPaySoundDelay);
        m_mainModel.ScatterPlayPayCallModel();
    }

    protected override void PlayGetFree()
    {
        m_getFree.SetFreeGameTimes();
        m_getFree.Object.Active = true;
        PlaySound(WQ_SoundClip.pepo_free_appear);
        SetNextDo(PlayGetFreeExit, BannerSeconds);
    }

    void PlayGetFreeExit()
    {
        m_getFree.PlayExit();
        SetNextDo(PlayChangeToFreeGame, BannerLeaveSeconds);
    }

    void PlayChangeToFreeGame()
    {
        m_getFree.Close();
        SlotUi.Sounds.StopBackGroundMusic();
        PlaySound(WQ_SoundClip.pepo_trans_enter);
        m_objChangeToFreeGame.Active = true;
        m_transitionStage.Play("lead", "idle");
        SetNextDo(PlayChangeToFreeGameUI, CoverSeconds);
    }

    /// <summary>
    /// Changes the look while the transition covers the screen. The character is hidden, and enters when the screen is seen again.
    /// </summary>
    void PlayChangeToFreeGameUI()
    {
        m_objModelNode.Active = false;
        SlotUi.Post(PlayChangeGameTypeUI, FreeGame);
        SetNextDo(PlayChangeToFreeGameEnd, UncoverSeconds);
    }

    void PlayChangeToFreeGameEnd()
    {
        StopSound(WQ_SoundClip.pepo_trans_enter);
        PlayMusic(FreeGame);
        m_objChangeToFreeGame.Active = false;
        m_objModelNode.Active = true;
        m_mainModel.EnterFreeGaneCallModel();
        CheckPlayYouWin();
    }
}
