namespace Slot_Base;

/// <summary>The hall's last message about its activity, for the activity's button.</summary>
public class Slot_Base_ActInfo
{
    static Slot_Base_ActInfo m_actInfo;

    public int m_iState, m_iShowType;
    public string m_strClientIcoName, m_strGameClientShowUrl, m_strGameClientTips, m_strGameClientTile;

    Slot_Base_Eff_ActInfo button;

    public static Slot_Base_ActInfo GetInstance() => m_actInfo ??= new();

    public Slot_Base_Eff_ActInfo CreateActInfo(SceneObject goActInfo, [ContentName("asset")] string strName) =>
        button = SlotAssets.Place<Slot_Base_Eff_ActInfo>(strName, goActInfo);

    /// <summary>Closes the button's speech bubble, for a bulletin that comes to the same place.</summary>
    public void CloseTips()
    {
        if (button != null)
            button.HideTips();
    }

    /// <summary>Whether the button may be shown. False when the host has switched it off.</summary>
    public bool CheckShType()
    {
        var type = Slot_Base_CocosProfiles.GetInstance().m_iShType;
        if (type >= 1)
            Log.Warning($"activity_sh_type{type}---审核不可见");
        return type < 1;
    }
}
