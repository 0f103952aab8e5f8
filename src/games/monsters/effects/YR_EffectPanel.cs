using ProjectBase.Common.Global;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>
/// Plays and paces the effects of a cascade step, and hands the step back to the mediator when they are over.
/// This file has its clock, its set-up, and the hand-offs around the attacks. All places are in the world.
/// </summary>
public partial class YR_EffectPanel : Slot_Base_EffectPanel
{
    /// <summary>
    /// Seconds from the board's rest to the search for clusters, without and with flying coins, and then to the first attack.
    /// </summary>
    const float RestPause = 0.2f, CoinFlightPause = 1.15f, StepPause = 0.5f;

    /// <summary>Seconds into the flight to the second level at which the raid is announced.</summary>
    const float RaidDelay = 0.8f;
    const float HeroMaskAlpha = 0.96f, CoinScale = 0.8f;
    static readonly Vector3 coinOffset = new(42, -30, 0);

    /// <summary>A coin keeps clear of scatters on its own cell and on the cells so far behind it.</summary>
    static readonly int[] coinReach = [0, 1, 5, 6];

    public YR_Free_Combo m_pFreeCombo;
    public YR_GetFree m_pGetFree;
    public YR_GetJp m_pGetJp;
    public YR_Combo m_pCombo;
    public YR_AnimFreeTreasureEven m_pTreasure;
    public YR_FreeLeoController m_pFreeGameCtr;
    public SceneObject m_objMonsterRaid, m_objHeroMask, m_objNetLateNode;
    public SceneObject m_transSymbolNode, m_transAttackNode, m_transFlyGoldNode, m_transHeroNode;

    /// <summary>True while a monster is falling, and while the boss is behind its shield.</summary>
    [Runtime] public bool m_bMonsterDieFlag, m_bIsDefense;

    readonly ActionTable actions = new();
    SceneObject m_objNetLate;
    int m_iQuality = 2;

    public YR_FreeLeoController GetFreeLeoController => m_pFreeGameCtr;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    public void InitPanel()
    {
        Show(false, m_pFreeCombo, m_pGetFree, m_pGetJp, m_pCombo, m_pFreeGameCtr, m_pTreasure);
        m_objMonsterRaid.Active = m_objHeroMask.Active = false;
        m_pFreeCombo.SetEffectPanel(this);
        m_pCombo.SetEffectPanel(this);
        m_objNetLate = Attach<Slot_Base_NetLate>("Slot_Base_Eff_NetLate", m_objNetLateNode).Object;
        m_objNetLate.Active = false;
    }

    public void SetQuality(int quality)
    {
        m_iQuality = quality;
        m_pGetFree.SetQuality(quality);
        m_pGetJp.SetQuality(quality);
        m_pFreeGameCtr.SetQuality(quality);
    }

    protected override void OnFrame() => actions.CheckActionPlay(Time.Delta);

    /// <summary>Hides these effects. Otherwise they would play again when the panel is next shown.</summary>
    protected override void OnHide()
    {
        Show(false, m_pCombo);
        m_objMonsterRaid.Active = false;
    }

    public void SetNextAction(Action action, float delay) => actions.Add(action, delay);
    public void DeleteAction(Action action) => actions.Remove(action);
    public bool FindAction(Action action) => actions.Holds(action);

    /// <summary>Shows the slow-network sign after so many real seconds.</summary>
    public void SetTimerOfNet(float seconds) => SetNextAction(OpenNetLate, seconds * Time.Scale);

    public void CloseOrCancelNetLate()
    {
        if (FindAction(OpenNetLate))
            DeleteAction(OpenNetLate);
        m_objNetLate.Active = false;
    }

    public void AllRollStop()
    {
        // The award of free games does not need this step; it goes on by itself while a preset board is shown.
        if (Player is { ShowsPresetBoard: true, HasFreeGames: true })
            return;
        SetNextAction(SettleOtherWait, m_listActCoin.Count > 0 ? CoinFlightPause : RestPause);
        ControlActCoinFly();
    }

    /// <summary>Lays the announced activity coins on cells of a new board, with which they fall in.</summary>
    public void CheckAttachActCoin()
    {
        var global = GDUtil.GlobalParams<YR_GlobalParams>();
        if (!global.bActOpen || global.iActivityNum < 1 || m_actCoin == null)
            return;
        var cells = GetActCoinPos();
        for (var placed = 0; placed < global.iActivityNum && cells.Count > 0; placed++)
        {
            var cell = cells[Chance.Int(0, cells.Count)];
            cells.Remove(cell);
            var icon = Player.m_pResultIcon[cell].Object;
            var coin = ScenodePoolContain.GetInstance().CreatePoolObject<Slot_Base_Eff_ActCoin>(m_actCoin.Object, icon.Position);
            coin.Object.SetParent(icon);
            coin.Object.LocalPosition = coinOffset;
            coin.ResetState(CoinScale);
            m_listActCoin.Add(coin);
        }
    }

    public void PlayMainLineEff() => SetNextAction(ReturnLineEff, StepPause);

    public override void CheckReqNextSpin() => ReqNextSpin();
    public override void ReqNextSpin() => PostAfterInterval(ReqNextRound, ReqNextSpin);
    public void CheckReqNewGame() => ReqNew();
    public void ReqNew() => PostAfterInterval(GetNewGame, ReqNew);

    public void SetCombo(bool show, int link) => m_pCombo.Play(show && link > 1, link);
    public void SetHeroMask(bool show) => Masks.FadeImage(m_objHeroMask.Get<Image>(), show, HeroMaskAlpha);

    public void PlayJpAnim()
    {
        Post(PlayJPNum);
        m_pGetJp.ShowJp(Player.m_lBonusMul, Player.m_lBonusBaseValue, Player.m_lJpValue);
    }

    /// <summary>Announces the next group and brings it on. The second waits for the camera's flight.</summary>
    public void MonsterRaid()
    {
        if (Player.m_iMonstersIndex == 1)
        {
            SetNextAction(ShowMonsterRaid, RaidDelay);
            Later(YR_TableItem.ms_fMonsterRefText, MonsterRideAfter);
            return;
        }
        ShowMonsterRaid();
        MonsterRideAfter();
        Later(YR_TableItem.ms_fMonsterRefText, CloseMonsterRaid);
    }

    void ShowMonsterRaid()
    {
        m_objMonsterRaid.Active = true;
        m_objMonsterRaid.Get<ClipPlayer>().Play(Player.m_iMonstersIndex == 0 ? "YR_Eff_Zlyb_1" : "YR_Eff_Zlyb_2");
    }

    void MonsterRideAfter()
    {
        Post(SetMonstersIndex);
        Messaging.PostPair(SetMonsterShow, BossIndex, true);
        Post(ShowGameMask, false);
    }

    void CloseMonsterRaid() => m_objMonsterRaid.Active = false;
    void OpenNetLate() => m_objNetLate.Active = true;

    /// <summary>After a boss's death the search waits for the next group, which asks for it.</summary>
    void SettleOtherWait()
    {
        Player.IsSearchDue = true;
        if (Player.m_iMonsterDieNum < MonsterCount || Player.HasFreeGames)
            Post(PlayEliminateItem);
    }

    void ReturnLineEff()
    {
        if (Player.m_bReceptionMsg)
            Post(EliminateItem, false);
        else
            SetNextAction(ReturnLineEff, StepPause);
    }

    /// <summary>Posts a message that sends a request, not before the shortest time that the host allows after a result.</summary>
    void PostAfterInterval(string message, Action again)
    {
        var wait = Player.GetReqResultWaitTime();
        if (wait > 0)
            SetNextAction(again, wait);
        else
            Post(message);
    }

    static List<int> GetActCoinPos() =>
        [.. Enumerable.Range(0, CellCount - coinReach[^1])
            .Where(cell => coinReach.All(step => Player.m_iResults[cell + step] != ScatterId))];
}
