/*
 * Turns one section of a text table into a Slot_Base_SkinBtnSpinInfo and keeps it in a static
 * field. LoadAssetConfig picks the table, searches its sections for the skin's number and hands
 * the match to Read, whose local functions fetch each kind of value with its own default.
 * Positions pass through Numbers, which splits them at the commas. When the asset, its text or a
 * matching section is missing, the field keeps its earlier value, so m_iSkinId tells whether the
 * skin asked for was really read.
 */
using System.Globalization;

/// <summary>Reads the values of a skin from the table for the screen's orientation.</summary>
public class Slot_Base_SkinBtnSpinProfiles
{
    const int Sections = 20, NoSkin = -1;

    /// <summary>The last skin that was read; null before the first.</summary>
    public static Slot_Base_SkinBtnSpinInfo m_skinBtnSpinInfo;

    /// <summary>
    /// The orientation is looked at only during this call, so after the screen turns, the values
    /// stay those of the other table until it is called again.
    /// </summary>
    public static void LoadAssetConfig(int iSkinId)
    {
        var name = Slot_Base.SlotUi.IsWide ? "slot_base_skin_btnspin_h" : "slot_base_skin_btnspin_v";
        if (AssetUtil.GetAsset(Slot_Base.SlotAssets.Type, name) is not TextAsset asset)
        {
            Log.Error("Slot_Base_SkinProfiles LoadConfig Error");
            return;
        }
        if (string.IsNullOrEmpty(asset.Text))
        {
            Log.Error("Slot_Base_SkinProfiles LoadConfig Null");
            return;
        }
        var table = new ConfFileReader();
        table.LoadStr(asset.Text);
        // Sections are named "0" to "19", and the search stops at the first match: of two sections
        // with the same SkinId the lower one wins, and a section "20" would not be found.
        var section = Enumerable.Range(0, Sections)
            .Select(number => number.ToString())
            .FirstOrDefault(each => table.GetInt(each, "SkinId", NoSkin) == iSkinId);
        // A section without a SkinId reads as -1, so a request for skin -1 would match it; the
        // second test rejects that.
        if (section != null && iSkinId != NoSkin)
            m_skinBtnSpinInfo = Read(table, section, iSkinId);
    }

    public static Vector2 GetVector2ByString(string str) => new(Numbers(str, 2));

    public static Vector3 GetVector3ByString(string str) => new(Numbers(str, 3));

    /// <summary>
    /// The result has exactly count numbers, as the vector constructors need. "3,x" read as two
    /// gives 3 and 0 without a message, while "1,2,3" read as two is logged and gives 0 and 0. The
    /// invariant culture keeps "0.5" the same on devices that write decimals with a comma.
    /// </summary>
    static float[] Numbers(string text, int count)
    {
        var parts = text.Split(',');
        if (parts.Length == count)
            return Array.ConvertAll(parts, part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0);
        Log.Error("Slot_Base_SkinProfiles GetPosByString Error:" + text);
        return new float[count];
    }

    static Slot_Base_SkinBtnSpinInfo Read(ConfFileReader table, string section, int id)
    {
        return new Slot_Base_SkinBtnSpinInfo
        {
            m_iSkinId = id,
            m_strBtnDi = Stem("BtnDi"),
            m_strSpin = Stem("Spin"),
            m_strStop = Stem("Stop"),
            m_strStopGray = Stem("StopGray"),
            m_strSpinWord = Stem("SpinWord"),
            m_strStopWord = Stem("StopWord"),
            m_strStopGrayWord = Stem("StopGrayWord"),
            m_fSpinWordScale = LabelScale("SpinWordScale"),
            m_vSpinWordPos = LabelPlace("SpinWordPos"),
            m_fStopWordScale = LabelScale("StopWordScale"),
            m_vStopWordPos = LabelPlace("StopWordPos"),
            m_fStopGrayWordScale = LabelScale("StopGrayWordScale"),
            m_vStopGrayWordPos = LabelPlace("StopGrayWordPos"),
            m_StopWordUpScale = LabelScale("StopWordUpScale"),
            m_vStopWordUpPos = LabelPlace("StopWordUpPos"),
            m_fUntilBonusScale = LabelScale("UntilBonusScale"),
            m_vUntilBonusPos = LabelPlace("UntilBonusPos"),
            m_fUnlessScale = LabelScale("UnlessScale"),
            m_vUnlessPos = LabelPlace("UnlessPos"),
            m_fAutoSpinNumScale = LabelScale("AutoSpinNumScale"),
            m_vAutoSpinNumPos = LabelPlace("AutoSpinNumPos"),
            m_iSkinSg = Flag("SkinSg"),
            m_fSkinSgScale = LayerScale("SkinSgScale"),
            m_vSkinSgPos = LayerPlace("SkinSgPos"),
            m_strSkinSgAnimName = Text("SkinSgAnimName"),
            m_iSkinBack = Flag("SkinBack"),
            m_fSkinBackScale = LayerScale("SkinBackScale"),
            m_vSkinBackPos = LayerPlace("SkinBackPos"),
            m_strSkinBackAnimName = Text("SkinBackAnimName"),
            m_iSkinMid = Flag("SkinMid"),
            m_fSkinMidScale = LayerScale("SkinMidScale"),
            m_vSkinMidPos = LayerPlace("SkinMidPos"),
            m_strSkinMidAnimName = Text("SkinMidAnimName"),
            m_vBtnDiPos = LayerPlace("BtnDiPos"),
            m_iSgChangeColor = Flag("SgChangeColor"),
            m_iMidChangeColor = Flag("MidChangeColor"),
            // This spelling mistake is in the tables.
            m_iBackChangeColor = Flag("BackhangeColor"),
        };

        // Sprite name parts come from the "Info" section, which all skins share; the other values
        // come from the skin's own section.
        string Stem(string key) => table.GetString("Info", key, "");
        string Text(string key) => table.GetString(section, key, "");
        int Flag(string key) => table.GetInt(section, key, 0);
        float LabelScale(string key) => table.GetFloat(section, key, 1);
        // Unlike a label, which stays at full size without a scale, a layer without one gets 0, so
        // a skin that turns a layer on must also give its scale.
        float LayerScale(string key) => table.GetFloat(section, key, 0);
        Vector2 LabelPlace(string key) => GetVector2ByString(Text(key));
        Vector3 LayerPlace(string key) => GetVector3ByString(Text(key));
    }
}
