namespace GameLogic.Corvessa;

/// <summary>The pages of rules, turned by swiping or by the arrows below them.</summary>
public class VZ_RulePanel : IslandWindow
{
    public SceneObject[] objRules;

    int iRuleIndex;
    Vector2 vecPointerEnter;

    protected override void OnCreate()
    {
        base.OnCreate();
        var listener = UIEventTriggerListener.Get(Object);
        listener.onPointerDown = (_, pointer) => vecPointerEnter = pointer.Position;
        listener.onPointerUp = (_, pointer) => Turn(Math.Sign(vecPointerEnter.X - pointer.Position.X));
    }

    public void NextPage() => Turn(1);

    public void PreviousPage() => Turn(-1);

    public void ShowNewRule()
    {
        iRuleIndex = (iRuleIndex + objRules.Length) % objRules.Length;
        for (var page = 0; page < objRules.Length; page++)
            objRules[page].Active = page == iRuleIndex;
    }

    void Turn(int pages)
    {
        iRuleIndex += pages;
        ShowNewRule();
    }
}
