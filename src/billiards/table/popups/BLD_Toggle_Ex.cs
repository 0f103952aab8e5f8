namespace Billiards;

/// <summary>A tab with its page. Only the unselected look is a button.</summary>
public class BLD_Toggle_Ex : Script
{
    SceneObject m_goOff, m_goOn, m_goContent;

    protected override void OnCreate()
    {
        m_goOff = Object.Child("BtnNormal");
        m_goOn = Object.Child("BtnHighLight");
    }

    public void SetContent(SceneObject goContent, Action call)
    {
        m_goContent = goContent;
        m_goOff.Get<Button>().Click.Add(call);
    }

    public void SetIsOn(bool bIsOn)
    {
        m_goOff.Active = !bIsOn;
        m_goOn.Active = m_goContent.Active = bIsOn;
    }
}
