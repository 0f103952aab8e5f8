using System.Globalization;
using MobrixCommon.Util;

namespace Billiards;

/// <summary>The loading screen of the three billiards scenes: a bar and tips while one loads, blank while they change.</summary>
public class BLD_LoadingLayer : Script, ILoadingPicture
{
    public enum ShowType { ST_NO_TYPE, ST_LOBBY, ST_8BALL, ST_SNOOKER }

    const int TipTimer = 1;
    const float TipSeconds = 5;
    const float BallStart = -452, BallWay = 890;

    readonly LoadingTips tips = new();
    SceneObject m_goProcessBar;
    Text m_textProcessPercent, m_textTip;
    Image m_imgProcess, m_imgLogo, m_imgBall;
    List<string> m_listNowUseToShow = [];
    float m_fMinShowTime, m_fTimeAssetOK;
    bool m_bShowEmptyProcess, m_bShowChangeScene;
    Action m_callback_showloadOK;

    public static BLD_LoadingLayer Instance { get; private set; }

    /// <summary>The scene's very first load on this device: a finer percentage, and a tip that says why it takes longer.</summary>
    public bool IsFirstTime { get; set; }

    /// <summary>True when the layer has been visible for the requested time.</summary>
    public bool IsShowLoadingOK { get; set; }

    protected override void OnCreate()
    {
        Instance = this;
        m_goProcessBar = Object.Child("ProgressBar");
        m_imgProcess = Object.Child("ProgressBar/ImgBar").Get<Image>();
        m_imgBall = Object.Child("ProgressBar/ball").Get<Image>();
        m_textProcessPercent = Object.Child("TextPercent").Get<Text>();
        m_textTip = Object.Child("TextTip").Get<Text>();
        m_imgLogo = Object.Child("ImgLogo").Get<Image>();
        Hide();
        Object.InitTimer_CallBack((_, _) => ShowNextTip());
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    /// <param name="fMinShowTime">Seconds from now before the scene may come up.</param>
    public void Show(ShowType showType, float fMinShowTime)
    {
        if (m_bShowChangeScene)
            return;
        Object.KillAllTimer();
        m_listNowUseToShow = tips.InOrder(showType, IsFirstTime);
        m_textTip.Text = m_listNowUseToShow.LastOrDefault("");
        if (m_listNowUseToShow.Count > 1)
            Object.SetTimer(TipTimer, TipSeconds, 1);
        IsShowLoadingOK = m_bShowEmptyProcess = false;
        m_fMinShowTime = Time.Real + fMinShowTime;
        Object.Active = true;
        m_imgLogo.Object.Active = showType == ShowType.ST_8BALL;
        SetProcess(0);
    }

    public void SetProcess(float fProcess)
    {
        var fill = Math.Clamp(fProcess, 0, 1);
        var percent = fill * 100;
        m_imgProcess.FillAmount = fill;
        m_textProcessPercent.Text = IsFirstTime ? percent.ToString("0.0", CultureInfo.InvariantCulture) + "%" : $"{(int)percent}%";
        m_imgBall.Object.LocalPosition = m_imgBall.Object.LocalPosition with { X = BallStart + fill * BallWay };
    }

    /// <summary>
    /// Calls back when the assets are loaded: at once, or if the minimum time has not passed, after the bar has filled once more.
    /// </summary>
    public void AssetLoadOK(Action callBackShowLoadOK)
    {
        m_callback_showloadOK = callBackShowLoadOK;
        m_fTimeAssetOK = Time.Real;
        IsShowLoadingOK = m_fTimeAssetOK >= m_fMinShowTime;
        m_bShowEmptyProcess = !IsShowLoadingOK;
        if (IsShowLoadingOK)
            m_callback_showloadOK?.Invoke();
        else
            SetProcess(0);
    }

    protected override void OnFrame()
    {
        if (!m_bShowEmptyProcess)
            return;
        IsShowLoadingOK = Time.Real >= m_fMinShowTime;
        SetProcess((Time.Real - m_fTimeAssetOK) / (m_fMinShowTime - m_fTimeAssetOK));
        if (!IsShowLoadingOK || m_callback_showloadOK == null)
            return;
        m_bShowEmptyProcess = false;
        m_callback_showloadOK();
    }

    public void Hide() => Object.Active = false;

    public void Close() => Hide();

    /// <summary>
    /// Changes to another scene behind this layer. Ignored during another change, or if the program does not have that scene.
    /// </summary>
    public void ShowWhenChangeScene(ShowType showType)
    {
        var scene = showType switch
        {
            ShowType.ST_LOBBY => "BLD_Scene_Lobby",
            ShowType.ST_8BALL => "BLD_Scene_8Ball",
            ShowType.ST_SNOOKER => "BLD_Scene_Snooker",
            _ => null,
        };
        if (m_bShowChangeScene || scene == null || !Scenes.Exists(scene))
            return;
        m_bShowChangeScene = true;
        TransformUtil.setChildParent(SceneObject.Find("UI_Root/UI Canvas/100"), Object, false);
        m_goProcessBar.Active = m_textTip.Object.Active = m_textProcessPercent.Object.Active = m_imgLogo.Object.Active = false;
        // A delayed call, not a routine: the old scene may still hide the layer, and would then never be left.
        Later(0.1f, () => Scenes.Load(scene));
    }

    void ShowNextTip() => m_textTip.Text = m_listNowUseToShow[0];
}
