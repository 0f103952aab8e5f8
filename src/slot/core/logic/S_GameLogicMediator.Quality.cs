using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>
/// Measures once whether the device is fast enough for the chosen quality. A result that it is not is stored at most once a day.
/// </summary>
public partial class S_GameLogicMediator
{
    const string VerdictKey = "slotQualityAnalyzeLevel", NoVerdict = "None";

    public virtual void SetQualityAnalyze() => AnalyzeQuality(m_bottomPanel.Object, VerdictKey);

    /// <summary>Starts to measure on the given object, unless a result is already stored under this key.</summary>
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

    /// <summary>Whether a stored result asks for a lower quality. The result is removed, so this is true only once.</summary>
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
