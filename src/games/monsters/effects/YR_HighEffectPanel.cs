using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>The upper effect layer, which ends every spin: big win, level-up, added free games, and the free games' summary.</summary>
public class YR_HighEffectPanel : Slot_Base_EffectPanel
{
    const float TransitionSeconds = 3.4f;

    public SceneObject m_objEffFreeToBase;
    public YR_Eff_YouWin m_pFreeYouWin;
    public YR_FreeAdd m_pFreeAdd;

    /// <summary>The award of free games follows the level-up, because a jackpot came with them.</summary>
    bool awardFollows;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    public void InitPanel()
    {
        InitBigWin();
        InitLeveUp();
        m_pFreeYouWin.m_effectPanel = this;
        Show(false, m_pFreeYouWin, m_pFreeAdd);
        CloseFreeToMainEff();
    }

    protected override void OnFrame() => CheckNextDo();

    public void SetQuality(int quality) => m_pFreeYouWin.SetQuality(quality);

    /// <summary>Celebrates a big win, but not one from before this visit.</summary>
    public void CheckBigWin(long win)
    {
        if (Player.m_bStart)
            CheckPlayBigWinEnd();
        else
            CheckPlayBigWin(win);
    }

    public void ShowFreeAdd() => m_pFreeAdd.SetShow(true, Player.m_iFreeAddNum);
    public void FreeYouWin() => m_pFreeYouWin.Show();

    /// <summary>Goes on from a jackpot to the free games of the same spin. A new level is shown before them.</summary>
    public void GoOnToFreeGames()
    {
        awardFollows = true;
        CheckPlayLevelUp();
    }

    public void ShowFreeToMainEff()
    {
        m_objEffFreeToBase.Active = true;
        Later(TransitionSeconds, CloseFreeToMainEff);
    }

    public override void InitBigWin()
    {
        m_bigWin = Attach<YR_Eff_BigWin>("YR_Eff_BigWin", m_objBigWinPar);
        m_bigWin.InitEff();
    }

    public override void PlayBigWin()
    {
        Messaging.CloseGate();
        base.PlayBigWin();
    }

    public override void PlayBigWinEnd()
    {
        base.PlayBigWinEnd();
        MonsterSounds.PlayMusic();
        CheckPlayBigWinEnd();
    }

    public override void CheckPlayBigWinEnd() => CheckPlayLevelUp();

    public override void PlayLevelUpEnd()
    {
        base.PlayLevelUpEnd();
        Player.iLevelUpNum = 0;
        MonsterSounds.PlayMusic();
        CheckPlayLevelUpEnd();
    }

    public override void CheckPlayLevelUpEnd()
    {
        if (awardFollows)
        {
            awardFollows = false;
            Post(PlayGetFree);
            return;
        }
        Messaging.OpenGate();
        Post(ReqAutoSpin);
    }

    void CloseFreeToMainEff() => m_objEffFreeToBase.Active = false;
}
