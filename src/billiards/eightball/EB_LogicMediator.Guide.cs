using System.Numerics;

namespace Billiards;

/// <summary>Sets the table up for the steps of the beginner's guide.</summary>
public partial class EB_LogicMediator
{
    const int FirstStep = 1, PowerStep = 3, TurningStep = 4;

    /// <summary>Null unless the guide is due.</summary>
    public EB_GuideLayer m_guideLayer;

    public override bool IsShowingGuide => EB_GuideLayer.IsShowingGuide();

    public override bool TellGuide(string target, string touch, float value) =>
        !IsShowingGuide || m_guideLayer.CallBack_Event(target, touch, value);

    public void ShowByGuideStep(int iStep)
    {
        if (iStep == PowerStep)
            Stick.SetAimDir(Vector3.UnitZ, false, false);
        if (iStep is not (FirstStep or TurningStep))
            return;
        View.ShowGaming3DModel();
        m_gameMainUI.ShowByGuideStep(iStep);
        Physics.ShowByGuideStep(iStep);
        CueBall.SetShowAimLine(true);
        Stick.ShowWaitPlayerShoot();
        Stick.SetAimDir(new(1, 0, 1), false, false);
        if (iStep == TurningStep)
            m_stickTouchLayer.Set3DStick(Stick);
        m_cameraController.PreShowWaitPlayerShoot(CueBall.Object.Position, Stick.Object.Position);
    }

    public void ShowGuideEnd()
    {
        m_gameMainUI.Hide();
        View.HideGaming3DModel();
        Physics.ShowGuideEnd();
    }

    protected override void CallBack_AllBallsStop()
    {
        if (IsShowingGuide)
            m_guideLayer.ShowNextStep();
        else
            base.CallBack_AllBallsStop();
    }
}
