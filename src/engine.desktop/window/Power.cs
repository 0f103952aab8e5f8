using SDL;

namespace Engine.Desktop;

/// <summary>Keeps <see cref="Device"/> up to date about the battery.</summary>
sealed unsafe class Power
{
    const float Interval = 10;

    float next;

    public void Poll()
    {
        if (Time.Real < next)
            return;
        next = Time.Real + Interval;
        int percent;
        var state = SDL3.SDL_GetPowerInfo(null, &percent);
        Device.Charging = state == SDL_PowerState.SDL_POWERSTATE_CHARGING;
        // Without a battery the level is unknown, and counts as full.
        Device.Battery = percent < 0 ? 1 : percent / 100f;
    }
}
