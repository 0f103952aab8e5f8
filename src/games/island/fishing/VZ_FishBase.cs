using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.Scripts.VZ_FishStatus;

namespace GameLogic.Corvessa.Scripts;

public enum VZ_FishStatus
{
    FISH_NORMAL_STATUS,
    FISH_PREY_STATUS,
    FISH_HOOK_STATUS,
    FISH_RUN_AWAY_STATUS,
    FISH_STRUGGLE_STATUS,
    FISH_OUT_WATER_STATUS,
    FISH_OUT_BOARD_STATUS,
}

public enum VZ_FishAni { idle, bite, struggle }

/// <summary>A fish that swims its lane, bites when the rising hook needs its kind, and is carried up. It is drawn facing left.</summary>
public class VZ_FishBase : KxSkeletonAnimation
{
    const float SwimSpeed = 0.5f;
    const float BiteReach = 3;
    const float DartSeconds = 0.2f;
    const float HangSeconds = 0.5f;
    const float WriggleTimeScale = 5;
    const float FleeDistance = 30;
    const float FleeSeconds = 2;

    /// <summary>Above this the hook is too fast for a value label to be read.</summary>
    const float HighestLabelY = -20;

    /// <summary>Where the caught fish hang, in their own space: towards the tail, which is down, and to the sides.</summary>
    static readonly Vector2[] bunch =
    [
        new(0, 0), new(0.5f, 0.85f), new(0.5f, -0.85f), new(1.3f, 0), new(1.2f, 1.5f), new(1.2f, -1.5f), new(2.2f, 0.8f), new(2.2f, -0.8f),
        new(3.1f, 0), new(2.1f, 2.1f), new(2.1f, -2.1f), new(3.1f, 1.5f), new(3.1f, -1.5f), new(4, 0.3f),
    ];

    public VZ_FishHook pFishHook;

    protected int iTrackID = -1;
    protected int iFishType = -1;
    protected long iFishValue = -1;
    protected float fFishScale = 1;
    protected VZ_TrackDef pTrack;

    bool m_bUpdate, isInBunch;
    Vector3 vecPreyBefor;
    VZ_FishStatus pFishStatus;

    public int GetTrackID() => iTrackID;

    public VZ_FishStatus GetFishStatus() => pFishStatus;

    public void SetFishHook(VZ_FishHook pFishHook) => this.pFishHook = pFishHook;

    public void SetFishStatus(VZ_FishStatus pFishStatus)
    {
        this.pFishStatus = pFishStatus;
        m_bUpdate = pFishStatus is FISH_PREY_STATUS or FISH_STRUGGLE_STATUS;
    }

    public virtual bool SetFishInfo(VZ_FishGeneralInfo fishGeneralInfo)
    {
        iTrackID = fishGeneralInfo.iTrackID;
        iFishType = fishGeneralInfo.iFishType;
        iFishValue = fishGeneralInfo.iFishValue;
        fFishScale = fishGeneralInfo.fFishScale;
        OnFishNormal();
        return true;
    }

    public override void ScaleX(float scaleX) => Object.LocalScale = new Vector3(scaleX, 1, 1) * fFishScale;

    public virtual void OnFishNormal()
    {
        pTrack = VZ_FishTrack.GetTrack(iTrackID);
        Object.LocalPosition = pTrack.vecCreate with { X = Chance.Float(pTrack.vecCreate.X, pTrack.vecTarget.X) };
        Object.LocalRotation = Quaternion.Identity;
        SwimAlongLane();
        SetFishStatus(FISH_NORMAL_STATUS);
        Play(nameof(VZ_FishAni.idle), 1, true);
        SetDrawOrder(iFishType);
        if (skeletonAnimation != null)
            Tween.Stop(skeletonAnimation.Object);
        if (isInBunch)
            skeletonAnimation.Object.LocalPosition = default;
        isInBunch = false;
        // A random start, so that the fish don't all move in step.
        if (skeletonAnimation != null)
            skeletonAnimation.Current.Time = Chance.Float(0, skeletonAnimation.Current.Length);
    }

    public virtual void OnFishNormalComplete()
    {
        pTrack = new VZ_TrackDef(pTrack.vecTarget, pTrack.vecCreate);
        SwimAlongLane();
    }

    public virtual void OnFishPrey()
    {
        if (pFishHook == null)
            return;
        var hook = pFishHook.Object.LocalPosition;
        if (hook.Y <= Object.LocalPosition.Y || !pFishHook.CheckNeedFish(iFishType))
            return;
        vecPreyBefor = Object.LocalPosition;
        if (pFishHook.CheckAlreadyFish() && Vector3.Distance(vecPreyBefor, hook) >= BiteReach)
            return;
        // Counted before the fish reaches the hook. Otherwise more fish than were awarded could bite meanwhile.
        pFishHook.SetNeedFish(iFishType, -1);
        Move(Object, hook, DartSeconds).OnEnd(OnFishPreyComplete);
        SetFishStatus(FISH_HOOK_STATUS);
        Face(vecPreyBefor, hook);
        PlaySound("fish_bite");
    }

    public virtual void OnFishPreyComplete()
    {
        // Fish that arrive after the hook has left the water must not count for the next cast.
        if (pFishHook == null || !pFishHook.IsInWater)
            return;
        pFishHook.SetAlreadyFish(iFishType, 1);
        var cameFromLeft = vecPreyBefor.X < Object.LocalPosition.X;
        var headUp = Chance.Int(0, 30) + (cameFromLeft ? 60 : -90);
        Tween.Turn(Object, headUp, HangSeconds).With(Ease.Linear);
        SetFishStatus(FISH_STRUGGLE_STATUS);
        Play(nameof(VZ_FishAni.idle), WriggleTimeScale, true);
        SetDrawOrder(pFishHook.GetSortingOrder(iFishType));
        JoinBunch(pFishHook.GetCaughtFish() - 1);
        if (Object.Position.Y < HighestLabelY)
            Post(VZ_GameDefine.FISHBITECOMPLETE, new object[] { iFishType, Object.Position });
    }

    public virtual void OnFishRunAway()
    {
        var beyond = pTrack.vecCreate.X > 0 ? -FleeDistance : FleeDistance;
        Move(Object, pTrack.vecTarget + new Vector3(beyond, 0, 0), FleeSeconds);
        OnFishOutBoard();
        Play(nameof(VZ_FishAni.idle), 1, true);
    }

    public virtual void OnFishStruggle()
    {
        if (pFishHook != null)
            Object.Position = pFishHook.Object.Position;
    }

    public virtual void OnFishOutBoard()
    {
        pFishHook = null;
        SetFishStatus(FISH_OUT_BOARD_STATUS);
    }

    protected override void OnCreate()
    {
        RegisterSkeletonAnimation();
        RegisterSkeletonAnimationEvent();
    }

    protected override void OnFrame()
    {
        if (m_bUpdate && pFishStatus == FISH_PREY_STATUS)
            OnFishPrey();
    }

    /// <summary>Moves a caught fish after the hook has moved. Earlier in the frame, it would be a frame behind.</summary>
    protected override void OnFrameEnd()
    {
        if (m_bUpdate && pFishStatus == FISH_STRUGGLE_STATUS)
            OnFishStruggle();
    }

    protected void BindSkeleton([ContentName("child")] string child) =>
        skeletonAnimation = TransformUtil.getComponent<Skeleton>(this, child);

    protected void SetDrawOrder(int order)
    {
        if (skeletonAnimation != null)
            skeletonAnimation.Object.GetOrAdd<SortingOrder>().Order = order;
    }

    /// <summary>Moves the object in a straight line at constant speed, and ends any other movement of it.</summary>
    protected static Tween Move(SceneObject moved, Vector3 to, float seconds = 1)
    {
        Tween.Stop(moved);
        return Tween.LocalPosition(moved, to, seconds).With(Ease.Linear);
    }

    /// <summary>All fish stand at the hook; only their pictures spread, so that each is seen.</summary>
    void JoinBunch(int place)
    {
        if (skeletonAnimation == null)
            return;
        isInBunch = true;
        Tween.LocalPosition(skeletonAnimation.Object, new Vector3(bunch[place % bunch.Length], 0), HangSeconds);
    }

    void SwimAlongLane()
    {
        Move(Object, pTrack.vecTarget).AtSpeed(SwimSpeed).OnEnd(OnFishNormalComplete);
        Face(pTrack.vecCreate, pTrack.vecTarget);
    }

    void Face(Vector3 from, Vector3 to) => ScaleX(from.X < to.X ? -1 : 1);
}
