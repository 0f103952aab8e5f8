using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>Presses, holds and drags at random what a player could, under a <see cref="Watchdog"/>. It knows no game.</summary>
/// <param name="random">The same seed gives the same presses, as long as the game answers alike.</param>
public sealed class Soak(Random random)
{
    const float ShortestPause = 0.05f, LongestPause = 1.5f, LongestHold = 2.5f;
    const double FavouredShare = 0.9, BackShare = 0.6, AnywhereShare = 0.1, HoldShare = 0.1, DragShare = 0.7;

    /// <summary>After so many idle seconds it tries one thing after another, to find the way out of whatever window it is in.</summary>
    const float SearchAfter = 20;

    readonly Dictionary<string, double> pressedAt = [];
    readonly WaysBack waysBack = new();

    /// <summary>Paths that get most of the presses whenever they can be reached.</summary>
    public string[] Favoured { get; init; } = [];
    public string[] Avoided { get; init; } = [];

    /// <summary>Targets that ended an earlier visit. They are avoided for <see cref="Stay"/> seconds.</summary>
    public string[] Exits { get; init; } = [];
    public float Stay { get; init; }

    /// <summary>
    /// Raised before each touch, with the seconds so far and the target's path, which is empty for a point picked at random.
    /// </summary>
    public event Action<double, string> Touching;

    /// <summary>Whether the path ends with one of these texts.</summary>
    public static bool IsAmong(string path, IEnumerable<string> ends) =>
        ends.Any(end => path == end || path.EndsWith("/" + end, StringComparison.Ordinal));

    public IEnumerator Run(float seconds)
    {
        var start = Time.AwakeExact;
        var watchdog = new Watchdog(Favoured);
        while (Time.AwakeExact - start < seconds || watchdog.SeemsStuck)
        {
            var targets = Touchables.Find(random);
            watchdog.Check(targets);
            var isCovered = !targets.Exists(target => watchdog.IsThereAtRest(target.Path));
            if (!isCovered)
                waysBack.NoteArrival();
            var target = Choose(Allowed(targets, watchdog, Time.AwakeExact - start), watchdog, isCovered);
            if (target != null)
            {
                if (isCovered && target.Path != "")
                    waysBack.NotePress(target.Path);
                pressedAt[target.Path] = Time.AwakeExact;
                Touching?.Invoke(Time.AwakeExact - start, target.Path);
                foreach (var frame in Touch(target))
                    yield return frame;
            }
            // Short pauses are the likelier ones: most faults lie in a press that comes too early.
            var part = random.NextSingle() * random.NextSingle();
            foreach (var frame in WalkHand.Rest(float.Lerp(ShortestPause, LongestPause, part)))
                yield return frame;
        }
    }

    /// <summary>
    /// Avoids exits while the game may be stuck, since leaving would hide that; but a dialog with only exits must be answered.
    /// </summary>
    List<Touchable> Allowed(List<Touchable> targets, Watchdog watchdog, double elapsed)
    {
        var allowed = targets.FindAll(target => !IsAmong(target.Path, Avoided));
        if (elapsed > Stay && watchdog.Idle < SearchAfter / 2)
            return allowed;
        var staying = allowed.FindAll(target => !Exits.Contains(target.Path));
        return staying.Count > 0 ? staying : allowed.FindAll(target => !watchdog.IsThereAtRest(target.Path));
    }

    Touchable Choose(List<Touchable> targets, Watchdog watchdog, bool isCovered)
    {
        if (targets.Count == 0 || random.NextDouble() < AnywhereShare)
            return Anywhere();
        if (watchdog.Idle > SearchAfter)
            return targets.MinBy(target => pressedAt.GetValueOrDefault(target.Path));
        if (Favoured.Length > 0 && random.NextDouble() < FavouredShare)
        {
            if (targets.FindAll(target => IsAmong(target.Path, Favoured)) is [_, ..] favoured)
                return favoured[random.Next(favoured.Count)];
            // With no window open they are only disabled for now: wait instead of pressing the menus.
            if (!isCovered)
                return null;
            if (random.NextDouble() < BackShare && waysBack.Best(targets) is { } way)
                return way;
        }
        return targets[random.Next(targets.Count)];
    }

    /// <summary>A random point, for games that poll the pointer. Null where the touch would press a control.</summary>
    Touchable Anywhere()
    {
        var at = Place();
        return Dispatch.FindHandler(HitTest.At(at), UiEvent.Down) is null ? new Touchable("", at, true) : null;
    }

    IEnumerable Touch(Touchable target)
    {
        if (target.Drags && random.NextDouble() < DragShare)
            return WalkHand.Drag(target.At, (Place() - target.At) * random.NextSingle());
        return WalkHand.Press(target.At, random.NextDouble() < HoldShare ? LongestHold * random.NextSingle() : 0);
    }

    Vector2 Place() => new(Screen.Width * random.NextSingle(), Screen.Height * random.NextSingle());
}
