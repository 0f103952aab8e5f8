namespace Packer;

/// <summary>What bundles need, directly and through others.</summary>
sealed class Dependencies(IReadOnlyDictionary<string, MadeBundle> bundles)
{
    readonly Dictionary<string, string[]> known = [];

    /// <summary>In the order of loading: each after its own dependencies.</summary>
    public string[] Of(string bundle) => Of(bundle, []);

    string[] Of(string bundle, List<string> path)
    {
        if (known.TryGetValue(bundle, out var all))
            return all;
        if (path.Contains(bundle))
            throw new InvalidDataException(
                $"these templates name each other in a ring, so none can be loaded first: {string.Join(", ", path.Append(bundle))}");
        path.Add(bundle);
        all = [.. bundles[bundle].Needs.SelectMany(need => Of(need, path).Append(need)).Distinct()];
        path.RemoveAt(path.Count - 1);
        return known[bundle] = all;
    }
}
