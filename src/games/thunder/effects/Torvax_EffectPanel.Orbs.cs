/*
 * Shows an orb's bolt and landing, and later the flight of its number. The base class drives the
 * flights through the overridden hooks: lead-in, take-off, arrival and the end of all flights. In
 * the main game the numbers go to the win and the flare follows at once; in a series they go to
 * the badge, whose total then makes a flight of its own before the flare. Both ways meet in
 * ShowFlare, which leads to CheckPlayMultipleEnd. InitOrbs must have loaded the templates before
 * any of this runs.
 */
namespace Thunder;

/// <summary>An orb comes with a bolt. When the cascade has won, its number flies into the win or to the series' badge.</summary>
public partial class Torvax_EffectPanel
{
    /// <summary>The numbers rest below the bars and fly above them.</summary>
    const int RestingOrder = 35, FlyingOrder = 41;

    const float OrbLandingSeconds = 0.6f;
    const float BadgePauseSeconds = 0.6f, TotalFlightSeconds = 0.53f, FlareSeconds = 0.8f;

    public SceneObject m_objThunderNode;
    public SortingOrder m_canvasBonusRateNode;

    /// <summary>
    /// One bolt template for each look, filled by InitOrbs and read by PlayThunder.
    /// </summary>
    readonly Dictionary<OrbLook, SceneObject> strikes = [];
    SceneObject m_multipleNum, m_objFlare;

    protected override float LeadInSeconds => 0.75f;

    /// <summary>The bolt hits where the orb will rest, while it is still falling.</summary>
    public void PlayThunder(int cell)
    {
        var icon = IconOf(cell);
        // A symbol without an orb look gets no bolt.
        if (icon.Look == null)
            return;
        var column = icon.Object.Parent.Get<Torvax_Roller>();
        // The remainder is the cell's place within its column, and the subtraction turns the count
        // round. If Rows were 5, cell 6 would give 5 - 1 - 1 = 3.
        Spawn(strikes[icon.Look], column.RestingPlace(Rows - 1 - cell % Rows));
        PlaySound(Torvax_SoundClip.torvax_bonus_smart);
    }

    public override void PlayBonusAppear(int cell)
    {
        // This creates the number that the next line fetches, so it has to come first.
        AttachOrb(cell);
        NumberOf(IconOf(cell)).PlayMultipleNumAppear();
        SetOtherWait(OrbLandingSeconds);
    }

    /// <summary>An orb that lies on the board, as at re-entry, is not struck when it sinks.</summary>
    protected override void AttachOrb(int cell)
    {
        var icon = IconOf(cell);
        icon.SetPlayedHoldThunder(true);
        icon.SetPlayedThunder(true);
        var orb = SpawnSymbol(Orb, cell);
        orb.Set(icon.Look.Appears);
        icon.AddImgBonus(orb);
        icon.AddImgBonusText(Pool.CreatePoolObject<Torvax_Eff_MultipleNum>(m_multipleNum, PlaceOf(cell)));
    }

    /// <summary>
    /// The raised order lasts until ClearAllPlay sets RestingOrder again.
    /// </summary>
    protected override void OnFlightsStart() => SetBonusRateNodeOrder(FlyingOrder);

    protected override void OnLeadIn(CascadeIcon orb)
    {
        PlaySound(Player.IsFreeGame ? Torvax_SoundClip.torvax_bonus_free_work : Torvax_SoundClip.torvax_bonus_work);
        orb.GetImgBonus().Set(((Torvax_Icon)orb).Look.PaysOut);
        NumberOf(orb).PlayMultipleNumBeforeFly();
    }

    protected override SceneObject TakeOff(CascadeIcon orb, bool isLast)
    {
        // In the main game the multiplication appears as the last number leaves. A series shows it
        // later, in PlayEffTotalMultipleFly, with the series' multiplier instead of the spin's.
        if (isLast && !Player.IsFreeGame)
            ShowMultiplication(Player.m_iSpinMultiple);
        return NumberOf(orb).Object;
    }

    protected override void OnArrival(CascadeIcon orb)
    {
        // The badge receives this orb's own number, while the main game's win receives ArrivedSum,
        // which the mediator multiplies by the spin's win.
        if (Player.IsFreeGame)
            SlotUi.Post(FreeGameOneMultipleFlyEnd, orb.GetImgTextNum());
        else
            SlotUi.Post(MainGameOneMultipleFlyEnd, ArrivedSum);
        PlaySound(Torvax_SoundClip.torvax_fall_bling2);
    }

    protected override void AllMultipleFlyEnd()
    {
        if (Player.IsFreeGame)
            SetNextDo(PlayEffTotalMultipleFly, BadgePauseSeconds);
        else
            ShowFlare();
    }

    protected override void CheckPlayMultipleEnd()
    {
        // Only the main game posts this, and does so before the base class carries on.
        if (!Player.IsFreeGame)
            SlotUi.Post(MAINGAMESPINWIN);
        base.CheckPlayMultipleEnd();
    }

    static Torvax_Icon IconOf(int cell) => (Torvax_Icon)Player.m_szResultIcon[cell];
    static Torvax_Eff_MultipleNum NumberOf(CascadeIcon orb) => (Torvax_Eff_MultipleNum)orb.GetImgBonusText();

    void SetBonusRateNodeOrder(int iOrder) => m_canvasBonusRateNode.Order = iOrder;

    void InitOrbs()
    {
        // The template belongs to the layer whose order SetBonusRateNodeOrder changes.
        m_multipleNum = Load("Torvax_Eff_MultipleNum", m_canvasBonusRateNode.Object);
        m_objFlare = Load("Torvax_Eff_WinnumFlare", m_objFlareNode);
        foreach (var look in OrbLook.All.Values)
            strikes[look] = Load(look.Strike, m_objThunderNode);
    }

    void PlayEffTotalMultipleFly()
    {
        ShowMultiplication(Player.m_iFreeGameMultiple);
        SlotUi.Post(Torvax_GameDefine.PlayEffTotalMultipleFly);
        // The flight's end is timed here; nothing reports it back, so the seconds must suit the
        // animation that the message starts.
        SetNextDo(PlayEffTotalMultipleFlyEnd, TotalFlightSeconds);
    }

    void PlayEffTotalMultipleFlyEnd()
    {
        SlotUi.Post(Torvax_GameDefine.PlayEffTotalMultipleFlyEnd);
        ShowFlare();
        PlaySound(Torvax_SoundClip.torvax_fall_bling);
    }

    void ShowMultiplication(int multiplier)
    {
        // A multiplier of 0 is shown as 1, so the win is never multiplied by nothing.
        m_lineWinNum.SetLineWinNum(Player.m_lSpinWin, Math.Max(1, multiplier));
        m_lineWinNum.Object.Active = true;
    }

    void ShowFlare()
    {
        m_objFlare.Active = true;
        SetNextDo(CheckPlayMultipleEnd, FlareSeconds);
    }
}
