using System.Numerics;

namespace Game_Logic.Zestorine.Scripts.UI;

/// <summary>A column of sweets, which land with a squash and wobble like jelly.</summary>
public class ZQ_Roller : CascadeRoller
{
    public const float ms_fIconSpace = 94, ms_fIconMinY = -296;

    const float WobbleSeconds = 0.5f, WobbleStrength = 0.2f, Swings = 5;

    protected override float IconSpace => ms_fIconSpace;
    protected override float IconMinY => ms_fIconMinY;

    protected override void OnLand(int height)
    {
        base.OnLand(height);
        var sweet = m_szColIcon[height].Object;
        Tween.Stop(sweet);
        Tween.Number(sweet, 0f, 1f, WobbleSeconds, part => sweet.LocalScale = Wobble(part)).With(Ease.Linear);
    }

    /// <summary>The scale of a sweet after landing: first flat, then by turns tall and flat, less each time.</summary>
    static Vector3 Wobble(float part)
    {
        var squash = WobbleStrength * (1 - part) * MathF.Sin(part * Swings * MathF.PI);
        return new Vector3(1 + squash, 1 - squash, 1);
    }
}
