/*
 * Moves the board, dresses it and times the steps of a cascade. The movements started here run
 * only while nothing is rolling. Between steps a gate in the player's data can hold the cascade:
 * WaitGameCanEliminate and WaitGameCanEliminate2 poll it and post the message for the next step
 * once it is open, and CleanWait drops both polls. The two share heldSince, so starting either
 * restarts the time limit for both. InitPanel has to run first, because it collects the columns
 * through which the other methods reach the icons.
 */
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>The board with its backgrounds, and the waits for the gate. The monsters' overlays are in the other file.</summary>
public partial class YR_GamePanel : FallingBoard
{
    const float GatePoll = 0.1f, ResultPoll = 1, MaskAlpha = 0.6f;

    /// <summary>Seconds after which a gate that nothing has opened is forced. The longest animation holds it for under 10.</summary>
    const float LongestHold = 30;

    /// <summary>Real seconds for which a voice keeps the others silent.</summary>
    const float VoiceSeconds = 6;
    const int RowsPerWave = 2;

    static readonly string[] groupBackgrounds = ["yr_bg1_1", "yr_bg2_1"];

    public Image m_imgFreeBg, m_imgMainBg, m_imgMaskBg;
    public YR_BossNameEff m_bossName;

    YR_Roller[] m_pRoller = [];
    float heldSince;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    IEnumerable<YR_Icon> Icons => m_pRoller.SelectMany(roller => roller.GetIcons());

    public override void InitPanel()
    {
        if (m_objRoller == null)
            m_objRoller = Object;
        m_pRoller = [.. m_objRoller.GetAllBelow<YR_Roller>(true)];
        base.InitPanel();
        Show(false, m_imgMaskBg, m_bossName);
        foreach (var overlay in m_pMonsters)
            overlay.InitStart();
    }

    protected override void OnFrame()
    {
        Roll();
        PlayAudio();
    }

    /// <summary>Hides the boss's banner. Otherwise it would play again when the panel is next shown.</summary>
    protected override void OnHide() => Show(false, m_bossName);

    public YR_Roller GetRoller(int index) => m_pRoller[index];

    public override void FallDownStart()
    {
        if (IsIdle(nameof(FallDownStart)))
            base.FallDownStart();
    }

    public override void FillDownStart()
    {
        if (!IsIdle(nameof(FillDownStart)))
            return;
        // Comes before the fall, to reset each column's scatter sound and clear icons that still
        // hold a symbol. ReturnResIcon should have emptied them by now; each leftover is logged as
        // an error.
        foreach (var roller in m_pRoller)
            roller.PrepareNewBoard();
        Post(SetStopBtn, 1);
        base.FillDownStart();
    }

    public override void FillOffsetStart()
    {
        if (IsIdle(nameof(FillOffsetStart)))
            base.FillOffsetStart();
    }

    public void ReturnResIcon()
    {
        foreach (var icon in Icons)
            icon.ClearInfo();
    }

    public void SetIconType(bool bFree)
    {
        foreach (var icon in Icons)
            icon.SetIconType(bFree);
    }

    /// <summary>
    /// SetSpinAnim also switches each icon from its flat picture to its skeleton.
    /// </summary>
    public void SetAllIconAnim(string name)
    {
        foreach (var icon in Icons)
            icon.SetSpinAnim(name, false);
    }

    public bool GetGameCanEliminate() => Player.IsGateOpen;

    /// <summary>Takes the next cluster as soon as the gate is open.</summary>
    public void WaitGameCanEliminate() => Poll(WaitGameState);

    /// <summary>Has the board searched as soon as the gate is open.</summary>
    public void WaitGameCanEliminate2() => Poll(WaitGameState2);

    public void CleanWait()
    {
        Cancel(WaitGameState);
        Cancel(WaitGameState2);
    }

    /// <summary>
    /// Asks again every ResultPoll seconds until m_bReceptionMsg is set. The IsPending test keeps
    /// it to one timer if this is called again meanwhile.
    /// </summary>
    public void FillCallBack()
    {
        if (Player.m_bReceptionMsg)
            Post(PlayEliminateItem);
        else if (!IsPending(FillCallBack))
            Later(ResultPoll, FillCallBack);
    }

    public void SetBg()
    {
        Show(Player.HasFreeGames, m_imgFreeBg);
        Show(!Player.HasFreeGames, m_imgMainBg);
    }

    public void SetMainBg() => m_imgMainBg.Sprite = UISpriteAtlas.GetSprite(groupBackgrounds[Player.m_iMonstersIndex]);
    /// <summary>
    /// The group is read when the delay ends, not when this is called, so the background follows
    /// any change of group in between.
    /// </summary>
    public void DelayTiSetMainBg(float t) => Later(t, SetMainBg);
    public void SetMaskBg(bool show) => Masks.FadeImage(m_imgMaskBg, show, MaskAlpha);

    public void PlayBossName()
    {
        Show(true, m_bossName);
        m_bossName.PlayBossName(Player.m_iMonstersIndex);
    }

    /// <summary>The ground shakes: a wave runs down the board.</summary>
    public void PlayIconAnimWhenMonsterShow()
    {
        if (!Object.Active)
            return;
        PlaySound(YR_SoundClip.yr_gem_collision);
        Run(IEPlayShakeAnim(YR_TableItem.shake));
    }

    IEnumerator<Wait> IEPlayShakeAnim(float interval)
    {
        // Each wave covers two rows: remainders 0 and 1 belong to wave 0, 2 and 3 to wave 1. Rows
        // has to be even, or the last row would be left out.
        for (var wave = 0; wave < Rows / RowsPerWave; wave++)
        {
            // The m_bSetInfo test matters for icons off the board: their cell of -1 would count as
            // wave 0, because -1 / 2 rounds to 0. Icons is walked afresh for each wave, so changes
            // between waves are seen.
            foreach (var icon in Icons.Where(icon => icon.m_bSetInfo && icon.m_iIconId != ScatterId))
                if (icon.m_iResultIndex % Rows / RowsPerWave == wave)
                    icon.SetSpinAnim(nameof(IconAnim.ruchang), false);
            yield return Wait.Seconds(interval);
        }
    }

    void PlayAudio()
    {
        if (Player.m_iVoiceState == 1 && Time.Real - Player.m_fAudioStartTime >= VoiceSeconds)
            Post(InitVoiceState);
    }

    /// <summary>
    /// False tells the caller to drop the movement; it is logged but not queued for later.
    /// </summary>
    bool IsIdle(string movement)
    {
        if (IsRolling)
            Log.Error($"Error_{movement}!!!!!!!!!!!!!!!!!!!!!!!!");
        return !IsRolling;
    }

    void Poll(Action check)
    {
        // Replaces a running poll of the same check, so repeated calls leave one poll and a fresh
        // time limit.
        Cancel(check);
        heldSince = Time.Now;
        Every(GatePoll, GatePoll, check);
    }

    void WaitGameState() => PostWhenOpen(WaitGameState, EliminateItem);
    void WaitGameState2() => PostWhenOpen(WaitGameState2, PlayEliminateItem);

    void PostWhenOpen(Action check, string message)
    {
        // While this flag is set the time limit keeps starting over, so the gate is not forced.
        if (Player.m_bIsContinueMsg)
            heldSince = Time.Now;
        if (Time.Now - heldSince > LongestHold)
        {
            Log.Error($"Nothing opened the gate for {message}");
            Messaging.OpenGate();
        }
        if (!GetGameCanEliminate())
            return;
        // Cancelled before posting, so that the message goes out once per wait and a wait started
        // in response to it is not cancelled here.
        Cancel(check);
        Post(message, false);
    }
}
