using System.Globalization;

namespace ProjectBase.Common.Global;

public static class AppInfo
{
    static bool m_bIsInit;
    static int m_iAppVersion;

    /// <summary>The module's version times 100. The host app has a version of its own.</summary>
    public static int GetAppVersion_Int()
    {
        Init();
        return m_iAppVersion;
    }

    public static void Init()
    {
        if (m_bIsInit)
            return;
        m_bIsInit = true;
        m_iAppVersion = (int)((float.Parse(App.Version, CultureInfo.InvariantCulture) + 0.005) * 100);
    }

    /// <summary>The display settings of every scene. Single touch, no screen sleep and white light are the engine's defaults.</summary>
    public static void SetDesignInfo() => Screen.FrameRate = 60;
}
