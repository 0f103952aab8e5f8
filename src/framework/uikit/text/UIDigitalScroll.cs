using MobrixCommon.Util;

/// <summary>A label that counts up to its amount in at most sixty steps, normally one second.</summary>
public sealed class UIDigitalScroll : Script
{
    const int Steps = 60;

    /// <summary>The label on the same object unless another one is bound.</summary>
    public Text m_pTextNum;

    /// <summary>The format type of <see cref="Tools.GetMonyString"/>.</summary>
    public int m_iType = 1;

    /// <summary>Called each time the rolling state is set, with the new state.</summary>
    Action<bool> m_pCallBack;

    long m_iNum, m_iAddNum, m_iAddNumSpeed;
    float m_fUpdateTime = 1 / 60f;
    bool m_bUpdate;

    public void SetNum(long iNum, int iType)
    {
        m_iNum = iNum;
        m_iAddNum = 0;
        m_iType = iType;
        ShowNum();
        Cancel(UpdateNum);
        SetUpdate(false);
    }

    /// <summary>Amounts below 0 are ignored.</summary>
    public void AddNum(long iAddNum, int iType)
    {
        m_iAddNum += Math.Max(0, iAddNum);
        m_iType = iType;
        if (m_iAddNum == 0)
            return;
        m_iAddNumSpeed = (m_iAddNum - 1) / Steps + 1;
        Cancel(UpdateNum);
        Every(0, m_fUpdateTime, UpdateNum);
        SetUpdate(true);
    }

    /// <summary>The amount at the end of the roll.</summary>
    public long GetNum() => m_iNum + m_iAddNum;

    public long GetAddNum() => m_iAddNum;

    /// <summary>Sets the seconds between two steps. This applies from the next roll on.</summary>
    public void SetUpdateTime(float fTime) => m_fUpdateTime = fTime;

    /// <summary>Shows any text until the next step of the roll.</summary>
    public void SetTextVaule(string textValue)
    {
        if (m_pTextNum == null)
            m_pTextNum = Object.Get<Text>();
        if (m_pTextNum != null)
            m_pTextNum.Text = textValue;
    }

    public void SetUpdate(bool value)
    {
        m_bUpdate = value;
        m_pCallBack?.Invoke(value);
    }

    public bool GetUpdate() => m_bUpdate;

    public void SetCallBack(Action<bool> pCallBack) => m_pCallBack = pCallBack;

    void UpdateNum()
    {
        if (!m_bUpdate || m_iAddNum == 0)
            return;
        var step = Math.Min(m_iAddNum, m_iAddNumSpeed);
        m_iAddNum -= step;
        m_iNum += step;
        ShowNum();
        if (m_iAddNum > 0)
            return;
        Cancel(UpdateNum);
        SetUpdate(false);
    }

    void ShowNum() => SetTextVaule(Tools.GetMonyString(m_iNum, m_iType, false));
}
