using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The root of the three areas: beach, seabed and island. One of them is seen at a time, each through its own camera.</summary>
public class VZ_GameContain : Script
{
    const float DesignShape = 16 / 9f;
    const int WorldLayerOnly = 1;

    static readonly Color ambientSky = new(1, 0.9843137f, 0.92941177f);
    static readonly Color ambientEquator = new(0.5176471f, 0.40392157f, 0.40392157f);
    static readonly Color ambientGround = new(0.83137256f, 0.37254903f, 0.13725491f);

    /// <summary>The cameras of the areas, each with its field of view on a 9:16 screen.</summary>
    readonly List<(Camera Camera, float Fov)> areaCameras = [];

    VZ_SlotContain pSlotContain;
    VZ_SeabedContain pSeabedContain;
    VZ_ForgingContain pForgingContain;

    static VZ_GameController Controller => VZ_GameController.GetInstance();

    /// <summary>Builds the areas; only the first call counts.</summary>
    public void InitGameInfo()
    {
        if (pSlotContain != null)
            return;
        // Created before the areas, so that an area can replace this light by its own while it is shown.
        var ambient = Object.GetOrAdd<AmbientLight>();
        ambient.Sky = ambientSky;
        ambient.Equator = ambientEquator;
        ambient.Ground = ambientGround;
        pSlotContain = CreateArea<VZ_SlotContain>("Slot", Controller.RegisterSlotCamera);
        pSeabedContain = CreateArea<VZ_SeabedContain>("Seabed", Controller.RegisterSeabedCamera);
        pForgingContain = CreateArea<VZ_ForgingContain>("Build", Controller.RegisterBuildCamera);
        Controller.GetSlotCamera().LayerMask = WorldLayerOnly;
        Controller.SetWorldSpaceCanvasCamera(Controller.GetSlotCamera());
        FitCameras();
        Screen.Resized += FitCameras;
        StackUiCamera();
        SceneObject.Find("3D_Root/Main Camera").Active = false;
    }

    protected override void OnDestroy() => Screen.Resized -= FitCameras;

    public VZ_SlotContain GetSlotContain() => pSlotContain;

    public VZ_SeabedContain GetSeabedContain() => pSeabedContain;

    public VZ_ForgingContain GetForgingContain() => pForgingContain;

    public void ShowHome()
    {
        pSlotContain.Object.Active = true;
        pForgingContain.Object.Active = false;
        Controller.SetWorldSpaceCanvasCamera(Controller.GetSlotCamera());
    }

    public void ShowForging()
    {
        pSlotContain.Object.Active = false;
        pForgingContain.Object.Active = true;
        Controller.SetWorldSpaceCanvasCamera(Controller.GetBuildCamera());
    }

    public void FishHookMoveDown(bool bMoveSeabed)
    {
        pSlotContain.Object.Active = false;
        pSeabedContain.Object.Active = true;
        pSeabedContain.FishHookMoveDown(bMoveSeabed);
    }

    public void OutWater()
    {
        pSlotContain.Object.Active = true;
        pSeabedContain.Object.Active = false;
        pSlotContain.CameraMoveUp();
    }

    T CreateArea<T>([ContentName("asset")] string name, Action<Camera> registerCamera) where T : Component, new()
    {
        var area = Pool.GetScenode(GameAssets, name, true);
        area.Name = name;
        TransformUtil.setChildParent(Object, area, false);
        area.LocalRotation = Quaternion.Identity;
        var camera = area.GetBelow<Camera>(true);
        camera.Clears = true;
        areaCameras.Add((camera, camera.Fov));
        registerCamera(camera);
        return area.GetOrAdd<T>();
    }

    /// <summary>A longer screen sees more above and below; a wider one shows a 9:16 strip in its middle.</summary>
    void FitCameras()
    {
        var lengthening = (float)Screen.Height / Screen.Width / DesignShape;
        var width = Math.Min(1, lengthening);
        foreach (var (camera, fov) in areaCameras)
        {
            camera.Fov = fov * Math.Max(1, lengthening);
            camera.Viewport = new Vector4((1 - width) / 2, 0, width, 1);
        }
    }

    void StackUiCamera()
    {
        var uiCamera = SceneObject.Find("UI_Root/UI Camera").Get<Camera>();
        uiCamera.Clears = false;
        uiCamera.Depth = areaCameras.Max(area => area.Camera.Depth) + 1;
        Controller.RegisterUICamera(uiCamera);
    }
}
