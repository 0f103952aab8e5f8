namespace Engine;

/// <summary>
/// One frame after another, with or without a window. The order is fixed and games rely on it:
/// scene change, posted work and pointer events; OnStart; OnFrame; routines; delayed and repeating calls;
/// tweens; clips, state machines and skeletons; OnFrameEnd; destroys. Drawing comes after and changes nothing.
/// </summary>
public static class Loop
{
    internal static readonly Roster<Component> Starting = new(c => c.StartIndex, (c, at) => c.StartIndex = at);
    internal static readonly Roster<Component> Frames = new(c => c.FrameIndex, (c, at) => c.FrameIndex = at);
    internal static readonly Roster<Component> FrameEnds = new(c => c.FrameEndIndex, (c, at) => c.FrameEndIndex = at);
    internal static readonly Roster<Component> Focused = new(c => c.FocusIndex, (c, at) => c.FocusIndex = at);

    static readonly List<object> toDestroy = [];

    /// <summary>Whether the app is in the background.</summary>
    internal static bool IsAway { get; private set; }

    /// <summary>Runs one frame after so many real seconds.</summary>
    public static void Step(float elapsed)
    {
        using var frame = MainThread.Enter();
        Time.Step(elapsed);
        Scenes.Step();
        MainThread.Step();
        PointerInput.Step();
        Start();
        RunAll(Frames, Hook.Frame);
        Routines.Step();
        TimedCalls.Step();
        TweenClock.Step();
        Players.Step();
        RunAll(FrameEnds, Hook.FrameEnd);
        ArrangeNewLayouts();
        DestroyMarked();
        Prefs.Save();
    }

    /// <summary>Tells every script that the app went to the background or came back.</summary>
    public static void Focus(bool focused)
    {
        using var frame = MainThread.Enter();
        IsAway = !focused;
        RunAll(Focused, focused ? Hook.FocusGained : Hook.FocusLost);
    }

    /// <summary>Destroys everything; the last thing that a program does.</summary>
    public static void End()
    {
        Scenes.Clear(true);
        Prefs.Save();
    }

    internal static void DestroyLater(object objectOrComponent) => toDestroy.Add(objectOrComponent);

    static void Start()
    {
        Starting.Tidy();
        var count = Starting.Count;
        for (var i = 0; i < count; i++)
        {
            if (Starting[i] is not { } component)
                continue;
            Starting.Remove(component);
            component.Start();
        }
    }

    static void RunAll(Roster<Component> roster, Hook hook)
    {
        roster.Tidy();
        var count = roster.Count;
        for (var i = 0; i < count; i++)
            roster[i]?.Run(hook);
    }

    /// <summary>
    /// A component shown for the first time gets its OnFrameEnd from the next frame on. Layouts can't wait: what has been filled since
    /// it was shown would be drawn once in its old place.
    /// </summary>
    static void ArrangeNewLayouts()
    {
        var count = Starting.Count;
        for (var i = 0; i < count; i++)
            if (Starting[i] is LayoutGroup or Fit)
                Starting[i].Run(Hook.FrameEnd);
    }

    static void DestroyMarked()
    {
        // An OnDestroy hook may mark further objects; they are destroyed in the same frame.
        for (var i = 0; i < toDestroy.Count; i++)
        {
            if (toDestroy[i] is SceneObject o)
                o.DestroyNow();
            else
                ((Component)toDestroy[i]).DestroyNow();
        }
        toDestroy.Clear();
    }
}
