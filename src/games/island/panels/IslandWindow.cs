using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>A panel with a close button. It is in the scene from the start and hides itself until it is opened.</summary>
public abstract class IslandWindow : BasePanel
{
    public Button btnClose;

    protected override void OnCreate() => RegisterButtonClick();

    protected override void OnStart() => ShowUI(false, 0, null);

    public override void OnClick(SceneObject button)
    {
        PlaySound("ui_button_close");
        if (button == btnClose.Object)
            Close();
    }

    protected virtual void Close() => ShowUI(false, 0, null);
}
