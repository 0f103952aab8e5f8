namespace Giant;

/// <summary>The banner for five equal symbols on a line.</summary>
public class KD_Kind : Script
{
    const float BannerSeconds = 2.6f;

    public KD_EffectPanel m_effectPanel;
    public SceneObject m_objFiveOfAKind;

    public void CheckFiveOfAKind() => m_effectPanel.CheckFiveOfKind(m_objFiveOfAKind, BannerSeconds, secondsWithoutLines: 0);
}
