namespace Slot_Base;

/// <summary>
/// After a winning cascade, the numbers of the orbs fly away one after the other, in the order of their cells. In the main game they
/// fly to the win, in free games to the multiplier of these games. An orb's animation starts when the number before it takes off.
/// </summary>
public abstract class OrbEffectPanel : CascadeEffectPanel
{
    const float FlightSeconds = 0.5f;

    /// <summary>The objects to which the numbers fly in the main game and in free games.</summary>
    public SceneObject m_objMultipleMoveTo, m_objMultipleMoveTo2;

    readonly Queue<CascadeIcon> m_listFlyMultiple = [];
    int m_iMultipleFlyNum, m_iMultipleFlyComp;

    protected static new OrbPlayerNode Player => GDUtil.MyPlay<OrbPlayerNode>();

    /// <summary>The sum of the multipliers that have arrived in this spin.</summary>
    protected int ArrivedSum { get; private set; }

    /// <summary>The seconds from the start of an orb's animation until its number takes off.</summary>
    protected abstract float LeadInSeconds { get; }

    protected abstract void OnFlightsStart();
    protected abstract void OnLeadIn(CascadeIcon orb);

    /// <summary>Returns the object that flies. It is hidden when it arrives.</summary>
    protected abstract SceneObject TakeOff(CascadeIcon orb, bool isLast);

    protected abstract void OnArrival(CascadeIcon orb);

    /// <summary>
    /// Called when all numbers have arrived. The game shows the multiplication and continues with <see cref="CheckPlayMultipleEnd"/>.
    /// </summary>
    protected abstract void AllMultipleFlyEnd();

    protected virtual void CheckPlayMultipleEnd() => CheckPlayBigWin(Player.TotalSpinWin);

    /// <summary>Lets the numbers fly. Without an orb on the board there is nothing to fly, and the spin continues at once.</summary>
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
