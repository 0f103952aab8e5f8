/*
 * Holds one building's current offer and turns presses into messages. SetForgingInfo and
 * SetFixInfo store the level and price and choose which of the four buttons is visible; a press
 * then runs callBack if one is set, or else posts the building, level and price. When the level
 * rises, a star flies to its socket, and until it has landed forging presses do nothing and the
 * widget cannot be hidden. The landing ends that state and either posts the completion award or
 * runs callBack once.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The widget of one building: its forge or repair button, the price in hammers, and a star for each level reached.</summary>
public sealed class VZ_Forging : Script
{
    /// <summary>
    /// The times depend on each other: hovering and flying take 0.983 + 0.317 = 1.3 seconds, which
    /// is when the landing sound plays. The fixed star lights up just before, at 1.284, and the
    /// flying one is removed at about 1.484.
    /// </summary>
    const float StarHovers = 0.983f, StarFlies = 0.317f, StarLingers = 0.184f, StarLightsAt = 1.284f, LandingSoundAt = 1.3f;
    const int PriceSize = 28, StruckPriceSize = 24;

    static readonly Color affordable = Rgb(111, 198, 21), unaffordable = Rgb(228, 150, 88), struck = Rgb(201, 131, 101);
    static readonly Vector3 starStart = new(0, 190, 0);

    public Button btnForging, btnForgingGray, btnRepair, btnRepairGray;
    public Text textForgingHammer, textRepairHammer;
    public Image imageForgingLine, imageForgingComplete, imageForgingCompleteBag;
    public Image[] imageStars;

    SceneObject objEffectStar;
    /// <summary>
    /// An iForgingIndex of -1 means that no level has been shown yet, so the next one appears
    /// without a flying star.
    /// </summary>
    int iBuildID = -1, iForgingIndex = -1, iForgingHammer = -1, iFixHammer = -1;
    bool bInteractable;
    // Called at the next press, or when the flying star has landed.
    Action callBack;

    bool IsStarFlying => objEffectStar != null;

    protected override void OnCreate()
    {
        SetPrice(textForgingHammer, 0, Color.White, new Vector3(32, 18, 0));
        SetPrice(textRepairHammer, 0, Color.White, new Vector3(32, 30, 0));
        SlotUi.Show(false, textRepairHammer, imageForgingLine);
        ShowLevel(0);
        btnForging.Click.Add(OnClickForging);
        btnForgingGray.Click.Add(OnClickForging);
        btnRepair.Click.Add(OnClickRepair);
        btnRepairGray.Click.Add(OnClickRepair);
    }

    public void SetBuildID(int id) => iBuildID = id;
    public void SetClickCallBack(Action call) => callBack = call;

    /// <summary>The next level is shown without a flying star.</summary>
    public void ForgetLevel() => iForgingIndex = -1;

    /// <summary>Shows or hides the price.</summary>
    public void SetForgingInfo(bool value) => textForgingHammer.Object.Parent.Active = value;

    public void SetForgingActive(bool value)
    {
        // A request to hide is dropped while the star flies, not postponed, so whoever still wants
        // the widget hidden must ask again after the landing, as a callBack can.
        if (value || !IsStarFlying)
            Object.Active = value;
    }

    /// <summary>Offers the next level. A level above the one shown so far arrives as a flying star.</summary>
    public void SetForgingInfo(int iForgingIndex, int iForgingHammer, bool bInteractable)
    {
        // Going from 2 to 3 sends a star; the same level, a lower one or a first display does not.
        var hasRisen = this.iForgingIndex != -1 && iForgingIndex > this.iForgingIndex;
        // After a rise the gray button is shown even if the next level is affordable; the landing
        // brings back the active one.
        ShowButton(bInteractable && !hasRisen ? btnForging : btnForgingGray);
        if (hasRisen)
            SetEffectStar(iForgingIndex);
        this.iForgingIndex = iForgingIndex;
        this.iForgingHammer = iForgingHammer;
        this.bInteractable = bInteractable;

        SetPrice(textForgingHammer, iForgingHammer, bInteractable ? affordable : unaffordable, new Vector3(30, 18, 0));
        textForgingHammer.FontSize = PriceSize;
        SlotUi.Show(false, textRepairHammer, imageForgingLine);
        ShowLevel(iForgingIndex);
        // ShowLevel has just shown the newest star, so during a flight it is darkened again until
        // the timer lights it. Level 3 uses entry 2; level 0 has no star to darken.
        if (!IsStarFlying || iForgingIndex < 1)
            return;
        var newStar = imageStars[iForgingIndex - 1];
        newStar.Enabled = false;
        Later(StarLightsAt, () => newStar.Enabled = true);
    }

    /// <summary>Offers the repair of a damaged building, beside the crossed-out price of building it anew.</summary>
    public void SetFixInfo(int iForgingIndex, int iForgingHammer, int iFixHammer, bool bInteractable)
    {
        ShowButton(bInteractable ? btnRepair : btnRepairGray);
        this.iForgingIndex = iForgingIndex;
        this.iForgingHammer = iForgingHammer;
        this.iFixHammer = iFixHammer;
        this.bInteractable = bInteractable;

        SetPrice(textForgingHammer, iForgingHammer, struck, new Vector3(30, 6, 0));
        textForgingHammer.FontSize = StruckPriceSize;
        SetPrice(textRepairHammer, iFixHammer, bInteractable ? affordable : unaffordable, new Vector3(30, 24, 0));
        SlotUi.Show(true, textRepairHammer, imageForgingLine);
        // The line is sized from the rendered price, so the text and font size must be set before
        // this.
        imageForgingLine.Object.SizeDelta = new Vector2(textForgingHammer.PreferredWidth + 10, 3);
        ShowLevel(iForgingIndex);
    }

    public void SetEffectStar(int iForgingIndex)
    {
        // One star at a time: a call during a flight leaves the first star on its way.
        if (IsStarFlying)
            return;
        // Level 1 lands on entry 0. The star gets the socket's parent, so both local positions are
        // in the same space.
        var socket = imageStars[iForgingIndex - 1].Object;
        var star = objEffectStar = TakeFromPool("eff_upgrade_repair_start", socket.Parent);
        star.LocalPosition = starStart;
        PlaySound("build_star_1");
        Sounds.DelayPlayEffectSound("build_star_2", LandingSoundAt);
        Tween.Stop(star);
        Tween.LocalPosition(star, socket.LocalPosition, StarFlies).With(Ease.Linear).After(StarHovers)
            .OnEnd(() => OnMoveEffectStarComplete(star));
    }

    public void OnMoveEffectStarComplete(SceneObject effect) => Later(StarLingers, () =>
    {
        ReturnToPool(effect);
        // The flight must end before the callback runs, since SetForgingActive(false) is ignored
        // as long as a star is flying.
        objEffectStar = null;
        var pending = callBack;
        // Cleared before it is invoked, so it runs once and a callback set during the call is not
        // wiped out.
        callBack = null;
        // At the last level the award message replaces the callback, which is dropped without
        // being run.
        if (iForgingIndex >= imageStars.Length)
        {
            Post(VZ_GameDefine.FORGINGCOMPLETEAWARD, iBuildID);
            return;
        }
        // The gray forging button is checked so that a repair offer made during the flight keeps
        // its own button.
        if (bInteractable && btnForgingGray.Object.Active)
            ShowButton(btnForging);
        pending?.Invoke();
    });

    /// <summary>
    /// The gray button leads here too, so the message is also posted for a price the player cannot
    /// pay.
    /// </summary>
    public void OnClickForging()
    {
        PlaySound("ui_button_click");
        if (!IsStarFlying)
            Press(VZ_GameDefine.FORGING, iForgingHammer);
    }

    public void OnClickRepair()
    {
        PlaySound("ui_button_click");
        Press(VZ_GameDefine.REPAIR, iFixHammer);
    }

    void Press(string message, int price)
    {
        // The callback is not cleared here; one meant for a single press has to remove itself, as
        // the one that reveals the prices does through SetClickCallBack(null).
        if (callBack != null)
            callBack();
        else
            Post(message, new[] { iBuildID, iForgingIndex, price });
    }

    void ShowButton(Button shown)
    {
        foreach (var button in (ReadOnlySpan<Button>)[btnForging, btnForgingGray, btnRepair, btnRepairGray])
            button.Object.Active = button == shown;
    }

    /// <summary>
    /// With five stars, level 3 shows entries 0 to 2 and the unfinished bag, and level 5 shows all
    /// of them and the completed image.
    /// </summary>
    void ShowLevel(int level)
    {
        SlotUi.Show(level >= imageStars.Length, imageForgingComplete);
        SlotUi.Show(level < imageStars.Length, imageForgingCompleteBag);
        for (var i = 0; i < imageStars.Length; i++)
            SlotUi.Show(i < level, imageStars[i]);
    }

    static void SetPrice(Text label, int price, Color color, Vector3 place)
    {
        label.Text = price.ToString();
        label.Color = color;
        label.Object.LocalPosition = place;
    }

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
