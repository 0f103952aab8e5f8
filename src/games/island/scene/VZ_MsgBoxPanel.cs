namespace GameLogic.Corvessa;

/// <summary>The framework's message box with this game's click sound and places.</summary>
public class VZ_MsgBoxPanel : MsgBoxPanel
{
    protected override Vector3 Alone => new(0, -94, 0);
    protected override Vector3 BesideCancel => new(-147, -94, 0);

    protected override void EndTip() => CallClickCancel();

    protected override void OnCreate()
    {
        foreach (var button in (Button[])[confirmBtn, cancelBtn, closeBtn])
            button.Click.Add(() => IslandUi.PlaySound("ui_button_click"));
        base.OnCreate();
    }
}
