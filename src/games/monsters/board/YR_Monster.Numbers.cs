namespace PelmaRosk;

/// <summary>The damage numbers that float over a monster.</summary>
public partial class YR_Monster
{
    /// <summary>Seconds between two numbers of one hit, and from the last number until a dead monster's bar disappears.</summary>
    const float NumberPause = 0.1f, BarLingers = 0.5f;
    const float SingleNumberX = 100;

    /// <summary>
    /// The scale of numbers when a hit is split into several, so that those of a bomb fit beside each other on three monsters.
    /// </summary>
    const float SplitScale = 0.66f;

    /// <summary>Of 99 hits that are split, this many are shown as three numbers.</summary>
    const int ThreeWayChance = 60;

    static readonly Vector3[] m_v3HarmPos = [new(40, -40, 0), new(-50, 30, 0), new(40, 100, 0)];
    static readonly int[] m_szHarmRatio1 = [50, 30, 20], m_szHarmRatio2 = [60, 40];

    IEnumerator<Wait> SetDamage(int damage, bool isSplit)
    {
        var monster = m_iMonsterIndex;
        int[] percents = !isSplit ? [100] : Chance.Int(1, 100) <= ThreeWayChance ? m_szHarmRatio1 : m_szHarmRatio2;
        var side = new Vector3(monster % 2 == 0 ? SingleNumberX : -SingleNumberX, 0, 0);
        for (var i = 0; i < percents.Length; i++)
        {
            var share = damage * percents[i] / 100;
            if (share > 0)
                ShowNumber(share, isSplit ? m_v3HarmPos[i] : side, isSplit ? SplitScale : 1);
            yield return Wait.Seconds(NumberPause);
        }
        yield return Wait.Seconds(BarLingers);
        if (monster == m_iMonsterIndex && m_iHp == 0)
            SetActivity(false);
    }

    void ShowNumber(int value, Vector3 offset, float scale)
    {
        var effect = EffectPool.Show("YR_Eff_MonsterHarmNum", m_objMonsterHarmNode, Object.ToWorld(offset), YR_TableItem.ms_fMonsterHpShow);
        effect.LocalScale = new Vector3(scale);
        var number = effect.Get<YR_MonsterHarm>();
        number.SetHarmNum(value);
        number.PlayHarmAnim();
    }
}
