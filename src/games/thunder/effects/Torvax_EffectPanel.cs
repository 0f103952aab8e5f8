/*
 * Loads the thunder game's effect templates and handles what is not special to orbs, the god or
 * the series: music, scatters, win amounts and removal sounds. InitPanel runs the base set-up,
 * then loads the shared templates, and ends with the set-up of the orbs and free games. The
 * overrides are hooks through which the base class reaches this game's look.
 */
namespace Thunder;

/// <summary>The thunder game's templates, and what it shows when a scatter lands and when symbols win and burst.</summary>
public partial class Torvax_EffectPanel : OrbEffectPanel
{
    const float ScatterLandingSeconds = 0.8f;

    public SceneObject m_objFlareNode;

    Torvax_Eff_LineWinNum m_lineWinNum;

    protected override string WinAnimation => "animation";

    public override void InitPanel()
    {
        base.InitPanel();
        m_objLine = Load("Torvax_Eff_Line", m_objLineNode);
        m_objOffset = Load("Torvax_Eff_Offset", m_objOffsetNode);
        m_lineWinNum = Load("Torvax_Eff_LineWinNum", m_objLineWinNumNode).Get<Torvax_Eff_LineWinNum>();
        // The loop variable is an int, so the name carries the value's number: value 3 loads
        // Torvax_Eff_Symbol_3. Each value of the enum therefore needs a template.
        foreach (int id in Enum.GetValues<Torvax_IconId>())
            m_dicSymbol[id] = Load($"Torvax_Eff_Symbol_{id}", LayerOf(id)).Get<Skeleton>();
        InitOrbs();
        InitFreeGames();
    }

    public override void PlayMusic(int gameType) =>
        StartMusic(gameType == FreeGame ? Torvax_SoundClip.torvax_free_bgm : Torvax_SoundClip.torvax_main_bgm);

    public override void PlayScatterAppear(int cell)
    {
        // The scatter is attached even after a hand stop, which only drops the landing animation,
        // its wait and its sound.
        var scatter = AttachScatter(cell);
        if (Player.m_bHandStop)
            return;
        scatter.PlayThenLoop("pay", "idle", ScatterLandingSeconds);
        SetOtherWait(ScatterLandingSeconds);
        PlaySound(Torvax_SoundClip.torvax_scatter_smart);
    }

    public override void ClearAllPlay()
    {
        base.ClearAllPlay();
        // Takes back the FlyingOrder that OnFlightsStart set.
        SetBonusRateNodeOrder(RestingOrder);
    }

    protected override Skeleton AttachScatter(int cell)
    {
        var scatter = base.AttachScatter(cell);
        scatter.Set("idle", true);
        return scatter;
    }

    /// <summary>
    /// Shows the round's win on a pooled copy at the screen's centre, apart from m_lineWinNum
    /// itself, which ShowMultiplication uses for the spin's win.
    /// </summary>
    protected override void OnWinShown(int symbols) =>
        Pool.CreatePoolObject<Torvax_Eff_LineWinNum>(m_lineWinNum.Object, SlotUi.ScreenCentre).SetLineWinNum(Player.m_lRoundWin);

    protected override void OnRemoval() => PlaySound(Torvax_SoundClip.torvax_symbol_remove);

    protected override void OnCoinStep(ActCoinStep step) => Torvax_GlobalParams.ms_iExceptionTag_ActCoin = (int)step;
}
