namespace Engine;

/// <summary>A component that is advanced each frame while it is shown.</summary>
interface IPlayer
{
    int RosterIndex { get; set; }

    /// <summary>Advances by that many game seconds.</summary>
    void Play(float seconds);
}

/// <summary>Moves clips, state machines, skeletons, particles and tween components: all that are shown.</summary>
static class Players
{
    static readonly Roster<IPlayer> shown = new(p => p.RosterIndex, (p, at) => p.RosterIndex = at);

    public static void Add(IPlayer player) => shown.Add(player);

    public static void Remove(IPlayer player) => shown.Remove(player);

    public static void Step()
    {
        shown.Tidy();
        var count = shown.Count;
        for (var i = 0; i < count; i++)
        {
            if (shown[i] is not { } player)
                continue;
            try { player.Play(Time.Delta); }
            catch (Exception e) { Log.Exception(e); }
        }
        Playhead.Passed.Clear();
    }
}
