using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The lobby's numbered texts.</summary>
public static class BLD_LobbyText
{
    public const int GamesPlayed = 2, WinRate = 3, NineBallComing = 4, SnookerLocked = 5;

    static readonly NumberedTexts g_listGameText = new(nameof(BLD_LobbyText));

    public static void ReadText(bool bForce) => ReadText("bld_lobby_text_{0}", bForce);

    /// <param name="strFileFormat">The name of the text asset, with a place for the language.</param>
    public static void ReadText(string strFileFormat, bool bForce) =>
        g_listGameText.ReadOnce(string.Format(strFileFormat, GDUtil.globalParams.m_iLanguageType), bForce);

    public static void ReadTextFromFile(string strFileName) => g_listGameText.Read(strFileName);

    public static string GetText(int iIndex) => g_listGameText.Get(iIndex);

    public static void ClearText() => g_listGameText.Clear();
}
