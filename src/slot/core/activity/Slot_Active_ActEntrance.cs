using System.Globalization;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>Decides whether this player gets the button of an activity whose graphics are downloaded.</summary>
public class Slot_Active_ActEntrance
{
    const int TestUserVipType = 90;

    static Slot_Active_ActEntrance ms_instance;

    public static bool IsTestUser => GDUtil.myPlay.iVipType == TestUserVipType;

    /// <summary>The app's version times 100, rounded. The version sent to servers is truncated instead, so that 1.05 gives 104.</summary>
    static int AppVersion =>
        decimal.TryParse(GDUtil.globalParams.szVersion, NumberStyles.Float, CultureInfo.InvariantCulture, out var version)
            ? (int)Math.Round(version * 100)
            : GDUtil.globalParams.iVersion;

    public static Slot_Active_ActEntrance GetInstance() => ms_instance ??= new();

    /// <summary>Reads the host's switches again and says whether the activity is on.</summary>
    public bool CheckSlotActConf()
    {
        var host = Slot_Base_CocosProfiles.GetInstance();
        host.ReadSlotActConf();
        var forThisPlayer = host.m_iActivityIfTest == 0 || (host.m_iActivityIfTest == 1 && IsTestUser);
        return host.m_iActivityOpen == 1 && AppVersion >= host.m_iActivityMinVersion && forThisPlayer;
    }
}
