using static S_GameDefine;

namespace Giant;

/// <summary>
/// Directs all that follows the stop of the reels, as a chain of pending actions: activity coins, the bag's feature, lines,
/// big win, level-up, the award of free games, their summary, and the next spin.
/// </summary>
public partial class KD_EffectPanel : LineEffectPanel
{
    const float ShortPause = 0.5f;

    /// <summary>Seconds after which the lines are played although the giant has not ended his feature.</summary>
    const float LongestFeature = 12;

    static readonly Vector2 coinOffset = new(4, -4);

    public KD_Shrimp m_shrimp;
    public KD_Salt m_salt;
    public KD_Needle m_needle;
    public KD_Seed m_seed;
    public KD_GetFree m_getFree;
    public KD_YouWin m_youWin;
    public KD_Kind m_kind;
    public KD_DelayLight m_delayLight;

    /// <summary>Dims the reels behind the symbols that win.</summary>
    public SceneObject m_objMask;

    /// <summary>For tests: parts of the salt bag's feature that can be switched off.</summary>
    public bool m_bShowFlow = true, m_bShowBlister = true;

    /// <summary>True until this spin's winning lines have been played.</summary>
    bool linesAreDue;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    protected override Slot_Base_GameRule Rule => KD_GameRule.GetInstance();

    public void InitPanel()
    {
        SlotUi.Show(false, m_symbolScatter, m_symbolWild, m_symbolGirl, m_symbolJinGua, m_symbolMuTou, m_symbolJi, m_symbolNormal);
        m_getFree.InitGetFree();
        m_youWin.InitYouWin();
        InitBigWin();
        InitCollectCoin();
        InitLeveUp();
    }

    protected override void OnFrame()
    {
        PlayLine();
        CheckNextDo();
        if (m_fWaitSmartDone > 0)
            m_fWaitSmartDone -= Time.Delta;
    }

    /// <summary>Restores an open bag. Otherwise it would play its landing again after the video or the treasure hunt.</summary>
    protected override void OnShow()
    {
        if (Player.IsBagOpen)
            FeatureOf(Player.m_iOpendSilkdId).ShowOpenBag();
    }

    public void TestShowFlow() => m_bShowFlow = !m_bShowFlow;
    public void TestShowBlister() => m_bShowBlister = !m_bShowBlister;
    public void ShowMask(bool bShow) => m_objMask.Active = bShow;

    /// <summary>Removes the effects of the last spin when a new one starts.</summary>
    public void StopEffect()
    {
        foreach (var icon in Player.m_szAllIcon)
            icon.Object.Active = true;
        if (Player.IsBagOpen && !Player.m_bSilkNeedStay)
            FeatureOf(Player.m_iOpendSilkdId).CloseBag();
        ShowMask(false);
        StopLines();
        ClearSymbol();
    }

    public void RollerStop(int iColOrder)
    {
        CheckOpenedSilk(iColOrder);
        CreateScatterWild(iColOrder);
        m_delayLight.CheckPlayDelayLight(iColOrder);
        if (iColOrder < KD_TableItem.ms_iMaxColOrder)
            return;
        m_iScatterNum = 0;
        if (m_fWaitSmartDone > 0)
            SetNextDo(CheckPlayActCoin, m_fWaitSmartDone);
        else
            CheckPlayActCoin();
    }

    void CheckOpenedSilk(int column)
    {
        if (column == BagColumn && !Player.IsBagOpen && Player.m_iGetSilkId != NoBag)
            FeatureOf(Player.m_iGetSilkId).LandBag();
        if (column == 0 && Player.m_iOpendSilkdId == Salt)
            m_salt.PlaySaltFlow();
    }

    public void AttachActCoin(int iResultIndex) => AttachActCoin(iResultIndex, coinOffset);

    void CheckPlayActCoin() => FlyActCoins(AllRollStop);
    static void AllRollStop() => SlotUi.Post(ALLROLLSTOP);

    /// <summary>Plays the bag's feature, once the reels rest and the giant is ready.</summary>
    public void CheckSilk()
    {
        linesAreDue = true;
        if (Player.m_iGetSilkId == NoBag)
        {
            CheckLine();
            return;
        }
        Later(LongestFeature, GiveUpFeature);
        FeatureOf(Player.m_iGetSilkId).Play();
    }

    public void CheckSilkEnd() => CheckLine();

    void GiveUpFeature()
    {
        Log.Error($"The feature of bag {Player.m_iGetSilkId} did not end");
        CheckLine();
    }

    /// <summary>Plays the winning lines. Both the feature and the giant call this, so only the first call in a spin counts.</summary>
    public void CheckLine()
    {
        if (!linesAreDue)
            return;
        linesAreDue = false;
        Cancel(GiveUpFeature);
        SlotUi.Post(PlayCoinByPrizeLine);
        if (HasLines)
        {
            CreateLineSymbol();
            SetLineSymbolOrder();
            SetScatterOrder();
            ShowMask(true);
            PlayAllLinesOnce();
        }
        m_kind.CheckFiveOfAKind();
    }

    /// <summary>Restores the bag that is still in force when the player enters the game.</summary>
    public void ContinueSilk() => FeatureOf(Player.m_iSpecialBagType).Restore();

    BagFeature FeatureOf(int bag) => bag switch { Shrimp => m_shrimp, Salt => m_salt, Needle => m_needle, _ => m_seed };

    public override void PlayBigWin()
    {
        SlotUi.Post(PauseCharaAnim, true);
        base.PlayBigWin();
    }

    public override void PlayBigWinNumEnd(bool bSkip)
    {
        base.PlayBigWinNumEnd(bSkip);
        SlotUi.Post(PauseCharaAnim, false);
    }

    public override void PlayMusic(int gameType) => GiantSounds.PlayMusic(gameType);

    protected override void ResumeSounds() => GiantSounds.Resume();

    public override void PlayLevelUp()
    {
        SlotUi.Post(PauseCharaAnim, true);
        base.PlayLevelUp();
    }

    public override void PlayLevelUpEnd()
    {
        SlotUi.Post(PauseCharaAnim, false);
        base.PlayLevelUpEnd();
    }

    public override void CheckPlayLevelUpEnd() => m_getFree.CheckGetFree();

    public void CheckGetFreeGameEnd()
    {
        if (HasLines)
            m_youWin.CheckYouWin();
        else
            SetNextDo(m_youWin.CheckYouWin, ShortPause);
    }

    public void CheckYouWinEnd()
    {
        if (!HasLines && Player.m_bPlayActCoin)
            CheckReqNextSpin();
        else
            SetNextDo(CheckReqNextSpin, ShortPause);
    }

    public override void PlayCollectCoinEnd() => SetNextDo(CheckReqNextSpin, ShortPause);

    /// <summary>While a bag stays the player cannot change the bet, so one that he cannot pay is lowered for him.</summary>
    public override void ReqNextSpin()
    {
        if (Player is { m_bSilkNeedStay: true, iFreeTimes: < 1, iAutoSpinTimes: 0 } && Player.iMoney < Player.m_lTotalBet)
            SlotUi.Post(CHANGEBET, 0);
        base.ReqNextSpin();
    }
}
