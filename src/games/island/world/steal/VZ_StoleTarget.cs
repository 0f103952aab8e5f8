/*
 * Takes one dig site from its marker to its loot. A tap only posts STOLETARGET with the site's
 * index; the digging starts when StoleTarget is called with the dig's number and its loot, which
 * Dig reads from the fields. iStealNum is 0 until then and so also tells whether the site has been
 * dug. SetTarget puts everything back for the next raid.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One dig site: a marker to tap, the shovel, and the tip that says what was found.</summary>
public sealed class VZ_StoleTarget : Script
{
    const int LastDig = 3;
    const float FirstMarkerAt = 1, MarkerGap = 0.2f, DigTime = 0.35f, LootTime = 1, LastDigPause = 1.4f;
    const float WidestAmount = 160, IconGap = 5;

    static readonly Vector3 catToSack = new(140, -8, 0);

    public Button btnStole;
    public Text textStoleNum;

    StateMachine eff_shovel, img_target;
    SceneObject tips_empty, tips_stole_num;
    Image icon;
    int iTarget = -1, iStealNum, iStealHammer;
    long iStealMoney;
    Vector3 vecStoleCatPos;

    protected override void OnCreate()
    {
        eff_shovel = TransformUtil.getComponent<StateMachine>(this, "eff_shovel");
        img_target = TransformUtil.getComponent<StateMachine>(this, "img_target");
        tips_empty = TransformUtil.getChildObj(this, "tips_empty");
        tips_stole_num = TransformUtil.getChildObj(this, "tips_stole_num");
        icon = TransformUtil.getComponent<Image>(tips_stole_num, "BG/icon");
        btnStole.Click.Add(OnClickStole);
    }

    /// <summary>Makes the site ready for a raid. It can be tapped before its marker pops up.</summary>
    public void SetTarget(int iTarget)
    {
        this.iTarget = iTarget;
        iStealNum = 0;
        iStealHammer = 0;
        iStealMoney = 0;
        SlotUi.Show(false, eff_shovel, img_target);
        SlotUi.Show(true, btnStole);
        tips_empty.Active = tips_stole_num.Active = false;
        Cancel(PopUpMarker);
        // The markers pop up in turn: site 0 after 1 s, site 3 after 1.6 s.
        Later(FirstMarkerAt + MarkerGap * iTarget, PopUpMarker);
    }

    /// <summary>Only for a site that has not been dug.</summary>
    public void SetTargetActive(bool value)
    {
        if (iStealNum >= 1)
            return;
        // A marker still waiting would otherwise pop up on a site that has been closed.
        Cancel(PopUpMarker);
        SlotUi.Show(value, img_target, btnStole);
    }

    public void SetStoleCatPosition(Vector3 point) => vecStoleCatPos = point;

    public void StoleTarget(int iStealNum, int iStealHammer, long iStealMoney)
    {
        this.iStealNum = iStealNum;
        this.iStealHammer = iStealHammer;
        this.iStealMoney = iStealMoney;
        // The tap may have come before the marker's time, and the marker must not pop up during
        // the dig.
        Cancel(PopUpMarker);
        Run(Dig());
    }

    /// <summary>Throws the loot up from the hole and into the cat's sack.</summary>
    public void PlayEffectGold([ContentName("asset")] string name)
    {
        var effect = TakeFromPool(name, Object);
        var loot = effect.GetOrAdd<VZ_StoleFlyGold>();
        loot.SetCallBack(() => ReturnToPool(effect));
        // The cat's point and the site's position are both in the panel's space, so their
        // difference is the target as seen from the site. A cat at (300, 0) and a site at (100,
        // 50) give (200, -50), and with the sack's offset (340, -58).
        loot.Play(vecStoleCatPos - Object.LocalPosition + catToSack);
    }

    void OnClickStole()
    {
        PlaySound("ui_button_click");
        Post(VZ_GameDefine.STOLETARGET, iTarget);
    }

    void PopUpMarker()
    {
        SlotUi.Show(true, img_target);
        img_target.Play("eff_btn_scale_open", 0, 0);
    }

    IEnumerator<Wait> Dig()
    {
        SlotUi.Show(true, eff_shovel);
        eff_shovel.Play("eff_shovel_02", 0, 0);
        img_target.Play("eff_btn_scale_close", 0, 0);
        SlotUi.Show(false, btnStole);
        yield return Wait.Seconds(DigTime);

        var hasFound = iStealMoney > 0 || iStealHammer > 0;
        SlotUi.Show(false, img_target);
        tips_empty.Active = !hasFound;
        tips_stole_num.Active = hasFound;
        // Money is checked first, so a dig with both kinds of loot shows the coins.
        if (iStealMoney > 0)
            ShowCoins();
        else if (hasFound)
            ShowHammers();
        else
            PlaySound("steal_empty");
        Post(VZ_GameDefine.STOLECOLLECT, hasFound);
        yield return Wait.Seconds(LootTime);

        if (hasFound)
            PlaySound("steal_cat_laugh");
        // The number counts the raid's digs, not the sites: whichever site is dug third posts
        // STOLEPERFECT, 2.75 s after its dig began.
        if (iStealNum != LastDig)
            yield break;
        yield return Wait.Seconds(LastDigPause);
        Post(VZ_GameDefine.STOLEPERFECT);
    }

    void ShowCoins()
    {
        PlayEffectGold("eff_stole_ccoin");
        SetAmount(MoneyText(iStealMoney));
        SlotUi.Show(false, icon);
        // Without the icon the label stands in the middle; ShowHammers may have moved it aside in
        // an earlier raid.
        textStoleNum.Object.LocalPosition = Vector3.Zero;
        PlaySound("steal_coin");
    }

    void ShowHammers()
    {
        PlayEffectGold("eff_stole_chammer");
        SetAmount(iStealHammer.ToString());
        SlotUi.Show(true, icon);
        // This follows SetAmount because the row is centred by the width of the new text.
        new AmountRow(icon, textStoleNum).Place(new Vector2(-IconGap, 2), new Vector2(IconGap, 0));
        PlaySound("steal_hammer");
    }

    void SetAmount(string amount)
    {
        textStoleNum.Text = "+" + amount;
        // Long amounts shrink to fit: a width of 200 gives a scale of 0.8, and up to 160 it stays
        // 1.
        textStoleNum.Object.LocalScale = new Vector3(Math.Min(1, WidestAmount / textStoleNum.PreferredWidth));
    }
}
