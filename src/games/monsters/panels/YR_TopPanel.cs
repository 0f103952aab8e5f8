namespace PelmaRosk;

/// <summary>The top bar, and the frame below it that shows the jackpot's base win and the digits of its multiplier.</summary>
public class YR_TopPanel : UprightTopPanel
{
    const int Wheels = 5;
    const float SlideSeconds = 0.5f, GoldRollSeconds = 0.5f, FrameY = -127;
    const long LargestInFull = 99_999;

    static readonly (long From, float Divisor, string Unit)[] units =
    [
        (1_000_000_000_000, 1e12f, "T"),
        (1_000_000_000, 1e9f, "B"),
        (1_000_000, 1e6f, "M"),
        (LargestInFull + 1, 1e3f, "K"),
    ];

    /// <summary>The button for the speed panel, which only developers' layouts have.</summary>
    public Button m_btnSetSpeeds;

    /// <summary>The units digit comes first.</summary>
    readonly YR_FrameLock[] m_pFrameNums = new YR_FrameLock[Wheels];
    Text m_textBaseWinNum;
    Image m_imaGoldIcon;
    SceneObject m_objJPBet;
    long m_lBaseWin;

    /// <summary>The multiplier that was last revealed on the wheels.</summary>
    long m_lLastBaseWin;
    bool m_bIsShowRoll;
    Tween slide, baseWinRoll;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_imaGoldIcon = Object.Child("Root/Gold/IconGold").Get<Image>();
        if (m_btnSetSpeeds != null)
            m_btnSetSpeeds.Click.Add(SetSpeedShow);
        Object.AnchoredPosition = Vector2.Zero;
        AttachFrame();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        InitPanelInfo();
    }

    public void InitPanelInfo()
    {
        m_lBaseWin = Player.m_lBonusBaseValue;
        SetBaseWinGold();
        PlayJPNum();
    }

    public void SetBaseWinGold() => RollBaseWin(SetWinNum);
    public void SetBaseWinGold1() => RollBaseWin(amount => m_textBaseWinNum.Text = SlotUi.Money(amount));

    /// <summary>Unlocks and rolls the wheels of the multiplier's new digits.</summary>
    public void PlayJPNum()
    {
        if (Player.m_bStart)
        {
            PlayFullJp();
            return;
        }
        var multiplier = Player.m_lBonusMul;
        if (Player.m_lJpValue > 0 || (multiplier != 0 && multiplier == m_lLastBaseWin))
            return;
        var digits = DigitsOf(multiplier);
        for (var i = 0; i < Wheels; i++)
        {
            var wheel = m_pFrameNums[i];
            if (i >= digits.Count)
                wheel.SetFrameNum(0);
            else if (wheel.GetLock())
            {
                wheel.SetLock(false);
                wheel.SetRoll(digits[i]);
            }
            if (multiplier == 0)
                wheel.SetLock(true);
        }
        // Stored after 0 too, because the next group may reveal the same digit as the last one.
        m_lLastBaseWin = multiplier;
    }

    public void PlayFullJp()
    {
        foreach (var (wheel, digit) in m_pFrameNums.Zip(DigitsOf(Player.m_lBonusMul)))
        {
            wheel.SetLock(digit == 0);
            wheel.SetJpRoll(digit);
        }
    }

    /// <summary>Slides the frame in or out. Its two places are fixed, so a change of direction on the way does no harm.</summary>
    public void SetFrameShow(bool bShow)
    {
        if (bShow == m_bIsShowRoll)
            return;
        m_bIsShowRoll = bShow;
        slide?.Stop();
        slide = Tween.AnchoredPosition(m_objJPBet, new Vector2(bShow ? m_objJPBet.Size.X : 0, FrameY), SlideSeconds);
        SetBaseWinGold();
    }

    public void SetJpUiState() => m_objJPBet.Active = Player.iFreeTimes < 1;
    public void SetMoneyGold(long lValue) => SetGoldRollAdd(lValue, GoldRollSeconds);
    public Vector3 GetGoldIconPos() => m_imaGoldIcon.Object.Position;
    public void SetWinNum(long lWinNum) => m_textBaseWinNum.Text = ShortAmount(lWinNum);
    public void SetSpeedShow() => SlotUi.Post(YR_GameDefine.SetSpeedShow);

    /// <summary>Up to five digits in full; above that with a unit and at most two decimals.</summary>
    public static string ShortAmount(long amount)
    {
        foreach (var (from, divisor, unit) in units)
            if (amount >= from)
                return $"{Math.Round((double)(amount / divisor), 2)}{unit}";
        return $"{amount:N0}";
    }

    void AttachFrame()
    {
        m_objJPBet = SlotAssets.Find("YR_Frame");
        m_objJPBet.SetParent(m_objFrame, false);
        m_objJPBet.AnchoredPosition = new Vector2(0, FrameY);
        m_objJPBet.Active = true;
        m_textBaseWinNum = m_objJPBet.Child("Coins/Text").Get<Text>();
        for (var i = 0; i < Wheels; i++)
            m_pFrameNums[i] = m_objJPBet.Child($"mask/{i + 1}").Get<YR_FrameLock>();
    }

    void RollBaseWin(Action<long> show)
    {
        baseWinRoll?.Stop();
        show(m_lBaseWin);
        baseWinRoll = Tween.Number(Object, m_lBaseWin, Player.m_lBonusBaseValue, YR_TableItem.baseWin, amount => show(m_lBaseWin = amount));
    }

    /// <summary>The digits from the lowest on, at most one for each wheel. 0 has none.</summary>
    static List<int> DigitsOf(long number)
    {
        List<int> digits = [];
        for (; number > 0 && digits.Count < Wheels; number /= 10)
            digits.Add((int)(number % 10));
        return digits;
    }
}
