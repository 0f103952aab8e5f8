using System.Numerics;

namespace Billiards;

/// <summary>The cue. It circles the cue ball while a player aims, and its strike starts the replay of the shot.</summary>
public partial class CueStick : Script
{
    public enum ShootState { E_HIDE, E_WAIT_SHOOT, E_SHOOTING_STEP_1, E_SHOOTING_STEP_2 }

    /// <summary>Distances of the tip from the cue ball's centre: at contact, at rest, and the additional pull at full power.</summary>
    const float m_fHeadLenToWhiteBall = 0.05f, m_fDefaultLenToWhiteBall = 0.11f, m_fFullPowerLen = 0.3f;

    /// <summary>The seconds that a strike takes without power, and at full power.</summary>
    const float SlowStrike = 0.3f, FastStrike = 0.1f;

    TableCamera m_cameraController;
    SceneObject m_goStick2D;
    ShootState m_eShootState;
    Vector3 m_ptWhiteBallPos;

    /// <summary>Degrees: 0 aims along z, 90 along x.</summary>
    float m_fAngle;
    float m_fCurLenToWhiteBall = m_fDefaultLenToWhiteBall, m_fMaxLenToWhiteBall;
    float m_fPowerPercent, m_fShootSpeed;

    public bool IsAiming => m_eShootState == ShootState.E_WAIT_SHOOT;

    /// <summary>The horizontal direction of the aim, of length 1.</summary>
    public Vector3 AimDirection => new(MathF.Sin(m_fAngle * Angles.Degree), 0, MathF.Cos(m_fAngle * Angles.Degree));

    bool MayTurn => IsAiming && m_cameraController.IsCanStickMove();

    protected override void OnCreate()
    {
        m_cameraController = CueMediator.Current.m_cameraController;
        m_goStick2D = new SceneObject("Stick_2D", Object) { LocalAngles = new(0, 90, 0), LocalPosition = new(0, 0.034f, 0) };
        TableLook.Make("Spr_Stick", "Spr_stick", m_goStick2D);
    }

    protected override void OnFrame()
    {
        if (m_eShootState == ShootState.E_SHOOTING_STEP_2)
            Strike();
        else if (m_eShootState == ShootState.E_SHOOTING_STEP_1)
            PullBack();
        else if (IsAiming && NeedSendStickPos)
            ReportAim();
        else if (m_bIsSyncByNet)
            FollowOpponent();
    }

    /// <summary>A hidden cue comes up pointing at the first ball that may be hit.</summary>
    public void ShowWaitPlayerShoot()
    {
        m_ptWhiteBallPos = PhysicsManager.Instance.CueBall.Position;
        if (m_eShootState != ShootState.E_HIDE)
            return;
        m_eShootState = ShootState.E_WAIT_SHOOT;
        Object.Active = true;
        m_fTimeSendMsgCount = 0;
        // The opponent's view of this cue has been reset too, so the next aim must be sent even if it has not changed.
        m_v3LastSendDir = -Vector3.UnitY;
        SetAimPos(PhysicsManager.Instance.GetOneAimBall());
        if (m_cameraController.IsCanStickMove())
            MoveCamera(0);
    }

    public void Hide()
    {
        m_fAngle = 0;
        NeedSendStickPos = m_bIsSyncByNet = false;
        m_eShootState = ShootState.E_HIDE;
        m_fCurLenToWhiteBall = m_fDefaultLenToWhiteBall;
        Object.Active = false;
    }

    public void OneGameRestart()
    {
        ChangeStickByCameraType();
        Hide();
    }

    /// <summary>The cue is a flat picture, which only the view from above shows.</summary>
    public void ChangeStickByCameraType() => m_goStick2D.Active = !m_cameraController.IsUse3DCamera();

    public void MoveByAngle(float fDAngle, float m_fCameraDeltaY)
    {
        m_fAngle += fDAngle;
        RefreshPos();
        MoveCamera(m_fCameraDeltaY);
    }

    public void SetAimPos(Vector3 touchPos)
    {
        m_fAngle = AngleOf(touchPos - m_ptWhiteBallPos);
        RefreshPos();
    }

    public void SetPowerPercent(float fPercent) => m_fPowerPercent = Math.Clamp(fPercent, 0, 1);

    public float GetPowerPercent() => m_fPowerPercent;

    public void BeginShoot()
    {
        if (!IsAiming)
            return;
        m_eShootState = ShootState.E_SHOOTING_STEP_1;
        var pull = m_fFullPowerLen * m_fPowerPercent;
        m_fMaxLenToWhiteBall = m_fDefaultLenToWhiteBall + pull;
        m_fShootSpeed = (m_fHeadLenToWhiteBall + pull) / float.Lerp(SlowStrike, FastStrike, m_fPowerPercent);
    }

    void PullBack()
    {
        m_fCurLenToWhiteBall += Time.Delta * m_fShootSpeed;
        if (m_fCurLenToWhiteBall >= m_fMaxLenToWhiteBall)
            m_eShootState = ShootState.E_SHOOTING_STEP_2;
        RefreshPos();
    }

    void Strike()
    {
        m_fCurLenToWhiteBall -= Time.Delta * m_fShootSpeed;
        if (m_fCurLenToWhiteBall > m_fHeadLenToWhiteBall)
        {
            RefreshPos();
            return;
        }
        Hide();
        CueMediator.Current.CallBack_ShootOnWhiteBall(m_fPowerPercent);
    }

    void RefreshPos()
    {
        Object.Position = m_ptWhiteBallPos - AimDirection * m_fCurLenToWhiteBall;
        Object.LocalAngles = new(0, m_fAngle, 0);
        if (IsAiming)
            CueMediator.Current.CallBack_StickMoving(Object.Position);
    }

    void MoveCamera(float zoom) => m_cameraController.Change3DView(m_ptWhiteBallPos, Object.Position, zoom);

    static float AngleOf(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) / Angles.Degree;
}
