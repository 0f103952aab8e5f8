namespace Slot_Base;

/// <summary>
/// Moves a part of a widget to a place that the game's bars keep for it, so that it hides nothing of any game.
/// The part is shown there as long as this component's own object is.
/// </summary>
public sealed class BarPlace : Script
{
    /// <summary>The name of an object in one of the bars.</summary>
    public string m_strPlace;
    public SceneObject m_objPart;

    protected override void OnCreate()
    {
        var place = SceneObject.Find(m_strPlace);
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
