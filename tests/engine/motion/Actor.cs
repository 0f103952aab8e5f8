using System.Numerics;

namespace Engine.Tests;

/// <summary>A script that writes down what clips and skeletons tell it.</summary>
public class Actor : Script
{
    public static readonly List<string> Heard = [];

    [Runtime] public Action<string> React = _ => { };

    public void AnimationEvent(string text)
    {
        Heard.Add($"{Object.Name}:{text}");
        React(text);
    }

    public static string Take()
    {
        var heard = string.Join(" ", Heard);
        Heard.Clear();
        return heard;
    }
}

/// <summary>Content as its author writes it, and links to sprites and clips of any name.</summary>
public class Links : ILinks
{
    public static readonly Links All = new();

    readonly Dictionary<string, object> known = [];

    public object Find(string link) => known.TryGetValue(link, out var found) ? found
        : link.StartsWith("sprite:") ? known[link] = new Sprite { Name = link[7..], Texture = new Texture(64, 64) { Name = link[7..] }, Width = 20, Height = 10 }
        : null;

    public static Clip Clip(string xml) => Engine.Clip.Read(NodeXml.Parse(xml, "test.xml"), All);

    public static Controller Controller(string xml) => Engine.Controller.Read(NodeXml.Parse(xml, "test.xml"), All);
}
