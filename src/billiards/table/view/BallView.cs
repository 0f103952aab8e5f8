using System.Numerics;

namespace Billiards;

/// <summary>A ball's picture with its shadow and glow. Both stay level while the ball turns.</summary>
public partial class BallView : Script
{
    /// <summary>The space between the ball and what lies flat below or above it.</summary>
    public const float Gap = 0.001f;

    /// <summary>A falling ball has faded out completely at this depth.</summary>
    const float DarkDepth = 0.13f;

    static readonly Quaternion g_rotShadow = Quaternion.Identity, g_rotEffLight = Angles.ToRotation(new(90, 0, 0));

    SceneObject m_goShadow, m_effLight;
    RollingBall picture;
    Image shade;

    public bool NeedShowShadow
    {
        get => m_goShadow.Active;
        set => m_goShadow.Active = value;
    }

    static float Radius => PhysicsManager.Instance.BallRadius;

    protected override void OnCreate()
    {
        picture = Object.Get<RollingBall>();
        sorting = Object.GetOrAdd<SortingOrder>();
        m_goShadow = TableLook.Make("8ball_yingzi", "ball_shadow", Object);
        shade = m_goShadow.GetBelow<Image>();
        m_effLight = TableLook.Make("eff_glow", "eff_light", Object);
        m_effLight.Active = false;
    }

    protected override void OnHide() => SetLightEff(false);

    /// <summary>Updates the shadow, after the physics has moved the ball in this frame.</summary>
    protected override void OnFrameEnd()
    {
        if (!NeedShowShadow)
            return;
        m_goShadow.Position = Object.Position - Vector3.UnitY * (Radius - Gap);
        m_goShadow.Rotation = g_rotShadow;
        var fallen = PhysicsManager.Instance.BallHeight - Object.Position.Y;
        SetOpacity(picture, 1 - fallen / DarkDepth);
        SetOpacity(shade, 1 - fallen / Radius);
    }

    /// <summary>Marks the ball as one that may be hit.</summary>
    public void SetLightEff(bool bShow)
    {
        m_effLight.Active = bShow;
        if (!bShow)
            return;
        m_effLight.Position = Object.Position + Vector3.UnitY * (Radius + Gap);
        m_effLight.Rotation = g_rotEffLight;
    }

    static void SetOpacity(Graphic graphic, float opacity) => graphic.Color = graphic.Color with { A = Math.Clamp(opacity, 0, 1) };
}
