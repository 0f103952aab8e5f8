/*
 * Runs the bonbon part of the effect panel, from landing to the payout of their multipliers. After
 * a win, the icons that carry a bonbon are queued, and each in turn swells, explodes and sends its
 * number to the win. The end of one flight starts the next bonbon, so the queue and the running
 * sum are only touched by one step at a time. With or without bonbons, the sequence ends in the
 * big win check.
 */
namespace Game_Logic.Zestorine.View.Panel;

/// <summary>Bonbons land to the bear's cheer. When a cascade has won, they explode one by one and their numbers fly into the win.</summary>
public partial class ZQ_EffectPanel
{
    /// <summary>The animations of one size of bonbon, and the template of its explosion.</summary>
    sealed record BonbonLook(string Lands, string Swells, SceneObject Explosion);

    const float LandingSeconds = 0.8f, BearCheerSeconds = 2;
    /// <summary>
    /// From swelling to arrival a bonbon takes 0.5 + 0.6 + 0.6 = 1.7 seconds, so three take 5.1,
    /// plus the last pause of 0.6. An explosion's second is over before its number arrives after
    /// 1.2.
    /// </summary>
    const float SwellSeconds = 0.5f, ExplosionSeconds = 1, FlightDelay = 0.6f, FlightSeconds = 0.6f, LastFlightPause = 0.6f;

    public SceneObject m_objBoomNode, m_objDanKengNode;

    /// <summary>The layers of the numbers that rest on their bonbons and of those that fly.</summary>
    public SceneObject m_canvasBonusRateNode, m_canvasFlyingBonusRateNode;
    public SceneObject m_objMultipleMoveTo;
    public Skeleton m_spiBearModel;

    /// <summary>
    /// Icons still to explode, in the order of the result cells. An icon leaves when it explodes,
    /// not when it starts to swell.
    /// </summary>
    readonly Queue<ZQ_Icon> m_listFlyMultiple = [];
    BonbonLook small, medium, large;
    SceneObject m_multipleNum, m_objFlare, m_objDanKeng;

    /// <summary>The multipliers that have flown in this payment.</summary>
    int m_iFreeGameMultipleAdd;

    public override void PlayBonusAppear(int cell)
    {
        AttachOrb(cell);
        PlayBearPay();
        SetOtherWait(LandingSeconds);
    }

    public void PlayBearIdle() => m_spiBearModel.Set("idle_1", true);

    public void PlayBearPay()
    {
        RigmoTool.GetInstance().PlayRigmo(m_spiBearModel, "pay", false, "idle_1", true, BearCheerSeconds);
        PlaySound(ZQ_SoundClip.zq_bear_action);
    }

    public void PlayMultipleGlow() => Spawn(m_objFlare, m_objMultipleMoveTo.Position);

    public void ClearDanKeng() => Pool.ClearList(m_objDanKeng);

    protected override void CheckPlayMultiple()
    {
        // Without a win the multipliers stay unused, and the empty queue leads straight to the
        // end.
        if (Player.m_lSpinWin > 0 && Player.m_iSpinMultiple >= 1)
            SetFlyMultipleList();
        if (m_listFlyMultiple.Count > 0)
            StartPlayBonusPay();
        else
            CheckPlayMultipleEnd();
    }

    /// <summary>
    /// Must run before a bonbon lands or explodes, since the looks and templates are null until
    /// then.
    /// </summary>
    void InitBonbons()
    {
        m_multipleNum = Load("ZQ_Eff_MultipleNum", m_canvasBonusRateNode);
        m_objFlare = Load("ZQ_Eff_MultipleGlow", m_objFlareNode);
        m_objDanKeng = Load("ZQ_Eff_DanKeng", m_objDanKengNode);
        small = new("smart", "pay", LoadBoom("ZQ_Eff_Boom_1"));
        medium = new("smart2", "pay2", LoadBoom("ZQ_Eff_Boom_2"));
        large = new("smart3", "pay3", LoadBoom("ZQ_Eff_Boom_3"));
    }

    SceneObject LoadBoom([ContentName("asset")] string asset)
    {
        var explosion = Load(asset, m_objBoomNode);
        explosion.GetOrAdd<Slot_Base_AutoCloseEffect>().SetTimer(ExplosionSeconds);
        return explosion;
    }

    /// <summary>
    /// Any type other than small or medium, NONE included, gets the large look.
    /// </summary>
    BonbonLook LookOf(ZQ_Icon icon) => icon.m_eBnousType switch
    {
        ZQ_Icon.EBonusType.SMALL => small,
        ZQ_Icon.EBonusType.MEDIUM => medium,
        _ => large,
    };

    /// <summary>
    /// Both the bonbon and its number are stored on the icon, where the payment later finds them.
    /// </summary>
    protected override void AttachOrb(int cell)
    {
        var icon = (ZQ_Icon)Player.m_szResultIcon[cell];
        var bonbon = SpawnSymbol(Orb, cell);
        bonbon.Set(LookOf(icon).Lands);
        icon.AddImgBonus(bonbon);
        icon.AddImgBonusText(Pool.CreatePoolObject<ZQ_Eff_MultipleNum>(m_multipleNum, PlaceOf(cell)));
    }

    /// <summary>A multiplier without a bonbon over it, such as one on a lollipop, has nothing to explode and is left out.</summary>
    void SetFlyMultipleList()
    {
        foreach (var icon in Player.m_szResultIcon)
            if (icon.GetImgBonusEd())
                m_listFlyMultiple.Enqueue((ZQ_Icon)icon);
    }

    void StartPlayBonusPay()
    {
        // Only peeks, because the explosion step still needs this icon at the head of the queue.
        var icon = m_listFlyMultiple.Peek();
        icon.GetImgBonus().Set(LookOf(icon).Swells);
        PlaySound(ZQ_SoundClip.zq_bonus_pay);
        SetNextDo(PlayBonusBoomEffect, SwellSeconds);
    }

    void PlayBonusBoomEffect()
    {
        var icon = m_listFlyMultiple.Dequeue();
        icon.SetDanKeng();
        icon.GetImgBonus().Object.Active = false;
        Spawn(LookOf(icon).Explosion, icon.Object.Position);
        Spawn(m_objDanKeng, icon.Object.Position);
        PlayMultipleNumFly(icon);
    }

    void PlayMultipleNumFly(ZQ_Icon icon)
    {
        var number = (ZQ_Eff_MultipleNum)icon.GetImgBonusText();
        number.PlayMultipleNumFly();
        // Added at take-off but posted on arrival. Multipliers of 5 and 10 post 5, then 15, so
        // each message holds the total so far and not the single number.
        m_iFreeGameMultipleAdd += icon.GetImgTextNum();
        number.Object.SetParent(m_canvasFlyingBonusRateNode);
        Tween.Position(number.Object, m_objMultipleMoveTo.Position, FlightSeconds).After(FlightDelay).With(Ease.InCirc)
            .OnEnd(() => EndFlight(number.Object));
    }

    void EndFlight(SceneObject number)
    {
        number.Active = false;
        // Undoes the change of layer made for the flight, so the number is back under its resting
        // parent when it is used again.
        number.SetParent(m_canvasBonusRateNode);
        SlotUi.Post(ONEMULTIPLENUMFLYEND, m_iFreeGameMultipleAdd);
        if (m_listFlyMultiple.Count > 0)
        {
            StartPlayBonusPay();
            return;
        }
        // Cleared only after the last arrival has been posted; otherwise the next payment would
        // start from this sum.
        m_iFreeGameMultipleAdd = 0;
        SetNextDo(PlayAllMultipleNumFlyEnd, LastFlightPause);
    }

    void PlayAllMultipleNumFlyEnd()
    {
        SlotUi.Post(ALLMULTIPLENUMFLY);
        CheckPlayMultipleEnd();
    }

    void CheckPlayMultipleEnd()
    {
        if (!Player.IsFreeGame)
            SlotUi.Post(MAINGAMESPINWIN);
        // Free games check the multiplied win, while the main game checks the plain spin win.
        CheckPlayBigWin(Player.IsFreeGame ? Player.MultipliedSpinWin : Player.MainGameWin);
    }
}
