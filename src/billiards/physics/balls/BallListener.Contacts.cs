#nullable enable
using System.Numerics;
using Billiards.Solver;
using static Billiards.EB_LayerManage;

namespace Billiards;

/// <summary>What a ball touches during a step.</summary>
public sealed partial class BallListener : IContactListener
{
    /// <summary>How much the sideways part of a contact adds to its sound, on a ball and on a cushion.</summary>
    internal const float GrazeLoudness = 0.2f, CushionGrazeLoudness = 0.3f;

    const float SlowestCushionHit = 0.0001f;

    /// <summary>A ball at this speed or more is held by the pocket as soon as it reaches the mouth.</summary>
    const float FastPocketEntry = 1;

    readonly record struct OneSimulate_HitInfo(int iHitState, float fVelocity);

    /// <summary>The step's last contact.</summary>
    OneSimulate_HitInfo m_oneSimulate_HitInfo;

    public bool IsHitBoardAfterWhiteBallFirstHit { get; private set; }

    /// <summary>True when the cue ball has touched another ball in this shot.</summary>
    public bool IsWhiteBallHitOther { get; internal set; }

    bool IsRecordingContacts => HitPocketId == NoPocket && PhyManager.IsAfterFirstHit();

    public void OnHitBall(BallListener otherBall, float fRelativeVelocity, float fAjustSoundVelocity)
    {
        if (!IsRecordingContacts)
            return;
        if (ID < otherBall.ID)
        {
            PhyManager.CallBack_HitBall(this, otherBall);
            if (PhyManager.IsLogging)
                Log.Info($"sound test ball {ID}+{otherBall.ID} : {fRelativeVelocity} <--> {fAjustSoundVelocity}");
        }
        // Both balls get the contact, but only one of them records its sound.
        var loudness = CarriesSoundWith(otherBall) ? Math.Min(fRelativeVelocity, fAjustSoundVelocity) : 0;
        m_oneSimulate_HitInfo = new(HitState.OfBall(otherBall.ID), loudness);
        IsWhiteBallHitOther |= ID == 0;
    }

    public void OnHitBoard(float fRelativeVelocity, float fAjustSoundVelocity)
    {
        if (!IsRecordingContacts)
            return;
        IsHitBoardAfterWhiteBallFirstHit |= fRelativeVelocity > SlowestCushionHit && PhyManager.CueBall.IsWhiteBallHitOther;
        if (PhyManager.IsLogging)
            Log.Info($"sound test board {ID} : {fRelativeVelocity} --> {fAjustSoundVelocity}");
        m_oneSimulate_HitInfo = new(HitState.Cushion, Math.Min(fRelativeVelocity, fAjustSoundVelocity));
    }

    public void OnEnterPocket(PocketListener pocket)
    {
        if (!IsOnTable)
            return;
        HitPocketId = pocket.ID;
        Body.Layer = LI_IN_POCKET_BALL;
        Body.IsHeightFrozen = false;
        m_oneSimulate_HitInfo = new(HitState.FirstPocket + pocket.ID, 1);
        if (PhyManager.IsLogging)
            Log.Info($"{ID} OnEnterPocket Pocket Test Info");
    }

    void IContactListener.OnContact(SphereBody other, Vector3 relativeVelocity, Vector3 normal)
    {
        OnHitBall((BallListener)other.Listener, relativeVelocity.Length(), Loudness(relativeVelocity, normal, GrazeLoudness));
    }

    void IContactListener.OnContact(Collider other, Vector3 relativeVelocity, Vector3 normal)
    {
        if (other.Layer == LI_TABLE_BOARD)
            OnHitBoard(relativeVelocity.Length(), Loudness(relativeVelocity, normal, CushionGrazeLoudness));
    }

    void IContactListener.OnOverlap(Collider other)
    {
        if (other.Pocket == null)
            return;
        if (PhyManager.IsLogging)
            Log.Info($"{ID} Pocket Test Info {other.Name}");
        if (other.Layer == LI_TABLE_POCKET)
            OnEnterPocket(other.Pocket);
        if (other.Name == PocketListener.Axis || (other.Layer == LI_TABLE_POCKET && Speed >= FastPocketEntry))
            Body.Layer = LI_IN_POCKET_BALL_2;
        if (other.Name == PocketListener.BackWall || (other.Name == PocketListener.LowerFrontWall && Body.Layer == LI_IN_POCKET_BALL_2))
            m_oneSimulate_HitInfo = new(HitState.PocketWall, Speed);
    }

    /// <summary>
    /// Whether this ball records the sound: the one with the lower id does. Contacts with snooker's black are recorded by the black
    /// itself, because the format has no volume for them.
    /// </summary>
    bool CarriesSoundWith(BallListener other) => ID == TableShape.Black || (ID < other.ID && other.ID != TableShape.Black);

    static float Loudness(Vector3 velocity, Vector3 normal, float grazeShare)
    {
        var headOn = Geometry.Project(velocity, normal);
        return headOn.Length() + grazeShare * (velocity - headOn).Length();
    }
}
