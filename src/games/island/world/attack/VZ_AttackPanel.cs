/*
 * Stages an attack on another player's island. ShowUI fills in the victim and opens a target for
 * each building that stands, and SetAttackPosition moves the targets over the buildings.
 * AttackTarget then closes them and fires: PlayFireBomb, OnFireComplete and OnDropComplete follow
 * one another through tween callbacks, and the last posts ATTACKBOOM. AttackResult shows the
 * closing card separately, once the award is stored in Player.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The attack raid: the cannon, a target over each of the victim's buildings, and the bomb between them.</summary>
public sealed class VZ_AttackPanel : BasePanel
{
    /// <summary>
    /// The three phases add up to 0.9 s, the time over which the bomb shrinks and spins.
    /// </summary>
    const float RiseTime = 0.2f, HangTime = 0.5f, DropTime = 0.2f, FlightTime = RiseTime + HangTime + DropTime;
    const float MuzzleX = -5, MuzzleHeight = 348, PeakY = 900;
    const float NearScale = 0.4f, FarScale = 0.2f;

    public Image imageBomb;
    public Skeleton cannonSkeleton;
    public VZ_AttackPlayer attackPlayer;
    public VZ_AttackTarget[] attackTarget;
    public VZ_AttackResult attackResult;

    SceneObject Bomb => imageBomb.Object;

    public VZ_AttackPlayer GetAttackPlayer() => attackPlayer;

    protected override void OnCreate() => SlotUi.Show(false, attackResult);

    protected override void OnStart() => ShowUI(false, 0, null);

    protected override void OnHide() => StopPlayRigmo(cannonSkeleton);

    public override void ShowUI(bool value, int depth, object objEx)
    {
        base.ShowUI(value, depth, objEx);
        // Hiding, or showing without a player, stops here and leaves the victim's details as they
        // were.
        if (!value || objEx is not VZ_PlayerNode player)
            return;
        attackPlayer.SetUserIcon(player.iFriendUserID, player.szFriendImgUrl, player.iFriendShowID);
        attackPlayer.SetNickName(player.szFriendNickName);
        attackPlayer.SetMoney(player.iFriendMoney);
        // The victim's building list needs an entry for every target. Level 0 means nothing stands
        // there, so that target stays closed.
        for (var i = 0; i < attackTarget.Length; i++)
            attackTarget[i].SetAttackTarget(player.iFriendMapBuild[i] > 0, false);
        // The panel may be showing a second victim, so the bomb and card of the last attack are
        // cleared away.
        SlotUi.Show(false, imageBomb, attackResult);
        cannonSkeleton.Set("ani_luoxia");
        cannonSkeleton.Queue("ani_idle", loops: true);
        PlaySound("attack_pre");
    }

    public void SetAttackPosition(Vector3[] vecAttackPos)
    {
        for (var i = 0; i < attackTarget.Length; i++)
        {
            // A point that cannot be projected leaves its target where it was.
            if (!BuildView.ToPanel(vecAttackPos[i], this, out var place))
                continue;
            attackTarget[i].SetTarget(i);
            attackTarget[i].Object.LocalPosition = place;
        }
    }

    public void AttackTarget(int iTarget)
    {
        CloseTargets();
        cannonSkeleton.Set("ani_fashe");
        PlayFireBomb(iTarget);
    }

    public void CloseTargets()
    {
        foreach (var target in attackTarget)
            target.SetAttackTarget(false, true);
    }

    /// <summary>The bomb flies out at the top of the screen, and comes down small and far away.</summary>
    public void PlayFireBomb(int iTarget)
    {
        Bomb.Active = true;
        // The muzzle is reckoned from the cannon's own height, so the shot still fits if the
        // layout moves the cannon.
        SlotUi.Place(Bomb, new Vector2(MuzzleX, cannonSkeleton.Object.LocalPosition.Y + MuzzleHeight), NearScale);
        Tween.Stop(Bomb);
        // The bomb leaves the screen right above the target, so the later drop is a straight
        // vertical fall.
        var peak = new Vector3(PlaceOf(iTarget).X, PeakY, 0);
        Tween.LocalPosition(Bomb, peak, RiseTime).With(Ease.Linear).OnEnd(() => OnFireComplete(iTarget));
        Tween.Scale(Bomb, FarScale, FlightTime).With(Ease.Linear);
        Tween.Spin(Bomb, Chance.Int(360, 720), FlightTime).With(Ease.Linear);
        PlaySound("attack_shoot");
    }

    /// <summary>
    /// The hang is a delay before the drop. Shrinking and spinning run on meanwhile, as they are
    /// tweens of their own.
    /// </summary>
    public void OnFireComplete(int iTarget) =>
        Tween.LocalPosition(Bomb, PlaceOf(iTarget), DropTime).With(Ease.Linear).After(HangTime).OnEnd(() => OnDropComplete(iTarget));

    public void OnDropComplete(int iTarget)
    {
        Bomb.Active = false;
        Post(VZ_GameDefine.ATTACKBOOM, iTarget);
    }

    public void AttackResult()
    {
        attackResult.SetContent(Player.szFriendNickName, Player.iAttackAwardMoney);
        SlotUi.Show(true, attackResult);
        PlaySound("ui_end");
    }

    Vector3 PlaceOf(int target) => attackTarget[target].Object.LocalPosition;
}
