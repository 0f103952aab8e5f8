namespace Wolf;

/// <summary>After the last free spin: houses rise on the marks, and the wolf blows them away, first straw, then wood, then brick.</summary>
public partial class DVNL_EffectPanel
{
    /// <summary>Seconds between the building of two houses.</summary>
    const float m_fHouseDelayTime = 0.2f;

    /// <summary>Seconds from the wolf's cue to his blow, after a blow to the next cue, and until a brick house bursts.</summary>
    const float BreathSeconds = 3, AfterBlowSeconds = 1, BrickFlashDelay = 0.23f;
    const float BeforeJackpotSeconds = 2;

    public void DoShake(float fDuration)
    {
        m_objSymbolNode.Quake(fDuration);
        m_objWolfBlowNode.Quake(fDuration);
        m_objHouseFrameNode.Parent.Quake(fDuration);
    }

    void PlayGridSettle()
    {
        CheckPlayHouseAppear(Straw);
        SetImageAlpha();
    }

    /// <summary>Darkens the cells without a house.</summary>
    void SetImageAlpha()
    {
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.m_szGridLevel[cell] == 0)
                Put<DVNL_Eff_Mask>(m_mask.Object, cell).DoMaskFade();
    }

    void CheckPlayHouseAppear(int level)
    {
        var kind = Kind(level);
        Action next = level < Brick ? () => CheckPlayHouseAppear(level + 1) : () => CheckPlayWolfBlow(Straw);
        if (kind.Marks.Count == 0 && level < Brick)
        {
            next();
            return;
        }
        SetNextDo(next, kind.BuildPause + m_fHouseDelayTime * kind.Marks.Count);
        Run(PlayHouseAppearRandomly(kind));
    }

    IEnumerator<Wait> PlayHouseAppearRandomly(HouseKind kind)
    {
        var cells = Enumerable.Range(0, CellCount).Where(cell => Player.m_szGridLevel[cell] == kind.Level);
        foreach (var cell in cells.OrderBy(_ => Chance.Float()))
        {
            PlayHouseAppear(cell, kind);
            yield return Wait.Seconds(m_fHouseDelayTime);
        }
    }

    void PlayHouseAppear(int cell, HouseKind kind)
    {
        var house = Put(kind.Key(Houses), cell);
        house.Set("appear");
        Put(kind.Key(HouseFrames), cell).ShowThenLoop("appear", "loop");
        PlaySound(kind.BuildSound);
        SlotUi.Show(false, kind.Marks.GetValueOrDefault(cell));
        ClearIcon(cell);
        kind.Houses.Add((cell, house));
    }

    /// <summary>Lets the wolf blow at the weakest houses that are left, from this level on.</summary>
    void CheckPlayWolfBlow(int fromLevel)
    {
        if (Array.Find(kinds, kind => kind.Level >= fromLevel && kind.Houses.Count > 0) is not { } next)
        {
            CheckPlayYouWin();
            return;
        }
        var isOnStage = m_wolfBlow.Object.Active;
        m_wolfBlow.Object.Active = true;
        if (next.Level == Brick)
            m_wolfBlow.PlayBlowHigh(isOnStage);
        else
            m_wolfBlow.PlayBlowMid(isOnStage);
        SetNextDo(() => PlayHouseDisappear(next), BreathSeconds);
    }

    /// <summary>Blows away the houses of this kind. Stronger ones only sway.</summary>
    void PlayHouseDisappear(HouseKind kind)
    {
        m_wolfBlow.KeepBlowing(kind.BlowInterval * kind.Houses.Count, isHigh: kind.Level == Brick);
        Run(PlayHouseDisappearRigmo(kind));
        Run(PlayBonusAniAppear(kind));
        foreach (var (_, house) in kinds.Where(other => other.Level > kind.Level).SelectMany(other => other.Houses))
            house.Set("huang");
        if (kind.Level == Brick)
            SlotUi.Post(SHAKEPANEL, kind.BlowTime);
        SetNextDo(() => PlayBonusAppear(kind), kind.BlowTime);
    }

    IEnumerator<Wait> PlayHouseDisappearRigmo(HouseKind kind)
    {
        foreach (var (cell, house) in kind.Houses)
        {
            house.Set("xiaoshi");
            if (kind.Level == Brick)
                Later(BrickFlashDelay, () => Flash(cell));
            else
                Flash(cell);
            PlaySound(kind.BlowSound);
            yield return Wait.Seconds(kind.BlowInterval);
        }
    }

    void Flash(int cell) => Put(NumberFlash, cell).Set("animation");

    IEnumerator<Wait> PlayBonusAniAppear(HouseKind kind)
    {
        yield return Wait.Seconds(kind.FirstPay);
        // A copy: on long frames the last prizes may come after the list has been emptied.
        foreach (var (cell, _) in kind.Houses.ToArray())
        {
            PayHouse(cell, kind);
            yield return Wait.Seconds(kind.BlowInterval);
        }
    }

    void PlayBonusAppear(HouseKind kind)
    {
        HideAll(kind.Key(Houses));
        if (m_bGetMajor || m_bGetGrand)
            SetNextDo(PlayGetJp, BeforeJackpotSeconds);
        else
            SetNextDo(() => CheckPlayWolfBlow(kind.Level + 1), AfterBlowSeconds);
    }

    /// <summary>At the end of the free game. What the houses left on the board stays until the next spin.</summary>
    void ForgetHouses()
    {
        foreach (var kind in kinds)
        {
            HideAll(kind.Key(Marks));
            kind.Marks.Clear();
            kind.Houses.Clear();
        }
    }

    void ClearFreeGameEffect()
    {
        Pool.ClearList(m_mask.Object);
        if (!Player.IsLastFreeSpin)
            return;
        foreach (var kind in kinds)
        {
            HideAll(kind.Key(HouseFrames));
            HideAll(kind.Key(Houses));
        }
        HideAll(JackpotBadge);
        HideAll(NumberFlash);
        Pool.ClearList(m_bonusNum.Object);
        StopAll();
    }
}
