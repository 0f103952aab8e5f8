namespace Sample;

/// <summary>
/// The scene for trying out the test scripts. Each has a page of its own, because all their buttons are in the same place.
/// </summary>
public class TestBench : Script
{
    const float ButtonWidth = 150, ButtonHeight = 50;

    /// <summary>The parent of the pages.</summary>
    public SceneObject Pages;

    protected override void OnCreate() => SampleScene.UseOwnDataFolder();

    protected override void OnFrame()
    {
        foreach (var (i, page) in Pages.Children.Index())
            if (Overlay.Button(0, i * ButtonHeight, ButtonWidth, ButtonHeight, page.Name))
                Show(page);
    }

    void Show(SceneObject chosen)
    {
        foreach (var page in Pages.Children.ToArray())
            page.Active = page == chosen;
    }
}
