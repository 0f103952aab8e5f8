using System.Globalization;

namespace ProjectBase.Common;

/// <summary>Forwards the loader's progress and detects a stalled load.</summary>
public partial class BaseScene
{
    const int ShortestTimeOut = 3;

    protected int m_iLoadingStackTimeOut = 15;
    protected int m_iLastLoadingAssetLoadNum = -1, m_iLastLoadingType = -1, m_iLastLoadingCurNum = -1, m_iLastLoadingTotalNum = -1;
    protected float m_fLastLoadingProcess, m_fLastLoadingStateTime;

    /// <summary>Sets after how many seconds without progress the loading fails; at least 3.</summary>
    public void SetLoadingStackTimeOut(int iTime) => m_iLoadingStackTimeOut = Math.Max(ShortestTimeOut, iTime);

    public virtual void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress)
    {
        var repeats = m_iLastLoadingType >= 0 && m_iLastLoadingType == iType && m_iLastLoadingAssetLoadNum == m_iCurAssetLoadNum
            && m_iLastLoadingCurNum == iCurrentNum && m_iLastLoadingTotalNum == iTotalNum && m_fLastLoadingProcess == fProgress;
        if (!repeats)
        {
            Log.Info(string.Create(CultureInfo.InvariantCulture, $"SetCurrentProcess({iType}, {iCurrentNum}, {iTotalNum}, {fProgress})"));
            m_iLastLoadingAssetLoadNum = m_iCurAssetLoadNum;
            m_iLastLoadingType = iType;
            m_iLastLoadingCurNum = iCurrentNum;
            m_iLastLoadingTotalNum = iTotalNum;
            m_fLastLoadingProcess = fProgress;
            m_fLastLoadingStateTime = Time.Real;
        }
        else if (Time.Real - m_fLastLoadingStateTime >= m_iLoadingStackTimeOut)
        {
            // Otherwise a retry would fail at once when it reports the same progress.
            ResetStallCheck();
            var position = $"{m_iCurAssetLoadNum}:{iType}:{iCurrentNum}/{iTotalNum}";
            CallBaclLoadingError(string.Create(CultureInfo.InvariantCulture, $"Loading Unknown Error![{position}:{fProgress:0.00}]"),
                iType);
            return;
        }
        CallBackCurrentProcess(iType, iCurrentNum, iTotalNum, m_iCurAssetLoadNum + 1, m_sceneInitInfo.m_lisResourceDataInfos.Count);
        CallBackLoadingProcess(iType, (iCurrentNum + fProgress) / iTotalNum);
    }

    void ResetStallCheck() => m_iLastLoadingType = -1;
}
