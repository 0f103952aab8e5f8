using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// The effects between two spins of a cascade game, as a chain of steps: first the boards with their wins, then the game's own
/// multipliers, the big win and the level-up, and last the steps for free games. Every effect is a pooled copy of a template.
/// </summary>
public abstract partial class CascadeEffectPanel : SlotGameEffectPanel
{
    static readonly Vector3 coinOffset = new(8, -6, 0);

    // The parents of the effects, one for each layer.
    public SceneObject m_objLineNode, m_objSymbolNode, m_objScatterNode, m_objBonusNode;
    public SceneObject m_objOffsetNode, m_objLineWinNumNode, m_objNetLateNode;

    /// <summary>The templates of the frame around a winning cell, and of the effect that removes the cell.</summary>
    protected SceneObject m_objLine, m_objOffset;

    /// <summary>The animation templates by symbol.</summary>
    protected readonly Dictionary<int, Skeleton> m_dicSymbol = [];

    SceneObject m_objNetLate;

    protected static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    /// <summary>All copies of the animated scatter, hidden ones included.</summary>
    protected List<Skeleton> Scatters => Pool.GetList<Skeleton>(GetNormalSymbolPre(Scatter)) ?? [];

    /// <summary>Prepares the templates. A game adds its own.</summary>
    public virtual void InitPanel()
    {
        InitCollectCoin();
        InitBigWin();
        InitLeveUp();
        m_objNetLate = Load("Slot_Base_Eff_NetLate", m_objNetLateNode);
    }

    public abstract void PlayScatterAppear(int cell);
    public abstract void PlayBonusAppear(int cell);

    /// <summary>Shows the board of an unfinished spin as it was while its win was shown.</summary>
    public virtual void ReconnectPlay()
    {
        for (var cell = 0; cell < CellCount; cell++)
        {
            if (Player.m_szResult[cell] == Scatter)
                AttachScatter(cell);
            else if (Player.HasOrb(cell))
                AttachOrb(cell);
            else if (Player.IsWinning(cell))
                ShowWinning(cell);
        }
    }

    /// <summary>Shows an animated orb with its number in place of the cell's picture.</summary>
    protected abstract void AttachOrb(int cell);

    /// <summary>Shows an animated scatter in place of the cell's picture.</summary>
    protected virtual Skeleton AttachScatter(int cell)
    {
        var scatter = SpawnSymbol(Scatter, cell);
        Player.m_szResultIcon[cell].AddImgScatter(scatter);
        return scatter;
    }

    /// <summary>Called when the cascade has ended. The game applies its multipliers and continues with <c>CheckPlayBigWin</c>.</summary>
    protected abstract void CheckPlayMultiple();

    protected override void OnFrame()
    {
        CheckNextDo();
        if (m_fOtherWait > 0)
            m_fOtherWait -= Time.Delta;
    }

    /// <summary>Removes the cells' animations at the start of a spin. Cells that fall out show their own pictures again.</summary>
    public virtual void ClearAllPlay()
    {
        foreach (var icon in Player.m_szResultIcon)
            icon.ClearInfo();
    }

    /// <summary>Shows the sign for a slow network after that many real seconds.</summary>
    public void SetTimerOfNet(float fTime) => SetNextDo(OpenNetLate, fTime * Time.Scale);

    public void CloseOrCancelNetLate()
    {
        if (m_nextDoAction == OpenNetLate)
            SetNextDo(null, 0);
        m_objNetLate.Active = false;
    }

    /// <summary>Called at each step of placing activity coins, for games that include the last step in crash reports.</summary>
    protected virtual void OnCoinStep(ActCoinStep step) { }

    /// <summary>Places the announced activity coins on cells of a new board. They fall in with these cells.</summary>
    public void CheckAttachActCoin()
    {
        OnCoinStep(ActCoinStep.Entered);
        var global = GDUtil.GlobalParams<Slot_Active_GlobalParams>();
        if (!global.bActOpen || global.iActivityNum < 1 || m_actCoin == null || Player.m_iRoundNum != 0)
            return;
        OnCoinStep(ActCoinStep.CoinsWanted);
        var cells = Enumerable.Range(0, CellCount).Where(CanCarryCoin).ToList();
        for (var placed = 0; placed < global.iActivityNum && cells.Count > 0; placed++)
        {
            var cell = cells[Chance.Int(0, cells.Count)];
            cells.Remove(cell);
            OnCoinStep(ActCoinStep.CellChosen);
            var coin = Pool.CreatePoolObject<Slot_Base_Eff_ActCoin>(m_actCoin.Object, PlaceOf(cell) + coinOffset);
            OnCoinStep(ActCoinStep.CoinMade);
            coin.Object.SetParent(Player.m_szResultIcon[cell].Object);
            coin.ResetState(ActCoinScale);
            m_listActCoin.Add(coin);
            OnCoinStep(ActCoinStep.CoinPlaced);
        }
    }

    public override void CheckPlayLevelUpEnd() => CheckPlayGetFree();

    /// <summary>Whether free games were won. Scatters are never removed, so the last board of a spin contains all of them.</summary>
    protected static bool IsGetFreeGame() =>
        Player.m_szResult.AsSpan().Count(Scatter) >= (Player.IsFreeGame ? ScattersToRetrigger : ScattersToTrigger);

    protected static Vector3 PlaceOf(int cell) => Player.m_szResultIcon[cell].Object.Position;

    protected SceneObject LayerOf(int symbol) => symbol switch { Scatter => m_objScatterNode, Orb => m_objBonusNode, _ => m_objSymbolNode };

    /// <summary>Shows a copy of a template that has no script of its own.</summary>
    protected static void Spawn(SceneObject template, Vector3 at) => Pool.CreatePoolObject<PooledEffect>(template, at);

    /// <summary>Creates a copy of the symbol's animation on the cell, in its set-up pose.</summary>
    protected Skeleton SpawnSymbol(int symbol, int cell)
    {
        var copy = Pool.CreatePoolObject<Skeleton>(GetNormalSymbolPre(symbol), PlaceOf(cell));
        StopPlayRigmo(copy);
        return copy;
    }

    protected virtual SceneObject GetNormalSymbolPre(int iIconId) => m_dicSymbol[iIconId].Object;

    /// <summary>
    /// Whether the cell can hold a coin. The coin also covers the cells below and to the right, which must not be scatters or orbs.
    /// </summary>
    protected virtual bool CanCarryCoin(int cell) =>
        cell + Rows + 1 < CellCount && IsPlain(cell) && IsPlain(cell + 1) && IsPlain(cell + Rows) && IsPlain(cell + Rows + 1);

    static bool IsPlain(int cell) => Player.m_szResult[cell] is not (Scatter or Orb);

    void OpenNetLate() => m_objNetLate.Active = true;
}
