using System.Numerics;

namespace Billiards;

/// <summary>The red dot on the spin button, which shows where the tip will strike.</summary>
public class EB_MainUI_Side : Script
{
    const float MAX_RADIUS = 35;

    SceneObject m_tsRedPoint;

    protected override void OnCreate() => m_tsRedPoint = Object.Child("ImgRedPoint");

    protected override void OnFrame()
    {
        var spin = CueMediator.Current.m_ballSideLayer;
        if (spin != null)
            m_tsRedPoint.LocalPosition = new Vector3(spin.StrikePoint * MAX_RADIUS, 0);
    }
}
