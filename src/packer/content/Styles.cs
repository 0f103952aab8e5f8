using Engine;

namespace Packer;

/// <summary>
/// A group's looks: <c>&lt;style&gt; &lt;palette gold="#FFCC33" /&gt; &lt;title fontSize="40" color="$gold" /&gt; &lt;/style&gt;</c>.
/// Each element but the palette is a class.
/// </summary>
sealed class Styles
{
    readonly Dictionary<string, Node> classes = [];
    readonly Dictionary<string, string> palette = [];

    public Node Class(string name) => classes.GetValueOrDefault(name);

    public string Color(string name) => palette.GetValueOrDefault(name);

    public void Add(Node style)
    {
        foreach (var node in style.Children)
        {
            if (node.Name == "palette")
            {
                foreach (var (name, value) in node.Attributes)
                    if (!palette.TryAdd(name, value))
                        throw node.Error($"'{name}' is already in the palette");
            }
            else if (!classes.TryAdd(node.Name, node))
                throw node.Error($"class '{node.Name}' is already in {classes[node.Name].File}({classes[node.Name].Line})");
        }
    }
}
