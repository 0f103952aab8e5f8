namespace Giant;

/// <summary>The names and numbers that the game's parts share. In these names a special bag is a "silk", and the board a "disk".</summary>
public static class KD_GameDefine
{
    public const int Columns = 5, Rows = 4, CellCount = Columns * Rows;

    /// <summary>The only cell of row 0 that belongs to the board: it lies above the middle reel, and the bags land on it.</summary>
    public const int BagCell = 8, BagColumn = BagCell / Rows;
    public const int MainGame = 0, FreeGame = 1;

    public const int Scatter = (int)IconId.Scatter, Wild = (int)IconId.Wild;
    public const int NoBag = -1, Shrimp = (int)IconId.Shrimp, Salt = (int)IconId.Salt, Needle = (int)IconId.Needle, Seed = (int)IconId.Seed;

    public const int ScattersForFreeGames = 3;

    /// <summary>Stands for the number of free games while their type is not chosen.</summary>
    public const int TypeNotChosen = 999;

    /// <summary>The distance between two reels, in pixels.</summary>
    public const float ReelDistance = 144;

    /// <summary>Rows 1 to 3 of every column.</summary>
    public static readonly int[] WindowCells = [.. Enumerable.Range(0, CellCount).Where(cell => cell % Rows != 0)];

    /// <summary>The window and the bag cell.</summary>
    public static readonly int[] BoardCells = [.. Enumerable.Range(0, CellCount).Where(IsOnBoard)];

    public static bool IsOnBoard(int cell) => cell % Rows != 0 || cell == BagCell;
    public static bool IsBag(int symbol) => symbol is >= Shrimp and <= Seed;

    /// <summary>The bags that keep wilds on the board from one spin to the next.</summary>
    public static bool CarriesWilds(int bag) => bag is Salt or Seed;

    // Messages between the scene's parts.
    public const string RollStop = LineRoller.RollStop;
    public const string RefreshFreeTimes = "RefreshFreeTimes";
    public const string PlayCoinByPrizeLine = "PlayCoinByPrizeLine";
    public const string PlayCharaAnim = "PlayCharaAnim";
    public const string PauseCharaAnim = "PauseCharaAnim";
    public const string PlayIslandRun = "PlayIslandRun";
    public const string PlayTreeIn = "PlayTreeIn";
    public const string PlayVineLight = "PlayVineLight";
    public const string CheckSilk = "CheckSilk";
    public const string PlayFear = "PlayFear";
    public const string ChangeToMainGame = "ChangeToMainGame";
    public const string ChangeToFreeGame = "ChangeToFreeGame";
    public const string NoteSilkState = "NoteSilkState";
    public const string PlayAnimUIToFree = "PlayAnimUIToFree";
    public const string PlayDiskShrimp = "PlayDiskShrimp";
    public const string PlayDiskBamboo = "PlayDiskBamboo";
    public const string PlayDiskSeed = "PLayDiskSeed";
    public const string PlayDiskSalt = "PlayDiskSalt";
    public const string PlaySilkEnd = "PlaySilkEnd";
    public const string PlayCutWaterQuit = "PlayCutWaterQuit";

    /// <summary>The contents of <see cref="PlayFear"/>.</summary>
    public const int FearBegins = 0, FearComesTrue = 1, FearPasses = 2;

    public enum IconId { Scatter, Wild, Shrimp, Salt, Needle, Seed, Girl, Melon, Chicken, Wood, A, Nine, Ten, J, Q, K, Silk = 88 }

    public enum SoundClip
    {
        kd_main_bgm, kd_free_bgm, kd_free_bgn_loop,
        kd_role_enter, kd_role_howl, kd_role_run_loop, kd_role_run_end,
        kd_role_bamboo_start, kd_role_bamboo_loop, kd_role_bamboo_end,
        kd_role_magma_start, kd_role_magma_loop, kd_role_magma_end,
        kd_role_vine_start, kd_role_vine_loop, kd_role_vine_end,
        kd_role_water_start, kd_role_water_loop, kd_role_water_end,
        kd_free_enter, kd_free_leaf, kd_free_times, kd_trigger_scatter,
        kd_wild_magma, kd_wild_bamboo, kd_wild_vine, kd_wild_water_strip, kd_wild_water,
        kd_free_end, kd_wild_roar, kd_free_add_fly, kd_free_end_stop,
        max,
    }

    /// <summary>The giant's states, each named after its clip.</summary>
    public enum CharacterAnimState
    {
        kd_anim_showup, kd_anim_idle, kd_anim_howl, kd_anim_run_start, kd_anim_run_ing, kd_anim_run_stop,
        kd_anim_fear_1, kd_anim_fear_1_loop, kd_anim_fear_2, kd_anim_fear_2_loop, kd_anim_fear_3, kd_anim_angry, kd_anim_throw,
        kd_anim_seawater_1, kd_anim_seawater_2, kd_anim_seawater_3,
        kd_anim_vine_1, kd_anim_vine_2, kd_anim_vine_3,
        kd_anim_bamboo_1, kd_anim_bamboo_2, kd_anim_bamboo_loop_1, kd_anim_bamboo_3,
        kd_anim_burn_1, kd_anim_burn_2, kd_anim_burn_3,
    }

    /// <summary>The states of everything else.</summary>
    public enum FuseAnimState
    {
        kd_anim_waterfall_base, kd_anim_waterfall_free, kd_anim_scalescreen, kd_anim_cutwaterquit, kd_anim_fresnel_1, kd_anim_fresnel_2,
        kd_anim_wildwater_appear, kd_anim_wildwater_quit, kd_anim_youwin_2, kd_anim_youwin_3, kd_anim_youwin_3_2,
        kd_anim_bag_0, kd_anim_bag_1, kd_anim_bag_2, kd_anim_wildnumpay, kd_anim_plantmove_in, kd_anim_plantmove_out,
        kd_anim_cutfire_freeloop, kd_anim_cutfire_freequit, kd_anim_bagloop, kd_anim_bagquit,
        kd_anim_getfree_6, kd_anim_getfree_8, kd_anim_getfree_10, kd_anim_getfree_12,
    }

    public enum CharacterAnimParam
    {
        Tri_IdleToRun, Tri_IdleToRoar, Tri_RunToStopRun, Tri_ThrowToBurn, Tri_ThrowToWater, Tri_ThrowToVine, Tri_ThrowToBamboo,
        B_StartBambooLoop, Tri_JumpBambooLoop, Tri_StartBurnLoop, Tri_JumpBurnLoop, Tri_WaterToIdle, Tri_RoarToRun, B_RoarToIdle,
        Tri_Fear1Loop, Tri_Fear2Loop, Tri_ExitFear,
    }

    public enum FuseAnimParam { Tri_JumpBurnLoop, Tri_StartBurnLoop }
}
