namespace Characters;

/// <summary>The bar above the board: tips in turn, or the running spin's win and its multiplier.</summary>
public class WQ_MainPanelTips : Script
{
    const float TipSeconds = 5;

    /// <summary>Seconds for which the bar stays lit when a multiplication begins.</summary>
    const float LitSeconds = 1.8f;

    public Text m_textWinNum, m_textMul, m_textMulNum;

    /// <summary>The animations of the times sign and of the win.</summary>
    public ClipPlayer m_animNumMul, m_animCalMulNum;

    /// <summary>The flash on the growing multiplier.</summary>
    public SceneObject m_objEffNumMul;
    public SceneObject[] m_szTip = [];

    /// <summary>
    /// The lights of the bar and of the multiplier's plate, shown while a win is multiplied, and the effect when both merge.
    /// </summary>
    public SceneObject Lights, Plaque, Merge;

    float m_fTipsStayTime = TipSeconds;
    bool m_bTipLoop;
    int m_iCurTipIndex;
    SceneObject m_objTipCur;

    WQ_NumScroll m_numScroll => field ??= new(m_textWinNum, m_textMul, m_textMulNum);

    public void Init()
    {
        m_numScroll.ShowText(false);
        m_objEffNumMul.Active = false;
        foreach (var tip in m_szTip)
            tip.Active = false;
        ChangeToModelIcon(WQ_PlayerNode.Current.GetModelEquipId());
        SlotUi.Post(TranTextMulPos, m_textMulNum.Object);
    }

    public void EnterRoomShowTipCont()
    {
        ResetTipCont();
        ResetTipLoop();
    }

    /// <summary>Shows the tips again, beginning with the last one.</summary>
    public void ResetTipLoop()
    {
        if (m_objTipCur == null)
            ResetTipCont();
        m_objTipCur.Active = true;
        m_numScroll.ShowText(false);
        Unlight();
        m_bTipLoop = true;
    }

    public void CheckStopLoop() => m_bTipLoop = false;

    public void ShowAddupSpinWin(long amount)
    {
        WQ_GlobalParams.SetActive(m_objTipCur, false);
        m_numScroll.ShowText(true);
        m_numScroll.ShowMulText(false);
        m_numScroll.ShowGold(amount);
    }

    public void AddupSpinWin(long amount, float seconds) => m_numScroll.SetGoldRollAdd(amount, seconds);

    public void ShowAddupSpinMulEarly()
    {
        m_numScroll.ShowMulText(true);
        Lights.Active = Plaque.Active = true;
        m_animCalMulNum.Play("qw_tip_lit");
    }

    public void AddupSpinMul(int multiplier)
    {
        m_numScroll.AddupMulNum(multiplier);
        m_animNumMul.Play(WQ_AnimState.qw_anim_tip_add);
        m_objEffNumMul.Replay();
        PlaySound(WQ_SoundClip.pepo_bonus_add);
    }

    public void PlayFreeGameCalMulAnim()
    {
        m_animCalMulNum.Play(WQ_AnimState.qw_anim_tips_num_appear);
        PlaySound(WQ_SoundClip.pepo_rewards_merge);
        Later(LitSeconds, Unlight);
    }

    /// <summary>Replaces the win and the multiplier by the multiplied win.</summary>
    public void CloseSpinMul(long amount)
    {
        m_numScroll.ShowMulText(false);
        m_numScroll.SetGoldRollTo(amount, 0);
        if (!Plaque.Active)
            return;
        Plaque.Active = false;
        Merge.Replay();
    }

    public void ChangeToModelIcon(int iModelId)
    {
        foreach (var tip in m_szTip)
            WQ_SymbolImage.ShowAllBelow(tip, iModelId);
    }

    protected override void OnFrame()
    {
        if (m_bTipLoop && (m_fTipsStayTime -= Time.Delta) <= 0)
            ResetTipCont();
        m_numScroll.CheckGoldRoll();
    }

    void Unlight() => Lights.Active = Plaque.Active = false;

    void ResetTipCont()
    {
        WQ_GlobalParams.SetActive(m_objTipCur, false);
        m_iCurTipIndex = (m_iCurTipIndex + 1) % m_szTip.Length;
        m_objTipCur = m_szTip[m_iCurTipIndex];
        m_objTipCur.Active = true;
        m_fTipsStayTime = TipSeconds;
    }
}
