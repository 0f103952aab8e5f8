namespace Game_Logic.Zestorine.View.Panel;

/// <summary>The candy game's templates, and its sounds and pictures for what lands, wins and bursts.</summary>
public partial class ZQ_EffectPanel : CascadeEffectPanel
{
    /// <summary>From so many winning sweets on, they shiver louder.</summary>
    const int ManySymbols = 16;

    /// <summary>The size of the shown amount in each round of a cascade. It grows with the round.</summary>
    static readonly float[] amountScales = [0.85f, 1, 1.12f, 1.24f, 1.35f];

    /// <summary>Holds the glows, and the lollipops while they pay.</summary>
    public SceneObject m_objFlareNode;

    ZQ_Eff_LineWinNum m_lineWinNum;

    /// <summary>Lollipops that have landed with this board.</summary>
    int iScatterNum;

    protected override string WinAnimation => "pay";
    protected override float RefillDelay => 0.3f;

    public override void InitPanel()
    {
        base.InitPanel();
        m_objLine = Load("ZQ_Eff_Line", m_objLineNode);
        m_objOffset = Load("ZQ_Eff_Offset", m_objOffsetNode);
        m_lineWinNum = Load("ZQ_Eff_LineWinNum", m_objLineWinNumNode).Get<ZQ_Eff_LineWinNum>();
        foreach (int id in Enum.GetValues<ZQ_IconId>())
            m_dicSymbol[id] = Load($"ZQ_Eff_Symbol_{id}", LayerOf(id)).Get<Skeleton>();
        InitBonbons();
        InitFreeGames();
    }

    public override void PlayMusic(int gameType) =>
        StartMusic(gameType == FreeGame ? ZQ_SoundClip.zq_free_bgm : ZQ_SoundClip.zq_main_bgm);

    public override void PlayScatterAppear(int cell)
    {
        AttachScatter(cell).Set("smart");
        PlayNthSound(ZQ_SoundClip.zq_scatter_smart_1, ZQ_SoundClip.zq_scatter_smart_4, ++iScatterNum);
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        iScatterNum = 0;
    }

    public override void ClearAllPlay()
    {
        base.ClearAllPlay();
        foreach (var scatter in Scatters)
        {
            StopPlayRigmo(scatter);
            SetScatterNodeOrder(scatter.Object, isPaying: false);
        }
        ClearDanKeng();
    }

    protected override void OnWinShown(int symbols)
    {
        PlaySound(symbols < ManySymbols ? ZQ_SoundClip.zq_symbol_shiver_1 : ZQ_SoundClip.zq_symbol_shiver_2);
        var amount = Pool.CreatePoolObject<ZQ_Eff_LineWinNum>(m_lineWinNum.Object, SlotUi.ScreenCentre);
        amount.SetLineWinNum(Player.m_lRoundWin);
        amount.Object.LocalScale *= amountScales[Math.Min(Player.m_iRoundNum, amountScales.Length - 1)];
    }

    /// <summary>The sound rises with the chain.</summary>
    protected override void OnRemoval() =>
        PlayNthSound(ZQ_SoundClip.zq_symbol_remove_1, ZQ_SoundClip.zq_symbol_remove_5, Player.m_iRoundNum + 1);
}
