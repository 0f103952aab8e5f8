namespace Characters;

/// <summary>Tells a player who is leaving that a newer version has more characters.</summary>
public class WQ_ModelTipPanel : Script
{
    public void ShowPanel(bool bShow) => Object.Active = bShow;

    public void ClickConform() => ClickCancle();

    public void ClickCancle()
    {
        ShowPanel(false);
        SlotUi.Post("exit");
    }
}
