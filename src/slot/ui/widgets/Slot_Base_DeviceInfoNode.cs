/*
 * Polls the platform about every five seconds and turns the answers into sprites, a battery width
 * and a delay text. Init looks up the parts, hides the tip and sets the timers; OnFrame then
 * advances them. UpdateInfo sets isDelaySerious, which both lets the tip open by itself and keeps
 * it from closing by itself.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The indicator of network and battery in the top bar. While the network is very slow, a tip with the delay opens by itself. All
/// times are real times.
/// </summary>
public class Slot_Base_DeviceInfoNode : Script
{
    public enum NetEnum { NoNet, Mobile, Wifi }

    const int NoticeableDelay = 100, SeriousDelay = 300;
    const int EmptyBattery = 10, LowBattery = 30;
    const float ms_duration = 5, ms_durationDelay = 60, ms_auto_close_duration = 8;

    public Button m_btnNetStatus;
    public Image m_imgNetStatus, m_imgBattery, m_imgCharge;
    public SceneObject m_objTips;
    public Text m_txtDelay;

    // The seconds since the last update, since the tip was opened, and since it last opened by itself.
    float m_fPassedTime, m_fPassedTime2, m_fPassedDelayTime = ms_durationDelay;
    bool isDelaySerious;

    public void Init()
    {
        m_btnNetStatus = TransformUtil.getComponent<Button>(this, "Root/BtnNet");
        m_imgNetStatus = TransformUtil.getComponent<Image>(this, "Root/ImgNet");
        m_imgBattery = TransformUtil.getComponent<Image>(this, "Root/ImgBatteryBg/ImgBattery");
        m_imgCharge = TransformUtil.getComponent<Image>(this, "Root/ImgCharge");
        m_objTips = TransformUtil.getChildObj(this, "Root/Tips");
        m_txtDelay = TransformUtil.getComponent<Text>(this, "Root/Tips/TxtDelay");
        if (m_btnNetStatus != null)
            m_btnNetStatus.Click.Add(ToggleTip);
        Show(false, m_imgBattery, m_imgCharge);
        // Starting at the full interval makes the first frame that adds time go past it, so the
        // display is filled at once.
        m_fPassedTime = ms_duration;
        m_fPassedTime2 = 0;
        m_fPassedDelayTime = ms_durationDelay;
        UISpriteAtlas.AddSpriteAtlas("slot_base_common", SlotAssets.Type);
        m_objTips.Active = false;
        isDelaySerious = false;
    }

    protected override void OnFrame()
    {
        var passed = Time.UnscaledDelta;
        m_fPassedTime += passed;
        if (m_fPassedTime > ms_duration)
        {
            m_fPassedTime = 0;
            UpdateInfo();
        }
        if (m_objTips.Active)
            m_fPassedTime2 += passed;
        // The count runs only while the tip is open. A serious delay holds the tip open while the
        // count goes on, so after 20 seconds of it the tip closes in the frame in which the delay
        // is found normal.
        if (m_fPassedTime2 > ms_auto_close_duration && !isDelaySerious)
        {
            m_objTips.Active = false;
            m_fPassedTime2 = 0;
        }
        m_fPassedDelayTime += passed;
        // This timer also runs while the delay is normal. If the player closes the tip, it opens
        // again only when 60 seconds have passed since it last opened by itself.
        if (isDelaySerious && m_fPassedDelayTime > ms_durationDelay)
        {
            m_objTips.Active = true;
            m_fPassedDelayTime = 0;
        }
    }

    public void UpdateInfo()
    {
        var net = (NetEnum)PlatformAPI.GetNetStatusID();
        var delay = Slot_Base_DeviceInfo.GetInstance().m_iDelayTime;
        isDelaySerious = net != NetEnum.NoNet && delay >= SeriousDelay;
        // A delay of 99 gives three bars, 100 to 299 two, and 300 or more one. Without a network
        // the single bar is from the wifi set, as only Mobile picks the other.
        var bars = net == NetEnum.NoNet ? 1 : delay switch { < NoticeableDelay => 3, < SeriousDelay => 2, _ => 1 };
        m_imgNetStatus.Sprite = UISpriteAtlas.GetSprite(net == NetEnum.Mobile ? $"Slot_qrtm_flow{bars}" : $"Slot_qrtm_wifi{bars}");
        m_txtDelay.Text = $"{delay}ms";
        ShowBattery(PlatformAPI.GetBatteryLevel(), PlatformAPI.GetBatteryCharging() != 0);
    }

    void ShowBattery(int percent, bool isCharging)
    {
        Show(isCharging, m_imgCharge);
        Show(!isCharging, m_imgBattery);
        var grade = percent switch { < EmptyBattery => 1, < LowBattery => 2, _ => 3 };
        m_imgBattery.Sprite = UISpriteAtlas.GetSprite($"Slot_qrtm_battery{grade}");
        // The width runs from 2 at 0 percent to 18 at 100; 50 percent gives 10.
        m_imgBattery.Object.Size = new Vector2(2 + percent / 100f * 16, 8);
    }

    void ToggleTip()
    {
        m_objTips.Active = !m_objTips.Active;
        // A tip opened by hand gets its full time, whatever was counted before.
        m_fPassedTime2 = 0;
    }
}
