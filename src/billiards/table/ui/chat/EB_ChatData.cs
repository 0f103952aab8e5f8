using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <param name="iID">What the chat message carries.</param>
public sealed record ChatWordInfo(int iID, string strText);

/// <summary>All that players can say: the phrases of the game that was entered, and the emotes.</summary>
public static class EB_ChatData
{
    /// <summary>The chat panel offers so many phrases, and as many emotes; their ids count from 0.</summary>
    public const int Choices = 9;

    /// <summary>The name of the animation, which is the same in every emote.</summary>
    public const string EmoteAnimation = "animation";

    const int MostPhrases = 199, NoPhrase = -1;

    static readonly string[] g_strSkeletonName = ["hi", "shengqi", "huachi", "polengshui", "zzz", "jigu", "yumen", "ganbei", "555"];

    static List<ChatWordInfo> g_allChatWord = [];

    /// <summary>The phrase file that was last looked for.</summary>
    static string loadedFile;

    /// <summary>Looks for a game's phrases once, even when they are missing.</summary>
    public static void CheckAndLoadData()
    {
        var game = GlobeData.GetInstance().GetEnterServerInfo().iGameID;
        var file = $"0_urge_text_{game}_{GDUtil.globalParams.m_iLanguageType}";
        if (file == loadedFile)
            return;
        loadedFile = file;
        var isThere = AssetUtil.HasAsset(BLD_Define.SceneAssets, file);
        g_allChatWord = isThere ? ReadPhrases(((TextAsset)AssetUtil.GetAsset(BLD_Define.SceneAssets, file)).Text) : [];
    }

    /// <summary>Empty for an unknown id.</summary>
    public static string GetChatWord(int iID)
    {
        CheckAndLoadData();
        return g_allChatWord.Find(phrase => phrase.iID == iID)?.strText ?? "";
    }

    /// <summary>Empty for an unknown id.</summary>
    public static string GetChatAniSkeletonName(int iID) =>
        iID is >= 0 and < Choices ? $"eff_rigmo_qobrk_jmbq_{g_strSkeletonName[iID]}_{nameof(SkeletonData)}" : "";

    /// <summary>Loops an emote on a view. False, and nothing is done, for an unknown id.</summary>
    internal static bool PlayEmote(Skeleton view, int id)
    {
        var name = GetChatAniSkeletonName(id);
        if (name == "")
            return false;
        view.Data = TableUi.SkeletonAsset(name);
        view.Set(EmoteAnimation, true);
        return true;
    }

    /// <summary>Sections 1, 2, … up to the first without an id.</summary>
    static List<ChatWordInfo> ReadPhrases(string text)
    {
        var conf = new ConfFileReader();
        conf.LoadStr(text);
        return [.. Enumerable.Range(1, MostPhrases)
            .Select(number => $"{number}")
            .Select(section => new ChatWordInfo(conf.GetInt(section, "sound_index", NoPhrase), conf.GetString(section, "text", "")))
            .TakeWhile(phrase => phrase.iID != NoPhrase)];
    }
}
