using ProjectBase.Common.Global;

namespace ProjectBase.Common;

/// <summary>Too long in the background sends the player to the host's login.</summary>
public partial class BaseScene
{
    protected int m_iBackGroundMaxTime = 900;
    protected float m_fLastEnterBackGroundTime;
    protected bool m_bLastHaveFocus = true;

    public virtual void CallBackEnterBackGround() { }

    /// <summary>The app is back in the foreground within the time limit.</summary>
    public virtual void CallBackEnterForeGround() { }

    public void DoEnterBackGround()
    {
        m_fLastEnterBackGroundTime = Time.Real;
        CallBackEnterBackGround();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused == m_bLastHaveFocus)
            return;
        m_bLastHaveFocus = focused;
        if (!focused)
            DoEnterBackGround();
        else if (Time.Real - m_fLastEnterBackGroundTime > m_iBackGroundMaxTime)
            AppBackCocosManager.QuitGame_ToLogin();
        else
            CallBackEnterForeGround();
    }
}
