/*
 * Adds two run effects to the shared animation layer, both made from one template, so that a run
 * of pots and a cleared table each have their own overlay and timing.
 */
namespace Billiards;

public class EB_GameAniLayer : GameAniLayer
{
    EB_AniComboAndCleanTable m_aniCombo, m_aniCleanTable;

    protected override void AddRunEffects()
    {
        var effects = TableUi.Template("8ball_Combo_Layer");
        // Copied before the first one is attached, so that the copy does not carry its script
        // along.
        var secondEffects = effects.Copy();
        m_aniCombo = TableUi.Attach<EB_AniComboAndCleanTable>(effects, "AniCombo", Object);
        m_aniCleanTable = TableUi.Attach<EB_AniComboAndCleanTable>(secondEffects, "AniCleanTable", Object);
    }

    public override void ClearAllAni()
    {
        base.ClearAllAni();
        m_aniCombo.Hide();
        m_aniCleanTable.Hide();
    }

    public void ShowAniCombo(int iComboNum) => m_aniCombo.ShowAniCombo(iComboNum);

    public void ShowAniCleanTable() => m_aniCleanTable.ShowAniCleanTable();
}
