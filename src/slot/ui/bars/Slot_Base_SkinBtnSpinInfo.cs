/// <summary>One skin of the spin button. A sprite's name is its stem followed by the skin's number.</summary>
public class Slot_Base_SkinBtnSpinInfo
{
    public string m_strBtnDi, m_strSpin, m_strStop, m_strStopGray, m_strSpinWord, m_strStopWord, m_strStopGrayWord;
    public int m_iSkinId;

    // Labels; "Up" is the one that leaves room for a second line.
    public float m_fSpinWordScale, m_fStopWordScale, m_fStopGrayWordScale, m_StopWordUpScale;
    public Vector2 m_vSpinWordPos, m_vStopWordPos, m_vStopGrayWordPos, m_vStopWordUpPos;

    // The second lines of the stop buttons of auto spins.
    public float m_fUntilBonusScale, m_fUnlessScale, m_fAutoSpinNumScale;
    public Vector2 m_vUntilBonusPos, m_vUnlessPos, m_vAutoSpinNumPos;

    // Animated layers on top, between and behind; 1 where the skin has one.
    public int m_iSkinSg, m_iSkinMid, m_iSkinBack;
    public float m_fSkinSgScale, m_fSkinMidScale, m_fSkinBackScale;
    public Vector3 m_vSkinSgPos, m_vSkinMidPos, m_vSkinBackPos;
    public string m_strSkinSgAnimName, m_strSkinMidAnimName, m_strSkinBackAnimName;

    public Vector3 m_vBtnDiPos;

    /// <summary>Not 0: the layer follows the state of the button.</summary>
    public int m_iSgChangeColor, m_iMidChangeColor, m_iBackChangeColor;
}
