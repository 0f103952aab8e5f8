#nullable enable
namespace Billiards;

/// <summary>What the physics tells and asks the game that it serves.</summary>
public interface IPhysicsGame
{
    void CallBack_PhysicOneShootFirstHit(int iFirstHitIndex);

    /// <summary>
    /// Called when a shot is computed. Its replay may still run. Both times are in units of 100 ns: the whole time, and the part spent in
    /// steps.
    /// </summary>
    /// <param name="iFirstHitIndex">0 when the cue ball touched no ball.</param>
    void CallBack_PhysicAllBallStop(int iFirstHitIndex, long liCalculateTicks, long liPureCalculateTicks);

    /// <summary>The ball that the cue first points at; 0 for none.</summary>
    int GetNowPlayerFirstAimBall();

    /// <summary>
    /// Called when the replay has ended. Returns true when the game has handled that, and false to post the inside message.
    /// </summary>
    bool TakeAllBallsStop() => false;

    /// <summary>The same for a ball whose replay has ended in a pocket.</summary>
    bool TakeBallToPocketBottom() => false;

    /// <summary>Snooker: 0 while a red is due, 1 for any colour, 2 to 7 for yellow to black.</summary>
    int NextBallIndex => -1;
}

/// <summary>The developer's panel, while there is one.</summary>
public interface IPhysicsTestPanel
{
    const int ThinnedTrace = 1, DetailedTrace = 2;

    /// <summary>Which paths are drawn after a shot.</summary>
    int TestType { get; }

    void ShowShootInfo(string text);
}
