using static PelmaRosk.YR_CameraController.AnimCam;

namespace PelmaRosk;

/// <summary>The stage's camera rig. It moves in three layers: the shakes, the way to the second level, and the moves for a boss.</summary>
public class YR_CameraController : StageActor
{
    public enum AnimCam
    {
        yr_anim_cam_start, yr_anim_cam_enter1, yr_anim_cam_enter2, yr_anim_cam_enter3,
        yr_anim_cam_bossfocus, yr_anim_cam_bossdeath, yr_anim_cam_bossdeath2,
    }

    /// <summary>From this height for its width on a screen counts as tall, and its picture stands lower.</summary>
    const float TallScreen = 2;
    static readonly Vector2 usualShift = new(0, -0.2f), tallShift = new(0, -0.07f);
    static readonly Vector3 secondLevel = new(0, 0, 16);

    public StateMachine m_animCamMove;

    /// <summary>The darkened corners of the picture.</summary>
    public SceneObject m_objVolume;

    YR_CamShakedController m_pCamShanked1, m_pCamShanked2, m_pCamShanked3;
    Camera camera;

    protected override void OnCreate()
    {
        SetAnimationEvent(nameof(yr_anim_cam_enter2), 0.25f, nameof(SetCamShanked1));
        SetAnimationEvent(nameof(yr_anim_cam_enter2), 1.8f, nameof(SetCamShanked2));
        SetAnimationEvent(nameof(yr_anim_cam_enter2), ClipEnd, nameof(AnimationEvent));
        SetAnimationEvent(nameof(yr_anim_cam_enter3), 2.3f, nameof(SetCamShanked3));
        SetAnimationEvent(nameof(yr_anim_cam_enter3), 3.1f, nameof(SetCamShanked2));
        SetAnimationEvent(nameof(yr_anim_cam_enter3), ClipEnd, nameof(AnimationEvent));

        var shakes = Object.GetAllBelow<YR_CamShakedController>(hiddenToo: true);
        m_pCamShanked1 = shakes[0];
        m_pCamShanked2 = shakes[1];
        m_pCamShanked3 = shakes[2];
        StopShakes();

        camera = Object.Child("ShakedPos/SwitchCamAnim/Main Camera").Get<Camera>();
        camera.LayerMask = 1;
        camera.Depth = -1;
        YR_GameController.GetInstance().RegisterMonsterCamera(camera);
        SetCamViewPort();
        Screen.Resized += SetCamViewPort;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Screen.Resized -= SetCamViewPort;
    }

    public void SetCamViewPort()
    {
        // Cut to hundredths in whole numbers: a float's remainder would make 2 into 1.99.
        var ratio = 100 * Screen.Height / Screen.Width / 100f;
        m_playerNode.m_fCurScreenSize = ratio;
        camera.LensShift = ratio < TallScreen ? usualShift : tallShift;
    }

    /// <summary>The second half of the bat's entrance follows the first by itself.</summary>
    public void Play(AnimCam move)
    {
        if (move != yr_anim_cam_enter2 && Enum.IsDefined(move))
            Play(move.ToString(), 0, 0);
    }

    public override void AnimationEvent(string clip)
    {
        if (clip != nameof(yr_anim_cam_enter2))
            return;
        StopShakes();
        SetCamParPos(m_playerNode is { m_iMonsterDieNum: BossIndex, iGameType: 0 });
    }

    /// <param name="bStart">True leaves the camera where its last move ended.</param>
    public void SetCamParPos(bool bStart)
    {
        if (bStart)
            return;
        Play(yr_anim_cam_start);
        Object.LocalPosition = Vector3.Zero;
        Object.LocalAngles = Vector3.Zero;
    }

    public void InitCamPos(int level)
    {
        if (level != 1)
            SetCamParPos(false);
        m_animCamMove.Object.LocalPosition = level == 1 ? secondLevel : Vector3.Zero;
    }

    public void SetCamShanked1() => Shake(m_pCamShanked1);
    public void SetCamShanked3() => Shake(m_pCamShanked3);

    public void SetCamShanked2()
    {
        StopShakes();
        SlotUi.Post(ShowTopJpRoll, true);
        Shake(m_pCamShanked2);
    }

    /// <summary>Flies through the gate to the second level.</summary>
    public void SetCamMove(bool bEnable)
    {
        m_animCamMove.Enabled = true;
        m_animCamMove.Play(YR_CameraMove.SwitchLevel);
    }

    static void Shake(YR_CamShakedController shake)
    {
        shake.Enabled = true;
        SlotUi.Post(PlayItemShakeAnim);
    }

    void StopShakes() => m_pCamShanked1.Enabled = m_pCamShanked2.Enabled = m_pCamShanked3.Enabled = false;
}
