using System.Globalization;

namespace ProjectBase.Common.Global;

public static class AppInfo
{
    static bool m_bIsInit;
    static int m_iAppVersion;

    /// <summary>This module's own version times 100; the host's is another one.</summary>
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

    /// <summary>What every scene asks of the display. One pointer, a screen that stays on and white light are the engine's own way.</summary>
    public static void SetDesignInfo() => Screen.FrameRate = 60;
}
