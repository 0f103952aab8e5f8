using static Giant.KD_GameDefine.FuseAnimState;
using static Giant.KD_GameDefine.SoundClip;

namespace Giant;

/// <summary>
/// The award of free games. In the main game a tree grows and offers the four bags; in a free game more spins fly into a halo.
/// </summary>
public partial class KD_GetFree : Script
{
    const float LightPointDelay = 2, ScatterPaySeconds = 4, TreeGrowSeconds = 1.36f;
    const float ChosenSeconds = 2, ExitSeconds = 0.9f, AnswerCheckSeconds = 0.1f;
    const float ChoicesStandAt = 1.6f;
    const float NumberSeconds = 1.3f, NumberFlightSeconds = 0.5f, HaloDelay = 0.6f, HaloSeconds = 0.4f;

    /// <summary>The bag that each button chooses, and its animation.</summary>
    internal static readonly (int Bag, FuseAnimState State)[] Choices =
        [(Shrimp, kd_anim_getfree_6), (Seed, kd_anim_getfree_8), (Needle, kd_anim_getfree_10), (Salt, kd_anim_getfree_12)];

    public KD_EffectPanel m_effectPanel;
    public StateMachine m_atorGetFree;

    /// <summary>The tree, and what covers the screen while the look changes.</summary>
    public Skeleton m_leaf, m_getFreeEnd;
    public SceneObject m_objSelectBtnPar;
    public Button[] m_szSelectBtn = [];

    public SceneObject m_objAgainGet, m_objAgainLight, m_objHalo;

    /// <summary>The number of added spins, plain and lit.</summary>
    public Image m_imgTimes1, m_imgTimes2;

    bool awaitsChoice;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    public void InitGetFree()
    {
        foreach (var (index, button) in m_szSelectBtn.Index())
            button.Click.Add(() => SelectSilk(index));
    }

    public void CheckGetFree()
    {
        if (!KD_GameRule.WinsFreeGames)
        {
            m_effectPanel.CheckGetFreeGameEnd();
            return;
        }
        PlaySound(S_GameDefine.S_SoundClip.slot_base_trigger_free);
        LandscapeLook.PrepareSunset();
        DiskRespondGetFree();
        if (Player.IsFreeGame)
            m_effectPanel.SetNextDo(OpenAgainGet, ScatterPaySeconds);
        else
            m_effectPanel.SetNextDo(CreateLightPoint, LightPointDelay);
    }

    /// <summary>Only scatters and wilds stay above the mask.</summary>
    void DiskRespondGetFree()
    {
        m_effectPanel.ShowMask(true);
        foreach (var cell in BoardCells)
        {
            var symbol = m_effectPanel.SymbolAt(cell);
            if (symbol == null)
                continue;
            if (Player.IsMarked(cell))
                symbol.MoveFirst();
            else if (Player.m_szResult[cell] == Scatter)
                RigmoTool.GetInstance().PlayRigmo(m_effectPanel.SkeletonAt(cell), "pay", true, "idle", true, ScatterPaySeconds);
            else
            {
                m_effectPanel.DropSymbol(cell);
                Player.IconOf(cell).Active = true;
            }
        }
    }

    /// <summary>Shows the choice, and waits for it.</summary>
    public void PlayGetFree()
    {
        GiantSounds.StopMusic();
        PlaySound(kd_free_enter);
        m_atorGetFree.Object.Active = true;
        m_objSelectBtnPar.Active = true;
        m_leaf.PlayThenLoop("Tree_Coming", "Tree_Cycle", TreeGrowSeconds);
        awaitsChoice = true;
        SlotUi.Show(false, m_szSelectBtn);
        Later(ChoicesStandAt + Slot_Base_EffectPanel.TotalStandSeconds, ShowButtons);
    }

    /// <summary>Not as soon as the cards stand: a press that was meant to hurry the scatters must not choose.</summary>
    void ShowButtons() => SlotUi.Show(true, m_szSelectBtn);

    public void SelectSilk(int iSelectType)
    {
        if (!awaitsChoice)
            return;
        awaitsChoice = false;
        PlaySound(kd_free_times);
        m_objSelectBtnPar.Active = false;
        m_atorGetFree.Play(Choices[iSelectType].State);
        KD_GameSendMsg.SendFreeGameTimesReq(Choices[iSelectType].Bag);
        m_effectPanel.SetNextDo(PlayGetFreeExit, ChosenSeconds);
    }

    /// <summary>Closes the award once the server has sent the number of spins. If it never does, the connection counts as lost.</summary>
    void PlayGetFreeExit()
    {
        if (Player.MustChooseFreeGame)
        {
            m_effectPanel.SetNextDo(PlayGetFreeExit, AnswerCheckSeconds);
            return;
        }
        EndLightFlight();
        PlaySound(kd_free_leaf);
        m_leaf.Set("Tree_Leave");
        SlotUi.Restart(m_getFreeEnd, "animation");
        SlotUi.Post(PlayAnimUIToFree);
        m_effectPanel.SetNextDo(SwitchToFreeGame, ExitSeconds);
    }

    void SwitchToFreeGame()
    {
        SlotUi.Post(PauseCharaAnim, false);
        SlotUi.Post(ChangeToFreeGame);
        m_atorGetFree.Object.Active = false;
        m_effectPanel.SetNextDo(PlayGetFreeEnd, ExitSeconds);
    }

    void PlayGetFreeEnd()
    {
        m_getFreeEnd.Object.Active = false;
        m_effectPanel.CheckGetFreeGameEnd();
    }

    void OpenAgainGet()
    {
        PlaySound(kd_free_add_fly);
        m_objAgainGet.Active = true;
        SetSprite(m_imgTimes1, $"kd_spin_num_{Player.m_iFreeGameNum}");
        SetSprite(m_imgTimes2, $"kd_spin_num_{Player.m_iFreeGameNum}_light");
        m_objAgainLight.Position = m_objAgainGet.Position;
        m_effectPanel.SetNextDo(AgainLightFly, NumberSeconds);
    }

    void AgainLightFly()
    {
        m_objAgainLight.Active = true;
        Tween.Position(m_objAgainLight, m_objHalo.Position, NumberFlightSeconds).With(Ease.InQuad);
        m_effectPanel.SetNextDo(PlayHalo, HaloDelay);
    }

    void PlayHalo()
    {
        m_objAgainLight.Active = false;
        m_objHalo.Active = true;
        m_effectPanel.SetNextDo(PlayAgainGetEnd, HaloSeconds);
    }

    void PlayAgainGetEnd()
    {
        m_objHalo.Active = false;
        m_objAgainGet.Active = false;
        SlotUi.Post(RefreshFreeTimes);
        m_effectPanel.CheckGetFreeGameEnd();
    }

    static void SetSprite(Image image, string sprite)
    {
        image.Sprite = UISpriteAtlas.GetSprite(sprite);
        image.SetNativeSize();
    }
}
