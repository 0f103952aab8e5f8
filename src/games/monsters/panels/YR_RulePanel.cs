namespace PelmaRosk;

/// <summary>The rules. They share the opening video's download with the tip that is shown on leaving.</summary>
public class YR_RulePanel : OpeningVideoRulePanel
{
    /// <summary>Tells the mediator who has downloaded the video.</summary>
    const int FromRules = 0;

    protected override int UsualSize => 337;

    public override void DownLoadCGSuccess()
    {
        base.DownLoadCGSuccess();
        SlotUi.Post(SucDownLoadCg, FromRules);
    }

    public void ShowPlay() => ShowGroup(m_objDownLoadPlay);
}
