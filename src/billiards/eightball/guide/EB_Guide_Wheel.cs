using System.Numerics;
using MobrixBase.AssetLoad;
using static NodeScreenAdapter;

namespace Billiards;

/// <summary>
/// Step 5: fine aiming until the ball will run along the shown line, then the shot.
/// The power bar is locked until the angle is right, and the wheel from then on.
/// </summary>
public class EB_Guide_Wheel : GuideExercise
{
    /// <summary>
    /// Directions of the ball as slopes (z over x): straight into the corner pocket, and the range that counts as right.
    /// </summary>
    const float PocketSlope = 0.3816f, LeastSlope = 0.3259f, MostSlope = 0.4373f;

    const float LeastPower = 0.3f;
    const float SwingLength = 130, SwingSeconds = 1.6f;
    const float LineLength = 0.395f, LineLift = 0.0005f, LineSeconds = 2;
    const int ObjectBall = 1;
    const string LineTemplate = "BallAim_GuideLine";

    SceneObject m_goAimLine;
    bool m_bWheelOK;

    protected override void OnCreate()
    {
        base.OnCreate();
        SetTip(GuideText.UseWheel);
        SetAdapterInfo(Object.Child("mask/ImgMask"), DIR.RIGHT, GameMainUI.EdgeShare);
        AddOffset(m_goTipRoot, DIR.RIGHT, BubbleEdgeShare);
        AddOffset(m_goHandRoot, DIR.RIGHT, GameMainUI.EdgeShare);
    }

    protected override void OnStart()
    {
        var swing = new Vector3(0, SwingLength, 0);
        var middle = m_goHandRoot.LocalPosition;
        Press()
            .Then(Tween.LocalPosition(m_goHandRoot, middle - swing, SwingSeconds / 2))
            .Then(() => new Sequence(Object)
                .Then(Tween.LocalPosition(m_goHandRoot, middle + swing, SwingSeconds))
                .Then(Tween.LocalPosition(m_goHandRoot, middle - swing, SwingSeconds))
                .Repeat());
        if (AssetUtil.HasAsset(BLD_Define.SceneAssets, LineTemplate))
            ShowLine();
    }

    /// <summary>Removes the line, because it belongs to the cue ball, which is used for matches after the guide.</summary>
    protected override void OnDestroy()
    {
        if (m_goAimLine != null)
            m_goAimLine.Destroy();
    }

    public override bool CallBack_Event(string strTarget, string strEvent, float fValue)
    {
        if (m_bWheelOK)
            return strTarget == GuideEvents.Power && JudgeShot(strEvent, fValue, LeastPower);
        if (strTarget != GuideEvents.Wheel)
            return false;
        if (strEvent == GuideEvents.Down)
            HideHelp();
        if (strEvent == GuideEvents.Up)
            JudgeAngle();
        return strEvent == GuideEvents.Down;
    }

    void JudgeAngle()
    {
        var aim = ReadAim();
        var way = aim.v3HitBallDir;
        m_bWheelOK = aim.iAimHitType == AimHitInfo.Ball && way.X > 0 && way.Z / way.X is >= LeastSlope and <= MostSlope;
        if (!m_bWheelOK)
        {
            Correct(MustRollUp() ? GuideText.RollUp : GuideText.RollDown);
            return;
        }
        // The bubble moves over to the power bar.
        m_goTipRoot.LocalPosition *= new Vector3(-1, 1, 1);
        Say(GuideText.AngleRight);
        SendCommBehavior(GuideReport.AngleRight);
        m_iMistakeCount = 0;
        if (m_goAimLine != null)
            m_goAimLine.Active = false;
    }

    /// <summary>Whether the wheel must be rolled up. That turns the cue anticlockwise, towards the angle that pots the ball.</summary>
    static bool MustRollUp()
    {
        var physics = PhysicsManager.Instance;
        var way = Vector3.Normalize(new Vector3(1, 0, PocketSlope));
        var contact = physics.GetBallByID(ObjectBall).Position - way * 2 * physics.BallRadius;
        var aim = CueMediator.Current.m_3DScene.GetStick().AimDirection;
        return Directions.SignedAngle(aim, contact - physics.CueBall.Position, Vector3.UnitY) < 0;
    }

    /// <summary>A line that grows from the ball to the pocket, again and again.</summary>
    void ShowLine()
    {
        var table = CueMediator.Current.m_3DScene;
        m_goAimLine = TableUi.Template(LineTemplate).Copy(table.GetWhiteBall().Object);
        m_goAimLine.Name = "AimGuideLine";
        m_goAimLine.Active = true;
        m_goAimLine.Child("hit_ball_dir_line").Active = false;

        var physics = PhysicsManager.Instance;
        var way = new Vector3(1, 0, PocketSlope);
        var start = table.GetTable().GetBall(ObjectBall).Object.Position + way * physics.BallRadius;
        var line = m_goAimLine.Child("white_ball_reflect_line");
        // The line's picture runs along its -z.
        line.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-way.X, -way.Z));
        line.Position = start with { Y = physics.TableHorizontalPosY + LineLift };
        line.LocalScale = new Vector3(1, 1, 0);
        new Sequence(line).Pause(0.3f).Then(Tween.Scale(line, new Vector3(1, 1, LineLength), LineSeconds)).Pause(0.5f).Repeat();
    }
}
