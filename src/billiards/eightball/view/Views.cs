/*
 * Gives the shared views their eight-ball types; the scene adds the table, which in turn adds
 * balls, cue and cue ball.
 */
namespace Billiards;

public class EB_3D_Scene : TableScene3D
{
    protected override TableView AddTable(SceneObject tableRoot) => tableRoot.Add<EB_3D_Table>();
}

public class EB_3D_CommBall : BallView;

public class EB_3D_WhiteBall : CueBallView;

public class EB_3D_Aim : AimMarkers;

public class EB_3D_Stick : CueStick;

public class EB_StickTouchLayer : StickTouchLayer;

public class EB_CameraController : TableCamera;
