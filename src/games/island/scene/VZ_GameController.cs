namespace GameLogic.Corvessa.Controller;

/// <summary>The scene, its cameras and the canvas that stands in the world, for every view that needs them.</summary>
public class VZ_GameController
{
    static readonly VZ_GameController instance = new();

    VZ_GameScene gameScene;
    Canvas worldSpaceCanvas;
    Camera slotCamera, seabedCamera, buildCamera, uiCamera;
    CameraShake buildCameraQuake;

    public static VZ_GameController GetInstance() => instance;

    public void RegisterGameScene(VZ_GameScene scene) => gameScene = scene;

    public void RegisterWorldSpaceCanvas(Canvas canvas) => worldSpaceCanvas = canvas;
    public Canvas GetWorldSpaceCanvas() => worldSpaceCanvas;
    public void SetWorldSpaceCanvasCamera(Camera camera) => worldSpaceCanvas.Camera = camera;

    public void RegisterSlotCamera(Camera camera) => slotCamera = camera;
    public Camera GetSlotCamera() => slotCamera;

    public void RegisterSeabedCamera(Camera camera) => seabedCamera = camera;
    public Camera GetSeabedCamera() => seabedCamera;

    public void RegisterBuildCamera(Camera camera) => buildCamera = camera;
    public Camera GetBuildCamera() => buildCamera;

    public void RegisterUICamera(Camera camera) => uiCamera = camera;
    public Camera GetUICamera() => uiCamera;

    public void LoadingFinal() => gameScene.LoadingFinal();

    /// <summary>The island's camera passes over all that was built, and comes back.</summary>
    public void TourIsland() => buildCamera.Object.Get<ClipPlayer>().Play("vz-island-tour");

    /// <summary>Shakes the island's camera once.</summary>
    public void SetBuildCameraQuake()
    {
        if (buildCameraQuake == null)
        {
            buildCameraQuake = buildCamera.Object.Add<CameraShake>();
            buildCameraQuake.Count = 4;
            buildCameraQuake.Amount = new Vector3(1.2f, 0.3f, 1);
            buildCameraQuake.RotationAmount = Vector3.Zero;
            buildCameraQuake.Distance = 0.6f;
            buildCameraQuake.Speed = 40;
            buildCameraQuake.Decay = 0.5f;
        }
        buildCameraQuake.Shake();
    }
}
