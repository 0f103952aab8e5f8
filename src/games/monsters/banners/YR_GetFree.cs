namespace PelmaRosk;

/// <summary>Announces free games. The board is replaced behind it, and Leo leaps across the screen while it leaves.</summary>
public class YR_GetFree : KxAnimator
{
    const string Appear = "YR_anim_GetFree_appear", Disappear = "YR_anim_GetFree_disappear";
    const float StaySeconds = 4, DimmedMusic = 0.6f, LeoScale = 450, LeoHolderY = -240;

    /// <summary>
    /// The times of the steps: the first two in seconds from the beginning of the entrance, the others from that of the exit.
    /// </summary>
    const float NewBoardTime = 0.5f, LeoInTime = 0.2f, FreeLookTime = 2, LeoOutTime = 3.99f, CloseTime = 4.1f;

    static readonly Vector3 leoPlace = new(-40, -107, -345), leoAngles = new(-2, -180, 0);

    public Button m_btnGetFree;
    public StateMachine m_animGetFree;
    public Text m_textNum;
    public Skeleton m_SGShuYe;
    public YR_MaterialsCnotroller m_material;

    /// <summary>Leo's figure; null until the quality is first set.</summary>
    SceneObject leo;
    bool m_bIsClick, hasNewBoard;

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(Disappear, nameof(AnimationEvent), CloseTime, null);
        RegisterAnimationEvent(Disappear, nameof(ChangeIconType), FreeLookTime, null);
        RegisterAnimationEvent(Disappear, nameof(ShowLeonModel), LeoInTime, null);
        RegisterAnimationEvent(Disappear, nameof(CloseLeonMode), LeoOutTime, null);
        RegisterAnimationEvent(Appear, nameof(AnimationEvent), NewBoardTime, null);
        m_btnGetFree.Click.Add(OnClickGetFree);
    }

    public void PlayGetFree()
    {
        if (Object.Active)
            return;
        m_bIsClick = false;
        PlaySound(YR_SoundClip.yr_free_open);
        SlotUi.Sounds.DimMusic(DimmedMusic);
        Object.Active = true;
        m_btnGetFree.Enabled = true;
        RigmoTool.GetInstance().PlayRigmo(m_SGShuYe, "cx", false, "loop", true, 0);
        Later(StaySeconds, AutoClose);
    }

    public void SetFreeNum(int iNum) => m_textNum.Text = $"{iNum}";

    /// <summary>A press before the board has been replaced is ignored: the exit would cut off the entrance's event.</summary>
    public void OnClickGetFree()
    {
        if (!hasNewBoard)
            return;
        hasNewBoard = false;
        m_btnGetFree.Enabled = false;
        m_bIsClick = true;
        PlaySound(YR_SoundClip.yr_trans);
        SlotUi.Post(SetIsInGetFree, false);
        m_animGetFree.Play(Disappear, 0, 0);
    }

    public void AutoClose()
    {
        if (Object.Active && !m_bIsClick)
            OnClickGetFree();
    }

    public void ChangeIconType() => SlotUi.Post(SetFreeIcon, true);
    public void ShowLeonModel() => leo.Active = true;
    public void CloseLeonMode() => leo.Active = false;

    public void SetQuality(int iQuality)
    {
        QualityClips.Play(Object.Parent.Get<ClipPlayer>(), "GetFreeNode", iQuality);
        if (leo == null)
        {
            leo = m_material.CreateLeo(m_material.Object, leoPlace, leoAngles, LeoScale);
            leo.Active = false;
        }
        m_material.SetLeoQuality(iQuality);
    }

    public override void AnimationEvent(string parameter)
    {
        if (parameter == Appear)
            ReplaceBoard();
        else if (parameter == Disappear)
            Close();
    }

    void ReplaceBoard()
    {
        hasNewBoard = true;
        Messaging.OpenGate();
        SlotUi.Post(ReturnResIcon);
        SlotUi.Post(TakeNextRound);
    }

    void Close()
    {
        SlotUi.Post(ShowFreeLeo);
        SlotUi.Sounds.DimMusic(1);
        SlotUi.Sounds.PlayBackGroundMusic("yr_free_bgm");
        Object.Active = false;
        m_material.Object.LocalPosition = m_material.Object.LocalPosition with { Y = LeoHolderY };
        SlotUi.Sounds.StopAllEffectSound();
    }
}
