namespace Billiards;

// The panels that snooker takes as both games have them, or with a value of its own.

public class SNK_BallSideLayer : BallSideLayer;

public class SNK_MatchLayer : MatchLayer;

public class SNK_ChatLayer : ChatLayer;

public class SNK_FaceAniLayer : FaceAniLayer;

public class SNK_ChatAniLayer : ChatAniLayer
{
    protected override float ExtraWidth => 20;
}

public class SNK_PlayerDetailLayer : PlayerDetailLayer
{
    protected override CardTexts Texts => new(Games: 18, WinRate: 19);
}

public class SNK_StickSmallController : EB_StickSmallController
{
    protected override float Sensitivity => 1;
}

public class SNK_ManiUI_NetState : EB_ManiUI_NetState
{
    protected override string IconName => "snooker_game_icon_wifi";
}
