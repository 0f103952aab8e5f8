namespace GameLogic.Corvessa;

/// <summary>The messages between the parts of the island game, and its panels.</summary>
public static class VZ_GameDefine
{
    // The beach and the panels.
    public const string PLAYENTEREFFECT = "vzPlayEnterEffect";
    public const string ENTEREFFECTCOMPLETE = "vzEnterEffectComplete";
    public const string CLICKWASHGOLD = "vzClickWashGold";
    public const string CLOSE_MENU = "vzCloseMenu";
    public const string OPEN_PANEL = "vzOpenPanel";
    public const string OPEN_HOME = "vzOpenHome";
    public const string OPEN_FORGING = "vzOpenForging";
    public const string OPEN_MAP = "vzOpenMap";
    public const string CLOSE_MAP = "vzCloseMap";
    public const string GUIDEFORGING = "vzGuideForging";

    /// <summary>The steps of the first-play guide.</summary>
    public const int GuideToIsland = 1, GuideToForge = 2;

    // A symbol has flown to its counter.
    public const string UPDATEJACKPOT = "vzUpdateJackPot";
    public const string UPDATEHAMMER = "vzUpdateHammer";
    public const string UPDATESTAR = "vzUpdateStar";

    // Cuts: each comes with the number of its occasion.
    public const string HOMECUTEVENT = "vzHomeCutEvent";
    public const string HOMECUTCOMPLETE = "vzHomeCutComplete";
    public const string CLOUNDLOADING = "vzCloundLoading";
    public const string CLOUNDLOADINGEVENT = "vzCloundLoadingEvent";
    public const string CLOUNDLOADINGCOMPLETE = "vzCloundLoadingComplete";
    public const int CutToSlot = 1, CutToIsland = 2, CutAfterSteal = 3, CutAfterAttack = 4;
    public const int CloudsToMap = 1, CloudsToNextIsland = 2, CloudsFromMap = 3, CloudsToSteal = 4;

    // Fishing, in order.
    public const string FISHINGCASTING = "vzFishingCasting";
    public const string CAMERAMOVEDOWN = "vzCameraMoveDown";
    public const string FISHHOOKMOVEDOWN = "vzFishHookMoveDown";
    public const string FISHHOOKMOVEDOWNCOMPLETE = "vzFishHookMoveDownComplete";
    public const string TAKINGBACK = "vzTakingBack";
    public const string FISHBITECOMPLETE = "vzFishBiteComplete";
    public const string SHARKSTRUGGLE = "vzSharkStruggle";
    public const string SHARKSTRUGGLECOMPLETE = "vzSharkStruggleComplete";
    public const string TAKINGBACKCOMPLETE = "vzTakingBackComplete";
    public const string CAMERAMOVEUPCOMPLETE = "vzCameraMoveUpComplete";
    public const string FISHINGRESULT = "vzFishingResult";
    public const string FISHINGCOMPLETE = "vzFishingComplete";

    // Building.
    public const string FORGING = "vzForging";
    public const string REPAIR = "vzRepair";
    public const string FORGINGREPAIRFINISH = "vzForgingRepairFinish";
    public const string FORGINGREPAIRCOMPLETE = "vzForgingRepairComplete";
    public const string FORGINGCOMPLETEAWARD = "vzForgingCompleteAward";
    public const string FORGINGISLANDCHECK = "vzForgingIslandCheck";
    public const string FORGINGISLANDFINISHED = "vzForgingIslandFinished";

    // The attack raid.
    public const string ATTACKCUTSCREAN = "vzAttackCutScrean";
    public const string ATTACKCUTSCREANCOMPLETE = "vzAttackCutScreanComplete";
    public const string ATTACKREVENGE = "vzAttackRevenge";
    public const string ATTACKFRIEND = "vzAttackFriend";
    public const string REVENGESELECT = "vzRevengeSelect";
    public const string FRIENDSELECT = "vzFriendSelect";
    public const string ATTACKTARGET = "vzAttackTarget";
    public const string ATTACKBOOM = "vzAttackBoom";
    public const string ATTACKRESULT = "vzAttackResult";
    public const string ATTACKCOMPLETE = "vzAttackComplete";

    // The steal raid.
    public const string STOLECUTSCREAN = "vzStoleCutScrean";
    public const string STOLETARGET = "vzStoleTarget";
    public const string STOLECOLLECT = "vzStoleCollect";
    public const string STOLEPERFECT = "vzStolePerfect";
    public const string STOLERESULT = "vzStoleResult";
    public const string STOLELEAVE = "vzStoleLeave";
    public const string STOLECOMPLETE = "vzStoleComplete";

    /// <summary>Each panel's asset and canvas layer, in the order in which they are placed.</summary>
    public static readonly (string Asset, int Layer)[] g_dicGamePanels =
    [
        ("VZ_GamePanel", 0),
        ("VZ_TopPanel", 10),
        ("VZ_AttackPanel", 20),
        ("VZ_StolePanel", 20),
        ("VZ_TargetPanel", 20),
        ("VZ_NewsPanel", 20),
        ("VZ_RankPanel", 20),
        ("VZ_RulePanel", 20),
        ("VZ_ShopPanel", 20),
        ("VZ_MapPanel", 20),
        ("VZ_SettingPanel", 20),
        ("VZ_EffectPanel", 30),
        ("VZ_BullPanel", 40),
        ("VZ_GuidePanel", 50),
    ];
}
