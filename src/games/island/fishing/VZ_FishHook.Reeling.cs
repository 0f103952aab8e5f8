using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.Scripts.VZ_FishHookStatus;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The way up. Speeds are units a second; they change by fixed amounts in each frame.</summary>
public sealed partial class VZ_FishHook
{
    const float fMaxMoveSpeed = 30;
    const float fMinMoveSpeed = 10;
    const float panSpeed = 1;
    const float spinSpeed = 4;
    const float amplitude = 2;

    const float ZigzagEdge = 2.5f;
    const float FirstZigzag = 1.5f;
    const float ShortestSwing = 0.5f;

    /// <summary>The catch is yanked out from these heights on; 5 units further up the pull doubles.</summary>
    const float FishYankY = -25, SharkYankY = -55;
    const float YankRamp = 5;

    /// <summary>The shark holds the hook between this height and the seabed point.</summary>
    const float StruggleTopY = -70;

    float fMoveSpeed = fMaxMoveSpeed;
    bool bWithdraw;

    /// <summary>The sideways drift: -1 left, 1 right, 0 none.</summary>
    int direction;

    /// <summary>The x at which the drift turns.</summary>
    float targetPoint;

    float X => Object.Position.X;

    bool HasPassedTurn => direction * (X - targetPoint) > 0;

    /// <summary>Adds to the speed.</summary>
    public void SetMoveSpeed(float speed) => fMoveSpeed += speed;

    void Reel()
    {
        SetFishHookTranslateAndRotate();
        FollowUp();
        if (pFishHookStatus == SHARK_STRUGGLE_STATUS)
            Struggle();
        else if (Y > vecFishHookEndPoint.Y)
            LeaveWater();
        else if (pFishHookStatus == SHARK_OUT_WATER_STATUS)
            HaulShark();
        else if (CheckAlreadyFish())
            HaulFish();
        else
            RiseEmpty();
    }

    void SetFishHookTranslateAndRotate()
    {
        Object.Position += new Vector3(direction * panSpeed * amplitude, fMoveSpeed, 0) * Time.Delta;
        Object.Turn += direction * spinSpeed * amplitude * Time.Delta;
    }

    void RiseEmpty()
    {
        if (Y < vecFishHookNormalPoint.Y)
            SetMoveSpeed(fMoveSpeed > 2 ? 0.01f : 0.04f);
        else if (fMoveSpeed < fMinMoveSpeed)
            SetMoveSpeed(Y < -60 ? 0.1f : 0.02f);
    }

    void HaulFish()
    {
        if (fMoveSpeed < fMinMoveSpeed)
            SetMoveSpeed(0.02f);
        else
            SpeedUp(FishYankY, GetLeftFish() == 0 ? 0.02f : 0);
        Zigzag();
    }

    void HaulShark()
    {
        Zigzag();
        SpeedUp(SharkYankY, 0.04f);
    }

    void SpeedUp(float yankY, float gainBelow)
    {
        if (fMoveSpeed >= fMaxMoveSpeed)
            return;
        if (Y > yankY + YankRamp)
        {
            SetMoveSpeed(2);
        }
        else if (Y > yankY)
        {
            SetMoveSpeed(1);
            PlayWithdrawOnce();
        }
        else
        {
            SetMoveSpeed(gainBelow);
        }
    }

    void PlayWithdrawOnce()
    {
        if (!bWithdraw)
            PlaySound("fishing_withdraw");
        bWithdraw = true;
    }

    void Zigzag()
    {
        if (direction == 0)
        {
            direction = RandomSide();
            targetPoint = direction * Chance.Float(FirstZigzag, ZigzagEdge);
        }
        else if (HasPassedTurn)
        {
            direction = -direction;
            targetPoint = Chance.Float(X + direction * ShortestSwing, direction * ZigzagEdge);
        }
    }

    /// <summary>Short jerks from side to side, each with a new speed up or down.</summary>
    void Struggle()
    {
        if (direction != 0 && !HasPassedTurn)
            return;
        var from = direction == 0 ? 0 : X;
        direction = direction == 0 ? RandomSide() : -direction;
        targetPoint = from + direction * Chance.Float(0, ShortestSwing);
        if (Y > StruggleTopY)
            fMoveSpeed = -1.5f;
        else if (Y < vecFishHookSeabedPoint.Y)
            fMoveSpeed = 2;
        else
            fMoveSpeed = Chance.Float(-1, 2);
    }

    static int RandomSide() => Chance.Int(0, 2) == 0 ? -1 : 1;
}
