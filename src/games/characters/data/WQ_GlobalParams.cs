namespace Characters;

public class WQ_GlobalParams : Slot_Active_GlobalParams
{
    const string RedPointKey = "WQ_ShowRedPoint";

    public readonly WQ_ModelRes m_qwModelRes = new();

    public static WQ_ModelRes Resources => GDUtil.GlobalParams<WQ_GlobalParams>().m_qwModelRes;

    /// <summary>Values of the red point: a character was unlocked, and the player has not been told yet, or not looked at it yet.</summary>
    public const int Untold = 2, Told = 1;

    /// <summary>0 when the player has looked at all characters that he unlocked.</summary>
    public static int GetIsShowRedPoint() => Prefs.GetInt(RedPointKey);

    public static void SetShowRedPoint(int value) => Prefs.SetInt(RedPointKey, value);
}
