namespace Engine;

/// <summary>Learns which presses lead out of a game's windows, so that a soak does not spend its time in the shop.</summary>
sealed class WaysBack
{
    /// <summary>For each path, how many more presses it took until the game was uncovered; later experience counts more.</summary>
    readonly Dictionary<string, float> pressesLeft = [];
    readonly List<string> trail = [];

    public void NotePress(string path) => trail.Add(path);

    public void NoteArrival()
    {
        foreach (var path in trail.Distinct())
        {
            var left = trail.Count - 1 - trail.IndexOf(path);
            pressesLeft[path] = (pressesLeft.GetValueOrDefault(path, left) + left) / 2;
        }
        trail.Clear();
    }

    /// <summary>
    /// The target that needs the fewest further presses to uncover the game, among those not tried since it was covered; or null.
    /// </summary>
    public Touchable Best(List<Touchable> targets) =>
        targets.Where(target => !trail.Contains(target.Path)).MinBy(target => pressesLeft.GetValueOrDefault(target.Path, float.MaxValue));
}
