using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// What happens on a cascade game's board between two spins, as a chain of single steps: the rounds, then the game's own
/// multipliers, the big win and the level-up, then the game's own free-game steps. Every effect is a pooled copy of a template.
/// </summary>
public abstract partial class CascadeEffectPanel : SlotGameEffectPanel
{
    static readonly Vector3 coinOffset = new(8, -6, 0);

    // Layers.
    public SceneObject m_objLineNode, m_objSymbolNode, m_objScatterNode, m_objBonusNode;
    public SceneObject m_objOffsetNode, m_objLineWinNumNode, m_objNetLateNode;

    /// <summary>The templates of the frame around a winning cell, and of the burst that removes it.</summary>
    protected SceneObject m_objLine, m_objOffset;

    /// <summary>The template of each symbol's animation.</summary>
    protected readonly Dictionary<int, Skeleton> m_dicSymbol = [];

    SceneObject m_objNetLate;

    protected static CascadePlayerNode Player => GDUtil.MyPlay<CascadePlayerNode>();

    /// <summary>All copies of the animated scatter, shown or not.</summary>
    protected List<Skeleton> Scatters => Pool.GetList<Skeleton>(GetNormalSymbolPre(Scatter)) ?? [];

    /// <summary>A game adds its own templates.</summary>
    public virtual void InitPanel()
    {
        InitCollectCoin();
        InitBigWin();
        InitLeveUp();
        m_objNetLate = Load("Slot_Base_Eff_NetLate", m_objNetLateNode);
    }

    public abstract void PlayScatterAppear(int cell);
    public abstract void PlayBonusAppear(int cell);

    /// <summary>Shows the board of a spin that was left open, as it stood while its win played.</summary>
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

    /// <summary>Puts an animated orb and its number in the cell's place.</summary>
    protected abstract void AttachOrb(int cell);

    /// <summary>Puts an animated scatter in the cell's place.</summary>
    protected virtual Skeleton AttachScatter(int cell)
    {
        var scatter = SpawnSymbol(Scatter, cell);
        Player.m_szResultIcon[cell].AddImgScatter(scatter);
        return scatter;
    }

    /// <summary>The cascade has ended. The game pays its multipliers and goes on with <c>CheckPlayBigWin</c>.</summary>
    protected abstract void CheckPlayMultiple();

    protected override void OnFrame()
    {
        CheckNextDo();
        if (m_fOtherWait > 0)
            m_fOtherWait -= Time.Delta;
    }

    /// <summary>A spin starts: the cells show their own pictures again while they fall out.</summary>
    public virtual void ClearAllPlay()
    {
        foreach (var icon in Player.m_szResultIcon)
            icon.ClearInfo();
    }

    /// <summary>Shows the slow-network sign after so many real seconds.</summary>
    public void SetTimerOfNet(float fTime) => SetNextDo(OpenNetLate, fTime * Time.Scale);

    public void CloseOrCancelNetLate()
    {
        if (m_nextDoAction == OpenNetLate)
            SetNextDo(null, 0);
        m_objNetLate.Active = false;
    }

    /// <summary>For a game whose crash report says how far the placing of the coins had come.</summary>
    protected virtual void OnCoinStep(ActCoinStep step) { }

    /// <summary>Lays the announced activity coins on cells of a new board, with which they fall in.</summary>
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

    /// <summary>Scatters are never removed, so a spin's last board holds them all.</summary>
    protected static bool IsGetFreeGame() =>
        Player.m_szResult.AsSpan().Count(Scatter) >= (Player.IsFreeGame ? ScattersToRetrigger : ScattersToTrigger);

    protected static Vector3 PlaceOf(int cell) => Player.m_szResultIcon[cell].Object.Position;

    protected SceneObject LayerOf(int symbol) => symbol switch { Scatter => m_objScatterNode, Orb => m_objBonusNode, _ => m_objSymbolNode };

    /// <summary>Shows a copy of a template that has no script of its own.</summary>
    protected static void Spawn(SceneObject template, Vector3 at) => Pool.CreatePoolObject<PooledEffect>(template, at);

    /// <summary>A copy of the symbol's animation on the cell, in its set-up pose.</summary>
    protected Skeleton SpawnSymbol(int symbol, int cell)
    {
        var copy = Pool.CreatePoolObject<Skeleton>(GetNormalSymbolPre(symbol), PlaceOf(cell));
        StopPlayRigmo(copy);
        return copy;
    }

    protected virtual SceneObject GetNormalSymbolPre(int iIconId) => m_dicSymbol[iIconId].Object;

    /// <summary>A coin reaches over the cells below and to the right, where no scatter or orb may cover it.</summary>
    protected virtual bool CanCarryCoin(int cell) =>
        cell + Rows + 1 < CellCount && IsPlain(cell) && IsPlain(cell + 1) && IsPlain(cell + Rows) && IsPlain(cell + Rows + 1);

    static bool IsPlain(int cell) => Player.m_szResult[cell] is not (Scatter or Orb);

    void OpenNetLate() => m_objNetLate.Active = true;
}
