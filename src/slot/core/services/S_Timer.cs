/*
 * Adds up the time that S_TimerManager passes to Step each frame, and calls OnTick, then
 * OnComplete after the last tick.
 */
namespace Slot_Base;

/// <summary>A named timer that ticks a number of times; with 0 it never ends.</summary>
public class S_Timer(string name, float duration, int repeatCount, Action onTick, Action onComplete)
{
    float _elapsedTime;
    int _currentRepeatCount;

    public string Name = name;
    public float Duration = duration;
    public int RepeatCount = repeatCount;
    public Action OnTick = onTick, OnComplete = onComplete;

    public bool IsComplete => RepeatCount != 0 && RepeatCount == _currentRepeatCount;

    public void Step(float delta)
    {
        _elapsedTime += delta;
        if (_elapsedTime < Duration)
            return;
        // Drops the overshoot: with Duration 1 and steps of 0.6, the tick comes at 1.2 and
        // counting restarts from 0.
        _elapsedTime = 0;
        _currentRepeatCount++;
        if (RepeatCount == 0 || RepeatCount >= _currentRepeatCount)
            OnTick?.Invoke();
        if (IsComplete)
            OnComplete?.Invoke();
    }
}
