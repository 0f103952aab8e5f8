using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The prize that rises out of an opened chest. An item stays above the chest; a letter flies to its word.</summary>
public class Vokr_BkImg : Script
{
    const float FirstScale = 0.3f, RestScale = 0.7f, BounceScale = 0.9f, LiftScale = 1.1f, SlotScale = 0.4f;
    const float GrowSeconds = 0.1f, BounceSeconds = 0.067f, SettleSeconds = 0.133f;
    const float LiftAt = 0.5f, LiftSeconds = 0.167f, FlyAt = 0.767f, FlySeconds = 0.33f;

    static readonly Vector3 lift = new(0, 3, 0);

    public Image m_img;

    /// <summary>Sparks that follow a flying letter.</summary>
    public SceneObject m_objTrail;

    Tween movement;

    public void PlayBkImgAppear(int iBkIndex, int iImgId)
    {
        m_img.Sprite = PrizeSprite(iImgId);
        m_img.Color = m_img.Color with { A = 0 };
        m_objTrail.Active = false;
        Object.MoveFirst();
        Object.LocalScale = new Vector3(FirstScale);
        movement = new Sequence(Object)
            .Then(ScaleTo(RestScale, GrowSeconds))
            .Together(Tween.Alpha(m_img, 1, GrowSeconds).With(Ease.Linear))
            .Then(ScaleTo(BounceScale, BounceSeconds))
            .Then(ScaleTo(RestScale, SettleSeconds))
            .OnEnd(() => Post(VokrPlayBkImgAppearEnd, iBkIndex));
    }

    public void PlayImgFly(int iBkIndex, Vector3 vFlyEndPos)
    {
        m_objTrail.Active = true;
        Object.MoveLast();
        movement = new Sequence(Object)
            .At(LiftAt, MoveTo(Object.Position + lift, LiftSeconds))
            .Together(ScaleTo(LiftScale, LiftSeconds))
            .At(FlyAt, MoveTo(vFlyEndPos, FlySeconds))
            .Together(ScaleTo(SlotScale, FlySeconds))
            .OnEnd(() => PlayImgFlyEnd(iBkIndex));
    }

    /// <summary>A hidden object's tweens continue, and would report an opened chest to a board that is closed.</summary>
    protected override void OnHide() => movement?.Stop();

    void PlayImgFlyEnd(int chest)
    {
        Object.Active = false;
        Post(VokrPlayBkImgFlyEnd, chest);
    }

    Tween ScaleTo(float scale, float seconds) => Tween.Scale(Object, scale, seconds).With(Ease.Linear);

    Tween MoveTo(Vector3 place, float seconds) => Tween.Position(Object, place, seconds).With(Ease.Linear);
}
