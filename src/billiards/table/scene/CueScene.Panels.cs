using MobrixCommon.Util;

namespace Billiards;

/// <summary>Puts panels on the canvases. One that the packs lack raises an exception, which leads back to the lobby.</summary>
public abstract partial class CueScene
{
    protected static void PlaceControls<THand, TMain>([ContentName("asset")] string hand, [ContentName("asset")] string main)
        where THand : BallMoveTouchLayer, new()
        where TMain : GameMainUI, new()
    {
        var handLayer = PlaceLayer(hand, "BallMoveTouchLayer", "UI Canvas/0");
        Mediator.m_ballMoveTouchLayer = handLayer.Child("BallMoveTouchPanel").GetOrAdd<THand>();
        handLayer.Active = false;
        Mediator.m_gameMainUI = PlaceLayer(main, "MainUI", "UI Canvas/0").GetOrAdd<TMain>();
        Mediator.m_stickTouchLayer = SceneObject.Find("UI_Root").Child("UI Canvas/0/StickTouchPanel").Get<StickTouchLayer>();
    }

    protected static void PlaceChatEffects<TBubbles, TProps>([ContentName("asset")] string bubbles)
        where TBubbles : ChatAniLayer, new()
        where TProps : FaceAniLayer, new()
    {
        Mediator.m_chatAniLayer = PlaceOverlay<TBubbles>(bubbles, null, "UI Canvas/10");
        Mediator.m_chatAniLayer.BaseOrder = 10;
        Mediator.m_faceAniLayer = PlaceEmpty<TProps>("Face_Ani_Layer", "UI Canvas/20");
        Mediator.m_faceAniLayer.BaseOrder = 20;
    }

    protected static void PlacePlayerCards<TCards>([ContentName("asset")] string cards) where TCards : PlayerDetailLayer, new() =>
        Mediator.m_playerDetailInfoLayer = PlaceOverlay<TCards>(cards, null, "UI Canvas/40");

    protected static void PlaceWindows<TMatch, TChat, TSpin>([ContentName("asset")] string chat)
        where TMatch : MatchLayer, new()
        where TChat : ChatLayer, new()
        where TSpin : BallSideLayer, new()
    {
        Mediator.m_matchLayer = PlaceOverlay<TMatch>("8ball_Match_Layer", "Match_Layer", "UI Canvas/50");
        Mediator.m_chatLayer = PlaceOverlay<TChat>(chat, "Chat_Layer", "UI Canvas/50");
        Mediator.m_ruleLayer = PlacePanel<BLD_RuleLayer>("8ball_Rule_Layer", "Rule_Layer", "UI Canvas/50");
        Mediator.m_setLayer = PlaceOverlay<BLD_SetLayer>("8ball_set_Layer", "Set_Layer", "UI Canvas/50");
        Mediator.m_ballSideLayer = PlaceOverlay<TSpin>("8ball_SetBallSide_Layer", "BallSide_Layer", "UI Canvas/50");
    }

    protected static void PlaceResultAndTips<TResult, TTips>()
        where TResult : GameResultManage, new()
        where TTips : GameAniLayer, new()
    {
        Mediator.m_gameResultManage = PlaceEmpty<TResult>("Game_Result_Manage", "UI Canvas/50");
        Mediator.m_gameAniLayer = PlaceEmpty<TTips>("Game_Ani_Layer", "UI Canvas/60");
    }

    /// <param name="name">Null keeps the template's.</param>
    static SceneObject PlaceLayer([ContentName("asset")] string asset, string name, [ContentName("child")] string canvas)
    {
        var layer = TableUi.Template(asset);
        layer.Name = name ?? layer.Name;
        return PutOnTop(layer, canvas);
    }

    /// <summary>Adds a panel whose own drawing orders are added to that of its canvas.</summary>
    protected static T PlaceOverlay<T>([ContentName("asset")] string asset, string name, [ContentName("child")] string canvas)
        where T : Component, new()
    {
        var panel = PlaceLayer(asset, name, canvas).GetOrAdd<T>();
        CommonMethod.AjustOrder(panel.Object);
        return panel;
    }

    /// <summary>Adds an empty layer, which creates its contents itself.</summary>
    static T PlaceEmpty<T>(string name, [ContentName("child")] string canvas) where T : Component, new()
    {
        var layer = PutOnTop(new SceneObject(name), canvas).Add<T>();
        CommonMethod.AjustOrder(layer.Object);
        return layer;
    }
}
