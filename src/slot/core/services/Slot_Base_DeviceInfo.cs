using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The data for the battery and network indicator in the top bar.</summary>
public class Slot_Base_DeviceInfo
{
    static Slot_Base_DeviceInfo m_deviceInfo;

    /// <summary>The last round trip to the game server, in milliseconds.</summary>
    public int m_iDelayTime;

    /// <summary>Whether the game is in portrait.</summary>
    public bool m_bIsVirtical;

    public static Slot_Base_DeviceInfo GetInstance() => m_deviceInfo ??= new();

    public void Init() => m_bIsVirtical = false;
    public void SetIsVirtical(bool isV) => m_bIsVirtical = isV;

    /// <summary>Creates the indicator; null when the parent or the loaded object is missing.</summary>
    public Slot_Base_DeviceInfoNode CreateDeviceInfo(SceneObject objSpeedUpPar, [ContentName("asset")] string strName)
    {
        const float UprightDrop = 14;
        var loaded = objSpeedUpPar == null ? null : SlotAssets.Find(strName);
        if (loaded == null)
            return null;
        var node = loaded.GetOrAdd<Slot_Base_DeviceInfoNode>();
        TransformUtil.setChildParent(objSpeedUpPar, loaded, false);
        loaded.LocalPosition = new Vector3(0, m_bIsVirtical ? -UprightDrop : 0, 0);
        node.Init();
        return node;
    }

    /// <summary>Whether the host has enabled the indicator for this game.</summary>
    public bool IsOpen()
    {
        var game = GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;
        return Slot_Base_CocosProfiles.GetInstance().GetSubGameData(game)?.m_iDeviceInfoSwitch == 1;
    }
}
