namespace Giant;

/// <summary>The needle bag: bamboo shoots from every wild and makes its whole reel wild.</summary>
public class KD_Needle : BagFeature
{
    const float ColumnDelay = 0.02f, GrowSeconds = 0.4f, PaySeconds = 2;

    static readonly Vector2 expandOffset = new(0, -50), columnOffset = new(0, 465);

    public StateMachine m_atorZhen;

    /// <summary>Templates of the shoot, for a highest wild in row 1, 2 and 3.</summary>
    public SceneObject[] m_objWildExpand = [];

    /// <summary>Template of the wild column, with two skeletons below it: its body and its top.</summary>
    public StateMachine m_atorWildCol;

    readonly List<(Skeleton Body, Skeleton Top)> m_listWildCol = [];

    protected override StateMachine Bag => m_atorZhen;

    /// <summary>The highest wild of each reel that has one.</summary>
    static IEnumerable<int> HighestWilds => WindowCells.Where(cell => Player.m_szResult[cell] == Wild).DistinctBy(cell => cell / Rows);

    protected override void PlayOpenBag()
    {
        if (Player.IsLastFreeSpin)
            PlayGiant(CharacterAnimState.kd_anim_bamboo_3);
        PlayWildExpand();
    }

    public void PlayWildExpand()
    {
        if (!Player.m_bHaveWild)
        {
            EndIfFreeGamesFollow();
            return;
        }
        PlaySound(SoundClip.kd_wild_bamboo);
        foreach (var cell in HighestWilds)
            EffectPool.CreateOnReel(m_objWildExpand[cell % Rows - 1], cell / Rows, expandOffset);
        m_effectPanel.SetNextDo(PlayWildCol, ColumnDelay);
    }

    void PlayWildCol()
    {
        foreach (var cell in HighestWilds)
        {
            m_effectPanel.WildAt(cell).Object.Get<StateMachine>().Enabled = true;
            var column = EffectPool.CreateOnReel(m_atorWildCol, cell / Rows, columnOffset);
            Skeleton[] parts = [.. column.Object.GetAllBelow<Skeleton>(true)];
            SlotUi.Restart(parts[0], "idle", true);
            SlotUi.Restart(parts[1], "idle_top", true);
            m_listWildCol.Add((parts[0], parts[1]));
        }
        m_effectPanel.SetNextDo(PlayWildColEnd, GrowSeconds);
    }

    /// <summary>Hides the symbols that the wild columns now cover.</summary>
    void PlayWildColEnd()
    {
        foreach (var cell in WindowCells.Where(Player.IsMarked))
        {
            if (Player.m_szResult[cell] == Wild)
                EndFade(m_effectPanel.WildAt(cell));
            m_effectPanel.DropSymbol(cell);
            Player.IconOf(cell).Active = false;
            Player.m_szResultIcon[cell].SetIcon(Wild);
        }
        EndIfFreeGamesFollow();
    }

    static void EndFade(Skeleton wild)
    {
        wild.Object.Get<StateMachine>().Enabled = false;
        wild.Color = wild.Color.WithAlpha(1);
    }

    public void PlayNeedleWildPay()
    {
        foreach (var (body, top) in m_listWildCol)
        {
            body.PlayThenLoop("pay", "idle", PaySeconds);
            top.PlayThenLoop("pay_top", "idle_top", PaySeconds);
        }
    }

    public void ClearNeedleWild()
    {
        m_listWildCol.Clear();
        EffectPool.HideAll(m_atorWildCol);
    }
}
