namespace PelmaRosk;

/// <summary>Shows the free games that were added, and flies them to the counter. Its two clips follow each other by themselves.</summary>
public class YR_FreeAdd : KxAnimator
{
    const string Appear = "YR_anim_FreeAgain_appear", Disappear = "YR_anim_FreeAgain_disappear";

    /// <summary>Seconds into each clip at which it reports.</summary>
    const float AppearEvent = 0.01f, DisappearEvent = 0.167f;
    const float FlightSeconds = 0.4f, EndSeconds = 1;

    /// <summary>The flight's x after each quarter of its height.</summary>
    static readonly float[] wayPoints = [-0.8f, 0, 0.25f];

    public Text text_FreeNum;
    public Skeleton m_SGAddUp, m_SGAddDown;
    public SceneObject m_objEffPath, m_objEffPathEnd, m_objEndPos;
    public Curve m_acCurve = Ease.InQuad;

    /// <summary>The start of the flight, relative to the parent, so that it fits a window of any shape.</summary>
    Vector3 m_v3InitPath;

    protected override void OnCreate()
    {
        m_v3InitPath = m_objEffPath.LocalPosition;
        m_objEffPath.Active = m_objEffPathEnd.Active = false;
        RegisterAnimator();
        RegisterAnimationEvent(Disappear, nameof(AnimationEvent), DisappearEvent, Disappear);
        RegisterAnimationEvent(Appear, nameof(AnimationEvent), AppearEvent, Appear);
    }

    public void SetShow(bool show, int count)
    {
        SlotUi.Post(SetFreeLeoAnim, nameof(LeoAnimName.xiaochu02));
        YR_EffectPanel.LoopScatters(IconAnim.pay);
        Object.Active = show;
        if (!show)
            return;
        text_FreeNum.Text = $"+{count}";
        PlaySound(YR_SoundClip.yr_free_numadd);
    }

    public override void AnimationEvent(string clip)
    {
        if (clip == Disappear)
        {
            MoveEff();
            return;
        }
        SlotUi.Restart(m_SGAddUp, "appear");
        SlotUi.Restart(m_SGAddDown, "appear");
    }

    void MoveEff()
    {
        m_objEffPath.LocalPosition = m_v3InitPath;
        m_objEffPath.Active = true;
        var (start, end) = (m_objEffPath.Position, m_objEndPos.Position);
        var quarter = (start.Y - end.Y) / (wayPoints.Length + 1);
        Vector3[] path = [start, .. wayPoints.Select((x, i) => new Vector3(x, start.Y - (i + 1) * quarter, start.Z)), end];
        Tween.Path(m_objEffPath, path, FlightSeconds, curved: true).With(m_acCurve).OnEnd(Arrive);
    }

    void Arrive()
    {
        m_objEffPathEnd.Active = true;
        YR_GameLogicMediator.GetInstance().RefreshFreeTimes();
        Later(EndSeconds, MoveEndCallBack);
    }

    void MoveEndCallBack()
    {
        SlotUi.ResetPose(m_SGAddUp);
        SlotUi.ResetPose(m_SGAddDown);
        m_objEffPath.Active = m_objEffPathEnd.Active = Object.Active = false;
        SlotUi.Post(CheckBigWin, YR_PlayerNode.Current.TakeSpinWin());
    }
}
