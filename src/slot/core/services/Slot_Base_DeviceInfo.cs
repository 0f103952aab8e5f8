using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>What the top bar's indicator of battery and network needs to know.</summary>
public class Slot_Base_DeviceInfo
{
    static Slot_Base_DeviceInfo m_deviceInfo;

    /// <summary>The last round trip to the game server, in milliseconds.</summary>
    public int m_iDelayTime;

    /// <summary>The game is laid out in portrait.</summary>
    public bool m_bIsVirtical;

    public static Slot_Base_DeviceInfo GetInstance() => m_deviceInfo ??= new();

    public void Init() => m_bIsVirtical = false;
    public void SetIsVirtical(bool isV) => m_bIsVirtical = isV;

    /// <summary>The host wants the indicator in the entered game.</summary>
    public bool IsOpen()
    {
        var game = GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;
        return Slot_Base_CocosProfiles.GetInstance().GetSubGameData(game)?.m_iDeviceInfoSwitch == 1;
    }
}
