namespace Characters;

public class WQ_GlobalParams : Slot_Active_GlobalParams
{
    const string RedPointKey = "WQ_ShowRedPoint";

    public readonly WQ_ModelRes m_qwModelRes = new();

    public static WQ_ModelRes Resources => GDUtil.GlobalParams<WQ_GlobalParams>().m_qwModelRes;

    /// <summary>1 from a character's unlocking until the player has looked at it.</summary>
    public static int GetIsShowRedPoint() => Prefs.GetInt(RedPointKey);

    public static void SetShowRedPoint(int value) => Prefs.SetInt(RedPointKey, value);
}
