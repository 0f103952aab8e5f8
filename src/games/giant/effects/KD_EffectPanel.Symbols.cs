using static S_GameDefine.S_SoundClip;

namespace Giant;

/// <summary>
/// The animated symbols that stand in for the reels' icons. They are made once in a spin, and then shown and hidden in place.
/// </summary>
public partial class KD_EffectPanel
{
    const float SmartSeconds = 0.84f, PaySeconds = 2;

    // Templates.
    public Skeleton m_symbolScatter, m_symbolWild, m_symbolGirl, m_symbolJinGua, m_symbolMuTou, m_symbolJi;
    public KD_NormalSymbol m_symbolNormal;

    /// <summary>By cell; a cell has at most one of the two.</summary>
    readonly Skeleton[] m_szRigmoSymbol = new Skeleton[CellCount];
    readonly KD_NormalSymbol[] m_szNormalSymbol = new KD_NormalSymbol[CellCount];

    /// <summary>The number of scatters that have landed, and the seconds until the last one's landing animation ends.</summary>
    int m_iScatterNum;
    float m_fWaitSmartDone;

    /// <summary>The animated symbol on a cell, or null.</summary>
    public Skeleton SkeletonAt(int cell) => m_szRigmoSymbol[cell];

    /// <summary>The symbol of either kind, or null.</summary>
    public SceneObject SymbolAt(int cell)
    {
        Component symbol = m_szRigmoSymbol[cell] != null ? m_szRigmoSymbol[cell] : m_szNormalSymbol[cell];
        return symbol == null ? null : symbol.Object;
    }

    /// <summary>Covers the cell's icon with a symbol, in place of the one that was there.</summary>
    public void CreateSymbol(int iIndex, int iIconId)
    {
        DropSymbol(iIndex);
        var icon = Player.IconOf(iIndex);
        var template = (IconId)iIconId switch
        {
            IconId.Scatter => m_symbolScatter,
            IconId.Wild => m_symbolWild,
            IconId.Girl => m_symbolGirl,
            IconId.Melon => m_symbolJinGua,
            IconId.Chicken => m_symbolJi,
            IconId.Wood => m_symbolMuTou,
            _ => null,
        };
        if (template != null)
            m_szRigmoSymbol[iIndex] = EffectPool.CreateEffect(template, icon.Position);
        else
            (m_szNormalSymbol[iIndex] = EffectPool.CreateEffect(m_symbolNormal, icon.Position)).SetSymbolImg(iIconId);
        icon.Active = false;
    }

    /// <summary>Returns the cell's wild, and makes one if it has none.</summary>
    public Skeleton WildAt(int cell)
    {
        if (!HasWild(cell))
        {
            CreateSymbol(cell, Wild);
            m_szRigmoSymbol[cell].Set("idle", true);
        }
        return m_szRigmoSymbol[cell];
    }

    /// <summary>Gives the cell's symbol back to the pool. Its icon stays as it is.</summary>
    public void DropSymbol(int cell)
    {
        if (m_szRigmoSymbol[cell] != null)
            SlotUi.ResetPose(m_szRigmoSymbol[cell]);
        SlotUi.Show(false, m_szRigmoSymbol[cell], m_szNormalSymbol[cell]);
        m_szRigmoSymbol[cell] = null;
        m_szNormalSymbol[cell] = null;
    }

    /// <summary>Assigns the skeleton to another cell. It is not moved.</summary>
    public void PassSkeleton(int from, int to)
    {
        m_szRigmoSymbol[to] = m_szRigmoSymbol[from];
        m_szRigmoSymbol[from] = null;
    }

    /// <summary>Sets the drawing order: lower rows and later reels are in front.</summary>
    public void SetLineSymbolOrder()
    {
        foreach (var cell in BoardCells)
            if (HasSymbol(cell))
                SymbolAt(cell).MoveLast();
    }

    bool HasSymbol(int cell) => SymbolAt(cell) != null;
    bool HasWild(int cell) => m_szRigmoSymbol[cell] != null && m_szRigmoSymbol[cell].Data == m_symbolWild.Data;

    /// <summary>Clears the symbols from the top down, so that a wild that rises with the salt bag finds the cell above it free.</summary>
    void ClearSymbol()
    {
        foreach (var cell in BoardCells)
        {
            if (!HasWild(cell) || !CarriesWilds(Player.m_iOpendSilkdId))
            {
                DropSymbol(cell);
                continue;
            }
            m_szRigmoSymbol[cell].Object.Active = true;
            if (Player.m_iOpendSilkdId == Seed)
                m_szRigmoSymbol[cell].Set("chanrao_idle", true);
            else
                m_salt.ScrollSaltWild(cell);
        }
        if (Player.m_iGetSilkId == Needle)
            m_needle.ClearNeedleWild();
        if (Player.m_iGetSilkId == Shrimp)
            m_shrimp.ClearShrimpRate();
    }

    /// <summary>A wild that a bag has carried into this spin goes on as it is, and hides what lands beneath it.</summary>
    void CreateScatterWild(int column)
    {
        foreach (var cell in BoardCells)
        {
            if (cell / Rows != column)
                continue;
            if (Player.m_szResult[cell] == Scatter)
                LandScatter(cell, column);
            else if (HasWild(cell))
                Player.IconOf(cell).Active = false;
            else if (Player.m_szResult[cell] == Wild)
                WildAt(cell);
        }
        SetLineSymbolOrder();
    }

    /// <summary>A scatter plays its landing animation as long as the spin can still win free games.</summary>
    void LandScatter(int cell, int column)
    {
        CreateSymbol(cell, Scatter);
        m_iScatterNum++;
        if (!Player.m_bHandStop)
            PlayScatterSound(column);
        if (Player.m_bHandStop ? KD_GameRule.WinsFreeGames : m_iScatterNum >= column)
        {
            m_szRigmoSymbol[cell].PlayThenLoop("smart", "idle", SmartSeconds);
            m_fWaitSmartDone = SmartSeconds;
        }
        else
            m_szRigmoSymbol[cell].Set("idle", true);
    }

    void PlayScatterSound(int column)
    {
        switch ((m_iScatterNum, column))
        {
            case (1, 1): PlaySound(slot_base_scatter_1); break;
            case (2, 2): PlaySound(slot_base_scatter_2); break;
            case (3, _): PlaySound(slot_base_scatter_3); break;
        }
    }

    /// <summary>Scatters and wilds have their symbols already.</summary>
    void CreateLineSymbol()
    {
        var winning = Rule.m_listNewPrizeLines[^1].szPosFlags;
        var hasPlainWild = false;
        foreach (var cell in BoardCells)
        {
            if (winning[cell] != 1)
                continue;
            hasPlainWild |= Player.m_szPosItems[cell] == 1;
            if (!Player.IsMarked(cell) && Player.m_szResult[cell] != Scatter)
                CreateSymbol(cell, Player.m_szResult[cell]);
        }
        if (hasPlainWild)
            PlaySound(SoundClip.kd_wild_roar);
    }

    /// <summary>Puts scatters that win nothing behind the winning symbols.</summary>
    void SetScatterOrder()
    {
        if (KD_GameRule.WinsFreeGames)
            return;
        foreach (var cell in BoardCells)
            if (Player.m_szResult[cell] == Scatter && !Player.IsMarked(cell) && HasSymbol(cell))
                SymbolAt(cell).MoveFirst();
    }

    protected override void ShowLine(int[] cellFlags) => PlayLineSymbol(cellFlags);

    void PlayLineSymbol(int[] listLine)
    {
        foreach (var cell in BoardCells)
        {
            if (listLine[cell] == 1)
                PlayWinner(cell);
            else if (Player.m_szResult[cell] != Scatter && HasSymbol(cell))
            {
                SymbolAt(cell).Active = false;
                Player.IconOf(cell).Active = true;
            }
        }
        if (Player.m_iGetSilkId == Needle)
            m_needle.PlayNeedleWildPay();
        if (Player.m_iGetSilkId == Shrimp)
            m_shrimp.PlayShrimpWildRate();
    }

    /// <summary>Animates a winning symbol. A cell under a wild column has none of its own.</summary>
    void PlayWinner(int cell)
    {
        var symbol = SymbolAt(cell);
        if (symbol == null)
            return;
        Player.IconOf(cell).Active = false;
        var skeleton = m_szRigmoSymbol[cell];
        if (skeleton == null)
        {
            symbol.Replay();
            return;
        }
        symbol.Active = true;
        if (!Player.IsMarked(cell))
            skeleton.Set("pay");
        else if (Player is { m_iGetSilkId: Seed, m_bSilkNeedStay: true })
            skeleton.PlayThenLoop("chanrao_pay", "chanrao_idle", PaySeconds);
        else
            skeleton.PlayThenLoop("pay", "idle", PaySeconds);
    }
}
