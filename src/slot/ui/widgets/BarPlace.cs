namespace Slot_Base;

/// <summary>
/// Moves a part of a widget to a free place on the game's bars, so that it covers nothing in any game. That part is shown whenever
/// this component's object is shown.
/// </summary>
public sealed class BarPlace : Script
{
    /// <summary>The name of an object in one of the bars that marks the place.</summary>
    public string m_strPlace;
    public SceneObject m_objPart;

    protected override void OnCreate()
    {
        // The bars may be hidden now, and the shared ones that the game has replaced still lie among the loaded templates.
        var place = SceneObject.Find("UI_Root").FindBelow(m_strPlace);
        if (place != null)
            m_objPart.SetParent(place, false);
    }

    protected override void OnShow() => m_objPart.Active = true;

    protected override void OnHide()
    {
        if (m_objPart != null)
            m_objPart.Active = false;
    }
}
