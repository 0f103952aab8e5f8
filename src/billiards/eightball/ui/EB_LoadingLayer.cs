/*
 * Keeps the highest progress reported so far and draws it as a bar and a percentage. SetProcess
 * takes new values, and OnFrame draws the stored one again while the screen runs. Instance refers
 * to the screen created last.
 */
namespace Billiards;

/// <summary>A plain loading screen, without tips or a minimum showing time. Its progress never goes back.</summary>
public class EB_LoadingLayer : Script
{
    Text m_textProcessPercent;
    Image m_imgProcess;
    SceneObject m_tsTextFirstTimeTip;
    float m_fProcessLoadRes;

    public static EB_LoadingLayer Instance { get; private set; }

    /// <summary>The first load takes long: it shows a decimal, and says why.</summary>
    public bool IsFirstTime { get; set; }

    protected override void OnCreate()
    {
        Instance = this;
        m_textProcessPercent = Object.Child("Text").Get<Text>();
        m_imgProcess = Object.Child("progressbar/bar").Get<Image>();
        m_tsTextFirstTimeTip = Object.Child("TextTip");
        Hide();
    }

    protected override void OnFrame() => RefreshProcess();

    protected override void OnDestroy()
    {
        // A newer screen may have taken over Instance by now, and the end of an older one must not
        // clear it.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    public void Show()
    {
        Object.Active = true;
        if (m_tsTextFirstTimeTip != null)
            m_tsTextFirstTimeTip.Active = IsFirstTime;
        SetProcess(0);
    }

    public void Hide() => Object.Active = false;

    public void SetProcess(float fProcess)
    {
        if (fProcess >= m_fProcessLoadRes)
            m_fProcessLoadRes = fProcess;
        else
            Log.Info($"loading process err {m_fProcessLoadRes} > {fProcess}");
        RefreshProcess();
    }

    public void RefreshProcess()
    {
        // Only the drawn value is limited; the stored one may pass 1. A progress of 0.456 reads
        // 45.6% on the first load and 45% otherwise, because the cast cuts the decimals off.
        var fill = Math.Clamp(m_fProcessLoadRes, 0, 1);
        m_imgProcess.FillAmount = fill;
        m_textProcessPercent.Text = IsFirstTime ? $"{fill * 100:0.0}%" : $"{(int)(fill * 100)}%";
    }
}
