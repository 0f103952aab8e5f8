using System.Globalization;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>Decides whether this player gets the entrance of an activity that is a download.</summary>
public class Slot_Active_ActEntrance
{
    const int TestUserVipType = 90;

    static Slot_Active_ActEntrance ms_instance;

    public static bool IsTestUser => GDUtil.myPlay.iVipType == TestUserVipType;

    /// <summary>In hundredths, rounded: the number that goes on the wire is cut, which makes 104 of 1.05.</summary>
    static int AppVersion =>
        decimal.TryParse(GDUtil.globalParams.szVersion, NumberStyles.Float, CultureInfo.InvariantCulture, out var version)
            ? (int)Math.Round(version * 100)
            : GDUtil.globalParams.iVersion;

    public static Slot_Active_ActEntrance GetInstance() => ms_instance ??= new();

    /// <summary>Reads the host's switches anew.</summary>
    public bool CheckSlotActConf()
    {
        var host = Slot_Base_CocosProfiles.GetInstance();
        host.ReadSlotActConf();
        var forThisPlayer = host.m_iActivityIfTest == 0 || (host.m_iActivityIfTest == 1 && IsTestUser);
        return host.m_iActivityOpen == 1 && AppVersion >= host.m_iActivityMinVersion && forThisPlayer;
    }
}
