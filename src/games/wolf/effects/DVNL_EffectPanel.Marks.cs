/*
 * Compares the levels of the cells with the marks already shown, and plays only the difference.
 * CheckPlayGridLevel goes from Straw to Brick, then CheckPlayGridSpecial shows the prizes of
 * special cells, and CheckPlayGridSpecialEnd ends the spin or, after the last free one, starts the
 * houses. The Marks of each HouseKind are shared state: the house steps take their timing from
 * them and ForgetHouses empties them.
 */
namespace Wolf;

/// <summary>After each free spin: a mark on every cell that has risen, level by level, and the prizes of special cells.</summary>
public partial class DVNL_EffectPanel
{
    const float MarkSeconds = 1.5f, SpecialSeconds = 2.2f, SpecialNumberSeconds = 2, BeforeHousesSeconds = 0.8f;

    readonly HouseKind[] kinds = HouseKind.All();

    /// <summary>
    /// Holds only for Straw to Brick, with Straw at index 0. A cell without a house has level 0 and
    /// must be filtered out before.
    /// </summary>
    HouseKind Kind(int level) => kinds[level - Straw];

    /// <summary>Puts back the marks of a free game that was left.</summary>
    public void ReconnectPlay()
    {
        // Filling the Marks here also keeps the next spin from playing the appearance of these
        // marks again.
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.m_szGridLevel[cell] >= Straw)
                PutMark(cell, Kind(Player.m_szGridLevel[cell])).Set("loop", true);
    }

    void CheckPlayGridLevelOne() => CheckPlayGridLevel(Straw);

    void CheckPlayGridLevel(int level)
    {
        if (level > Brick)
        {
            CheckPlayGridSpecial();
            return;
        }
        var kind = Kind(level);
        var marksBefore = kind.Marks.Count;
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.m_szGridLevel[cell] == level && !kind.Marks.ContainsKey(cell))
                PlayGridLevelUp(cell, level);
        // The loop only adds cells that were missing, so an equal count means nothing new, and the
        // next level follows without the 1.5 second wait.
        if (kind.Marks.Count == marksBefore)
        {
            CheckPlayGridLevel(level + 1);
            return;
        }
        PlaySound(kind.MarkSound);
        SetNextDo(() => CheckPlayGridLevel(level + 1), MarkSeconds);
    }

    void PlayGridLevelUp(int iIndex, int iGridLevel) => PutMark(iIndex, Kind(iGridLevel)).ShowThenLoop("appear", "loop");

    /// <summary>It takes the place of whatever mark the cell had.</summary>
    Skeleton PutMark(int cell, HouseKind kind)
    {
        // A cell may have a mark of one kind only, as CheckPlayHouseAppear takes its timing from
        // the counts. A cell rising from straw to wood leaves the straw marks here.
        foreach (var other in kinds)
            if (other.Marks.Remove(cell, out var old))
                old.Object.Active = false;
        return kind.Marks[cell] = Put(kind.Key(Marks), cell);
    }

    void CheckPlayGridSpecial()
    {
        if (!Player.m_szGridSpecial.Contains(1))
        {
            CheckPlayGridSpecialEnd();
            return;
        }
        for (var cell = 0; cell < CellCount; cell++)
            if (Player.m_szGridSpecial[cell] == 1)
                PlayGridSpecial(cell);
        PlaySound(DVNL_SoundClip.dvnl_award_coin_3);
        SetNextDo(CheckPlayGridSpecialEnd, SpecialSeconds);
    }

    /// <summary>A special cell's number lies on the line layer, since the cell's scatter would cover it.</summary>
    void SetBonusNumNodeOrder(SceneObject number, bool bSpecial) => number.SetParent(bSpecial ? m_objLineNode : m_objBonusNode);

    void PlayGridSpecial(int iIndex)
    {
        var amount = SpecialCellBets * Player.GetTotalBet();
        var number = PutNumber(iIndex, Brick, amount);
        number.PlayDisappear();
        SetBonusNumNodeOrder(number.Object, bSpecial: true);
        SlotUi.Post(ADDGRIDWIN, amount);
        // The number goes after 2 seconds, before the next step at 2.2. It returns to its usual
        // layer first, because the pool may hand the copy out again for a house.
        Later(SpecialNumberSeconds, () =>
        {
            SetBonusNumNodeOrder(number.Object, bSpecial: false);
            number.Object.Active = false;
        });
    }

    DVNL_Eff_BonusNum PutNumber(int cell, int level, long amount)
    {
        var number = Put<DVNL_Eff_BonusNum>(m_bonusNum.Object, cell);
        number.SetTextFont(level);
        number.SetText(amount);
        return number;
    }

    void CheckPlayGridSpecialEnd()
    {
        if (!Player.IsLastFreeSpin)
        {
            CheckPlayYouWin();
            return;
        }
        PlaySound(DVNL_SoundClip.dvnl_free_built);
        SetNextDo(PlayGridSettle, BeforeHousesSeconds);
    }
}
