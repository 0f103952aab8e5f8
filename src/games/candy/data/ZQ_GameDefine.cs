namespace Game_Logic.Zestorine;

/// <summary>The candy game's own names, beside those of all cascade games.</summary>
public class ZQ_GameDefine : CascadeDefine
{
    /// <summary>Its content is the game type to show.</summary>
    public const string PLAYCHANGEGAMETYPEUI = "PlayChangeGameTypeUI";
    public const string REFRESHFREETIMES = "RefreshFreeTimes";

    /// <summary>Its content is the sum of the multipliers that have arrived.</summary>
    public const string ONEMULTIPLENUMFLYEND = "OneMultipleNumFlyEnd";
    public const string ALLMULTIPLENUMFLY = "AllMultipleNumFly";

    public enum ZQ_IconId { ZQ_SCATTER = 0, ZQ_BONUS = 2, ZQ_P1, ZQ_P2, ZQ_P3, ZQ_P4, ZQ_L1, ZQ_L2, ZQ_L3, ZQ_L4, ZQ_L5 }

    /// <summary>The highest multiplier of each size of bonbon.</summary>
    public enum ZQ_BonusMultipleMax { ZQ_SMALL = 8, ZQ_MEDIUM = 20, ZQ_LARGE = 100 }

    /// <summary>Animation states and clips. The names must match those in the content.</summary>
    public enum ZQ_AnimState { zq_anim_youwin_disapppear, zq_anim_multiplenum, zq_anim_getfree_disappear, zq_anim_getfreeagain_disapppear }

    /// <summary>Sound clips. The names must match those in the content.</summary>
    public enum ZQ_SoundClip
    {
        zq_main_bgm, zq_free_bgm, zq_bear_action, zq_bonus_pay, zq_btn_spin, zq_btn_click,
        zq_reel_stop_1, zq_reel_stop_2, zq_reel_stop_3, zq_reel_stop_4, zq_reel_stop_5, zq_reel_stop_6,
        zq_scatter_pay, zq_scatter_smart_1, zq_scatter_smart_2, zq_scatter_smart_3, zq_scatter_smart_4,
        zq_symbol_drop_1,
        zq_symbol_remove_1, zq_symbol_remove_2, zq_symbol_remove_3, zq_symbol_remove_4, zq_symbol_remove_5,
        zq_symbol_shiver_1, zq_symbol_shiver_2,
        zq_transfer_appear, zq_freereward_appear, zq_extra_scatterpay,
        max,
    }

    /// <summary>Plays the n-th clip of a numbered run, counted from 1; beyond the run, its last one.</summary>
    public static void PlayNthSound(ZQ_SoundClip first, ZQ_SoundClip last, int n) =>
        PlaySound((ZQ_SoundClip)Math.Min((int)first + n - 1, (int)last));
}
