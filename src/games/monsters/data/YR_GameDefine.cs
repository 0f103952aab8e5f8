namespace PelmaRosk;

/// <summary>The board's measures, and the names of the game's symbols, animations, effects and sounds.</summary>
public static partial class YR_GameDefine
{
    /// <summary>A cell is column × 6 + row; row 0 is the top.</summary>
    public const int Columns = 6, Rows = 6, CellCount = Columns * Rows, EmptyCell = -1;
    public const int ScatterId = (int)YR_IconId.Scatter, BombId = (int)YR_IconId.Bomb, IconCount = 8;
    public const int ScattersForFreeGames = 4;

    /// <summary>Monsters 0 and 1 are the first pair, 2 and 3 the second.</summary>
    public const int MonsterCount = 5, BossIndex = 4, GroupCount = 2;

    /// <summary>The values of <see cref="SetGameCurState"/>: an animation holds the cascade, or it may go on.</summary>
    public const int GateClosed = 0, GateOpen = 1;

    public enum YR_IconId { Scatter, Wild, Bomb, Red, Yellow, Purple, Green, Blue }

    public enum GAME_TYPE { GAME_TYPE_MAIN, GAME_TYPE_FREE, GAME_TYPE_BONUS }

    public enum IconAnim { ruchang, xialuo, xiaochu, loop, idle, pay }

    /// <summary>A hero's move has the number of the symbol that calls it.</summary>
    public enum YR_HeroType { HERO1SKILL = 2, HERO1ATTACK, HERO3SKILL, HERO2SKILL, HERO3ATTACK, HERO2ATTACK }

    public enum LeoAnimName
    {
        showup, idle01, idle02, xiaochu01, xiaochu02, xiaochu0301, xiaochu0302, xiaochu0303,
        sajinbi01, sajinbi02, ruchang01, ruchang02, ruchang03,
    }

    /// <summary>The pooled effects, by the names of their templates.</summary>
    public enum EffectType
    {
        YR_Eff_FlyGold,
        YR_Eff_Symbol_Eliminate_Blue, YR_Eff_Symbol_Eliminate_Green, YR_Eff_Symbol_Eliminate_Purple,
        YR_Eff_Symbol_Eliminate_Red, YR_Eff_Symbol_Eliminate_yellow, YR_Eff_Symbol_Eliminate_Bigzhadan,
        YR_Eff_Symbol_Hit_Blue, YR_Eff_Symbol_Hit_Green, YR_Eff_Symbol_Hit_Purple, YR_Eff_Symbol_Hit_Red, YR_Eff_Symbol_Hit_Yellow,
        YR_Eff_Symbol_Trail_Blue, YR_Eff_Symbol_Trail_Green, YR_Eff_Symbol_Trail_Purple, YR_Eff_Symbol_Trail_Red,
        YR_Eff_Symbol_Trail_Yellow,
        YR_Eff_FreeSymbol_Eliminate, YR_Eff_FreeSymbol_Hit, YR_Eff_FreeSymbol_Trail, YR_Eff_Symbol_Trail_zhadan,
        YR_Eff_Free_shandain, YR_Eff_Free_payline, YR_Eff_Free_daoguang, YR_Eff_Free_baodian,
    }

    /// <summary>Clips that carry these very names. <see cref="Max"/> only ends the list.</summary>
    public enum YR_SoundClip
    {
        yr_main_bgm1, yr_main_bgm2, yr_free_bgm, yr_main_eliminate, yr_coins, yr_bonus_end_music, yr_bonus_end_stop,
        yr_bonus_start3, yr_bonus_start4, yr_bonus_start5, yr_defense1, yr_defense2, yr_boss_bat_opening,
        yr_boss_wizard_opening, yr_bouns_eliminate, yr_btn_spin, yr_btn_stop, yr_die, yr_end_music, yr_end_start, yr_end_stop,
        yr_free_combobet, yr_free_eliminate, yr_free_leon_opening, yr_free_lighting, yr_free_rod, yr_free_numadd, yr_free_start,
        yr_GK_skill1, yr_GK_skill2, yr_hit_big, yr_hit_small, yr_JP_change, yr_main_combo, yr_main_launch, yr_main_rollers,
        yr_NRK_skill1, yr_NRK_skill2, yr_scatter_smart1, yr_scatter_smart2, yr_scatter_smart3, yr_scatter_smart4, yr_shout,
        yr_summon, yr_wizard_summon, yr_symbol_add, yr_trans, yr_TQ_skill1, yr_TQ_skill2, yr_free_open, yr_gem_collision,
        pvro_TQ_1, pvro_TQ_3, pvro_TQ_5, pvro_TQ_6, pvro_TQ_9, pvro_TQ_11, pvro_GK_6, pvro_GK_7, pvro_GK_10, pvro_GK_11,
        pvro_GK_12, pvro_GK_15, pvro_NRK_1, pvro_NRK_3, pvro_NRK_7, pvro_NRK_9, pvro_NRK_12, pvro_NRK_15, pvro_bunglon_1,
        pvro_bunglon_2, pvro_bunglon_3, pvro_bunglon_4, pvro_bunglon_5, pvro_bunglon_6, pvro_bunglon_7, pvro_bunglon_8,
        pvro_bunglon_13, pvro_Ahool_1, pvro_Ahool_2, pvro_Ahool_3, pvro_Ahool_4, pvro_Ahool_5, pvro_Ahool_6, pvro_Ahool_7,
        pvro_Ahool_8, pvro_Ahool_9, pvro_Ahool_10, pvro_Ahool_11, pvro_Ahool_12, pvro_Ahool_14, pvro_Ahool_15, pvro_Ahool_16,
        pvro_Ahool_17, pvro_Ahool_18, pvro_Ahool_19, Pvro_Leak_1, Pvro_Leak_2, Pvro_Leak_3, Pvro_Leak_4, Pvro_Leak_5,
        Pvro_Leak_6, Pvro_Leak_7, Pvro_Leak_8, Pvro_Leak_9, Pvro_Leak_10, Pvro_Leak_11, Pvro_Leak_12, Pvro_Leak_13,
        Pvro_Leak_14, Pvro_Leak_15, Pvro_Leak_16, Pvro_Leak_17, Pvro_Leak_18, Pvro_Leak_19, Pvro_Leak_20,
        Max,
    }
}
