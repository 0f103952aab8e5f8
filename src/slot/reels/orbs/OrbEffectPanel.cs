namespace Slot_Base;

/// <summary>
/// When a cascade has won, the numbers of its orbs fly off one after another, in board order: into the win in a main game,
/// into the series' multiplier in a free game. Each orb's lead-in starts as the one before takes off.
/// </summary>
public abstract class OrbEffectPanel : CascadeEffectPanel
{
    const float FlightSeconds = 0.5f;

    /// <summary>Where the numbers fly in a main game, and in a free game.</summary>
    public SceneObject m_objMultipleMoveTo, m_objMultipleMoveTo2;

    readonly Queue<CascadeIcon> m_listFlyMultiple = [];
    int m_iMultipleFlyNum, m_iMultipleFlyComp;

    protected static new OrbPlayerNode Player => GDUtil.MyPlay<OrbPlayerNode>();

    /// <summary>The sum of the multipliers that have arrived in this spin.</summary>
    protected int ArrivedSum { get; private set; }

    /// <summary>From an orb's lead-in to its take-off.</summary>
    protected abstract float LeadInSeconds { get; }

    protected abstract void OnFlightsStart();
    protected abstract void OnLeadIn(CascadeIcon orb);

    /// <summary>Gives the number that flies; it is hidden on arrival.</summary>
    protected abstract SceneObject TakeOff(CascadeIcon orb, bool isLast);

    protected abstract void OnArrival(CascadeIcon orb);

    /// <summary>The game shows the multiplication and goes on with <see cref="CheckPlayMultipleEnd"/>.</summary>
    protected abstract void AllMultipleFlyEnd();

    protected virtual void CheckPlayMultipleEnd() => CheckPlayBigWin(Player.TotalSpinWin);

    /// <summary>A multiplier without an orb on the board has nothing to fly, and the spin still ends.</summary>
    protected override void CheckPlayMultiple()
    {
        if (Player.m_lSpinWin > 0 && Player.m_iSpinMultiple >= 1)
            SetMultipleFlyData();
        if (m_listFlyMultiple.Count == 0)
        {
            CheckPlayMultipleEnd();
            return;
        }
        OnFlightsStart();
        PlayBeforeFly();
    }

    void SetMultipleFlyData()
    {
        foreach (var icon in Player.m_szResultIcon)
            if (icon.GetImgBonusEd())
                m_listFlyMultiple.Enqueue(icon);
        m_iMultipleFlyNum = m_listFlyMultiple.Count;
        m_iMultipleFlyComp = 0;
        ArrivedSum = 0;
    }

    void PlayBeforeFly()
    {
        OnLeadIn(m_listFlyMultiple.Peek());
        SetNextDo(OneMultipleFly, LeadInSeconds);
    }

    void OneMultipleFly()
    {
        var orb = m_listFlyMultiple.Dequeue();
        var isLast = m_listFlyMultiple.Count == 0;
        var number = TakeOff(orb, isLast);
        var target = Player.IsFreeGame ? m_objMultipleMoveTo2 : m_objMultipleMoveTo;
        Tween.Position(number, target.Position, FlightSeconds).With(Ease.InQuad).OnEnd(() => OneMultipleFlyEnd(orb, number));
        if (!isLast)
            PlayBeforeFly();
    }

    void OneMultipleFlyEnd(CascadeIcon orb, SceneObject number)
    {
        number.Active = false;
        ArrivedSum += orb.GetImgTextNum();
        OnArrival(orb);
        if (++m_iMultipleFlyComp == m_iMultipleFlyNum)
            AllMultipleFlyEnd();
    }
}
