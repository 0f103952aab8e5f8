namespace Billiards;

// The panels that eight-ball takes as both games have them.

public class EB_BallSideLayer : BallSideLayer;

public class EB_BallMoveTouchLayer : BallMoveTouchLayer;

public class EB_MatchLayer : MatchLayer;

public class EB_ChatLayer : ChatLayer;

public class EB_ChatAniLayer : ChatAniLayer;

public class EB_FaceAniLayer : FaceAniLayer;

public class EB_Toggle_Ex : BLD_Toggle_Ex;

public class EB_PlayerDetailLayer : PlayerDetailLayer
{
    protected override CardTexts Texts => new(Games: 11, WinRate: 12);
}
