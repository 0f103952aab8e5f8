namespace Game_Logic.Zestorine.Scripts.Effect;

/// <summary>A bonbon's multiplier, which grows and glows on its flight into the win.</summary>
public class ZQ_Eff_MultipleNum : CascadeNumber
{
    public ClipPlayer m_aniMultipleNum;

    public void PlayMultipleNumFly() => m_aniMultipleNum.Play(nameof(ZQ_AnimState.zq_anim_multiplenum));

    /// <summary>Shows the first frame of the flight animation, standing still.</summary>
    public override void ResetAni()
    {
        PlayMultipleNumFly();
        m_aniMultipleNum.Sample();
        m_aniMultipleNum.Stop();
    }
}
