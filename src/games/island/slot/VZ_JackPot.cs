/*
 * Draws the jackpot as a rolling number and a bar that shows how much of the bonus count has been
 * collected. SetJackPotProess takes the new count and either sets the bar at once or, when asked
 * to animate and the count has grown, hands over to StartFilling, which repeats FillTick until
 * nothing is left to add. The last tick then branches: a full bar flashes, any other shows its
 * percentage in the number's place for a second. The two counts and the three fill fractions are
 * shared by all these steps.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The jackpot's value, and the bar that fills until the shark comes.</summary>
public class VZ_JackPot : KxAnimator
{
    const string FullFlash = "eff_slots_jp";
    const int BarWidth = 258, BarHeight = 28, FillTicks = 60;
    const float TickSeconds = 1 / 60f, GlintY = -47.9f, PercentAfter = 0.5f, PercentSeconds = 1;

    public Image imageJackPot;
    public UIDigitalScroll textJackPot;

    /// <summary>The frame's flash, the shine over the lettering and the glint on the fill's edge.</summary>
    SceneObject kuang2, saoguang_01, eff_slot_jp_jdt;

    int iBonusAccumNum, iBonusMaxAccumNum;

    /// <summary>Parts of the whole bar: shown, still to add, added per tick.</summary>
    float fJackPotProess, fAddJackPotProess, fAddJackPotProessSpeed;

    bool IsFull => iBonusAccumNum >= iBonusMaxAccumNum;
    /// <summary>
    /// Caps the count at the maximum, so the bar stays within its 258 units and the percentage
    /// within 100.
    /// </summary>
    int ShownCount => Math.Min(iBonusAccumNum, iBonusMaxAccumNum);

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(FullFlash, nameof(AnimationEvent), 0, FullFlash);
        kuang2 = TransformUtil.getChildObj(this, "effect/kuang2");
        saoguang_01 = TransformUtil.getChildObj(this, "word/saoguang_01");
        eff_slot_jp_jdt = TransformUtil.getChildObj(this, "eff_slot_jp_jdt");
        animator.Enabled = false;
        kuang2.Active = saoguang_01.Active = eff_slot_jp_jdt.Active = false;
        textJackPot.SetCallBack(OnDigitalScroll);
    }

    public void SetJackPotValue(long iValue, bool bAdd) => textJackPot.RollOrSet(iValue, FullDigits, bAdd);

    public void SetJackPotProess(int iAccumNum, int iMaxAccumNum, bool bAni)
    {
        var before = iBonusAccumNum;
        iBonusAccumNum = iAccumNum;
        // At least 1, because the fractions and the percentage are divided by it.
        iBonusMaxAccumNum = Math.Max(1, iMaxAccumNum);
        if (bAni)
            Cancel(FillTick);
        // Only growth is animated. An unchanged or lower count, as after a reset, takes the direct
        // path below, which also turns the shine off again.
        if (bAni && before < ShownCount)
        {
            StartFilling(before);
            return;
        }
        fAddJackPotProess = 0;
        fJackPotProess = (float)ShownCount / iBonusMaxAccumNum;
        saoguang_01.Active = IsFull;
        eff_slot_jp_jdt.Active = false;
        var width = fJackPotProess * BarWidth;
        SetFillWidth(bAni ? width : MathF.Floor(width));
    }

    public override void AnimationEvent(string parameter)
    {
        if (parameter != FullFlash)
            return;
        animator.Enabled = false;
        kuang2.Active = false;
    }

    public void OnDigitalScroll(bool value)
    {
        // Stopped first: a roll that is prolonged reports its start again, and a second loop would never end.
        Sounds.StopEffectSound("ui_jp_number");
        if (value)
            Sounds.PlayEffectSound("ui_jp_number", true);
    }

    void StartFilling(int fromCount)
    {
        fJackPotProess = (float)fromCount / iBonusMaxAccumNum;
        // Going from 3 to 5 of 10 starts at 0.3 with 0.2 to add, about 0.0033 a tick, so the bar
        // widens from 77.4 to 129 in about a second.
        fAddJackPotProess = (float)(ShownCount - fromCount) / iBonusMaxAccumNum;
        fAddJackPotProessSpeed = fAddJackPotProess / FillTicks;
        eff_slot_jp_jdt.Active = true;
        Every(0, TickSeconds, FillTick);
    }

    void FillTick()
    {
        var step = Math.Min(fAddJackPotProess, fAddJackPotProessSpeed);
        fAddJackPotProess -= step;
        // The last tick takes the exact fraction from the counts, which drops the rounding errors
        // of some sixty float additions.
        fJackPotProess = fAddJackPotProess > 0 ? fJackPotProess + step : (float)ShownCount / iBonusMaxAccumNum;
        SetFillWidth(fJackPotProess * BarWidth);
        if (fAddJackPotProess > 0)
            return;
        Cancel(FillTick);
        eff_slot_jp_jdt.Active = false;
        if (IsFull)
        {
            Flash();
            return;
        }
        textJackPot.SetUpdate(false);
        textJackPot.Object.CallLater(PercentAfter, ShowPercent);
    }

    void SetFillWidth(float width)
    {
        imageJackPot.Object.SizeDelta = new Vector2(width, BarHeight);
        // The glint rides on the right edge, so the fill must grow rightward from its own
        // position.
        eff_slot_jp_jdt.LocalPosition = new Vector3(imageJackPot.Object.LocalPosition.X + width, GlintY, 0);
    }

    void Flash()
    {
        kuang2.Active = saoguang_01.Active = true;
        Play(FullFlash, 0, 0);
        PlaySound("ui_jp_full");
    }

    void ShowPercent()
    {
        // 100L keeps the product from overflowing an int. The division rounds down: 2 of 3 shows
        // 66%.
        textJackPot.SetTextVaule($"{ShownCount * 100L / iBonusMaxAccumNum}%");
        textJackPot.Object.CallLater(PercentSeconds, () => textJackPot.SetNum(textJackPot.GetNum(), FullDigits));
    }
}
