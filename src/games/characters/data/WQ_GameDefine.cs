using ProjectBase.Common.Language;

namespace Characters;

/// <summary>The character game's own names, beside those of all cascade games. A "model" is a character.</summary>
public class WQ_GameDefine : CascadeDefine
{
    /// <summary>Always loaded and owned; it stands in for whatever another character lacks.</summary>
    public const int BuiltInCharacter = 1;

    /// <summary>Its content is the game type to show.</summary>
    public const string PlayChangeGameTypeUI = "PlayChangeGameType";

    /// <summary>Its content is the multiplier that has arrived.</summary>
    public const string OneMulFlyEnd = "OneMulFlyEnd";

    // The content of these is the object to which the orbs fly, in a main game and in a free game.
    public const string TranTextMulPos = "TranTextMulPos";
    public const string TranTextMulPos2 = "TranTextMulPos2";

    /// <summary>Its content is 1 when the help offer opens, and 0 when it is over.</summary>
    public const string ChangeSureBtnPos = "ChangeSureBtnPos";

    /// <summary>Sent when the character panel closes and the player has equipped another character in it.</summary>
    public const string WelcomeModel = "WelcomeModel";

    public const string RefrashFreeTimes = "RefrashFreeTimes";
    public const string OpenRolerPanel = "OpenRolerUI";
    public const string UseModelHelp = "UseModelHelp";
    public const string ShowAddupMul = "FirstMulFly";
    public const string FreeGameMulFlyEnd = "FreeGameMulFlyEnd";
    public const string PlayCalMulAnim = "PlayCalMulAnim";
    public const string ShowCalMulNum = "ShowCalMulNum";
    public const string DownPackage = "DownPackage";
    public const string CloseMsgBox = "CloseMsgBox";

    /// <param name="iType">A stage of the loader from 0 on, or a <see cref="WQ_DownLoadState"/>.</param>
    public delegate void DownLoadCall(int iModelId, int iType, int iCurrentNum, int iTotalNum, float fProgress);

    public enum WQ_DownLoadState { DownSuc = -1000, DownFail = -2000, LoadSuc = -3000, LoadFail = -4000 }

    public enum WQ_IconId
    {
        WQ_Scatter = 0, WQ_Bonus = 2, WQ_Crown, WQ_Sand, WQ_Ring, WQ_Trophy,
        WQ_Stone_Red, WQ_Stone_Purple, WQ_Stone_Yellow, WQ_Stone_Green, WQ_Stone_Blue,
    }

    /// <summary>Clips and animation states. The names must match those in the content.</summary>
    public enum WQ_AnimState
    {
        qw_anim_tip_add, qw_anim_tips_num_appear, qw_anim_youwin_disappear, qw_anim_getfree_appear, qw_anim_getfree_disappear,
        qw_anim_multiplenum_appear, qw_anim_buttom_max, qw_anim_model_symbol, qw_anim_model_tag_appear,
        qw_anim_lowquality, qw_anim_midquality, qw_anim_highquality,
    }

    /// <summary>The texts that code shows; the fixed captions are named in the layouts.</summary>
    public enum WQ_LanguageText { WQ_ModelPanelLevelContinueDown, WQ_ModelPanelUnLockTip, WQ_ModelDownSuc, WQ_ModelDownFail, WQ_ModelHelpTip }

    /// <summary>Sound items. The names must match those in the content.</summary>
    public enum WQ_SoundClip
    {
        pepo_coming, pepo_btn_info, pepo_btn_maxbet, pepo_btn_plusbet, pepo_btn_minusbet, pepo_pop_open,
        pepo_bigwin, pepo_bigwin_stop, pepo_megawin, pepo_megawin_stop, pepo_superwin, pepo_superwin_stop,
        pepo_free_appear, pepo_trans_enter, pepo_main_bgm, pepo_free_bgm,
        pepo_bonus_add, pepo_bonus_appear, pepo_bonus_fly, pepo_bonus_highlight, pepo_rewards_merge,
        pepo_fall_bling, pepo_free_again, pepo_main_win, pepo_reel_stop,
        pepo_rewards_appear, pepo_rewards_money, pepo_rewards_num, pepo_rewards_stop,
        pepo_scatter_appear, pepo_scatter_pay, pepo_sumroll, pepo_youwin, pepo_youwin_stop,
        pepo_princess_show, pepo_princess_soon, pepo_princesses, pepo_princess_lock, pepo_princess_open,
        pepo_loading, pepo_symbol_remove,
        pepo_voice_enter_n, pepo_voice_idle_n, pepo_voice_times_n, pepo_voice_enterfree_n, pepo_voice_touch_n,
        pepo_voice_spetouch_n, pepo_voice_help_n, pepo_voice_switchmodel_n, pepo_voice_mulfly_n, pepo_voice_collect_n,
        pepo_princess_change,
        max,
    }

    public static string GameText(WQ_LanguageText key) => GlobeText.GetGameText(key.ToString(), "");

    public static void PlayVoice(WQ_SoundClip voice) => SlotUi.Sounds.PlayVoiceSound(voice.ToString(), false);
}
