using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// One element of a content file: layouts, clips, controllers, skeletons and settings are all trees of these.
/// The packer reads them from XML, the game from packs. A value that does not parse is an error with its place.
/// </summary>
public sealed class Node(string name)
{
    public string Name { get; } = name;
    public string File { get; init; } = "";
    public int Line { get; init; }
    public List<KeyValuePair<string, string>> Attributes { get; } = [];
    public List<Node> Children { get; } = [];

    /// <summary>The attribute's text, or null.</summary>
    public string this[string attribute]
    {
        get
        {
            foreach (var (key, value) in Attributes)
                if (key == attribute)
                    return value;
            return null;
        }
    }

    public string Text(string attribute, string missing = "") => this[attribute] ?? missing;

    public int Int(string attribute, int missing = 0)
    {
        if (this[attribute] is not { } text)
            return missing;
        return int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(attribute, "a whole number");
    }

    public float Float(string attribute, float missing = 0)
    {
        if (this[attribute] is not { } text)
            return missing;
        return Numbers.TryParse(text, out var value) ? value : throw Wrong(attribute, "a number");
    }

    public bool Bool(string attribute, bool missing = false)
    {
        if (this[attribute] is not { } text)
            return missing;
        return bool.TryParse(text, out var value) ? value : throw Wrong(attribute, "true or false");
    }

    public Color Color(string attribute, Color missing)
    {
        if (this[attribute] is not { } text)
            return missing;
        return Engine.Color.TryParse(text, out var value) ? value : throw Wrong(attribute, "a colour such as #FFCC00");
    }

    public T Enum<T>(string attribute, T missing = default) where T : struct, Enum
    {
        if (this[attribute] is not { } text)
            return missing;
        if (System.Enum.TryParse<T>(text, ignoreCase: true, out var value))
            return value;
        throw Wrong(attribute, "one of " + string.Join(", ", System.Enum.GetNames<T>()));
    }

    /// <summary>Numbers separated by commas, blanks or an x as in "200x60".</summary>
    public float[] Floats(string attribute)
    {
        if (this[attribute] is not { } text)
            return [];
        Span<float> values = stackalloc float[64];
        var count = Numbers.Read(text, values);
        if (count >= 0)
            return values[..count].ToArray();
        var many = new float[text.Length / 2 + 1];
        count = Numbers.Read(text, many);
        return count >= 0 ? many[..count] : throw Wrong(attribute, "numbers");
    }

    /// <summary>A single number sets both x and y.</summary>
    public Vector2 Vector2(string attribute, Vector2 missing) => Floats(attribute) switch
    {
        [] => missing,
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw Wrong(attribute, "two numbers"),
    };

    /// <summary>Two numbers leave z at that of <paramref name="missing"/>.</summary>
    public Vector3 Vector3(string attribute, Vector3 missing) => Floats(attribute) switch
    {
        [] => missing,
        [var x, var y] => new Vector3(x, y, missing.Z),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw Wrong(attribute, "three numbers"),
    };

    public ContentException Wrong(string attribute, string expected) =>
        Error($"{Name}: {attribute}=\"{this[attribute]}\" is not {expected}");

    public ContentException Error(string message) => new(File, Line, message);
}

/// <summary>Something in a content file is wrong; the message begins with file and line.</summary>
public sealed class ContentException(string file, int line, string message) : Exception($"{file}({line}): {message}");
