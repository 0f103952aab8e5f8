using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Measures once whether the device keeps up with the chosen quality, and notes at most once a day that it does not.</summary>
public partial class S_GameLogicMediator
{
    const string VerdictKey = "slotQualityAnalyzeLevel", NoVerdict = "None";

    public virtual void SetQualityAnalyze() => AnalyzeQuality(m_bottomPanel.Object, VerdictKey);

    /// <summary>Measures on the host object, unless a verdict is stored under the key already.</summary>
    protected static void AnalyzeQuality(SceneObject host, string verdictKey)
    {
        var running = host.Get<QualityAnalyze>();
        if (running != null)
        {
            QualityAnalyze.SetQualityAnalyze(false);
            running.StopAnalyze();
        }
        var level = QualityFactory.GetQualityLevel();
        if (level == QualityLevel.Low)
            return;
        switch (Prefs.GetText(verdictKey, NoVerdict))
        {
            case NoVerdict:
                QualityAnalyze.SetQualityAnalyze(true);
                host.Add<QualityAnalyze>().CollectBefore(verdictKey);
                break;
            case "HighLow": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.Medium); break;
            case "MediumLow": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.Low); break;
            case "Low": QualityAnalyze.SetQualityAnalyze(level > QualityLevel.VeryLow); break;
        }
    }

    /// <summary>True, once, when a stored verdict calls for a lower quality.</summary>
    protected static bool TakeQualityVerdict(string verdictKey)
    {
        var hasVerdict = Prefs.GetText(verdictKey, NoVerdict) != NoVerdict;
        if (QualityFactory.GetQualityLevel() == QualityLevel.Low || !QualityAnalyze.GetQualityAnalyze() || !hasVerdict)
            return false;
        QualityAnalyze.SetQualityAnalyze(false);
        return true;
    }

    public void CheckQualityAnalyze()
    {
        if (!TakeQualityVerdict(VerdictKey))
            return;
        var now = Tools.GetTimeStamp();
        if (now - m_playerNode.m_lLastReduceQualityTip < TimeSpan.SecondsPerDay)
            return;
        m_playerNode.m_lLastReduceQualityTip = now;
        Prefs.SetInt("LastReduceQualityTip", now);
    }

    public virtual void OnQualitySetting() => InsideMsgUtil.SendInsideMsg(S_GameDefine.SHOWSETTINGPANEL, null);
}
