using ProjectBase.Common.Global;

namespace PelmaRosk;

/// <summary>Quality, voices and number texts. The board's rules are in the other file.</summary>
public partial class YR_GlobalParams : Slot_Active_GlobalParams
{
    const int BonesPerVertex = 4;
    const double TallScreen = 12 / 23.0;

    /// <summary>The settings for each quality level of the setting panel.</summary>
    static readonly (QualityLevel Level, int Samples)[] qualities =
        [(QualityLevel.Low, 0), (QualityLevel.Medium, 0), (QualityLevel.High, 4)];

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    /// <summary>Sets the quality. An unknown level changes nothing.</summary>
    public static void SetQuality(int iQualityType)
    {
        if (iQualityType < 0 || iQualityType >= qualities.Length)
            return;
        var (level, samples) = qualities[iQualityType];
        QualityFactory.SetQualityLevel(level);
        QualityFactory.SetSkinWeights(BonesPerVertex);
        QualityFactory.SetAntiAliasing(samples);
    }

    /// <summary>Plays a voice, unless another one is speaking. The board decides when the next one may speak.</summary>
    public static void PlayVoice(string strName)
    {
        var player = Player;
        if (player.m_iVoiceState == 1 || !player.m_bIsAllowPlayVoice)
            return;
        player.m_iVoiceState = 1;
        player.m_fAudioStartTime = Time.Real;
        SlotUi.Sounds.PlayEffectSound(strName);
    }

    public static string GetMonyString(long lMoney) => SlotUi.Money(lMoney);

    /// <summary>
    /// Scales a text by the length of its amount: with the scale of the first limit that is not exceeded, else with the last scale.
    /// </summary>
    public static void SetFontSize(long lNum, Text text, int[] iFlags, float[] fScale)
    {
        var length = GetMonyString(lNum).Length;
        var place = Array.FindIndex(iFlags, limit => limit >= length);
        text.Object.LocalScale = new Vector3(place < 0 ? fScale[^1] : fScale[place]);
    }

    public static bool IsScreenRatio() => (double)Screen.Width / Screen.Height < TallScreen;
}
