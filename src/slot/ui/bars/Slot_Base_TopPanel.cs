/*
 * Binds the bar's objects by path, connects the buttons and passes the player's choices on as
 * posted messages. OnCreate binds early when the layout has the gold text; InitPanel binds if that
 * has not happened, then adds the click handlers and shows the first amount. SetSound has to come
 * before InitPanel, because m_bSound is read only there. After that, OnFrame moves the gold
 * counter and keeps the menu closed during spins, and clicks that are not allowed show a short
 * notice.
 */
using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The top bar: the player's gold, the menu, activity coins, and places for the speed button and the device's status.</summary>
public partial class Slot_Base_TopPanel : BasePanel
{
    const float NoticeSeconds = 1;

    public Text m_textGoldNum, m_textTipMaskCont;
    public Button m_btnAddGold, m_btnMenu, m_btnExitRoom, m_btnSetting, m_btnRule;
    public SceneObject m_objMenu, m_objTipMask, m_objSpeedUpNode, m_objDeviceInfoNode, m_objFrame;
    /// <summary>Whether the menu has a sound switch instead of the settings.</summary>
    public bool m_bSound;
    public Image m_imaSoundOn, m_imaSoundOff;
    public Button m_btnSound;
    public Text m_textActCoinNum;
    public Image m_imageActCoinIcon;
    public SceneObject m_objActCoin;

    /// <summary>Finds its objects by name, because some games add their own class to the shared layout after it is loaded.</summary>
    protected override void OnCreate()
    {
        // The gold text stands for the whole binding: if it is already set, nothing is searched
        // again. A layout without that path is left alone here.
        if (m_textGoldNum == null && Object.Child("Root/Gold/TextGold") != null)
            BindObj();
    }

    protected override void OnFrame()
    {
        // This call is what moves the counting forward, by the time since the last frame; it
        // returns at once when nothing is being added.
        PlayGoldRoll();
        // Left open, the menu would hide the first reel.
        if (Player.IsSpinning)
            m_objMenu.Active = false;
    }

    public virtual void BindObj()
    {
        m_textGoldNum = TransformUtil.getComponent<Text>(this, "Root/Gold/TextGold");
        m_btnAddGold = TransformUtil.getComponent<Button>(this, "Root/Gold/BtnAddGold");
        m_btnMenu = TransformUtil.getComponent<Button>(this, "Root/BtnMenu");
        m_objMenu = TransformUtil.getChildObj(this, "Root/Menu");
        m_btnExitRoom = TransformUtil.getComponent<Button>(this, "Root/Menu/BtnExitRoom");
        m_btnSetting = TransformUtil.getComponent<Button>(this, "Root/Menu/BtnSetting");
        m_btnRule = TransformUtil.getComponent<Button>(this, "Root/Menu/BtnRule");
        m_objTipMask = TransformUtil.getChildObj(this, "Root/TipMask");
        m_textTipMaskCont = TransformUtil.getComponent<Text>(this, "Root/TipMask/TipMask/TextTipMask");
        m_objSpeedUpNode = TransformUtil.getChildObj(this, "Root/AddSpeedNode");
        m_objDeviceInfoNode = TransformUtil.getChildObj(this, "Root/DeviceInfoNode");
        m_objFrame = TransformUtil.getChildObj(this, "Root/Frame");
        m_objActCoin = TransformUtil.getChildObj(this, "Root/ActCoin");
        m_textActCoinNum = TransformUtil.getComponent<Text>(this, "Root/ActCoin/TextActCoin");
        m_imageActCoinIcon = TransformUtil.getComponent<Image>(this, "Root/ActCoin/IconActCoin");
        m_objMenu.Active = false;
        // The sound button is optional. Without it m_btnSound stays null, which InitPanel tests
        // before it uses the switch. "On" and "Off" are searched below the button, not below the
        // panel.
        var sound = Object.Child("Root/Menu/BtnSound");
        if (sound == null)
            return;
        m_btnSound = sound.Get<Button>();
        m_imaSoundOn = TransformUtil.getComponent<Image>(sound, "On");
        m_imaSoundOff = TransformUtil.getComponent<Image>(sound, "Off");
    }

    public virtual void InitPanel()
    {
        if (m_textGoldNum == null)
            BindObj();
        // For any type other than 0 the button for adding gold is hidden and gets no handler.
        if (AgentProfiles.GetThirdVacType() != 0)
            Show(false, m_btnAddGold);
        else
            m_btnAddGold.Click.Add(ClickAddGold);
        m_btnMenu.Click.Add(ClickMenu);
        if (m_btnSound != null && m_bSound)
            UseSoundSwitch();
        if (m_btnSetting != null)
            m_btnSetting.Click.Add(ClickSetting);
        if (m_btnRule != null)
            m_btnRule.Click.Add(ClickRule);
        m_btnExitRoom.Click.Add(ClickExitRoom);
        RefreshGold();
        CreateSpeedUp();
        if (Slot_Base_DeviceInfo.GetInstance().IsOpen())
            CreateDeviceInfo();
    }

    public virtual void SetSound(bool bSound) => m_bSound = bSound;

    /// <summary>Returns true and shows a message while a spin is running.</summary>
    public virtual bool CheckShowTop()
    {
        // True tells the caller to stop, as ClickSound and ClickAddGold do. The test is on the
        // game status, while ClickMenu asks Player.IsSpinning.
        if (Player.pGameStatus != S_GameStatus.Running)
            return false;
        ShowTipMask();
        return true;
    }

    /// <summary>Opens or closes the menu. It stays closed during a spin.</summary>
    public virtual void ClickMenu()
    {
        PlayClick();
        if (Player.IsSpinning)
            ShowTipMask();
        else
            m_objMenu.Active = !m_objMenu.Active;
    }

    public virtual void ClickSound()
    {
        PlayClick();
        if (CheckShowTop())
            return;
        m_objMenu.Active = false;
        // The visible picture serves as the state of the switch: if "On" is showing, the click
        // turns the sound off and shows "Off". UseSoundSwitch sets the pictures from the global
        // switch first, so that the two agree.
        var on = !m_imaSoundOn.Object.Active;
        if (on)
            Sounds.SwitchSoundOn();
        else
            Sounds.SwitchSoundOff();
        ShowSoundFace(on);
    }

    public virtual void ClickSetting() => LeaveMenu(SHOWSETTINGPANEL);

    public virtual void ClickAddGold()
    {
        PlayClick();
        // With charging in the hall, the message box appears even during a spin; the shop opens
        // only when no spin is running.
        if (SpinChecks.ChargesInHall)
            SpinChecks.ShowChargeInHall();
        else if (!CheckShowTop())
            Post(SHOWSHOPPANEL);
    }

    public virtual void ClickRule() => LeaveMenu(SHOWRULEPANEL);

    public virtual void ClickExitRoom() => LeaveMenu("exit");

    public virtual void ShowTipMask()
    {
        // Clicks while the notice is visible start no second timer. With clicks at 0 and 0.8
        // seconds it closes at 1 second, and no leftover timer can cut a later notice short.
        if (m_objTipMask.Active)
            return;
        m_objTipMask.Active = true;
        m_textTipMaskCont.Text = BaseText(S_GameText.Line5);
        Later(NoticeSeconds, CloseTipMask);
    }

    public virtual void CloseTipMask() => m_objTipMask.Active = false;

    public virtual void InitActCoin()
    {
        // The coin display has to be inactive in the layout, or its icon and number are not set
        // here. Once it is visible, a changed number needs RefrashActCoin.
        if (m_objActCoin.Active)
            return;
        m_objActCoin.Active = true;
        SetHostSprite(m_imageActCoinIcon, "Slot_icon_hdb");
        RefrashActCoin();
    }

    public void RefrashActCoin() => m_textActCoinNum.Text = Player.iActiCoin.ToString();

    /// <summary>Closes the menu and sends what was chosen in it.</summary>
    protected void LeaveMenu(string choice)
    {
        // There is no check for a spin here, because the buttons that lead here are inside the
        // menu, which OnFrame closes while one runs.
        PlayClick();
        m_objMenu.Active = false;
        Post(choice);
    }

    protected virtual void CreateSpeedUp() => Slot_Base_SpeedUp.GetInstance().CreateSpeedUp(m_objSpeedUpNode, "Slot_Base_Eff_SpeedUp");

    void UseSoundSwitch()
    {
        Show(false, m_btnSetting);
        Show(true, m_btnSound);
        m_btnSound.Click.Add(ClickSound);
        ShowSoundFace(Sounds.GetGlobalSoundSwitch());
    }

    void ShowSoundFace(bool on)
    {
        Show(on, m_imaSoundOn);
        Show(!on, m_imaSoundOff);
    }

    /// <summary>Creates the battery and network indicator. Without a speed button it is in the place of that button.</summary>
    void CreateDeviceInfo()
    {
        string[] places = ["DeviceInfoNode", "Root/DeviceInfoNode"];
        // The node directly below the panel is preferred to the one below "Root", and the result
        // replaces what BindObj found; it is null if neither exists.
        m_objDeviceInfoNode = places.Select(Object.Child).FirstOrDefault(node => node != null);
        // Only a flag of exactly 1 puts the indicator in its own node.
        var parent = Slot_Base_SpeedUp.GetInstance().m_iSpeedUpFlag == 1 ? m_objDeviceInfoNode : m_objSpeedUpNode;
        Slot_Base_DeviceInfo.GetInstance().CreateDeviceInfo(parent, "Slot_Base_Eff_DeviceInfo");
    }
}
