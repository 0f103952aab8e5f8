using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>Files that the host keeps and the module uses too.</summary>
public static class Slot_Base_UseCocos
{
    const string Frames = "slot_pwxr_res/pwxr_frame_ui.plist";

    /// <summary>The host's sprite sheets and pictures. An asterisk stands for the language's number.</summary>
    static readonly string[] filesBeforeShop =
    [
        Frames,
        "lobby/word*/brk_lobby_word_res.plist",
        "slot_common_res/slot_base_coin_ui.plist",
        "lobby/QV_comm_kuang_res.plist",
        "lobby/QV_comm_userinfo_res.plist",
        "lobby/QV_shop_res.plist",
        "lobby/QV_other_cz_res.plist",
        "kj_common_res/comm_msg_box_res.plist",
        "slot_common_res/slot_base_shop_bg_product.png",
        "slot_common_res/slot_base_shop_channel_bg.png",
        "lobby/QV_lb_xszk_bg1.png",
        "lobby/QV_lb_xszk_bg2.png",
        "lobby/QV_lb_xszk_bg3.png",
    ];

    static readonly string[] portraitShop = ["lobby/QV_shop_sb_bg.jpg"];
    static readonly string[] globalShop = ["apk_base_res/apk_res1/QV_shop_bg.jpg", "lobby/QV_shop_cz_bg.png"];
    static readonly string[] shop =
    [
        "apk_base_res/apk_res0/QV_shop_bg.jpg",
        "apk_base_res/apk_res0/QV_lb_shop_dona_1.png",
        "apk_base_res/apk_res0/QV_lb_shop_bg_3.png",
        "lobby/QV_shop_cz_bg.png",
    ];

    /// <summary>A sprite of each file that the shop shows. Decoding all of them would hold up the frame in which it opens.</summary>
    static readonly string[] shownInPortraitShop = ["QV_shop_sb_bg", "QV_shop_title_jb1", "QV_lb_shop_db1", "QV_shop_fh"];
    static readonly string[] shownInShop =
    [
        "QV_lb_xszk_bg1", "QV_shop_title_jb1", "QV_shop_bg", "QV_ty_tips_bg_01", "QV_lb_shop_db1", "QV_shop_fh",
        "QV_lb_shop_dona_1", "QV_lb_shop_bg_3",
    ];

    static readonly string[] filesAfterShop =
    [
        "slot_common_res/word*/slot_level_up_ui.plist",
        "slot_common_res/slot_base_more_game.plist",
        "slot_common_res/word*/slot_base_more_game_word.plist",
        "slot_common_res/slot_base_msg_box_ui.plist",
        "slot_common_res/word*/slot_base_msg_box_word.plist",
        "slot_common_res/slot_base_betlimit_ui.plist",
        "slot_common_res/word*/slot_base_betlimit_ui_word.plist",
        "lobby/QV_lb_loading",
        "lobby/QV_game_tips_res.plist",
        "lobby/QV_friend_res.plist",
    ];

    /// <summary>Registers the host's sprites for the slot panels; orientation 0 is landscape.</summary>
    public static void GetCocosRes(int iCurScreenOrientation)
    {
        var shops = iCurScreenOrientation != 0 ? portraitShop : AgentProfiles.IsGlobal() ? globalShop : shop;
        foreach (var path in filesBeforeShop.Concat(shops).Concat(filesAfterShop))
            Register(path);
        foreach (var sprite in iCurScreenOrientation != 0 ? shownInPortraitShop : shownInShop)
            UISpriteFrame.GetSprite(sprite)?.Texture.PrepareFirst();
    }

    /// <summary>Registers only the avatar frames that every slot game shows.</summary>
    public static void GetCocosRes_pwxr_frame_ui() => Register(Frames);

    /// <summary>The full path of a file in the host's cache folder.</summary>
    public static string GetBullPath(string path) => Path.Combine(Tools.GetCacheResPath(), path);

    static void Register(string path)
    {
        var file = BRK_CommMethod.BrkAssets_FilePathCombine(path.Replace("*", $"{GDUtil.globalParams.m_iLanguageType}"));
        if (path.EndsWith(".plist", StringComparison.Ordinal))
            UISpriteFrame.AddPlist(file);
        else
            UISpriteFrame.GetSpriteWithFile(file)?.Texture.Prepare();
    }
}
