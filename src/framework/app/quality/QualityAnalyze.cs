using ProjectBase.Common.Global;

/// <summary>Measures the frame rate for a minute. If it is too low, stores the advice to lower the quality in the preferences.</summary>
public class QualityAnalyze : Script
{
    const float SampleMilliseconds = 1000;

    static bool bQualityAnalyze;

    readonly List<int> lisFPS = [];
    int iFPSFrame;
    float fNowTime, fLastTime, fTotalTime;
    bool bUpdate;
    int iCollectNum = 60;
    float fFPSQuota = 0.8f;
    string strKey = "QualityAnalyzeLevel";

    public static void SetQualityAnalyze(bool on) => bQualityAnalyze = on;
    public static bool GetQualityAnalyze() => bQualityAnalyze;

    public void SetCollectNum(int count) => iCollectNum = count;

    /// <summary>Sets the fraction of the wanted frame rate that counts as good enough.</summary>
    public void SetFPSQuota(float share) => fFPSQuota = share;

    public void CollectBefore(string key)
    {
        lisFPS.Clear();
        iFPSFrame = 0;
        fTotalTime = 0;
        fLastTime = fNowTime = 0;
        strKey = key;
        bUpdate = true;
    }

    protected override void OnFrame()
    {
        if (!bUpdate)
            return;
        iFPSFrame++;
        // Unscaled: at double speed a smooth game would seem to run at half its frame rate.
        fNowTime += Time.UnscaledDelta * 1000;
        fTotalTime = fNowTime - fLastTime;
        if (fTotalTime < SampleMilliseconds)
            return;
        lisFPS.Add((int)(iFPSFrame * 1000 / fTotalTime));
        if (lisFPS.Count >= iCollectNum)
            CollectComplete();
        iFPSFrame = 0;
        fLastTime = fNowTime;
    }

    public void CollectComplete()
    {
        bUpdate = false;
        AnalyzeFPS();
    }

    public void StopAnalyze() => Destroy();

    public void AnalyzeFPS()
    {
        var average = lisFPS.Count == 0 ? 0 : lisFPS.Sum() / lisFPS.Count;
        Log.Info($"iMaxFPS:{lisFPS.DefaultIfEmpty().Max()},iMinFPS:{lisFPS.DefaultIfEmpty().Min()},iAvgFPS:{average}");
        var advice = QualityFactory.GetQualityLevel() switch
        {
            QualityLevel.High => "HighLow",
            QualityLevel.Medium => "MediumLow",
            QualityLevel.Low => "Low",
            _ => null,
        };
        if (fFPSQuota * Screen.FrameRate > average && advice != null)
        {
            Prefs.SetText(strKey, advice);
            Prefs.Save();
        }
        Destroy();
    }
}
