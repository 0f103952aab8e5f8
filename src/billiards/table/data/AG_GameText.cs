using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The numbered texts of the table game that was entered.</summary>
public static class AG_GameText
{
    static readonly NumberedTexts g_listGameText = new(nameof(AG_GameText));

    public static void ReadText(bool bForce) => ReadText("game_text_{0}_{1}", bForce);

    /// <param name="strFileFormat">Takes the game id and the language.</param>
    public static void ReadText(string strFileFormat, bool bForce)
    {
        var game = GlobeData.GetInstance().GetEnterServerInfo().iGameID;
        g_listGameText.ReadOnce(string.Format(strFileFormat, game, GDUtil.globalParams.m_iLanguageType), bForce);
    }

    public static void ReadTextFromFile(string strFileName) => g_listGameText.Read(strFileName);

    public static string GetText(int iIndex) => g_listGameText.Get(iIndex);

    public static string GetBastText(Tips tipID) => GlobeText.GetBaseText(tipID.ToString(), "");

    public static void ClearText() => g_listGameText.Clear();
}
