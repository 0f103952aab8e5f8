using System.Numerics;

namespace Billiards;

/// <summary>
/// The spin control: a large cue ball with a marker where the tip will strike.
/// It opens by itself for a moment to show the spin of the opponent's shot.
/// </summary>
public class BallSideLayer : Script
{
    /// <summary>The picture's radius, and the largest share of it at which the tip may strike.</summary>
    const float MAX_RADIUS = 210, MAX_RADIUS_PERCENT = 0.6f;

    /// <summary>The marker is drawn this much further out than the tip strikes.</summary>
    const float SHOW_RADIUS_SCALE = 1.17f;

    /// <summary>Up to this distance from the centre there is no spin.</summary>
    const float DeadZone = 0.05f;

    /// <summary>Seconds that the opponent's marker rests in the centre, travels, and stays.</summary>
    const float m_fTimeBeforeSync = 0.2f, m_fTimeSync = 0.3f, m_fTimeAfterSync = 0.4f;

    /// <summary>The marker's distance from the centre as it was set, also inside the dead zone.</summary>
    public float m_fSideRadiusPercent;

    /// <summary>Degrees, anticlockwise from the right.</summary>
    public float m_fSideAngle;

    SceneObject m_goStickRootNode;
    bool m_bPointerDown, m_bPointerDrag, m_bIsShowByNet;
    float m_fNowSyncTime;

    public float SideRadiusPercent
    {
        get => m_fSideRadiusPercent <= DeadZone ? 0 : m_fSideRadiusPercent;
        set => m_fSideRadiusPercent = value;
    }

    public float SideAngle { get => m_fSideAngle; set => m_fSideAngle = value; }

    /// <summary>Where the tip strikes, on a ball of radius 1.</summary>
    public Vector2 StrikePoint => Direction * SideRadiusPercent;

    Vector2 Direction => new(MathF.Cos(m_fSideAngle * Angles.Degree), MathF.Sin(m_fSideAngle * Angles.Degree));

    protected override void OnCreate()
    {
        TableUi.Listen(Object, EventTrigger_OnDown, EventTrigger_OnDrag, EventTrigger_OnPointerUp);
        Object.Child("BallTouchAera").Add<EB_SideTouch>().m_ballSideLayer = this;
        m_goStickRootNode = Object.Child("StickRoot");
        Hide();
    }

    protected override void OnFrame()
    {
        if (!m_bIsShowByNet)
            return;
        m_fNowSyncTime += Time.Delta;
        PlaceMarker(Math.Clamp((m_fNowSyncTime - m_fTimeBeforeSync) / m_fTimeSync, 0, 1));
        if (m_fNowSyncTime < m_fTimeBeforeSync + m_fTimeSync + m_fTimeAfterSync)
            return;
        m_bIsShowByNet = false;
        Hide();
        CueMediator.Current.CallBack_ShowBallSideOK();
    }

    public void Show()
    {
        m_bIsShowByNet = m_bPointerDown = m_bPointerDrag = false;
        Object.Active = true;
        PlaceMarker();
    }

    public void Hide() => Object.Active = false;

    public void ResetSideInfo()
    {
        m_fSideRadiusPercent = m_fSideAngle = 0;
        PlaceMarker();
    }

    /// <summary>Shows the opponent's spin, and tells the mediator when that is over. False when there is none to show.</summary>
    public bool ShowSyncByNet()
    {
        if (SideRadiusPercent == 0)
            return false;
        m_fNowSyncTime = 0;
        m_bIsShowByNet = true;
        Object.Active = true;
        PlaceMarker(0);
        return true;
    }

    /// <summary>A marker that is dragged into the dead zone snaps to the centre; one that starts there can leave it.</summary>
    public void CallBack_TouchMove(Vector2 deltaPos)
    {
        if (m_bIsShowByNet)
            return;
        var wasOutside = m_fSideRadiusPercent >= DeadZone;
        var point = Direction * MAX_RADIUS * m_fSideRadiusPercent + deltaPos;
        var share = Math.Min(point.Length() / MAX_RADIUS, MAX_RADIUS_PERCENT);
        SetSpin(wasOutside && share < DeadZone ? 0 : share, point);
    }

    /// <param name="pos">In pixels of the screen.</param>
    public void CallBack_Click(Vector2 pos)
    {
        if (m_bIsShowByNet || !m_goStickRootNode.Parent.ToLocal(pos, out var point) || point.Length() > MAX_RADIUS)
            return;
        SetSpin(Math.Clamp(point.Length() / MAX_RADIUS / SHOW_RADIUS_SCALE, DeadZone, MAX_RADIUS_PERCENT), point);
    }

    void SetSpin(float share, Vector2 towards)
    {
        m_fSideRadiusPercent = share;
        m_fSideAngle = MathF.Atan2(towards.Y, towards.X) / Angles.Degree;
        PlaceMarker();
    }

    void PlaceMarker(float partOfWay = 1) =>
        m_goStickRootNode.LocalPosition = new Vector3(StrikePoint * MAX_RADIUS * SHOW_RADIUS_SCALE * partOfWay, 0);

    void EventTrigger_OnDown(UiEventData eventData) => m_bPointerDown = !m_bIsShowByNet;

    void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (!m_bPointerDown)
            return;
        m_bPointerDrag = true;
        CallBack_TouchMove(eventData.MovementIn(Object));
    }

    void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        if (m_bPointerDown && !m_bPointerDrag && !m_bIsShowByNet)
        {
            Hide();
            BLD_SoundManage.PlayBtnSound();
        }
        m_bPointerDown = m_bPointerDrag = false;
    }

    /// <summary>On the picture a tap places the marker; beside it, a tap closes the layer.</summary>
    public class EB_SideTouch : Script
    {
        public BallSideLayer m_ballSideLayer;

        bool m_bTouchSideArea, m_bDrag;

        protected override void OnCreate() =>
            TableUi.Listen(Object, EventTrigger_OnPointerDown, EventTrigger_OnDrag, EventTrigger_OnPointerUp);

        protected override void OnShow() => m_bTouchSideArea = m_bDrag = false;

        void EventTrigger_OnPointerDown(UiEventData eventData)
        {
            m_bTouchSideArea = true;
            m_bDrag = false;
        }

        void EventTrigger_OnDrag(UiEventData eventData)
        {
            if (!m_bTouchSideArea)
                return;
            m_ballSideLayer.CallBack_TouchMove(eventData.MovementIn(m_ballSideLayer.Object));
            m_bDrag = true;
        }

        void EventTrigger_OnPointerUp(UiEventData eventData)
        {
            if (m_bTouchSideArea && !m_bDrag)
                m_ballSideLayer.CallBack_Click(eventData.Position);
            m_bTouchSideArea = m_bDrag = false;
        }
    }
}
