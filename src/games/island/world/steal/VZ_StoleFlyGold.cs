/*
 * Plays the jump clip, then after JumpTime takes the pieces over from the animator and sends each
 * to the target. The callback runs when the last one lands.
 */
namespace GameLogic.Corvessa;

/// <summary>Loot that jumps out of a hole and then flies, piece by piece, to a target.</summary>
public sealed class VZ_StoleFlyGold : KxAnimator
{
    const float JumpTime = 0.5f, FirstFlightTime = 0.2f, FlightTimeStep = 0.02f;

    SceneObject[] objCoins;
    Vector3 target;
    Action callBack;

    protected override void OnCreate()
    {
        RegisterAnimator();
        objCoins = [.. Object.GetAllBelow<Image>(true).Select(image => image.Object.Parent)];
    }

    public void SetCallBack(Action call) => callBack = call;

    public void Play(Vector3 target)
    {
        this.target = target;
        Play("eff_stole_collectcoin", 0, 0);
        Cancel(Move);
        Later(JumpTime, Move);
    }

    void Move()
    {
        // Otherwise the animator could overwrite the positions that the tweens set.
        animator.Enabled = false;
        for (var i = 0; i < objCoins.Length; i++)
        {
            Tween.Stop(objCoins[i]);
            // Piece 0 takes 0.2 s and piece 9 takes 0.38 s, so the last one in the array lands
            // last.
            var flight = Tween.LocalPosition(objCoins[i], target, FirstFlightTime + FlightTimeStep * i).With(Ease.Linear);
            if (i == objCoins.Length - 1)
                flight.OnEnd(() => callBack?.Invoke());
        }
    }
}
