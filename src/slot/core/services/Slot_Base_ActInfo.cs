namespace Slot_Base;

/// <summary>The hall's last message about its activity, for the activity's button.</summary>
public class Slot_Base_ActInfo
{
    static Slot_Base_ActInfo m_actInfo;

    public int m_iState, m_iShowType;
    public string m_strClientIcoName, m_strGameClientShowUrl, m_strGameClientTips, m_strGameClientTile;

    public static Slot_Base_ActInfo GetInstance() => m_actInfo ??= new();

    public Slot_Base_Eff_ActInfo CreateActInfo(SceneObject goActInfo, [ContentName("asset")] string strName) =>
        SlotAssets.Place<Slot_Base_Eff_ActInfo>(strName, goActInfo);

    /// <summary>Whether the button may be shown. False when the host has switched it off.</summary>
    public bool CheckShType()
    {
        var type = Slot_Base_CocosProfiles.GetInstance().m_iShType;
        if (type >= 1)
            Log.Warning($"activity_sh_type{type}---审核不可见");
        return type < 1;
    }
}
