/*
 * Helpers for the tests of clips and effects: Actor notes the events that clips raise on its
 * object, and Links turns XML text into clips and controllers and resolves the links in them.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A script that records the events of clips.</summary>
public class Actor : Script
{
    public static readonly List<string> Heard = [];

    [Runtime] public Action<string> React = _ => { };

    /// <summary>
    /// Noted before React runs, so a reaction that changes the clip cannot lose the event that
    /// caused it.
    /// </summary>
    public void AnimationEvent(string text)
    {
        Heard.Add($"{Object.Name}:{text}");
        React(text);
    }

    public void CountEvent(int count) => Heard.Add($"{Object.Name}:{count}");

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

    /// <summary>
    /// A sprite is made up at its first request and kept, so the same link gives the same object.
    /// Any other link gives null.
    /// </summary>
    public object Find(string link)
    {
        const string sprite = "sprite:";
        if (!known.ContainsKey(link) && link.StartsWith(sprite))
        {
            var name = link[sprite.Length..];
            known[link] = new Sprite { Name = name, Texture = new Texture(64, 64) { Name = name }, Width = 20, Height = 10 };
        }
        return known.GetValueOrDefault(link);
    }

    /// <summary>
    /// The full name is needed because the method hides the type of the same name. "test.xml" is
    /// the file name that error messages show.
    /// </summary>
    public static Clip Clip(string xml) => Engine.Clip.Read(NodeXml.Parse(xml, "test.xml"), All);

    public static Controller Controller(string xml) => Engine.Controller.Read(NodeXml.Parse(xml, "test.xml"), All);
}
