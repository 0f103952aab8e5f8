/*
 * Plays the shark's fight as a chain of timed steps, each started by the end of the one before:
 * rise, bite, struggle, decision and, if the hook does not need it, escape. From the rise to the
 * decision this takes 2 + 0.5 + 5 + 1 = 8.5 seconds. The shark steers the hook by setting its
 * status, which selects how the hook moves in each frame. Since the steps run late, they test
 * pFishHook again, and the escape ends by setting it to null.
 */
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.Scripts.VZ_FishHookStatus;
using static GameLogic.Corvessa.Scripts.VZ_FishStatus;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The jackpot fish. It always takes the hook and fights; it stays on only when the hook needs it.</summary>
public sealed class VZ_FishShark : VZ_FishBase
{
    const float HeadUp = 90;
    const float HeadDown = -90;
    const float LurkDistance = 1.5f;
    const float RiseSeconds = 2;
    const float BiteSeconds = 0.5f;
    const float StruggleSeconds = 5;
    const float DecisionSeconds = 1;
    const float LeapHeight = 6;
    const float DiveDepth = 20;
    const float LowestY = -91;

    SceneObject Hook => pFishHook.Object;

    public override void OnFishNormal()
    {
        pTrack = VZ_FishTrack.GetTrack(VZ_FishTrack.SharkLane);
        Object.LocalPosition = pTrack.vecTarget;
        Object.Turn = HeadUp;
        SetFishStatus(FISH_NORMAL_STATUS);
        Play(nameof(VZ_FishAni.idle), 1, true);
        ScaleX(-1);
        SetDrawOrder(VZ_FishProfiles.Shark);
    }

    public override void OnFishPrey()
    {
        if (pFishHook == null)
            return;
        Move(Object, Hook.LocalPosition - Vector3.UnitY * LurkDistance, RiseSeconds).With(Ease.OutBack).OnEnd(OnFishHookComplete);
        SetFishStatus(FISH_HOOK_STATUS);
        PlaySound("shark_arise");
    }

    void OnFishHookComplete()
    {
        if (pFishHook == null)
            return;
        // The hook's position is read anew, as it may have moved during the rise.
        Move(Object, Hook.LocalPosition, BiteSeconds).OnEnd(OnFishPreyComplete);
        Play(nameof(VZ_FishAni.bite), 1, false);
        PlaySound("shark_bite");
    }

    public override void OnFishPreyComplete()
    {
        if (pFishHook == null)
            return;
        // From here the hook jerks about by itself, with a new random side.
        pFishHook.SetFishHookStatus(SHARK_STRUGGLE_STATUS);
        SetFishStatus(FISH_STRUGGLE_STATUS);
        Play(nameof(VZ_FishAni.struggle), 1, true);
        // On the hook the order is 900 or more instead of the 9 it had while waiting.
        SetDrawOrder(pFishHook.GetSortingOrder(VZ_FishProfiles.Shark));
        // This sound loops until OnFishStruggleComplete stops it.
        Sounds.PlayEffectSound("shark_swim", true);
        Post(VZ_GameDefine.SHARKSTRUGGLE);
        Cancel(OnFishStruggleComplete);
        Later(StruggleSeconds, OnFishStruggleComplete);
    }

    void OnFishStruggleComplete()
    {
        if (pFishHook == null)
            return;
        pFishHook.SetFishHookStatus(SHARK_OUT_WATER_STATUS);
        Sounds.StopEffectSound("shark_swim");
        Cancel(OnFishRunAwayReady);
        Later(DecisionSeconds, OnFishRunAwayReady);
    }

    void OnFishRunAwayReady()
    {
        // The event is posted whether the shark stays or not. The need is above 0 only if a
        // jackpot was won, since JackpotComing raises it just in that case.
        Post(VZ_GameDefine.SHARKSTRUGGLECOMPLETE);
        if (pFishHook != null && !pFishHook.CheckNeedFish(VZ_FishProfiles.Shark))
            OnFishRunAway();
    }

    /// <summary>Leaps, turns over and dives, dragging the hook along.</summary>
    public override void OnFishRunAway()
    {
        if (pFishHook == null)
            return;
        // This status comes first because it ends the reeling; otherwise the frame updates would
        // move the hook against the tweens below.
        pFishHook.SetFishHookStatus(SHARK_RUN_AWAY_STATUS);
        MoveHook(Hook.LocalPosition.Y + LeapHeight, 0.2f, OnFishReadyRunAwayComplete);
        Tween.Turn(Hook, 0, 0.1f).With(Ease.Linear);
        Tween.Stop(Object);
        Tween.Turn(Object, HeadDown, 0.3f).With(Ease.Linear);
        PlaySound("shark_escape");
    }

    void OnFishReadyRunAwayComplete()
    {
        // From -54 the dive ends at -74; from -72 it would reach -92 and is held at -91.
        if (pFishHook != null)
            MoveHook(Math.Max(LowestY, Hook.LocalPosition.Y - DiveDepth), 0.5f, OnFishRunAwayComplete);
    }

    /// <summary>Lets go: the empty hook snaps back into the picture.</summary>
    void OnFishRunAwayComplete()
    {
        if (pFishHook == null)
            return;
        SetFishStatus(FISH_RUN_AWAY_STATUS);
        Play(nameof(VZ_FishAni.idle), 1, true);
        // The camera kept rising during the escape, so its present height is the goal.
        MoveHook(pFishHook.GetSeabedCamera().Object.LocalPosition.Y, 0.1f, OnFishOutBoardComplete);
    }

    void OnFishOutBoardComplete()
    {
        if (pFishHook == null)
            return;
        // The hook goes back to ordinary reeling before the reference is dropped; after that the
        // null tests stop further steps of this shark.
        pFishHook.SetFishHookStatus(OUT_WATER_STATUS);
        pFishHook = null;
    }

    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_09");

    /// <summary>
    /// The x of 0 also takes out the sideways offset left by the zigzag.
    /// </summary>
    void MoveHook(float y, float seconds, Action then) => Move(Hook, new Vector3(0, y, 0), seconds).OnEnd(then);
}
