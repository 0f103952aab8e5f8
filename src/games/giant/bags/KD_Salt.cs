namespace Giant;

/// <summary>The salt bag: a blister of water holds each wild, which then rises a row with every spin until it leaves the board.</summary>
public class KD_Salt : BagFeature
{
    const float QuitSeconds = 1, RiseSeconds = 1, NudgeSeconds = 1.2f;
    const int TopRow = 1;

    static readonly Vector2 flowOffset = new(-8, 195);

    public StateMachine m_atorYan;

    // Templates: the water that runs up a reel, and the blister.
    public SceneObject m_objFlow;
    public StateMachine m_atorBlister;

    /// <summary>For each cell: the blister on it, and the place to which its wild must rise.</summary>
    readonly StateMachine[] m_szBlister = new StateMachine[CellCount];
    readonly Vector3[] m_szMoveTo = new Vector3[CellCount];

    protected override StateMachine Bag => m_atorYan;

    IEnumerable<int> BlisterCells => WindowCells.Where(cell => m_szBlister[cell] != null);

    protected override void PlayOpenBag()
    {
        if (Player.m_bSilkNeedStay)
            PlaySaltBlister();
        else
            CheckPlayWaterQuit();
    }

    public override void Restore()
    {
        base.Restore();
        ReductSaltWild();
    }

    public void PlaySaltBlister()
    {
        var fresh = Array.FindAll(WindowCells, cell => Player.IsMarked(cell) && m_szBlister[cell] == null);
        if (fresh.Length > 0)
            PlaySound(SoundClip.kd_wild_water);
        Array.ForEach(fresh, CreateSaltBlister);
        m_effectPanel.CheckSilkEnd();
    }

    void ReductSaltWild()
    {
        foreach (var cell in WindowCells.Where(Player.IsMarked))
            CreateSaltBlister(cell);
    }

    void CreateSaltBlister(int iIndex)
    {
        var wild = m_effectPanel.WildAt(iIndex);
        if (!m_effectPanel.m_bShowBlister)
            return;
        var blister = m_szBlister[iIndex] = EffectPool.CreateEffect(m_atorBlister, Vector3.Zero);
        blister.Object.SetParent(wild.Object, false);
        SlotUi.Place(blister.Object, Vector2.Zero, 1);
    }

    void CheckPlayWaterQuit()
    {
        SlotUi.Post(PlayCutWaterQuit);
        foreach (var cell in BlisterCells)
            m_szBlister[cell].Play(FuseAnimState.kd_anim_wildwater_quit);
        m_effectPanel.SetNextDo(PlaySaltEnd, QuitSeconds);
    }

    void PlaySaltEnd()
    {
        PlayGiant(CharacterAnimState.kd_anim_seawater_3);
        SlotUi.Show(false, m_szBlister);
        Array.Clear(m_szBlister);
    }

    /// <summary>When a spin starts, the wild passes to the cell above. It is seen to rise when the first reel stops.</summary>
    public void ScrollSaltWild(int iIndex)
    {
        Tween.Stop(m_effectPanel.SymbolAt(iIndex));
        if (iIndex % Rows <= TopRow)
        {
            m_effectPanel.DropSymbol(iIndex);
            SlotUi.Show(false, m_szBlister[iIndex]);
        }
        else
        {
            var above = iIndex - 1;
            m_effectPanel.PassSkeleton(iIndex, above);
            m_szBlister[above] = m_szBlister[iIndex];
            m_szMoveTo[above] = Player.IconOf(above).Position;
        }
        m_szBlister[iIndex] = null;
    }

    public void PlaySaltFlow()
    {
        if (m_effectPanel.m_bShowFlow && BlisterCells.Any())
        {
            PlaySound(SoundClip.kd_wild_water_strip);
            foreach (var column in BlisterCells.Select(cell => cell / Rows).Distinct())
                EffectPool.CreateOnReel(m_objFlow, column, flowOffset);
        }
        PlayBlisterMove();
    }

    void PlayBlisterMove()
    {
        foreach (var cell in BlisterCells)
        {
            var wild = m_effectPanel.SkeletonAt(cell);
            wild.PlayThenLoop("nudge", "idle", NudgeSeconds);
            Tween.Position(wild.Object, m_szMoveTo[cell], RiseSeconds).With(Ease.OutCubic);
        }
    }
}
