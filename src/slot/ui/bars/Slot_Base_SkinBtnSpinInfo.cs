/// <summary>The values of a skin for the spin button. Sprite names consist of a common part and the skin's number.</summary>
public class Slot_Base_SkinBtnSpinInfo
{
    public string m_strBtnDi, m_strSpin, m_strStop, m_strStopGray, m_strSpinWord, m_strStopWord, m_strStopGrayWord;
    public int m_iSkinId;

    // The labels. "Up" is the label of the stop button that has a second line below it.
    public float m_fSpinWordScale, m_fStopWordScale, m_fStopGrayWordScale, m_StopWordUpScale;
    public Vector2 m_vSpinWordPos, m_vStopWordPos, m_vStopGrayWordPos, m_vStopWordUpPos;

    // The second line of the stop button during automatic spins.
    public float m_fUntilBonusScale, m_fUnlessScale, m_fAutoSpinNumScale;
    public Vector2 m_vUntilBonusPos, m_vUnlessPos, m_vAutoSpinNumPos;

    // The animated layers on top, in the middle and at the back; 1 when the skin has such a layer.
    public int m_iSkinSg, m_iSkinMid, m_iSkinBack;
    public float m_fSkinSgScale, m_fSkinMidScale, m_fSkinBackScale;
    public Vector3 m_vSkinSgPos, m_vSkinMidPos, m_vSkinBackPos;
    public string m_strSkinSgAnimName, m_strSkinMidAnimName, m_strSkinBackAnimName;

    public Vector3 m_vBtnDiPos;

    /// <summary>If not 0, the layer's colour changes with the state of the button.</summary>
    public int m_iSgChangeColor, m_iMidChangeColor, m_iBackChangeColor;
}
