/// <summary>Extension methods for scene objects.</summary>
public static partial class CommonExtensions
{
    /// <param name="iLeftLoopCount">The number of calls that are left. A timer without end reports the value that it was set with.</param>
    public delegate void CallBack_OnTimer(int iTimerID, int iLeftLoopCount);

    /// <summary>Sets one callback for all timers of the object; null removes it.</summary>
    public static void InitTimer_CallBack(this SceneObject go, CallBack_OnTimer callback_onTimer) =>
        go.GetOrAdd<Timer>().m_callback_onTimer = callback_onTimer;

    /// <summary>Calls the object's timer callback at this interval, that many times; with 0 without end.</summary>
    public static bool SetTimer(this SceneObject go, int iTimerID, float fTimeITv, int iLoopCount) =>
        go.GetOrAdd<Timer>().SetTimer(iTimerID, fTimeITv, iLoopCount);

    public static void KillTimer(this SceneObject go, int iTimerID) => go.GetOrAdd<Timer>().KillTimer(iTimerID);

    public static void KillAllTimer(this SceneObject go) => go.GetOrAdd<Timer>().KillAllTimer();

    /// <summary>Destroys the object after that many game seconds. If called several times, the earliest time counts.</summary>
    public static void AutoRemoveAfter(this SceneObject go, float fDelayTime) => go.Add<AutoRemoveScenode>().SetDelayTime(fDelayTime);

    public sealed class AutoRemoveScenode : Script
    {
        float m_fDuration;

        public void SetDelayTime(float fTime)
        {
            m_fDuration = fTime;
            StopAll();
            Run(Remove());
        }

        IEnumerator<Wait> Remove()
        {
            yield return Wait.Seconds(m_fDuration);
            Object.Active = false;
            Object.Destroy();
        }
    }
}
