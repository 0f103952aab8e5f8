namespace Slot_Base;

/// <summary>A scroll view in which its user can store a height.</summary>
public class Slot_Base_ScrollRect : ScrollView
{
    public ScrollView m_scrollRect;
    public float m_fPosY;

    protected override void OnStart() => m_scrollRect = this;
}
