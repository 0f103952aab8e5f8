namespace Billiards;

public class SNK_3D_Scene : TableScene3D
{
    protected override TableView AddTable(SceneObject tableRoot) => tableRoot.Add<SNK_3D_Table>();
}

public class SNK_3D_CommBall : BallView;

public class SNK_3D_Aim : AimMarkers;

public class SNK_3D_Stick : CueStick;

public class SNK_StickTouchLayer : StickTouchLayer;

public class SNK_CameraController : TableCamera;
