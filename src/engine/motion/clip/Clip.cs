namespace Engine;

/// <summary>
/// An animation: how the objects below its player change over time, and its events. <see cref="ClipReader"/> says how
/// it is written. Many objects may play one clip, each at its own time.
/// </summary>
public sealed class Clip : Asset
{
    internal Clip(IEnumerable<ClipTrack> tracks, IEnumerable<ClipEvent> events, float length)
    {
        // Tracks of the same property are kept adjacent, so that a player can combine them in one pass.
        Tracks = [.. tracks.OrderBy(t => t.Path, StringComparer.Ordinal).ThenBy(t => t.Property)];
        Events = [.. events.OrderBy(e => e.Time)];
        Length = length;
    }

    /// <summary>The length in seconds.</summary>
    public float Length { get; }

    public Wrap Wrap { get; set; }

    internal ClipTrack[] Tracks { get; }

    internal JointTrack[] JointTracks { get; init; } = [];

    /// <summary>
    /// Sorted by time; events at the same time in the order in which they were added. The array is replaced, never changed.
    /// </summary>
    public ClipEvent[] Events { get; private set; }

    /// <summary>
    /// Adds an event. Each time the clip reaches that second (its end for 0 or less), the operation is called on every object that
    /// plays it, with the text or else with the clip's name. Adding the same event again changes nothing. An event is removed with
    /// the last script that added it.
    /// </summary>
    public void AddEvent(Component owner, [ContentName("operation")] string operation, float time = 0, string text = null)
    {
        if (time > Length)
            Log.Error($"Clip {Name} ends after {Length} s: its event '{operation}' at {time} s comes at the end");
        time = time <= 0 ? Length : Math.Min(time, Length);
        var same = Array.Find(Events, e => e.Time == time && e.Name == operation && (e.Text ?? Name) == (text ?? Name));
        if (same == null)
        {
            same = new ClipEvent(time, operation, text) { Owners = [] };
            var wanted = Array.FindAll(Events, e => e.IsWanted);
            Events = [.. wanted.Where(e => e.Time <= time), same, .. wanted.Where(e => e.Time > time)];
        }
        same.Owners?.RemoveAll(o => o == null);
        if (same.Owners?.Contains(owner) == false)
            same.Owners.Add(owner);
    }

    /// <summary>Takes back all events that this script added.</summary>
    public void RemoveEvents(Component owner)
    {
        foreach (var e in Events)
            e.Owners?.Remove(owner);
        Events = [.. Events.Where(e => e.IsWanted)];
    }

    public static Clip Read(Node node, ILinks links) => ClipReader.Read(node, links);
}
