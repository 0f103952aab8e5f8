/// <summary>Names that all slot games share.</summary>
public class S_GameDefine
{
    // Messages between a scene's parts.
    public const string SPIN = "spin";
    /// <summary>
    /// These constants are compiled into the assemblies that use them, so after changing a text,
    /// every assembly that refers to it must be rebuilt, or sender and receiver no longer match.
    /// </summary>
    public const string AUTOSPIN = "autoSpin";
    /// <summary>
    /// The text has a capital B, and ordinary string comparison respects case, so use the constant
    /// and don't retype the text.
    /// </summary>
    public const string ROLLREBOUND = "rollReBound";
    public const string ALLROLLSTOP = "allRollStop";
    /// <summary>1 up, -1 down, 0 to the highest.</summary>
    public const string CHANGEBET = "changeBet";
    public const string CHECKNEXTDOTHING = "checkNextDothing";
    public const string SHOWSHOPPANEL = "showShopPanel";
    public const string SHOWSHOPCHANNELPANEL = "showShopChannelPanel";
    public const string STOPSPIN = "stopSpin";
    /// <summary>No auto spin follows the present one, which goes on as it is.</summary>
    public const string ENDAUTOSPIN = "endAutoSpin";
    public const string SHOWRULEPANEL = "showRulePanel";
    public const string SHOWSETTINGPANEL = "showSettingPanel";
    public const string SHOWBULLPANEL = "showBullPanel";
    public const string COLLECTCOIN = "collectCoin";
    public const string ACTCOINFLYEND = "actCoinFlyEnd";
    public const string CHANGEQUALITY = "ChangeQuality";
    public const string ATTACHACTCOIN = "attachActCoin";
    public const string ShowTipMask = "ShowTipMask";
    public const string ENTERROOM = "enterRoom";
    public const string PLAYWININFO = "playWinInfo";
    public const string SHOWBETUNLOCKTIP = "showBetUnlockTip";
    public const string JPINFO = "JpInfo";

    /// <summary>
    /// S_PlayerNode relies on these: NoteSpinStart moves Idle to Starting when a spin is requested,
    /// IsAtRest demands Idle, and IsSpinning accepts Running or an open bet.
    /// </summary>
    public enum S_GameStatus { Idle, Starting, Running, Stopping, FastStopping }

    /// <summary>
    /// The values run from 0 for NORMAL to 6 for STOPPED, so a new state in the middle shifts the
    /// later ones.
    /// </summary>
    public enum S_RollerState { NORMAL, BACKPULL, ROLLING, STOPPING, OUTBOUND, REBOUND, STOPPED }

    /// <summary>Keys of the texts that all slot games share.</summary>
    public enum S_GameText
    {
        /// <summary>
        /// Counting starts at 2 so that each value equals the number in its name: Line3 is 3 and
        /// Line28 is 28. Keep the order unbroken when adding keys.
        /// </summary>
        Line2 = 2, Line3, Line4, Line5, Line6, Line7, Line8, Line9, Line10, Line11, Line12, Line13, Line14, Line15,
        Line16, Line17, Line18, Line19, Line20, Line21, Line22, Line23, Line24, Line25, Line26, Line27, Line28,
    }

    /// <summary>Clips that carry these very names.</summary>
    public enum S_SoundClip
    {
        slot_base_loading,
        slot_base_nearwin,
        slot_base_reelstop,
        slot_base_btn_info,
        slot_base_btn_minusbet,
        slot_base_btn_plusbet,
        slot_base_btn_maxbet,
        slot_base_btn_stop,
        slot_base_btn_spin,
        slot_base_midwin,
        slot_base_smallwin,
        /// <summary>
        /// The three scatter clips have consecutive values, 11 to 13, so a clip can be reached by
        /// adding to the first only while they stay together.
        /// </summary>
        slot_base_scatter_1,
        slot_base_scatter_2,
        slot_base_scatter_3,
        slot_base_trigger_free,
        slot_base_share_money,
        slot_base_bigwin,
        slot_base_bigwin_stop,
        slot_base_megawin,
        slot_base_megawin_stop,
        slot_base_superwin,
        slot_base_superwin_stop,
        slot_base_5ofakind,
        slot_base_levelup,
        slot_base_levelup_start,
        slot_base_levelup_lockup,
        /// <summary>
        /// Not a clip but the number of clips above it, 26 now, because the values start at 0. It
        /// must stay last to remain correct.
        /// </summary>
        max,
    }

    public enum S_AnimState
    {
        slot_base_anim_bigwin,
        slot_base_anim_megawin,
        slot_base_anim_superwin,
        slot_base_anim_superwin1,
        slot_base_anim_superwin2,
    }

    /// <summary>Codes of what players do.</summary>
    public enum S_BEHAVIOR { S_SPEED = 300, S_SKIP = 501, S_SPEED_KICKOUT = 504 }
}
