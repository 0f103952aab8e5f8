namespace Wolf;

/// <summary>The names and numbers that the game's parts share.</summary>
public static class DVNL_GameDefine
{
    public const int Columns = 5, Rows = 3, CellCount = Columns * Rows;
    public const int MainGame = 0, FreeGame = 1;
    public const int Scatter = (int)DVNL_IconId.DVNL_SCATTER, Wild = (int)DVNL_IconId.DVNL_WILD;

    /// <summary>The levels of a cell's house; 0 is none.</summary>
    public const int Straw = 1, Wood = 2, Brick = 3;

    /// <summary>The pay of a special cell, in total bets.</summary>
    public const int SpecialCellBets = 5;

    // Messages between the scene's parts.
    public const string PLAYWILDAPPEAR = "PlayWildAppear";
    public const string PLAYSCATTERAPPEAR = "PlayScatterAppear";
    public const string SWITCHTOFREEGAMEBG = "SwitchToFreeGameBg";
    public const string SWITCHTOMAINGAMEBG = "SwitchToMainGameBg";
    /// <summary>Its content is the game type that begins.</summary>
    public const string PLAYCHANGEGAMETYPEUI = "PlayChangeGameTypeUI";
    public const string ROLLSTOP = LineRoller.RollStop;
    public const string MAINGAMESPINWIN = "MainGameSpinWin";
    public const string ROUNDWIN = "RoundWin";
    public const string REFRESHFREETIMES = "RefreshFreeTimes";
    public const string ADDGRIDWIN = "AddGridWin";
    public const string PLAYWOLFAPPEAR = "PlayWolfAppear";
    /// <summary>Its content is <see cref="AfterNearWin"/> or <see cref="AfterAward"/>.</summary>
    public const string PLAYWOLFDISAPPEAR = "PlayWolfDisappear";
    public const string PLAYWOLFPAY = "PlayWolfPay";
    public const string SHAKEPANEL = "ShakePanel";

    public const int AfterNearWin = 0, AfterAward = 1;

    /// <summary>So many scatters win free spins.</summary>
    public static int ScattersNeeded(int gameType) => gameType == FreeGame ? 3 : 6;

    public enum DVNL_IconId { DVNL_SCATTER, DVNL_WILD, DVNL_H1, DVNL_H2, DVNL_H3, DVNL_M1, DVNL_M2, DVNL_L1, DVNL_L2, DVNL_L3, DVNL_L4 }

    /// <summary>The multiples of a house that stand for a jackpot.</summary>
    public enum DVNL_JPValue { GRAND = 2500, MAJOR = 500, MINOR = 100, MINI = 20 }

    public enum DVNL_SoundClip
    {
        dvnl_main_bgm, dvnl_free_bgm, dvnl_btn_spin, dvnl_btn_stop,
        dvnl_award_coin_1, dvnl_award_coin_2, dvnl_award_coin_3, dvnl_award_coin_4,
        dvnl_free_built, dvnl_free_confirm, dvnl_free_enter, dvnl_free_guochang, dvnl_getfreeagain,
        dvnl_grid_levelup_1, dvnl_grid_levelup_2, dvnl_grid_levelup_3,
        dvnl_house_appear_1, dvnl_house_appear_2, dvnl_house_appear_3,
        dvnl_house_disappear_1, dvnl_house_disappear_2, dvnl_house_disappear_3,
        dvnl_jp_num, dvnl_jp_result, dvnl_jp_start, dvnl_jp_stop,
        dvnl_linewin, dvnl_smallwin, dvnl_smallwin_0, dvnl_midwin, dvnl_midwin_0,
        dvnl_nearwin, dvnl_reel_stop, dvnl_scatter_appear, dvnl_scatter_pay, dvnl_scatter_pay_0,
        dvnl_wolf_show_1, dvnl_blow_1, dvnl_blow_2,
        dvnl_youwin_num, dvnl_youwin_result, dvnl_youwin_start, dvnl_youwin_stop, dvnl_getfree_wolflaugh,
        max,
    }

    public enum DVNL_AnimState
    {
        dvnl_anim_getfree_disappear, dvnl_anim_blow_mid, dvnl_anim_blow_high,
        dvnl_anim_grand_appear, dvnl_anim_grand_numburst, dvnl_anim_major_appear, dvnl_anim_major_numburst,
        dvnl_anim_youwin_numburst, dvnl_anim_youwin_disappear,
        dvnl_anim_bonusnum_appear, dvnl_anim_bonusnum_disappear, dvnl_anim_bonusnum_loop,
    }
}
