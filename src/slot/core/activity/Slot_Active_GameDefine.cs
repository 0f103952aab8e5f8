namespace Slot_Base;

/// <summary>The names that the treasure hunt's command, mediator and views share.</summary>
public static class Slot_Active_GameDefine
{
    /// <summary>The treasure hunt's activity id. Of any other activity the game shows only a button.</summary>
    public const int VokrActivityId = 10005;

    // The states of the chest board.
    public const int NoRound = 0, OpeningOneByOne = 1, RoundSettled = 2, OpenAllSettled = 3;

    /// <summary>Stored as the guide's next step when the guide is finished.</summary>
    public const int GuideDone = -1;

    // What happened before the board's transition.
    public const int AfterGuide = 1, AfterSettlement = 2;

    // Names of the messages between the parts of a scene.
    public const string VokrCollectCoin = "VokrCollectCoin";
    public const string VokrPlaySettlement = "VokrPlaySettlement";
    public const string VokrPlaySettlementEnd = "VokrPlaySettlementEnd";
    public const string VokrOpenRankPanel = "VokrOpenRankPanel";
    public const string VokrOpenRulePanel = "VokrOpenRulePanel";
    public const string VokrPlayGuide = "VokrPlayGuide";
    public const string VokrPlayGuideEnd = "VokrPlayGuideEnd";
    public const string ExitWaBao = "VokrCloseMainPanel";
    public const string VokrPlayBkHuangEnd = "VokrPlayBkHuangEnd";
    public const string VokrPlayBkImgAppearEnd = "VokrPlayBkImgAppearEnd";
    public const string VokrPlayBkImgFlyEnd = "VokrPlayBkImgFlyEnd";
    public const string VokrChangeBet = "VokrChangeBet";
    public const string VokrPlayBull = "VokrPlayBull";
    public const string VokrPlayMsgTip = "VokrPlayMsgTip";
    public const string HTTP_HANDLE_GET_SLOT_ACT_RANK = "HTTP_HANDLE_GET_SLOT_ACT_RANK";
    public const string HTTP_HANDLE_GET_SLOT_ACT_BULL = "HTTP_HANDLE_GET_SLOT_ACT_BULL";

    public enum Vokr_AnimState
    {
        vokr_anim_main_appear, vokr_anim_win_symbol, vokr_anim_win_jp,
        vokr_anim_reward_gold, vokr_anim_reward_skin, vokr_anim_reward_both, vokr_anim_rank,
        vokr_anim_rule_appear, vokr_anim_rule_page_1, vokr_anim_rule_page_2, vokr_anim_rule_page_3, vokr_anim_rule_page_4,
        vokr_anim_scale, vokr_anim_diaphaneity,
    }

    public enum Vokr_GameText
    {
        VokrEnd, VokrStartTime, VokrStartIng, VokrOpenAll, VokrOpenAgain, VokrFB, VokrNoTipFB, VokrRankEnd,
        VokrNeedKey, VokrWillWin, VokrNextRank, VokrWillWin1, VokrWillWin2, VokrStayTuned, VokrBullStage,
        VokrOpenMany, VokrNewKey, VokrNewKeys,
    }

    public enum VokrBehavior { EnterVokr = 201 }

    public enum Vokr_SoundClip
    {
        vq_main_bgm, vq_btn_comm, vq_btn_rank, vq_box_open, vq_box_openall,
        vq_letter_show, vq_item_show, vq_result_show, vq_reward_claim, vq_scene_switch,
        max,
    }
}
