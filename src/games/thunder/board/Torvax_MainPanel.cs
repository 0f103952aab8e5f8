namespace Thunder;

/// <summary>The board and the land around it, with the eagle in the main game and the storm in the free games.</summary>
public partial class Torvax_MainPanel : FallingBoard
{
    const string EagleAtRest = "idle";
    const float EagleEntrySeconds = 3.3f, StartleSeconds = 2.1f, LookDownSeconds = 2.5f;
    const int LowQuality = 0;

    static readonly Torvax_AnimState[] qualityStates =
        [Torvax_AnimState.torvax_anim_quality_low, Torvax_AnimState.torvax_anim_quality_middle, Torvax_AnimState.torvax_anim_quality_high];

    public Torvax_WinNoteNode m_winNoteNode;
    public SceneObject m_objMainGameTypeUI, m_objFreeGameTypeUI;
    public Skeleton m_spiEagle;
    public StateMachine m_aniFreeGameBg, m_aniMainShock, m_aniFreeShock, m_aniQuality;

    Torvax_AnimState qualityState = Torvax_AnimState.torvax_anim_quality_middle;

    public bool IsSetUp { get; private set; }

    public override void InitPanel()
    {
        IsSetUp = true;
        m_winNoteNode.Init();
        ResetFreeTotalMultiple();
        base.InitPanel();
        Torvax_ChrisManager.GetInstance().Init();
    }

    public void ChangeToMainGameBg() => ShowArea(isFree: false);

    /// <summary>The eagle flees the storm; his crag is empty until he flies in again.</summary>
    public void ChangeToFreeGameBg()
    {
        ShowArea(isFree: true);
        m_spiEagle.Set("away", true);
    }

    /// <summary>Hangs the columns into the frame that shakes in this game type.</summary>
    public void ChangeShock(int iGameType) => m_objRoller.SetParent(ShakerOf(iGameType).Object, false);

    public void PlayShock() => ShakerOf(GDUtil.MyPlay<Torvax_PlayerNode>().iGameType).Play(Torvax_AnimState.torvax_anim_main_shake);

    public void ChangeQuality(int iLevel)
    {
        if (iLevel < 0 || iLevel >= qualityStates.Length)
            return;
        qualityState = qualityStates[iLevel];
        m_aniQuality.Play(qualityState);
        m_aniFreeGameBg.Enabled = iLevel != LowQuality;
    }

    public void PlayAnimFreeGameBgLighting()
    {
        if (m_aniFreeGameBg.Enabled)
            m_aniFreeGameBg.Play(Torvax_AnimState.torvax_anim_freebg_002);
    }

    public void PlayEagleEnter()
    {
        StopPlayRigmo(m_spiEagle);
        m_spiEagle.PlayThenLoop("ruchang", EagleAtRest, EagleEntrySeconds);
    }

    public void PlayEagleSmallShock()
    {
        if (TryPlayEagle("jingxia_small", StartleSeconds))
            PlaySound(Torvax_SoundClip.torvax_eagle_scare_2);
    }

    public void PlayEagleBigShock()
    {
        if (TryPlayEagle("jingxia_big", StartleSeconds))
            PlaySound(Torvax_SoundClip.torvax_eagle_scare_1);
    }

    public void PlayEagleLookDown() => TryPlayEagle("lookdown", LookDownSeconds);

    public void PlayEagleIdle() => m_spiEagle.Set(EagleAtRest, true);

    /// <summary>An animator starts afresh when it is shown again, as after the chests' game.</summary>
    protected override void OnShow() => m_aniQuality.Play(qualityState);

    /// <summary>False while the eagle plays another animation, which is not interrupted.</summary>
    bool TryPlayEagle([ContentName("animation")] string animation, float seconds)
    {
        if (m_spiEagle.Animation != EagleAtRest)
            return false;
        m_spiEagle.PlayThenLoop(animation, EagleAtRest, seconds);
        return true;
    }

    StateMachine ShakerOf(int gameType) => gameType == FreeGame ? m_aniFreeShock : m_aniMainShock;

    void ShowArea(bool isFree)
    {
        m_objMainGameTypeUI.Active = !isFree;
        m_objFreeGameTypeUI.Active = isFree;
    }
}
