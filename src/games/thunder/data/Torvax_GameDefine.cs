namespace Thunder;

/// <summary>The thunder game's own names, beside those of all cascade games.</summary>
public class Torvax_GameDefine : CascadeDefine
{
    /// <summary>Its content is the game type to show.</summary>
    public const string PlayChangeGameTypeUI = "PlayChangeGameType";

    /// <summary>Its content is the sum of the multipliers that have arrived.</summary>
    public const string MainGameOneMultipleFlyEnd = "MainGameOneMultipleFlyEnd";

    /// <summary>Its content is the multiplier that has arrived.</summary>
    public const string FreeGameOneMultipleFlyEnd = "FreeGameOneMultipleFlyEnd";

    // The content of these two is the cell of a falling orb.
    public const string PlayThunder = "PlayThunder";
    public const string PlayShock = "PlayShock";

    public const string PlayThunderEarly = "PlayThunderEarly";
    public const string PlayAnimFreeGameBgLighting = "PlayFreeGameBgLighting";
    public const string RefrashFreeTimes = "RefrashFreeTimes";
    public const string PlayEffTotalMultipleFly = "PlayEffTotalMultipleFly";
    public const string PlayEffTotalMultipleFlyEnd = "PlayEffTotalMultipleEnd";
    public const string PlayEagleLookDown = "PlayEagleLookDown";
    public const string PlayEagleBigShock = "PlayEagleBigShock";
    public const string PlayEagleEnter = "PlayEagleEnter";

    public enum Torvax_IconId
    {
        Torvax_Scatter = 0, Torvax_Bonus = 2, Torvax_Crown, Torvax_Sand, Torvax_Ring, Torvax_Trophy,
        Torvax_Stone_Red, Torvax_Stone_Purple, Torvax_Stone_Yellow, Torvax_Stone_Green, Torvax_Stone_Blue,
    }

    /// <summary>Triggers of the multiplier badge.</summary>
    public enum Torvax_AnimParam { Tri_To001, Tri_To002, Tri_To003 }

    /// <summary>Animation states. The names must match those in the content.</summary>
    public enum Torvax_AnimState
    {
        torvax_anim_loading_translation1, torvax_anim_loading_translation2,
        torvax_anim_youwin_disappear, torvax_anim_youwin_numburst,
        torvax_anim_multiplenum_smart, torvax_anim_multiplenum_work,
        torvax_anim_totalrate_none, torvax_anim_totalrate_001, torvax_anim_totalrate_002, torvax_anim_totalrate_003,
        torvax_anim_totalrate_change, torvax_anim_freebg_002, torvax_anim_getfreeagain_disappear,
        torvax_anim_deform, torvax_anim_deform_reset, torvax_anim_main_shake,
        torvax_anim_quality_high, torvax_anim_quality_middle, torvax_anim_quality_low,
    }

    /// <summary>Sound items. The names must match those in the content.</summary>
    public enum Torvax_SoundClip
    {
        torvax_main_bgm, torvax_free_bgm, torvax_bonus_free_work, torvax_bonus_smart, torvax_bonus_work,
        torvax_btn_spin, torvax_btn_stop, torvax_free_enter, torvax_free_enter_btn, torvax_free_confirm,
        torvax_main_smallwin, torvax_reel_stop, torvax_scatter_pay, torvax_scatter_smart, torvax_symbol_remove,
        torvax_trans_enter, torvax_trans_close, torvax_eagle_scare_1, torvax_eagle_scare_2, torvax_free_again,
        torvax_role_entrance, torvax_role_lighting, torvax_fall_bling, torvax_fall_bling2,
        torvax_rewards_music, torvax_rewards_start, torvax_rewards_stop, torvax_rewards_num, torvax_role_fly,
        max,
    }
}
