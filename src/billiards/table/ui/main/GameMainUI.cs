using System.Numerics;
using static Billiards.CueTableItem;

namespace Billiards;

/// <summary>
/// What lies over the table during a match: the players' cards, the turn clock, the shooting controls, the menu.
/// It keeps no state of the match; its buttons only post inside messages.
/// </summary>
public abstract class GameMainUI : Script
{
    /// <summary>The share of a wide screen's extra room by which the controls move outwards.</summary>
    public const float EdgeShare = 0.33f;

    /// <summary>By local seat.</summary>
    protected readonly SeatCard[] m_playerInfo = new SeatCard[Seats];

    SceneObject m_goShootControll, m_imgBtnMenuBg, m_goMenuLayer;
    EB_PowerController m_powerController;
    EB_StickSmallController m_stickSmallController;
    EB_Timer m_playerTimer;
    EB_MainUI_SysTime m_sysTime;
    EB_ManiUI_NetState m_netState;
    Button m_btnMenu, m_btnChat;
    bool m_bShowByGuide;

    /// <summary>True when the panel was shown for a match. It is also visible while the scene sets it up.</summary>
    bool isShown;

    protected abstract SeatCard AddCard(SceneObject card);

    protected virtual EB_StickSmallController AddWheel(SceneObject wheel) => wheel.Add<EB_StickSmallController>();

    protected virtual EB_ManiUI_NetState AddNetState(SceneObject button) => button.Add<EB_ManiUI_NetState>();

    protected override void OnCreate()
    {
        m_playerInfo[OwnSeat] = AddCard(Object.Child("Self_Info"));
        m_playerInfo[OtherSeat] = AddCard(Object.Child("Other_Info"));
        m_playerTimer = Object.Child("Timer").Add<EB_Timer>();
        m_sysTime = Object.Child("SystemTime").Add<EB_MainUI_SysTime>();
        m_netState = AddNetState(Object.Child("Btn_NetTip"));
        SetUpControls();
        SetUpButtons();
    }

    protected override void OnStart() => Object.Active = isShown;

    public virtual void Show()
    {
        ShowFrame(forGuide: false);
        m_playerInfo[OwnSeat].SetPlayerInfo(OwnSeat);
        m_playerInfo[OtherSeat].SetPlayerInfo(OtherSeat);
    }

    /// <summary>Shows only the shooting controls and the time of day, in every step of the guide.</summary>
    public virtual void ShowByGuideStep(int iStep)
    {
        ShowFrame(forGuide: true);
        foreach (var card in m_playerInfo)
            card.Object.Active = false;
    }

    public void Hide() => Object.Active = isShown = m_bShowByGuide = false;

    public void ShowShootControll(bool bShow)
    {
        m_goShootControll.Active = bShow;
        m_stickSmallController.Set3DStick(CueMediator.Current.m_3DScene.GetStick());
    }

    public void ShowMainMenu(bool bShow) => m_goMenuLayer.Active = bShow;

    public bool IsMainMenuShow() => m_goMenuLayer.Active;

    public void RefreshPlayerBallInfo()
    {
        foreach (var card in m_playerInfo)
            card.RefreshBallInfo();
    }

    /// <summary>The power of the bar; 0 unless it is held. A bar that was hidden during a pull keeps no power.</summary>
    public float GetPowerPercent() => m_goShootControll.Active ? m_powerController.PowerPercent : 0;

    /// <summary>Starts the turn clock on the shooter's card.</summary>
    /// <param name="bAutoSend">Hides the clock when it reaches zero.</param>
    public void SetPlayerTimer(int iLocalTablePos, int iTimeBegin, int iTimeTotal, bool bAutoSend)
    {
        m_playerTimer.Object.LocalPosition = m_playerInfo[iLocalTablePos].Object.LocalPosition;
        m_playerTimer.PlayTimer(iTimeBegin, iTimeTotal, bAutoSend);
    }

    public void StopPlayerTimer() => m_playerTimer.StopTimer();

    public void SetNeedAutoSendTimeOut(bool bNeed) => m_playerTimer.m_bSendTimeOut = bNeed;

    public int GetLeftSendTime() => m_playerTimer.GetLeftTime();

    public Vector3 GetPlayerHeadPos(int iLocalTablePos) =>
        iLocalTablePos is OwnSeat or OtherSeat ? m_playerInfo[iLocalTablePos].GetHeadPos() : Vector3.Zero;

    public void SetNetTimeDelay(int iMilliSecond) => m_netState.SetNetDelayTime(iMilliSecond);

    /// <summary>Posts the message of a button, with the click sound. All buttons but the menu's use this.</summary>
    protected void PostClick(string message, object content = null)
    {
        BLD_SoundManage.PlayBtnSound();
        ShowMainMenu(false);
        TableUi.Post(message, content);
    }

    void ShowFrame(bool forGuide)
    {
        m_bShowByGuide = forGuide;
        Object.Active = isShown = true;
        m_btnMenu.Object.Active = m_imgBtnMenuBg.Active = !forGuide;
        m_btnChat.Object.Active = m_netState.Object.Active = !forGuide;
        ShowShootControll(forGuide);
        ShowMainMenu(false);
        m_sysTime.ShowTime();
    }

    void SetUpControls()
    {
        m_goShootControll = Object.Child("ShootControl");
        var power = Object.Child("ShootControl/Power");
        NodeScreenAdapter.SetAdapterInfo(power, NodeScreenAdapter.DIR.LEFT, EdgeShare);
        m_powerController = power.Add<EB_PowerController>();
        m_stickSmallController = AddWheel(AtRightEdge("ShootControl/MiaoZhunQi_mask"));
        var spin = AtRightEdge("ShootControl/Btn_SetBallSide");
        spin.Add<EB_MainUI_Side>();
        spin.Get<Button>().Click.Add(OnClick_BallSide);
    }

    void SetUpButtons()
    {
        m_imgBtnMenuBg = AtRightEdge("GameSet_BG");
        m_btnMenu = AtRightEdge("Btn_GameSet").Get<Button>();
        m_btnMenu.Click.Add(OnClick_MainMenu);
        m_btnChat = AtRightEdge("Btn_Chat").Get<Button>();
        m_btnChat.Click.Add(OnClick_Chat);
        m_goMenuLayer = AtRightEdge("GameSet_Layer");
        m_goMenuLayer.Child("Bg/Btn_Back").Get<Button>().Click.Add(OnClick_Quit);
        m_goMenuLayer.Child("Bg/Btn_Rule").Get<Button>().Click.Add(OnClick_Rule);
        m_goMenuLayer.Child("Bg/Btn_Set").Get<Button>().Click.Add(OnClick_Set);
    }

    SceneObject AtRightEdge([ContentName("child")] string path)
    {
        var control = Object.Child(path);
        NodeScreenAdapter.SetAdapterInfo(control, NodeScreenAdapter.DIR.RIGHT, EdgeShare);
        return control;
    }

    void OnClick_MainMenu()
    {
        if (m_bShowByGuide)
            return;
        BLD_SoundManage.PlayBtnSound();
        ShowMainMenu(!IsMainMenuShow());
    }

    void OnClick_BallSide()
    {
        if (!m_bShowByGuide)
            PostClick(EB_GameDefine.CLICK_BALLSIDE);
    }

    void OnClick_Quit() => PostClick(EB_GameDefine.CLICK_QUIT, EB_GameDefine.FromMainUI);

    void OnClick_Rule() => PostClick(EB_GameDefine.CLICK_RULE);

    void OnClick_Set() => PostClick(EB_GameDefine.CLICK_SET);

    void OnClick_Chat() => PostClick(EB_GameDefine.CLICK_CHAT);
}
