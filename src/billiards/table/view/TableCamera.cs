using System.Numerics;

namespace Billiards;

public enum ScreenAdaptType { SAT_DEFAULT, SAT_WIDTH_TOO_SMALL, SAT_WIDTH_TOO_BIG }

/// <summary>The table's two cameras: one from above, and one in perspective that goes behind the cue while the player aims.</summary>
public partial class TableCamera : Script
{
    public enum CameraType { CT_3D, CT_2D }

    public SceneObject m_goCamera2D, m_goCamera3D;

    CameraType m_cameraType = CameraType.CT_2D;

    protected override void OnCreate() => m_goCamera2D.Active = m_goCamera3D.Active = false;

    /// <summary>A viewport in the middle of the screen with this share of its height.</summary>
    public static Vector4 Band(float share) => new(0, (1 - share) / 2, 1, share);

    public void AdaptScreen(ScreenAdaptType screenAdaptType, float fScreenUseagePercent)
    {
        var top = m_goCamera2D.Get<Camera>();
        top.Clears = true;
        top.Background = Color.Black;
        var share = screenAdaptType == ScreenAdaptType.SAT_WIDTH_TOO_SMALL ? fScreenUseagePercent : 1;
        top.Viewport = m_goCamera3D.Get<Camera>().Viewport = Band(share);
    }

    public Camera GetCurrentCamera() => (IsUse3DCamera() ? m_goCamera3D : m_goCamera2D).Get<Camera>();

    public bool IsUse3DCamera() => m_cameraType == CameraType.CT_3D;

    public bool IsCanStickMove() => !IsUse3DCamera() || m_stateOf3D == StateOf3D.STICK_CONTROL;

    public void ApplyQelCamera() => SetCameraTypeImmediately(m_cameraType);

    public void AutoChangeCameraType() => SetCameraTypeImmediately(IsUse3DCamera() ? CameraType.CT_2D : CameraType.CT_3D);

    public void SetCameraType(CameraType type)
    {
        if (type != m_cameraType)
            SetCameraTypeImmediately(type);
    }

    public void SetCameraTypeImmediately(CameraType type)
    {
        m_cameraType = type;
        m_goCamera2D.Active = !IsUse3DCamera();
        m_goCamera3D.Active = IsUse3DCamera();
        if (IsUse3DCamera())
            Place(m_pt3D, m_pt3DLookAt);
        else
            FinishOrbit();
    }

    /// <param name="iType">Smooth edges from 1, the cheapest, to 4; any other value for none.</param>
    public void SetPostProcessingType(int iType)
    {
        SetCameraPostProcessingType(m_goCamera2D.Get<Camera>(), iType);
        SetCameraPostProcessingType(m_goCamera3D.Get<Camera>(), iType);
    }

    static void SetCameraPostProcessingType(Camera camera, int iType) => camera.Samples = iType switch
    {
        1 or 2 => 2,
        3 or 4 => 4,
        _ => 1,
    };
}
