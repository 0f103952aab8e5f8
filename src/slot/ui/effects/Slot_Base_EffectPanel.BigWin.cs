using ProjectBase.Game.SCommon.Logic;
using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

public partial class Slot_Base_EffectPanel
{
    sealed record Grade(Action<Slot_Base_Eff_BigWin> Play, S_SoundClip Fanfare, S_SoundClip SkipSound, float RollSeconds, float SkipEnd);

    public enum BigWinReport { Shown = 1, Skipped, Watched }

    const float RollDelay = 0.3f, SkipBegin = 3, LitSeconds = 2.5f;

    static readonly Grade[] grades =
    [
        new(effect => effect.PlayBigWin(), S_SoundClip.slot_base_bigwin, S_SoundClip.slot_base_bigwin_stop, 10, 8),
        new(effect => effect.PlayMegaWin(), S_SoundClip.slot_base_megawin, S_SoundClip.slot_base_megawin_stop, 11, 10),
        new(effect => effect.PlaySuperWin(), S_SoundClip.slot_base_superwin, S_SoundClip.slot_base_superwin_stop, 13, 11),
    ];

    public SceneObject m_objBigWinPar;
    public Slot_Base_Eff_BigWin m_bigWin;
    protected long m_lBigWinNum;
    /// <summary>The grade of the big win: 0 big, 1 mega, 2 super.</summary>
    protected int m_iBigWinType;

    public virtual void InitBigWin()
    {
        m_bigWin = Attach<Slot_Base_Eff_BigWin>("Slot_Base_Eff_BigWin", m_objBigWinPar);
        if (m_bigWin != null)
            m_bigWin.InitEff();
    }

    /// <summary>Plays the celebration for the highest grade that the win reaches, counted in whole multiples of the bet.</summary>
    public virtual void CheckPlayBigWin(long lBigWinNum)
    {
        m_lBigWinNum = lBigWinNum;
        var bet = Player.m_lTotalBet;
        var type = bet > 0 ? Array.FindLastIndex(Table.iBigWinGrade, grade => lBigWinNum / bet >= grade) : -1;
        if (type < 0 || lBigWinNum <= 0)
        {
            CheckPlayBigWinEnd();
            return;
        }
        m_iBigWinType = Math.Min(type, grades.Length - 1);
        PlayBigWin();
    }

    public virtual void PlayBigWin()
    {
        if (m_bigWin == null)
        {
            CheckPlayBigWinEnd();
            return;
        }
        var grade = grades[m_iBigWinType];
        StopAllSounds();
        m_bigWin.SetTextScaleAndPos(m_lBigWinNum);
        Show(true, m_bigWin);
        S_HistoryBigWin.AddHistoryInfo(GameId, m_iBigWinType + 1, m_lBigWinNum);
        PlaySound(grade.Fanfare);
        grade.Play(m_bigWin);
        SetNextDo(PlayBigWinNum, RollDelay);
        Report(BigWinReport.Shown);
    }

    public virtual void PlayBigWinNum()
    {
        var grade = grades[m_iBigWinType];
        Run(LoopNumber(0, m_lBigWinNum, grade.RollSeconds, m_bigWin.m_textBigWinText, PlayBigWinNumEnd, 0, SkipBegin, grade.SkipEnd));
    }

    public virtual void PlayBigWinNumEnd(bool bSkip)
    {
        Report(bSkip ? BigWinReport.Skipped : BigWinReport.Watched);
        if (bSkip)
        {
            Sounds.StopAllEffectSound();
            PlaySound(grades[m_iBigWinType].SkipSound);
        }
        m_bigWin.PlayNumStopLightEff();
        SetNextDo(PlayBigWinEnd, Math.Max(LitSeconds, TotalStandSeconds));
    }

    public virtual void PlayBigWinEnd()
    {
        m_bigWin.CloseBigWin();
        Sounds.StopAllEffectSound();
    }

    public virtual void CheckPlayBigWinEnd() { }

    public static void Report(BigWinReport what) => SlotReport.SendStage((int)S_BEHAVIOR.S_SKIP, (int)what);
}
