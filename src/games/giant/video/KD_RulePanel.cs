using ProjectBase.Common.Global;

namespace Giant;

/// <summary>The rules. Two pictures stand within a sentence, and so at another place in each language.</summary>
public class KD_RulePanel : OpeningVideoRulePanel
{
    static readonly (Vector3 Scatter, Vector3 Wild)[] placesByLanguage =
    [
        (new(40, 215, 0), new(140, 215, 0)),
        (new(-24, 172, 0), new(69, 172, 0)),
        (new(-20, 170, 0), new(75, 172, 0)),
    ];

    public Image m_imgScatter, m_imgWild;

    public override void InitPanel()
    {
        base.InitPanel();
        var language = GDUtil.globalParams.m_iLanguageType;
        if (language >= 0 && language < placesByLanguage.Length)
            (m_imgScatter.Object.LocalPosition, m_imgWild.Object.LocalPosition) = placesByLanguage[language];
    }
}
