/*
 * Runs a cast as a state machine over the hook's status. SetFishHookMoveSeabed resets position,
 * speed and camera; IN_WATER_STATUS then starts the sinking tween, whose end posts an event after
 * a short rest. The reeling statuses move the hook frame by frame until LeaveWater clears the
 * counts and reports the end. The camera must be set before a cast is prepared, and the depth
 * chosen before the hook sinks. The school and the shark also write to this state: one raises the
 * needed counts, the other changes the status during its fight.
 */
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.Scripts.VZ_FishHookStatus;

namespace GameLogic.Corvessa.Scripts;

/// <summary>
/// The order matters: SetFishHookStatus turns frame updates on for the range from IN_WATER_STATUS
/// to SHARK_OUT_WATER_STATUS, so a value placed outside it would leave the hook idle.
/// </summary>
public enum VZ_FishHookStatus
{
    NORMAL_STATUS,
    IN_WATER_STATUS,
    OUT_WATER_STATUS,
    SHARK_STRUGGLE_STATUS,
    SHARK_RUN_AWAY_STATUS,
    SHARK_OUT_WATER_STATUS,
}

/// <summary>The hook of the fishing bonus: it sinks and is drawn back with the camera following, and counts which fish may bite.</summary>
public sealed partial class VZ_FishHook : Script
{
    const float SinkSpeed = 30;
    const float RestSeconds = 0.5f;
    const float CameraSinkSpeed = 5;
    const float smoothTime = 0.01f;
    const int OrdersPerKind = 100;

    static readonly Vector3 vecCameraBeginPoint = new(0, -11, -15);
    static readonly Vector3 vecFishHookBeginPoint = new(0, -5.6f, 0);
    static readonly Vector3 vecFishHookEndPoint = new(0, -4.6f, 0);
    static readonly Vector3 vecFishHookNormalPoint = new(0, -62, 0);
    static readonly Vector3 vecFishHookSeabedPoint = new(0, -76, 0);

    readonly Dictionary<int, int> dicNeedFish = [];
    readonly Dictionary<int, int> dicAlreadyFish = [];

    bool m_bUpdate;
    bool bMoveSeabed;
    Vector3 cameraVelocity;
    Camera pSeabedCamera;
    VZ_FishContain pFishContain;
    Particles pFishHookParticle;
    VZ_FishHookStatus pFishHookStatus;

    public bool IsInWater => pFishHookStatus != NORMAL_STATUS;

    Vector3 vecFishHookTargetPoint => bMoveSeabed ? vecFishHookSeabedPoint : vecFishHookNormalPoint;

    float Y => Object.Position.Y;

    SceneObject Eye => pSeabedCamera.Object;

    public void SetSeabedCamera(Camera pSeabedCamera) => this.pSeabedCamera = pSeabedCamera;

    public Camera GetSeabedCamera() => pSeabedCamera;

    public void SetFishContain(VZ_FishContain pFishContain) => this.pFishContain = pFishContain;

    public VZ_FishContain GetFishContain() => pFishContain;

    /// <summary>Prepares a cast; true is the deep one, to the shark.</summary>
    public void SetFishHookMoveSeabed(bool bMoveSeabed)
    {
        this.bMoveSeabed = bMoveSeabed;
        Eye.Position = vecCameraBeginPoint;
        Object.Position = vecFishHookBeginPoint;
        Object.LocalRotation = Quaternion.Identity;
        // Ordinary reeling only adds small steps to the speed, so a value left from an earlier
        // cast would make the hook shoot up at once.
        fMoveSpeed = 0;
        bWithdraw = false;
        cameraVelocity = default;
    }

    public void SetFishHookStatus(VZ_FishHookStatus status)
    {
        pFishHookStatus = status;
        m_bUpdate = status is >= IN_WATER_STATUS and <= SHARK_OUT_WATER_STATUS;
        if (status == IN_WATER_STATUS)
            Sink();
        else if (m_bUpdate)
            direction = 0;
    }

    /// <summary>Adds to the count; the number may be negative.</summary>
    public void SetNeedFish(int iFishType, int iNum) => dicNeedFish[iFishType] = dicNeedFish.GetValueOrDefault(iFishType) + iNum;

    public void SetAlreadyFish(int iFishType, int iNum) => dicAlreadyFish[iFishType] = dicAlreadyFish.GetValueOrDefault(iFishType) + iNum;

    public bool CheckNeedFish(int iFishType) => dicNeedFish.GetValueOrDefault(iFishType) > 0;

    /// <summary>
    /// Looks at entries, not at the sum: a kind whose count has gone back to 0 still counts as a
    /// catch here, and Reel then hauls instead of rising empty.
    /// </summary>
    public bool CheckAlreadyFish() => dicAlreadyFish.Count > 0;

    /// <summary>
    /// With two fish of kind 4 counted this gives 402. The kinds keep separate ranges as long as
    /// fewer than 100 of one kind are counted.
    /// </summary>
    public int GetSortingOrder(int iFishType) => iFishType * OrdersPerKind + dicAlreadyFish.GetValueOrDefault(iFishType);

    public int GetCaughtFish() => dicAlreadyFish.Values.Sum();

    public int GetLeftFish() => dicNeedFish.Values.Sum();

    protected override void OnFrame()
    {
        if (!m_bUpdate)
            return;
        switch (pFishHookStatus)
        {
            case IN_WATER_STATUS:
                FollowDown();
                break;
            case SHARK_RUN_AWAY_STATUS:
                // The shark's tweens move the hook in this state, so only the camera rises, at the
                // speed the hook last had.
                Eye.Position += Vector3.UnitY * Time.Delta * fMoveSpeed;
                break;
            default:
                Reel();
                break;
        }
    }

    void Sink()
    {
        SetBubbles(true);
        Tween.Stop(Object);
        // The tween gets a speed instead of a duration, so the deep cast of 70.4 units takes
        // longer than the normal one of 56.4.
        Tween.LocalPosition(Object, vecFishHookTargetPoint).AtSpeed(SinkSpeed).With(Ease.OutQuad).OnEnd(OnFishHookMoveDownComplete);
    }

    void OnFishHookMoveDownComplete()
    {
        SetBubbles(false);
        Sounds.StopEffectSound("water_in");
        // Cancelling first leaves one pending timer, so the event is not posted twice.
        Cancel(OnFishHookInWaterComplete);
        Later(RestSeconds, OnFishHookInWaterComplete);
    }

    void OnFishHookInWaterComplete() => Post(VZ_GameDefine.FISHHOOKMOVEDOWNCOMPLETE);

    void LeaveWater()
    {
        // The normal status stops the updates, so this runs once per cast. The event goes out
        // last, so a listener finds the counts already cleared.
        SetFishHookStatus(NORMAL_STATUS);
        dicNeedFish.Clear();
        dicAlreadyFish.Clear();
        Post(VZ_GameDefine.TAKINGBACKCOMPLETE);
    }

    void SetBubbles(bool loops)
    {
        if (pFishHookParticle == null)
            pFishHookParticle = TransformUtil.getComponent<Particles>(TakeFromPool("eff_sea_water_01", Object), "paopao");
        pFishHookParticle.Loops = loops;
    }

    void FollowDown()
    {
        if (Eye.Position.Y <= vecFishHookTargetPoint.Y)
            return;
        // The hook starts 5.4 units above the camera, which creeps down until the hook has passed
        // it and then follows closely.
        if (Y < Eye.Position.Y)
            FollowTo(Y);
        else
            Eye.Position -= Vector3.UnitY * CameraSinkSpeed * Time.Delta;
    }

    void FollowUp()
    {
        // The camera stops at its starting height of -11, while the hook goes on up to -4.6.
        if (Eye.Position.Y < vecCameraBeginPoint.Y)
            FollowTo(Math.Min(Y, vecCameraBeginPoint.Y));
    }

    void FollowTo(float y) =>
        Eye.Position = Follow.Smoothly(Eye.Position, Eye.Position with { Y = y }, ref cameraVelocity, smoothTime, Time.Delta);
}
