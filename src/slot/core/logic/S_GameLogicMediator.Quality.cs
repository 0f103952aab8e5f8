using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Measures once whether the device keeps up with the chosen quality, and notes at most once a day that it does not.</summary>
public partial class S_GameLogicMediator
{
    const string VerdictKey = "slotQualityAnalyzeLevel", NoVerdict = "None";

    static string Verdict => Prefs.GetText(VerdictKey, NoVerdict);

    public virtual void SetQualityAnalyze()
    {
        var running = m_bottomPanel.Object.Get<QualityAnalyze>();
        if (running != null)
        {
            QualityAnalyze.SetQualityAnalyze(false);
            running.StopAnalyze();
        }
        var level = QualityFactory.GetQualityLevel();
        if (level == QualityLevel.Low)
            return;
        switch (Verdict)
        {
            case NoVerdict:
                QualityAnalyze.SetQualityAnalyze(true);
                m_bottomPanel.Object.Add<QualityAnalyze>().CollectBefore(VerdictKey);
                break;
            case "HighLow": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.Medium); break;
            case "MediumLow": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.Low); break;
            case "Low": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.VeryLow); break;
        }
    }

    public void CheckQualityAnalyze()
    {
        if (QualityFactory.GetQualityLevel() == QualityLevel.Low || !QualityAnalyze.GetQualityAnalyze() || Verdict == NoVerdict)
            return;
        QualityAnalyze.SetQualityAnalyze(false);
        var now = Tools.GetTimeStamp();
        if (now - m_playerNode.m_lLastReduceQualityTip < TimeSpan.SecondsPerDay)
            return;
        m_playerNode.m_lLastReduceQualityTip = now;
        Prefs.SetInt("LastReduceQualityTip", now);
    }

    public void OnQualitySetting() => InsideMsgUtil.SendInsideMsg(S_GameDefine.SHOWSETTINGPANEL, null);
}
