/*
 * Keeps one shared table for each kind of boss, so that the boss's code can read names, sounds,
 * times and voices without asking which kind it serves. Of picks a table by group number, and
 * Other gives the opposite one, which the shield uses when a boss has no shield clip of its own
 * kind. Both tables are built once and their fields stay writable, so a change made through one
 * reference reaches all users of that table.
 */
using static PelmaRosk.YR_CameraController.AnimCam;
using static PelmaRosk.YR_GameDefine.YR_SoundClip;

namespace PelmaRosk;

/// <summary>All that differs between the bats and the wizard's band: effect clips, sounds, camera moves and voices.</summary>
sealed class MonsterGroup
{
    /// <summary>
    /// The number is appended directly, so the closing underscore belongs to the prefix: Bat with 5
    /// gives "pvro_Ahool_5".
    /// </summary>
    const string Bat = "pvro_Ahool_", Wizard = "Pvro_Leak_";

    /// <summary>
    /// AfterEntrance has no numbers, and TrySay checks for that before it draws, so the bats stay
    /// silent there in spite of the 100 percent.
    /// </summary>
    public static readonly MonsterGroup Bats = new()
    {
        SmallEntrance = "yr_prf_bat_Monster_{0}_showup_{1}",
        SmallDeath = "yr_prf_bat_Monster_{0}_DeathEffect_{1}",
        BossEntrance = "yr_prf_bat_boss_showup_appear",
        BossDeath = "yr_prf_bat_boss_DeathEffect_dissolve",
        ShieldUp = "yr_prf_bat_boss_DefenseEffect_appear",
        ShieldDown = "yr_prf_bat_boss_DefenseEffect_disappear",
        EntranceSound = yr_boss_bat_opening,
        ShieldSound = yr_defense1,
        SummonSound = yr_summon,
        EntranceCamera = yr_anim_cam_enter1,
        DeathCamera = yr_anim_cam_bossdeath2,
        DeathSeconds = 3.6f,
        LightHit = new(Bat, 30, [5, 8, 10]),
        HeavyHit = new(Bat, 50, [5, 8, 9, 10, 11, 12]),
        AfterShield = new(Bat, 60, [8, 12, 15, 18, 19]),
        BehindShield = new(Bat, 20, [8, 11, 12, 15, 18, 19]),
        Taunt = new(Bat, 90, [2, 4, 5, 6, 7, 17]),
        AfterEntrance = new(Bat, 100, []),
        AfterRoar = new(Bat, 100, [2, 4, 5, 6, 7, 10, 12]),
    };

    public static readonly MonsterGroup Wizards = new()
    {
        SmallEntrance = "Eff_Monster_{0}_Showup_{1}",
        SmallDeath = "Eff_Monster_{0}_Death_{1}",
        BossEntrance = "Eff_boss_2_wizard_Showup",
        BossDeath = "Eff_boss_2_wizard_Death",
        ShieldUp = "Eff_Boss_2_Defense_1_appear",
        ShieldDown = "Eff_Boss_2_Defense_1_disappear",
        EntranceSound = yr_boss_wizard_opening,
        ShieldSound = yr_defense2,
        SummonSound = yr_wizard_summon,
        EntranceCamera = yr_anim_cam_enter3,
        DeathCamera = yr_anim_cam_bossdeath,
        DeathSeconds = 2.6f,
        LightHit = new(Wizard, 30, [13, 16, 17, 18, 19, 20]),
        HeavyHit = new(Wizard, 50, [1, 2, 3, 4, 6, 7, 11, 12, 13, 16, 17, 18, 19, 20]),
        AfterShield = new(Wizard, 60, [1, 3, 5, 6, 10, 14, 16, 17, 18]),
        BehindShield = new(Wizard, 20, [1, 5, 6, 10, 14, 16, 17, 18]),
        Taunt = new(Wizard, 90, [3, 4, 6, 10]),
        AfterEntrance = new(Wizard, 100, [1, 2, 3, 4, 6, 7, 8, 9, 11, 12, 13, 15, 20]),
        AfterRoar = new(Wizard, 100, [2, 3, 4, 6, 8, 9, 11, 12, 20]),
    };

    /// <summary>Clip names with places for the pair (1, 2) and the side (L, R).</summary>
    public string SmallEntrance, SmallDeath;
    /// <summary>
    /// ShieldUp also serves as a test: ShieldKind asks the boss's clip player for this name to
    /// decide whose shield to show.
    /// </summary>
    public string BossEntrance, BossDeath, ShieldUp, ShieldDown;
    public YR_SoundClip EntranceSound, ShieldSound, SummonSound;
    public YR_CameraController.AnimCam EntranceCamera, DeathCamera;

    /// <summary>From the boss's fall to the jackpot.</summary>
    public float DeathSeconds;
    /// <summary>
    /// TrySay first draws against the percentage and then draws a number, so a number listed twice
    /// would be heard more often.
    /// </summary>
    public Voice LightHit, HeavyHit, AfterShield, BehindShield, Taunt, AfterEntrance, AfterRoar;

    /// <summary>
    /// Compares references, so it relies on Bats and Wizards being the only instances.
    /// </summary>
    public MonsterGroup Other => this == Bats ? Wizards : Bats;

    /// <summary>
    /// Only 0 gives Bats; any other number, even a negative one, gives Wizards.
    /// </summary>
    public static MonsterGroup Of(int index) => index == 0 ? Bats : Wizards;
}
