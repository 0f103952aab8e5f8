/*
 * Multiplies the scale on a press and undoes it on release, with m_bAllowClick true only while
 * nothing is enlarged, so a second press or a stray release changes nothing.
 */
namespace Slot_Base;

/// <summary>Enlarges its object and the listed ones while the object is pressed.</summary>
public class Slot_Base_ClickScale : Script, IUiHandler
{
    /// <summary>
    /// A press multiplies by 1 / 0.9, about 1.111, and the release by 0.9, which restores the
    /// former scale.
    /// </summary>
    const float Released = 0.9f;

    public SceneObject[] m_szChild = [];
    protected bool m_bAllowClick = true;

    public bool Handles(UiEvent kind) => kind is UiEvent.Down or UiEvent.Up;

    public void OnEvent(UiEvent kind, UiEventData data)
    {
        if (kind == UiEvent.Down)
            OnPointerDown();
        else if (kind == UiEvent.Up)
            OnPointerUp();
    }

    public virtual void OnPointerDown()
    {
        if (!m_bAllowClick)
            return;
        m_bAllowClick = false;
        ScaleBy(1 / Released);
    }

    public virtual void OnPointerUp()
    {
        if (m_bAllowClick)
            return;
        m_bAllowClick = true;
        ScaleBy(Released);
    }

    /// <summary>
    /// Undoes a press still held at hiding; otherwise the object could come back enlarged.
    /// </summary>
    protected override void OnHide() => OnPointerUp();

    void ScaleBy(float factor)
    {
        Object.LocalScale *= factor;
        foreach (var child in m_szChild)
            child.LocalScale *= factor;
    }
}
