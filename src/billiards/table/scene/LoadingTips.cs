/*
 * Builds the tips for one showing of the loading layer. InOrder picks a key prefix by show type,
 * reads the numbered texts through Read and shuffles them. Read loads the configuration on its
 * first call and keeps it for later ones.
 */
using MobrixBase.AssetLoad;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using static Billiards.BLD_LoadingLayer;

namespace Billiards;

/// <summary>The loading layer's tips, in the player's language.</summary>
sealed class LoadingTips
{
    const int MostTips = 15;

    ConfFileReader conf;

    /// <summary>The tips of one showing. The last one is shown first: on a first load, the one that explains the wait.</summary>
    public List<string> InOrder(ShowType type, bool isFirstLoad)
    {
        var prefix = type switch
        {
            ShowType.ST_LOBBY => "text_lobby_",
            ShowType.ST_8BALL => "text_8ball_",
            ShowType.ST_SNOOKER => "text_snooker_",
            _ => null,
        };
        if (prefix == null)
            return [];
        // Numbering must have no gaps: reading stops at the first empty text, so with 1, 2 and 4
        // filled in, tip 4 is left out.
        var tips = Enumerable.Range(1, MostTips).Select(number => Read(prefix + number)).TakeWhile(tip => tip != "").ToList();
        if (tips.Count > 2)
            Shuffle(tips);
        // Added after the shuffle, so that it keeps the last place, which is shown first.
        if (isFirstLoad && Read("first_show_tip") is not "" and var first)
            tips.Add(first);
        return tips;
    }

    string Read(string key)
    {
        // The reader is kept even when the asset is not found, so this object looks for it only
        // once.
        if (conf == null)
        {
            conf = new ConfFileReader();
            if (AssetUtil.GetAsset(BLD_Define.KeptAssets, "bld_loading_tips_conf") is TextAsset text)
                conf.LoadStr(text.Text);
        }
        return conf.GetString($"lang_{GDUtil.globalParams.m_iLanguageType}", key, "");
    }

    static void Shuffle(List<string> tips)
    {
        for (var swaps = 0; swaps < tips.Count; swaps++)
        {
            var a = Chance.Int(0, tips.Count);
            var b = Chance.Int(0, tips.Count);
            (tips[a], tips[b]) = (tips[b], tips[a]);
        }
    }
}
