using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The celebration of a big, mega or super win. Of its two sets of layers it keeps the one for the screen it starts on.</summary>
public class Slot_Base_Eff_BigWin : Script
{
    const int Portrait = 0, Landscape = 1;
    const float OpeningSeconds = 3.3f;

    /// <summary>By the type of screen, then by the length of the amount: up to 13 characters, up to 15, more.</summary>
    static readonly (float Scale, Vector2 At)[][] amountLooks =
    [
        [(0.48f, new(0, -28)), (0.4f, new(0, -32)), (0.32f, new(0, -36))],
        [(0.5f, new(-8, -113)), (0.43f, new(-8, -118)), (0.32f, new(-8, -122))],
    ];

    public Skeleton m_spiBigWin_H, m_spiWaterLight_H, m_spiNumStopLight_H;
    public Text m_textBigWinText_H;
    public Skeleton m_spiBigWin_V, m_spiWaterLight_V, m_spiNumStopLight_V;
    public Text m_textBigWinText_V;
    public Skeleton m_spiBigWin, m_spiWaterLight, m_spiNumStopLight;
    public Text m_textBigWinText;
    /// <summary>
    /// Particles that join in: the first from a big win on, the second from mega on, the third for super alone. Optional.
    /// </summary>
    public SceneObject[] m_objShowers = [];
    /// <summary>What stands behind it, one for each grade. Optional.</summary>
    public SceneObject[] m_objSkies = [];
    protected int m_iScreenType;

    public virtual void InitEff()
    {
        var wide = Screen.Width >= Screen.Height;
        m_iScreenType = wide ? Landscape : Portrait;
        Show(false, this, m_spiNumStopLight_H, m_spiNumStopLight_V);
        Show(wide, m_spiBigWin_H, m_spiWaterLight_H, m_textBigWinText_H);
        Show(!wide, m_spiBigWin_V, m_spiWaterLight_V, m_textBigWinText_V);
        m_spiBigWin = wide ? m_spiBigWin_H : m_spiBigWin_V;
        m_spiWaterLight = wide ? m_spiWaterLight_H : m_spiWaterLight_V;
        m_spiNumStopLight = wide ? m_spiNumStopLight_H : m_spiNumStopLight_V;
        m_textBigWinText = wide ? m_textBigWinText_H : m_textBigWinText_V;
        m_textBigWinText.Text = "";
        UseLanguageSkin(m_spiBigWin);
    }

    public virtual void PlayBigWin() => PlayGrade(0, "bigwin", "bigwin_loop");

    public virtual void PlayMegaWin() => PlayGrade(1, "megawin", "megawin_loop");

    public virtual void PlaySuperWin() => PlayGrade(2, "superwin", "superwin_loop");

    public virtual void PlayNumStopLightEff() => Restart(m_spiNumStopLight, "animation");

    public virtual void SetTextScaleAndPos(long lBigWinNum)
    {
        var (scale, at) = amountLooks[m_iScreenType][Money(lBigWinNum).Length switch { <= 13 => 0, <= 15 => 1, _ => 2 }];
        Place(m_textBigWinText.Object, at, scale);
    }

    public virtual void CloseBigWin()
    {
        StopRigmo();
        m_textBigWinText.Text = "";
        Show(false, m_spiNumStopLight, this);
    }

    public virtual void StopRigmo()
    {
        ResetPose(m_spiBigWin);
        ResetPose(m_spiWaterLight);
        ResetPose(m_spiNumStopLight);
    }

    void PlayGrade(int grade, [ContentName("animation")] string opening, [ContentName("animation")] string loop)
    {
        foreach (var layer in new[] { m_spiBigWin, m_spiWaterLight })
            layer.PlayThenLoop(opening, loop, OpeningSeconds);
        for (var i = 0; i < m_objShowers.Length; i++)
            m_objShowers[i].Active = i <= grade;
        for (var i = 0; i < m_objSkies.Length; i++)
            m_objSkies[i].Active = i == grade;
    }
}
