namespace Characters;

/// <summary>
/// The orbs keep their numbers and send copies: to the bar above the board in a main game; in a free game to the series' multiplier,
/// from where a trail carries the sum to the bar. There the win is multiplied.
/// </summary>
public partial class WQ_EffectPanel
{
    const float PauseAfterArrival = 1, TrailSeconds = 0.5f, MergeSeconds = 0.5f, TotalSeconds = 1.5f;

    public SortingOrder m_canvasBonusRateNode;

    SceneObject m_objMulNum, m_objFreeTotalMulTrail;

    protected override float LeadInSeconds => 0.54f;

    /// <summary>Where the orbs' numbers fly in a main game.</summary>
    public void RecvTextMulPos(object target) => m_objMultipleMoveTo = (SceneObject)target;

    /// <summary>Where they fly in a free game.</summary>
    public void RecvTextMulPos2(object target) => m_objMultipleMoveTo2 = (SceneObject)target;

    public override void PlayBonusAppear(int cell)
    {
        AttachOrb(cell);
        PlaySound(WQ_SoundClip.pepo_bonus_appear);
    }

    protected override void AttachOrb(int cell)
    {
        var icon = IconOf(cell);
        var orb = SpawnSymbol(Orb, cell);
        orb.Set(OrbAnimations.Of(icon).Rests, true);
        icon.AddImgBonus(orb);
        icon.AddImgBonusText(Pool.CreatePoolObject<WQ_Eff_MultipleNum>(m_objMulNum, PlaceOf(cell)));
    }

    protected override void OnFlightsStart() => m_mainModel.FirstMulFlyCallModel();

    protected override void OnLeadIn(CascadeIcon orb) => ((WQ_Eff_MultipleNum)orb.GetImgBonusText()).PlayMulAnim();

    protected override SceneObject TakeOff(CascadeIcon orb, bool isLast)
    {
        var number = Pool.CreatePoolObject<WQ_Eff_MultipleNum>(m_objMulNum, m_objMulNum.Position);
        ((WQ_Icon)orb).AddImgBonusTextFly(number);
        PlaySound(WQ_SoundClip.pepo_bonus_fly);
        return number.Object;
    }

    protected override void OnArrival(CascadeIcon orb)
    {
        var isFirst = ArrivedSum == orb.GetImgTextNum();
        if (isFirst && !Player.IsFreeGame)
            SlotUi.Post(ShowAddupMul);
        SlotUi.Post(OneMulFlyEnd, orb.GetImgTextNum());
    }

    protected override void AllMultipleFlyEnd() => SetNextDo(Player.IsFreeGame ? TrailFly : PlayCalMulAnim, PauseAfterArrival);

    /// <summary>Goes on when no multiplier has flown.</summary>
    protected override void CheckPlayMultipleEnd()
    {
        if (!Player.IsFreeGame)
            SlotUi.Post(ShowCalMulNum);
        base.CheckPlayMultipleEnd();
    }

    void InitOrbs()
    {
        m_objMulNum = Load("WQ_Eff_MultipleNum", m_canvasBonusRateNode.Object);
        m_objFreeTotalMulTrail = Load("WQ_Eff_Trail", m_canvasBonusRateNode.Object);
    }

    void TrailFly()
    {
        var path = TrailPath.GetFlyPath(m_objMultipleMoveTo2.Position, m_objMultipleMoveTo.Position);
        m_objFreeTotalMulTrail.Position = path[0];
        m_objFreeTotalMulTrail.Replay();
        Tween.Path(m_objFreeTotalMulTrail, path, TrailSeconds).OnEnd(TrailFlyEnd);
    }

    void TrailFlyEnd()
    {
        SlotUi.Post(ShowAddupMul);
        SlotUi.Post(FreeGameMulFlyEnd);
        SetNextDo(PlayCalMulAnim, PauseAfterArrival);
    }

    void PlayCalMulAnim()
    {
        SlotUi.Post(WQ_GameDefine.PlayCalMulAnim);
        SetNextDo(ShowFreeGameCalMulNum, MergeSeconds);
    }

    void ShowFreeGameCalMulNum()
    {
        SlotUi.Post(ShowCalMulNum);
        SetNextDo(base.CheckPlayMultipleEnd, TotalSeconds);
    }
}
