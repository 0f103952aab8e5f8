namespace PelmaRosk;

/// <summary>The game's own big, mega and super win: two skeletons and a clip for each. It uses none of the shared one's layers.</summary>
public class YR_Eff_BigWin : Slot_Base_Eff_BigWin
{
    const float OpeningSeconds = 3.3f;

    static readonly int[] amountLengths = [11, 15];
    static readonly float[] amountScales = [1, 0.8f, 0.6f];

    public Skeleton m_spinBigWinH, m_spinBigWinQ;

    /// <summary>The clip of the present kind of win.</summary>
    string clip;

    public override void InitEff()
    {
        m_textBigWinText.Text = "0";
        Object.Active = false;
    }

    public override void PlayBigWin() => Play("YR_anim_Bigwin", "bigwin");
    public override void PlayMegaWin() => Play("YR_anim_Megawin", "megawin");
    public override void PlaySuperWin() => Play("YR_anim_Supwin", "superwin");
    public override void PlayNumStopLightEff() => Object.Get<StateMachine>().Play($"{clip}_numburst");
    public override void SetTextScaleAndPos(long lBigWinNum) =>
        YR_GlobalParams.SetFontSize(lBigWinNum, m_textBigWinText, amountLengths, amountScales);

    public override void StopRigmo()
    {
        SlotUi.ResetPose(m_spinBigWinH);
        SlotUi.ResetPose(m_spinBigWinQ);
    }

    void Play([ContentName("clip")] string widgetClip, [ContentName("animation")] string opening)
    {
        clip = widgetClip;
        Object.Get<StateMachine>().Play(widgetClip);
        foreach (var layer in (Skeleton[])[m_spinBigWinH, m_spinBigWinQ])
        {
            layer.Set(opening);
            layer.Queue($"{opening}_loop", true, OpeningSeconds);
        }
    }
}
