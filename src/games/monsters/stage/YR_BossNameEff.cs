namespace PelmaRosk;

/// <summary>The banner with the name of the boss that enters.</summary>
public class YR_BossNameEff : Script
{
    public StateMachine animBossName;

    public void PlayBossName(int iMonsterIndex)
    {
        if (iMonsterIndex == 0)
            animBossName.Play("YR_Eff_BossName");
        else if (iMonsterIndex == 1)
            animBossName.Play("YR_Eff_BossName2");
    }
}
