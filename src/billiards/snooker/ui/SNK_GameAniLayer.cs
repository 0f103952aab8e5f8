namespace Billiards;

public class SNK_GameAniLayer : GameAniLayer
{
    SNK_AniCombo m_aniCombo;

    protected override void AddRunEffects() =>
        m_aniCombo = TableUi.Attach<SNK_AniCombo>(TableUi.Template("snooker_Combo"), "AniCombo", Object);

    public override void ClearAllAni()
    {
        base.ClearAllAni();
        m_aniCombo.Hide();
    }

    public void ShowAniScore(int iScore) => m_aniCombo.ShowAniScore(iScore);
}
