using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>A developer's panel that lies in a table's scene. Outside the test profile it removes itself.</summary>
public abstract class TestTool : Script
{
    protected virtual bool IsWanted => AgentProfiles.IsTest();

    protected abstract void SetUp();

    protected sealed override void OnCreate()
    {
        if (IsWanted)
        {
            SetUp();
            return;
        }
        Object.Active = false;
        Object.Destroy();
    }

    /// <summary>Hides a group, which that button then shows and hides in turn.</summary>
    protected static void BindToggle(Button button, SceneObject group)
    {
        group.Active = false;
        button.Click.Add(() => group.Active = !group.Active);
    }
}
