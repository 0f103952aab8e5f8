namespace Sample;

/// <summary>The scene in which the test scripts are tried: each has a page, since their buttons share one column.</summary>
public class TestBench : Script
{
    const float ButtonWidth = 150, ButtonHeight = 50;

    /// <summary>Its children are the pages.</summary>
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
