using System.Numerics;

namespace Billiards;

/// <summary>
/// The perspective camera's way between the overview and the aiming view. Under the camera from above
/// the same states are passed at once, so that a change of camera always finds them in order.
/// </summary>
public partial class TableCamera
{
    public enum StateOf3D { NONE, LOOK_ONLY, LOOK_TO_STICK, STICK_CONTROL, STICK_TO_LOOK }

    /// <summary>One end of an orbit. The angle is that of the line of sight, about the vertical from +x.</summary>
    readonly record struct Camera3DMoveInfo(Vector3 ptPos, Vector3 ptLookAt)
    {
        public float fAngle => Directions.SignedAngle(Vector3.UnitX, Sight, Vector3.UnitY);
        public float fLenOfXZPlane => Sight.Length();

        Vector3 Sight => (ptLookAt - ptPos) with { Y = 0 };
    }

    const float ShortestOrbit = 0.2f, SecondsPerHalfTurn = 0.3f;
    const float FirstZoom = 1 / 3f, ZoomPerPixel = 0.005f;

    // The aiming view: its values at zoom 0 and 1, and how far beyond the cue ball the camera looks.
    const float NearDistance = 0.5f, FarDistance = 3, LowDegrees = 20, HighDegrees = 50, LookAhead = 0.4f;

    static readonly Vector3 m_pt3D = new(-2.395f, 1.037f, 0), m_pt3DLookAt = new(-0.1f, 0, 0);

    StateOf3D m_stateOf3D = StateOf3D.LOOK_ONLY;
    Vector3 m_pt3DStickControll, m_pt3DStickControllLookAt;
    Camera3DMoveInfo m_3dMovingBeginInfo, m_3dMovingEndInfo;
    float m_f3DViewChangeTime, m_f3DTotalViewChangeTime;
    float m_f3DViewLenPercent = FirstZoom;
    bool m_bShootAfterViewToLook;

    static Camera3DMoveInfo Overview => new(m_pt3D, m_pt3DLookAt);
    Camera3DMoveInfo AimingView => new(m_pt3DStickControll, m_pt3DStickControllLookAt);

    protected override void OnFrame()
    {
        if (m_stateOf3D is not (StateOf3D.LOOK_TO_STICK or StateOf3D.STICK_TO_LOOK))
            return;
        m_f3DViewChangeTime += Time.Delta;
        var done = Math.Min(m_f3DViewChangeTime / m_f3DTotalViewChangeTime, 1);
        var from = m_3dMovingBeginInfo;
        var to = m_3dMovingEndInfo;
        var lookAt = Vector3.Lerp(from.ptLookAt, to.ptLookAt, done);
        var back = Vector3.Transform(-Vector3.UnitX, Angles.ToRotation(new(0, float.Lerp(from.fAngle, to.fAngle, done), 0)));
        var height = float.Lerp(from.ptPos.Y, to.ptPos.Y, done);
        Place(lookAt + back * float.Lerp(from.fLenOfXZPlane, to.fLenOfXZPlane, done) + Vector3.UnitY * height, lookAt);
        if (done >= 1)
            FinishOrbit();
    }

    public void PreShowWaitPlayerShoot(Vector3 ptWhiteBall, Vector3 ptStickPos)
    {
        if (m_stateOf3D != StateOf3D.LOOK_ONLY)
            return;
        m_f3DViewLenPercent = FirstZoom;
        m_stateOf3D = StateOf3D.LOOK_TO_STICK;
        Change3DView(ptWhiteBall, ptStickPos, 0);
        BeginOrbit(Overview, AimingView);
    }

    /// <param name="fDeltaY">The player's upward drag, which brings the camera nearer.</param>
    public void Change3DView(Vector3 ptWhiteBall, Vector3 ptStick, float fDeltaY)
    {
        if (m_stateOf3D is not (StateOf3D.LOOK_TO_STICK or StateOf3D.STICK_CONTROL))
            return;
        m_f3DViewLenPercent = Math.Clamp(m_f3DViewLenPercent - ZoomPerPixel * fDeltaY, 0, 1);
        var aim = Directions.Unit(ptWhiteBall - ptStick);
        var (rise, run) = MathF.SinCos(float.Lerp(LowDegrees, HighDegrees, m_f3DViewLenPercent) * Angles.Degree);
        var distance = float.Lerp(NearDistance, FarDistance, m_f3DViewLenPercent);
        m_pt3DStickControll = ptWhiteBall + (Vector3.UnitY * rise - aim * run) * distance;
        m_pt3DStickControllLookAt = ptWhiteBall + aim * LookAhead;
        if (m_stateOf3D == StateOf3D.STICK_CONTROL)
            Place(m_pt3DStickControll, m_pt3DStickControllLookAt);
    }

    public void ViewToWaitPlayerShoot()
    {
        if (m_stateOf3D is not (StateOf3D.LOOK_ONLY or StateOf3D.LOOK_TO_STICK))
            return;
        m_stateOf3D = StateOf3D.STICK_CONTROL;
        Place(m_pt3DStickControll, m_pt3DStickControllLookAt);
        CueMediator.Current.CallBack_CameraViewToSitckOK();
    }

    /// <summary>A shot taken before the camera has reached the aiming view starts at once; it would else never start.</summary>
    public void TurnViewToLookOnly(bool bShoot)
    {
        m_bShootAfterViewToLook = bShoot;
        if (m_stateOf3D == StateOf3D.STICK_CONTROL)
        {
            m_stateOf3D = StateOf3D.STICK_TO_LOOK;
            BeginOrbit(AimingView, Overview);
        }
        else if (bShoot)
        {
            ViewToLookOnly(true, true);
        }
    }

    public void ViewToLookOnly(bool bForce, bool bShoot)
    {
        if (!bForce && m_stateOf3D is not (StateOf3D.STICK_CONTROL or StateOf3D.STICK_TO_LOOK))
            return;
        m_stateOf3D = StateOf3D.LOOK_ONLY;
        Place(m_pt3D, m_pt3DLookAt);
        CueMediator.Current.CallBack_CameraViewToLookOK(bShoot);
    }

    void BeginOrbit(Camera3DMoveInfo from, Camera3DMoveInfo to)
    {
        if (!IsUse3DCamera())
        {
            FinishOrbit();
            return;
        }
        m_3dMovingBeginInfo = from;
        m_3dMovingEndInfo = to;
        m_f3DViewChangeTime = 0;
        m_f3DTotalViewChangeTime = ShortestOrbit + MathF.Abs(from.fAngle - to.fAngle) / 180 * SecondsPerHalfTurn;
        Log.Info($"change view time : {m_f3DTotalViewChangeTime}");
    }

    void FinishOrbit()
    {
        if (m_stateOf3D == StateOf3D.LOOK_TO_STICK)
            ViewToWaitPlayerShoot();
        else if (m_stateOf3D == StateOf3D.STICK_TO_LOOK)
            ViewToLookOnly(false, m_bShootAfterViewToLook);
    }

    void Place(Vector3 position, Vector3 lookAt)
    {
        m_goCamera3D.Position = position;
        m_goCamera3D.LookAt(lookAt);
    }
}
