/*
 * Drives the developer's panel: button handlers change a setting, pass it to the table's systems
 * and rewrite the matching label. SetUp runs only on the one wanted panel, registers it as
 * Instance and as the physics test panel, and applies the starting values. OnStart adds what
 * depends on the quality and scene objects, and creates the frame meters that OnFrame uses.
 * OnDestroy takes the registration back.
 */
namespace Billiards;

/// <summary>The developer's panel of both tables: trace and aim lines, quality, frame rates, shot statistics, test messages.</summary>
public class TestScript : TestTool, IPhysicsTestPanel
{
    const string ModeKey = "mode";
    const int Modes = 2;
    const float MeterLeft = 50, SlowMeterTop = 90, FastMeterTop = 120, MeterSize = 100;

    static readonly string[] traceNames = ["默认", "简化", "详细"];
    static readonly string[] smoothingNames = ["无", "FXAA", "SMAA-LOW", "SMAA-MID", "SMAA-HIGH"];

    public bool m_bIsShowTestInfo;
    public SceneObject m_goTestInfoRoot, m_goBtnBackGround, m_goBtnForceGround;
    public Text m_textOfTestBtn, m_textShootInfo, m_textOfTestType, m_textOfQuality, m_textOfAimLine, m_textOfPost;

    int m_iPostProcessingType;
    FrameMeter slowMeter, fastMeter;

    public static TestScript Instance { get; private set; }

    public int TestType { get; set; }
    public bool LongAimLine { get; set; }

    /// <summary>
    /// A second panel counts as unwanted while one is registered, so the base class removes it
    /// without calling SetUp.
    /// </summary>
    protected override bool IsWanted => base.IsWanted && !IsHaveInstance();

    public static bool IsHaveInstance() => Instance != null;

    protected override void SetUp()
    {
        PhysicsManager.TestPanel = Instance = this;
        SetShowTestInfo(m_bIsShowTestInfo);
        SetTestType(TestType);
        SetLongAimLine(LongAimLine);
        m_goBtnBackGround.Active = m_goBtnForceGround.Active = false;
    }

    /// <summary>
    /// The step of 0 keeps the quality level and only applies it again and fills in the label.
    /// </summary>
    protected override void OnStart()
    {
        ChangeQuality(0);
        RefreshPostProcessing();
        slowMeter = new FrameMeter(1);
        fastMeter = new FrameMeter(0.1f);
        // Brings a stored mode back into the range 0 to 1; a stored 3 becomes 1.
        Prefs.SetInt(ModeKey, Prefs.GetInt(ModeKey) % Modes);
        Log.Info($"SystemInfo : \ndeviceModel {Device.Model}\ngraphicsDeviceVersion {Device.Graphics}\nmemory {Device.MemoryMegabytes}");
    }

    /// <summary>
    /// Each meter must be counted exactly once a frame, since its value is frames divided by
    /// elapsed time: 7 frames in 0.11 seconds show as 63.
    /// </summary>
    protected override void OnFrame()
    {
        Show(slowMeter, SlowMeterTop);
        Show(fastMeter, FastMeterTop);

        static void Show(FrameMeter meter, float top)
        {
            meter.CountFrame();
            Overlay.Label(MeterLeft, top, MeterSize, MeterSize, $"FPS:{meter.Value}");
        }
    }

    protected override void OnDestroy()
    {
        // A surplus panel that removes itself must not clear the registration of the one in use.
        if (!ReferenceEquals(Instance, this))
            return;
        PhysicsManager.TestPanel = Instance = null;
        // The flag is static and would outlive the panel, leaving the long line on with no button
        // to shorten it.
        AimMarkers.LongAimLine = false;
    }

    public void ShowShootInfo(string text) => m_textShootInfo.Text = text;

    public void OnClick_ChangeShowTestInfo() => SetShowTestInfo(!m_bIsShowTestInfo);

    /// <summary>
    /// Steps 0, 1, 2 and back to 0, which keeps the type a valid index into traceNames.
    /// </summary>
    public void OnClick_ChangeTestType() => SetTestType((TestType + 1) % traceNames.Length);

    public void OnClick_ChangeQuality() => ChangeQuality(1);

    public void OnClick_ChangeRenderMode() => Prefs.SetInt(ModeKey, (Prefs.GetInt(ModeKey) + 1) % Modes);

    public void OnClick_ChangeAimLine()
    {
        SetLongAimLine(!LongAimLine);
        // There may be no cue ball at this moment; the new length is already set by then.
        var cueBall = TableScene3D.Instance.GetWhiteBall();
        if (cueBall != null)
            cueBall.RefreshAimLine();
    }

    public void OnClick_PostProcessing()
    {
        m_iPostProcessingType = (m_iPostProcessingType + 1) % smoothingNames.Length;
        RefreshPostProcessing();
    }

    public void OnClick_HIT() => CueSendMsg.GetInstance().TestSendHitBall();

    public void OnClick_GameEnd() => CueSendMsg.GetInstance().TestSendGameEnd();

    public void OnClick_Leave() => CueSendMsg.GetInstance().SendLeaveTableReq(LeaveState.Left);

    public void SetShowTestInfo(bool bShow)
    {
        m_goTestInfoRoot.Active = m_bIsShowTestInfo = bShow;
        // The label's second line names what the next press does, not the present state.
        m_textOfTestBtn.Text = bShow ? "测试信息\n隐藏" : "测试信息\n显示";
    }

    /// <summary>
    /// The type must be an index into traceNames, 0 to 2. It is stored before the check for the
    /// physics manager, so the choice holds even when there are no balls to redraw yet.
    /// </summary>
    public void SetTestType(int iType)
    {
        TestType = iType;
        m_textOfTestType.Text = $"球滚动轨迹\n{traceNames[iType]}";
        if (PhysicsManager.Instance == null)
            return;
        foreach (var ball in PhysicsManager.Instance.Balls)
            ball.DrawTraceLine();
    }

    public void ChangeQuality(int iAddLevel)
    {
        if (TableQuality.Instance == null)
            return;
        TableQuality.Instance.ChangeQuality(iAddLevel);
        // Read back rather than worked out here, because TableQuality ignores the step until its
        // assets are applied.
        m_textOfQuality.Text = $"画质等级\n{TableQuality.Instance.CurQualityLevel}";
    }

    /// <summary>
    /// Without a scene neither camera nor label changes, though m_iPostProcessingType keeps its new
    /// value for the next call.
    /// </summary>
    public void RefreshPostProcessing()
    {
        if (CueScene.Instance == null)
            return;
        m_textOfPost.Text = $"后处理\n{smoothingNames[m_iPostProcessingType]}";
        CueScene.Instance.Object.Get<TableCamera>().SetPostProcessingType(m_iPostProcessingType);
    }

    void SetLongAimLine(bool isLong)
    {
        // The property is the panel's own state; the static copy is set with it so that the two
        // agree.
        AimMarkers.LongAimLine = LongAimLine = isLong;
        m_textOfAimLine.Text = isLong ? "瞄准线\n长" : "瞄准线\n短";
    }
}
