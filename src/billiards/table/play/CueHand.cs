#nullable enable
using System.Collections;
using System.Numerics;

namespace Billiards;

/// <summary>
/// Plays the person's side for a walk, through the real controls: drags the ball in hand, turns the cue, pulls the power bar.
/// <c>play SHOT</c> waits for his turn and takes one shot (see <see cref="ShotPlanner.IsScriptedShot"/>);
/// <c>play match</c> pots until the result.
/// </summary>
sealed class CueHand(CueMediator mediator)
{
    const string WholeMatch = "match";

    /// <summary>Times in game seconds: the longest wait for the opponent, and the wait for the table to settle before a shot.</summary>
    const float LongestWait = 600, LookSeconds = 0.7f;

    /// <summary>Angles in radians: the accepted error of the aim, and the largest pointer movement in a frame.</summary>
    const float AimTolerance = 2e-5f, LargestSweep = 0.3f;

    /// <summary>The movement in pixels that turns a press into a drag.</summary>
    const float Nudge = 12;

    const int MostSweeps = 60;

    static readonly Skill skill = Skill.Champion with { UsesSpin = false };

    readonly Random random = new(Chance.Int(0, int.MaxValue));

    static PhysicsManager Physics => PhysicsManager.Instance;
    static bool IsOver => CueTableItem.Instance.m_msgResult_orgMsg != null;

    CueStick Stick => mediator.m_3DScene.GetStick();
    EB_PowerController PowerBar => mediator.m_gameMainUI.Object.GetBelow<EB_PowerController>(hiddenToo: true);

    public IEnumerable Play(string move)
    {
        if (move != WholeMatch && !ShotPlanner.IsScriptedShot(move))
            throw new WalkException($"'{move}' is no shot that can be asked for");
        do
        {
            foreach (var frame in AwaitTurn(untilOver: move == WholeMatch))
                yield return frame;
            if (move == WholeMatch && IsOver)
                yield break;
            var plan = Plan(move);
            foreach (var frame in Place(plan.From).Concat(Aim(plan.Stroke.Direction)).Concat(Strike(plan.Stroke.Power)))
                yield return frame;
        }
        while (move == WholeMatch);
    }

    IEnumerable<object?> AwaitTurn(bool untilOver)
    {
        var began = Time.Now;
        var shownSince = Time.Now;
        while (Time.Now < shownSince + LookSeconds && !(untilOver && IsOver))
        {
            if (!PowerBar.Object.ActiveInTree || WalkEyes.InTheWay(PowerBar.Object, WalkEyes.Middle(PowerBar.Object)) != null)
                shownSince = Time.Now;
            if (Time.Now > began + LongestWait)
                throw new WalkException("the player's turn does not come");
            yield return null;
        }
    }

    ShotPlan Plan(string move)
    {
        var table = PhysicsManager.CreateHidden(Physics.Kind);
        table.Arrange(Physics.Places());
        var plan = new ShotPlanner(table, mediator.StateOfTurn, skill, random).Plan(move);
        table.Object.Destroy();
        return plan ?? throw new WalkException($"no shot is found for '{move}'");
    }

    IEnumerable<object?> Place(Vector2 place)
    {
        if (place == Physics.CueBall.Position.OnTable())
            yield break;
        var grip = Reach(mediator.m_ballMoveTouchLayer.Object);
        var to = grip + OnScreen(place.AtHeight(Physics.BallHeight)) - OnScreen(Physics.CueBall.Position);
        PointerInput.Press(grip);
        yield return null;
        PointerInput.Move(to);
        yield return null;
        PointerInput.Release(to);
        yield return null;
    }

    /// <summary>Aims by moving the pointer around the cue ball, and corrects the movement by the cue's real direction.</summary>
    IEnumerable<object?> Aim(Vector2 direction)
    {
        var ball = OnScreen(Physics.CueBall.Position);
        var pointer = FreeCloth().MaxBy(point => Vector2.Distance(point, ball));
        PointerInput.Press(pointer);
        yield return null;
        pointer += Vector2.Normalize(pointer - ball) * Nudge;
        for (var sweeps = 0; ; sweeps++)
        {
            PointerInput.Move(pointer);
            yield return null;
            var error = Directions.SignedAngle(Stick.AimDirection, direction.AtHeight(0), Vector3.UnitY) * Angles.Degree;
            if (Math.Abs(error) < AimTolerance)
                break;
            if (sweeps == MostSweeps)
                throw new WalkException($"the cue does not follow the pointer: it is off by {error / Angles.Degree} degrees");
            pointer = ball + (pointer - ball).Turned(-Math.Clamp(2 * error / CueStick.Sensitivity, -LargestSweep, LargestSweep));
        }
        PointerInput.Release(pointer);
        yield return null;
    }

    /// <summary>Pulls the power bar and lets go. A short pull first shows how far the bar must go.</summary>
    IEnumerable<object?> Strike(float power)
    {
        var bar = PowerBar;
        var grip = Reach(bar.Object);
        PointerInput.Press(grip);
        yield return null;
        var atGrip = bar.PowerPercent;
        PointerInput.Move(grip - Vector2.UnitY * Nudge);
        yield return null;
        var to = grip - Vector2.UnitY * Nudge * (power - atGrip) / (bar.PowerPercent - atGrip);
        PointerInput.Move(to);
        yield return null;
        PointerInput.Release(to);
        yield return null;
    }

    IEnumerable<Vector2> FreeCloth() => Physics.Table.Pockets
        .Select(pocket => OnScreen((pocket.Centre / 2).AtHeight(Physics.BallHeight)))
        .Where(point => WalkEyes.InTheWay(mediator.m_stickTouchLayer.Object, point) == null)
        .DefaultIfEmpty();

    Vector2 OnScreen(Vector3 point) => mediator.m_cameraController.GetCurrentCamera().ToScreen(point).AsVector2();

    static Vector2 Reach(SceneObject control)
    {
        var at = WalkEyes.Middle(control);
        if (WalkEyes.InTheWay(control, at) is { } cover)
            throw new WalkException($"{control.Path} cannot be touched: {cover} is in the way");
        return at;
    }
}
