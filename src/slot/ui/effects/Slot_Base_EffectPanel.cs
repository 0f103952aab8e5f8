using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// Controls the steps between the end of a spin and the next one. Each step ends in an empty method that games override to continue.
/// They must also call <see cref="CheckNextDo"/> each frame.
/// </summary>
public partial class Slot_Base_EffectPanel : BasePanel
{
    public delegate void LoopNumberCallBack(bool bSkip);

    /// <summary>
    /// The game seconds for which a total that was counted up stands before it may close: one of the player's, at every game speed.
    /// </summary>
    public static float TotalStandSeconds => Time.Scale;

    const float LevelUpSeconds = 10;

    public SceneObject m_objLevelUpPar;
    public Slot_Base_Eff_LevelUp m_levelUp;
    protected Action m_nextDoAction;
    protected float m_fNextDoDelay;

    /// <summary>Sets the next action and replaces a pending one. Without a delay above 0 the action never runs.</summary>
    public void SetNextDo(Action nextDo, float fNextDoDelay)
    {
        m_nextDoAction = nextDo;
        m_fNextDoDelay = fNextDoDelay;
    }

    public void CheckNextDo()
    {
        if (m_fNextDoDelay <= 0)
            return;
        m_fNextDoDelay -= Time.Delta;
        if (m_fNextDoDelay <= 0)
            m_nextDoAction?.Invoke();
    }

    /// <summary>Counts an amount up in a text. Pressing between the two skip times ends the counting at once.</summary>
    public IEnumerator<Wait> LoopNumber(long lFromNum, long lToNum, float fLoopTime, Text textShowNum,
        LoopNumberCallBack loopEndCallBack, float fLoopEndCallBackDelay, float fSkipBegin, float fSkipEnd)
    {
        var isSkipped = false;
        for (var elapsed = 0f; elapsed < fLoopTime;)
        {
            if (elapsed >= fSkipBegin && elapsed < fSkipEnd && PointerInput.IsHeld)
            {
                isSkipped = true;
                textShowNum.Text = Money(lToNum);
                break;
            }
            elapsed += Time.Delta;
            textShowNum.Text = Money(elapsed >= fLoopTime ? lToNum : lFromNum + Rolled(lToNum - lFromNum, elapsed, fLoopTime));
            yield return Wait.Frame;
        }
        if (loopEndCallBack == null)
            yield break;
        if (fLoopEndCallBackDelay > 0)
            yield return Wait.Seconds(fLoopEndCallBackDelay);
        loopEndCallBack(isSkipped);
    }

    public virtual void CheckReqNextSpin()
    {
        var wait = Player.GetReqResultWaitTime();
        if (wait > 0)
            SetNextDo(ReqNextSpin, wait);
        else
            ReqNextSpin();
    }

    public virtual void ReqNextSpin() => Post(AUTOSPIN, NextSpinType());

    public virtual void InitLeveUp()
    {
        m_levelUp = Attach<Slot_Base_Eff_LevelUp>("Slot_Base_Eff_LevelUp", m_objLevelUpPar);
        if (m_levelUp == null)
            return;
        m_levelUp.InitEff();
        m_levelUp.SetClickAction(PlayLevelUpEnd);
    }

    public virtual void CheckPlayLevelUp()
    {
        if (Player.GetLevelUpNum() < 1 || m_levelUp == null)
            CheckPlayLevelUpEnd();
        else
            PlayLevelUp();
    }

    public virtual void PlayLevelUp()
    {
        StopAllSounds();
        Show(true, m_levelUp);
        m_levelUp.PlayLeverUp((int)Player.fNowExp);
        SetNextDo(PlayLevelUpEnd, LevelUpSeconds);
    }

    public virtual void PlayLevelUpEnd()
    {
        if (m_fNextDoDelay > 0)
            SetNextDo(null, 0);
        m_levelUp.ClickBack();
        Sounds.StopAllEffectSound();
    }

    public virtual void CheckPlayLevelUpEnd() { }

    /// <summary>The type of the next spin. For automatic spins, the bet is lowered until the money is enough.</summary>
    public static int NextSpinType()
    {
        if (Player.iFreeTimes >= 1)
            return SpinRequest.Free;
        if (Player.iAutoSpinTimes == 0)
            return SpinRequest.None;
        if (Player.iMoney >= Player.m_lTotalBet)
            return SpinRequest.Paid;
        Post(CHANGEBET, 0);
        if (Player.iMoney >= Player.GetTotalBet())
            return SpinRequest.Paid;
        SpinChecks.ShowShortOfMoney();
        return SpinRequest.None;
    }

    static void StopAllSounds()
    {
        Sounds.StopBackGroundMusic();
        Sounds.StopAllEffectSound();
    }
}
