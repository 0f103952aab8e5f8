/*
 * Runs a boss scene from two sources. OnStart queues timed routines that switch objects on or
 * destroy them, all counted from the same moment. OnFrame instead polls the boss's state: idle02
 * removes the side monsters, and death removes the boss after a delay.
 */
using static PelmaRosk.YR_MonsterController.AnimName;

namespace PelmaRosk;

/// <summary>For a scene that stages a boss by itself: brings in side monsters and shakes on a timetable, and removes the fallen.</summary>
public class ActiveController : Script
{
    /// <summary>Seconds from the start, and seconds that the boss lies dying.</summary>
    const float HammerBegins = 1.5f, RoarBegins = 3.2f, HammerEnds = 4.32f, DeathTime = 3.5f;

    public SceneObject monL, monR, monBoss;

    /// <summary>Seconds until the side monsters enter.</summary>
    public float timeEnter;
    public SceneObject camShakeCodeHammer1, camShakeCodeRoar1;

    StateMachine animBoss1;
    float timeCount;

    protected override void OnStart()
    {
        animBoss1 = monBoss.Get<StateMachine>();
        Run(ObjActive(HammerBegins, camShakeCodeHammer1));
        Run(ObjActive(RoarBegins, camShakeCodeRoar1));
        Run(ObjDestroy(HammerEnds, camShakeCodeHammer1));
        Run(ObjActive(timeEnter, monL));
        Run(ObjActive(timeEnter, monR));
        // The roar shake lasts from 3.2 seconds to timeEnter, so a timeEnter of 5 gives it 1.8
        // seconds. Below 3.2 it would be destroyed before its start.
        Run(ObjDestroy(timeEnter, camShakeCodeRoar1));
    }

    protected override void OnFrame()
    {
        var state = animBoss1 == null ? null : animBoss1.StateOf();
        if (state == nameof(idle02))
        {
            // Repeats on each frame of idle02, so Remove has to accept monsters that are already
            // gone.
            Remove(monL);
            Remove(monR);
        }
        else if (state == nameof(death))
        {
            // Only frames spent in death count.
            timeCount += Time.Delta;
            if (timeCount >= DeathTime)
                Remove(monBoss);
        }
    }

    public static IEnumerator<Wait> ObjActive(float delay, SceneObject target) => After(delay, target, () => target.Active = true);
    public static IEnumerator<Wait> ObjDeactive(float delay, SceneObject target) => After(delay, target, () => target.Active = false);
    public static IEnumerator<Wait> ObjDestroy(float delay, SceneObject target) => After(delay, target, () => target.Destroy());

    static IEnumerator<Wait> After(float delay, SceneObject target, Action change)
    {
        // The target may be destroyed during the wait, as when idle02 comes before timeEnter, so
        // it is checked afterwards.
        yield return Wait.Seconds(delay);
        if (target != null)
            change();
    }

    static void Remove(SceneObject target)
    {
        if (target != null)
            target.Destroy();
    }
}
