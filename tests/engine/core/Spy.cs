/*
 * Records script hooks as text, so that a test can compare their order with one string.
 */
namespace Engine.Tests;

/// <summary>Writes down its hooks as they come.</summary>
public class Spy : Script
{
    /// <summary>
    /// Shared by all spies, which puts the hooks of several objects in one order. It grows until
    /// Take empties it.
    /// </summary>
    public static readonly List<string> Heard = [];

    public string Tag = "";
    public Spy Friend;
    public List<SceneObject> Places;
    [Runtime] public Action<string> React = _ => { };

    protected override void OnCreate() => Hear("create");
    protected override void OnShow() => Hear("show");
    protected override void OnStart() => Hear("start");
    protected override void OnFrame() => Hear("frame");
    protected override void OnFrameEnd() => Hear("end");
    protected override void OnHide() => Hear("hide");
    protected override void OnDestroy() => Hear("destroy");
    protected override void OnFocus(bool focused) => Hear("focus " + focused);

    void Hear(string hook)
    {
        // The hook is noted before React runs, so hooks that React sets off are listed after the
        // one that caused them.
        Heard.Add(Tag + hook);
        React(hook);
    }

    /// <summary>What was heard since the last time, in one line.</summary>
    public static string Take()
    {
        var heard = string.Join(" ", Heard);
        Heard.Clear();
        return heard;
    }
}
