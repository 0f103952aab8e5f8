using ProjectBase.Common.Global;

namespace Wolf;

/// <summary>
/// Directs all that follows the stop of the reels, as a chain of pending actions: activity coins, lines, big win, level-up,
/// the award of free spins, the marks on the cells, and after the last free spin the houses, the wolf and the summary.
/// </summary>
public partial class DVNL_EffectPanel : LineEffectPanel
{
    /// <summary>The keys of the templates that follow those of the symbols. Sets of three are in the order brick, wood, straw.</summary>
    const int HouseFrames = 11, Marks = 14, JackpotBadge = 17, Houses = 18, NumberFlash = 21, ScatterFrame = 22;

    static readonly Vector2 coinOffset = new(12, -10);

    // The layers.
    public SceneObject m_objSymbolNode, m_objScatterNode, m_objWildNode, m_objScatterFrameNode, m_objLineNode;
    public SceneObject m_objGridNode, m_objHouseFrameNode, m_objHouseNode, m_objNumAppearNode, m_objBonusNode;
    public SceneObject m_objFiveOfAKindNode, m_objAnticipationNode, m_objWolfBlowNode;
    public SceneObject m_objGetFreeNode, m_objGetFreeAgainNode, m_objYouWinNode, m_objGetJPNode;

    /// <summary>Lies above all symbols. The scatters are moved here while they pay.</summary>
    public SceneObject m_objNetLateNode;

    /// <summary>What surrounds the paying scatters: the night behind them, and the light before them.</summary>
    public SceneObject[] m_objScatterNight = [];

    // Templates, of which pooled copies are shown on the cells.
    readonly Dictionary<int, Skeleton> m_dicSymbol = [];
    DVNL_Eff_Mask m_mask;
    DVNL_Eff_BonusNum m_bonusNum;
    SceneObject m_objLine;

    DVNL_Eff_NearWin m_anticipation;
    DVNL_Eff_WolfBlow m_wolfBlow;
    DVNL_Eff_GetFree m_getFree;
    DVNL_Eff_YouWin m_youWin;
    DVNL_Eff_GetJP m_getJP;
    SceneObject m_getFreeAgain, m_objFiveOfAKind;

    static DVNL_PlayerNode Player => DVNL_PlayerNode.Current;

    protected override Slot_Base_GameRule Rule => DVNL_GameRule.GetInstance();

    public void InitPanel()
    {
        InitCollectCoin();
        InitBigWin();
        InitLeveUp();
        m_mask = Load("Dvnl_Eff_Mask", m_objSymbolNode).Get<DVNL_Eff_Mask>();
        for (var key = 0; key <= ScatterFrame; key++)
            m_dicSymbol[key] = Load($"Dvnl_Eff_Symbol_{key}", LayerOf(key)).Get<Skeleton>();
        m_bonusNum = Load("Dvnl_Eff_BonusNum", m_objBonusNode).Get<DVNL_Eff_BonusNum>();
        m_objLine = Load("Dvnl_Eff_Line", m_objLineNode);
        m_anticipation = Load("Dvnl_Eff_Nearwin", m_objAnticipationNode).Get<DVNL_Eff_NearWin>();
        m_wolfBlow = Load("Dvnl_Eff_Blow", m_objWolfBlowNode).Get<DVNL_Eff_WolfBlow>();
        m_getFree = LoadCard("Dvnl_Eff_GetFree", m_objGetFreeNode).Get<DVNL_Eff_GetFree>();
        m_getFree.SetClick(ClickGetFree);
        m_getFreeAgain = Load("Dvnl_Eff_GetFreeAgain", m_objGetFreeAgainNode);
        m_youWin = LoadCard("Dvnl_Eff_YouWin", m_objYouWinNode).Get<DVNL_Eff_YouWin>();
        m_youWin.SetClick(ClickYouWin);
        m_getJP = LoadCard("Dvnl_Eff_GetJp", m_objGetJPNode).Get<DVNL_Eff_GetJP>();
        m_objFiveOfAKind = Load("Slot_Base_Eff_FiveOfKind_H", m_objFiveOfAKindNode);
    }

    SceneObject LayerOf(int key) => key switch
    {
        Scatter => m_objScatterNode,
        Wild => m_objWildNode,
        < HouseFrames => m_objSymbolNode,
        < Marks => m_objHouseFrameNode,
        < JackpotBadge => m_objGridNode,
        JackpotBadge => m_objBonusNode,
        < NumberFlash => m_objHouseNode,
        NumberFlash => m_objNumAppearNode,
        _ => m_objScatterFrameNode,
    };

    static SceneObject LoadCard([ContentName("asset")] string name, SceneObject layer)
    {
        var card = Load(name, layer);
        card.Fill();
        return card;
    }

    protected override void OnFrame()
    {
        CheckNextDo();
        PlayLine();
    }

    public void RollerStop(int iColOrder) => m_anticipation.CheckPlayDelayLight(iColOrder);
    public void AllRollStop() => FlyActCoins(CheckPlayLine);

    public void AttachActCoin(int iResultIndex)
    {
        if (!Player.IsFreeGame && GDUtil.GlobalParams<DVNL_GlobalParams>() is { bActOpen: true, iActivityNum: >= 1 })
            AttachActCoin(iResultIndex, coinOffset);
    }

    public override void PlayMusic(int gameType) =>
        StartMusic(gameType == FreeGame ? DVNL_SoundClip.dvnl_free_bgm : DVNL_SoundClip.dvnl_main_bgm);

    public override void CheckPlayLevelUpEnd()
    {
        if (Player.IsFreeGame)
            ClearLineAndLineSymbol();
        CheckPlayGetFree();
    }

    /// <summary>When a spin starts. The marks stay.</summary>
    public void ClearAllEffect()
    {
        StopLines();
        ClearFreeGameEffect();
        ClearLineAndLineSymbol();
        EndScatterPay();
        for (var cell = 0; cell < CellCount; cell++)
        {
            ClearIcon(cell);
            Player.IconOf(cell).Object.Active = true;
        }
    }

    /// <summary>Leaves the cell empty.</summary>
    static void ClearIcon(int iIndex)
    {
        var icon = Player.IconOf(iIndex);
        icon.ClearImgScatter();
        icon.ClearImgWild();
        icon.Object.Active = false;
    }

    /// <summary>Shows a pooled copy of the template on a cell.</summary>
    static T Put<T>(SceneObject template, int cell) where T : Component, new() =>
        Pool.CreatePoolObject<T>(template, Player.IconOf(cell).Object.Position);

    Skeleton Put(int key, int cell) => Put<Skeleton>(m_dicSymbol[key].Object, cell);
    void HideAll(int key) => Pool.ClearList(m_dicSymbol[key].Object);
}
