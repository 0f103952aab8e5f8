namespace Thunder;

/// <summary>A treasure, a stone, the scatter or an orb. It remembers whether its orb has been struck.</summary>
public class Torvax_Icon : CascadeIcon
{
    /// <summary>Whether the god has raised his arm for this orb, and whether his bolt has hit it.</summary>
    bool m_bHoldThunder, m_bPlayedThunder;

    public OrbLook Look { get; private set; }

    public bool GetHoldThunder() => m_bHoldThunder;
    public bool GetPlayedThunder() => m_bPlayedThunder;
    public void SetPlayedHoldThunder(bool bPlayed) => m_bHoldThunder = bPlayed;
    public void SetPlayedThunder(bool bPlayed) => m_bPlayedThunder = bPlayed;

    public override void SetImg(int iIconId, int iMultiple)
    {
        Look = OrbLook.Of(iMultiple);
        if (!TryShow($"torvax_icon_{iIconId}{(iIconId == Orb ? Look?.IconSuffix : "")}"))
            Log.Error($"Error:IconId-{iIconId}");
    }

    public override void SetImgText(int iMultiple)
    {
        base.SetImgText(iMultiple);
        if (Look != null)
            SetTextScaleAndPos();
    }

    public override void ClearInfo()
    {
        base.ClearInfo();
        m_bHoldThunder = m_bPlayedThunder = false;
    }

    void SetTextScaleAndPos()
    {
        m_textImgText.Object.LocalScale = new Vector3(Look.LabelScale);
        m_textImgText.Object.LocalPosition = Look.LabelPlace;
    }
}
