public static partial class CommonExtensions
{
    /// <summary>
    /// The numbered timers of one object, which count game time in steps of 0.0001 s. Within a frame, all calls are made in the order
    /// of their due times. Hiding the object removes all timers.
    /// </summary>
    public sealed class Timer : Script
    {
        /// <summary>The length of a step in seconds, and the shortest interval.</summary>
        public const float MIN_TIME_STEP = 0.0001f;

        readonly List<TimerInfo> m_allTimerInfo = [];
        long steps;

        internal CallBack_OnTimer m_callback_onTimer;

        /// <summary>
        /// Adds a timer, or restarts the one with that number. It runs from the next frame on. False when the interval is too short.
        /// </summary>
        public bool SetTimer(int iTimerID, float fTimeITv, int iLoopCount)
        {
            if (!(fTimeITv >= MIN_TIME_STEP))
                return false;
            if (Find(iTimerID) is not { } timer)
                m_allTimerInfo.Add(timer = new TimerInfo());
            timer.Init(iTimerID, fTimeITv, iLoopCount);
            return true;
        }

        public void KillTimer(int iTimerID) => Find(iTimerID)?.Kill();

        public void KillAllTimer() => m_allTimerInfo.ForEach(timer => timer.Kill());

        TimerInfo Find(int iTimerID) => m_allTimerInfo.Find(timer => timer.m_iTimerID == iTimerID);

        protected override void OnFrame()
        {
            if (m_allTimerInfo.Count == 0)
                return;
            foreach (var timer in m_allTimerInfo)
                timer.BeginUse(steps);
            var last = steps + TimerInfo.WholeSteps(Time.Delta);
            while ((steps = NextDue()) <= last)
            {
                // Callbacks may set and remove timers or hide the object, so the list can change during the loop.
                for (var i = 0; i < m_allTimerInfo.Count; i++)
                    if (m_allTimerInfo[i].Due <= steps)
                        Fire(m_allTimerInfo[i]);
            }
            steps = last;
        }

        long NextDue()
        {
            var next = long.MaxValue;
            foreach (var timer in m_allTimerInfo)
                next = Math.Min(next, timer.Due);
            return next;
        }

        void Fire(TimerInfo timer)
        {
            timer.CountDown();
            try
            {
                m_callback_onTimer?.Invoke(timer.m_iTimerID, timer.m_iLoopCount);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        protected override void OnFrameEnd() => m_allTimerInfo.RemoveAll(timer => timer.m_eState == TimerInfo.State.KILLED);

        protected override void OnHide() => m_allTimerInfo.Clear();
    }
}
