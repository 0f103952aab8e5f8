using System.Numerics;

namespace Game_Logic.Zestorine.Scripts.UI;

/// <summary>A column of sweets, which wobble when they land.</summary>
public class ZQ_Roller : CascadeRoller
{
    public const float ms_fIconSpace = 94, ms_fIconMinY = -296;

    const float WobbleSeconds = 0.5f, WobbleStrength = 0.2f;

    protected override float IconSpace => ms_fIconSpace;
    protected override float IconMinY => ms_fIconMinY;

    protected override void OnLand(int height)
    {
        base.OnLand(height);
        var sweet = m_szColIcon[height].Object;
        // A wobble that began during another one would come to rest at a wrong size.
        Tween.Stop(sweet);
        Tween.ShakeScale(sweet, WobbleSeconds, new Vector3(WobbleStrength));
    }
}
