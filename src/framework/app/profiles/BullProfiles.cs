using System.Globalization;
using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The marquee of big wins, which the host's slot lobby and the slot games share: its settings and its pictures.</summary>
public static class BullProfiles
{
    const string Settings = "slot_game_info_new_2.conf", Section = "slot lobby", Pictures = "slotBull_V101.bundle/";

    /// <summary>With 1, the marquee also shows the player's own wins from <see cref="ms_lSelfShowMoney"/> on.</summary>
    public static int ms_iBullSwitch;
    public static int ms_iLimitLoginType;
    public static long ms_lSelfShowMoney;

    /// <summary>The marquee's picture for that game, or null.</summary>
    public static Sprite LoadTheme(int iGameId)
    {
        // Game 74 shares the picture of game 18.
        var name = $"Slot_grand_{(iGameId == 74 ? 18 : iGameId)}";
        if (UISpriteFrame.GetSprite(name) is { } known)
            return known;
        UISpriteFrame.AddSpriteWithFile(Slot_Base_UseCocos.GetBullPath($"{Pictures}{name}.png"));
        return UISpriteFrame.GetSprite(name);
    }

    /// <summary>Reads the settings, for games that show the marquee. A missing file changes nothing.</summary>
    public static void LoadConf()
    {
        var path = Slot_Base_UseCocos.GetBullPath(Settings);
        var takesPart = LoadTheme(GlobeData.GetInstance().GetEnterServerInfo().iGameID) != null;
        if (!takesPart || !File.Exists(path) || ProfileFile.Read(path) is not { } conf)
            return;
        ms_iBullSwitch = conf.GetInt(Section, "bull_switch", 0);
        ms_iLimitLoginType = conf.GetInt(Section, "limit_login_type", 0);
        var limit = conf.GetString(Section, "self_limit_money", "0");
        var isNumber = long.TryParse(limit, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out ms_lSelfShowMoney);
        if (!isNumber || ms_lSelfShowMoney <= 0)
            ms_iBullSwitch = 0;
    }

    public static void LoadAtlas()
    {
        UISpriteFrame.AddPlist(BRK_CommMethod.BrkAssets_FilePathCombine("slot_common_res/slot_base_bull_ui.plist"));
        UISpriteFrame.AddPlist(Slot_Base_UseCocos.GetBullPath(Pictures + "slot_base_broadcast_ui.plist"));
        UISpriteFrame.AddPlist(Slot_Base_UseCocos.GetBullPath(Pictures + "slot_base_broadcast_word_ui.plist"));
        // The banner comes at any moment, and would hold up its first frame.
        UISpriteFrame.GetSprite("Slot_grand_frame")?.Texture.PrepareFirst();
    }
}
