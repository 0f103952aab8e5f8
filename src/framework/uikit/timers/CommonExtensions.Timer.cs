public static partial class CommonExtensions
{
    /// <summary>
    /// The numbered timers of one object. They count game time in steps of 0.0001 s; a frame goes from one due step to the next.
    /// Hiding the object drops them all.
    /// </summary>
    public sealed class Timer : Script
    {
        /// <summary>The shortest interval, too.</summary>
        public const float MIN_TIME_STEP = 0.0001f;

        readonly List<TimerInfo> m_allTimerInfo = [];
        long steps;

        internal CallBack_OnTimer m_callback_onTimer;

        /// <summary>
        /// Sets the timer of that number anew, or another one; it runs from the next frame. False when the interval is too short.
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
                // Callbacks may set and kill timers, or hide the object: the list changes on the way.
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
