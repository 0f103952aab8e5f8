/*
 * Takes a pocketed ball's view through the tray: straight along -x, round a quarter bend, then
 * along -z to its slot. OutFromPocket puts the ball at rest at a given point, while
 * OutFromPocketAni starts there and lets OnFrame carry it through the sections that rollState
 * tracks. BackOnTable undoes the tray's drawing order and turns the shadow on again.
 */
using System.Numerics;

namespace Billiards;

/// <summary>A pocketed ball rolls out from under the table into the tray.</summary>
public partial class BallView
{
    public enum RollState { RS_X, RS_CORNER, RS_Z }

    const float RadiiPerSecond = 8, QuarterTurn = 90, ClickVolume = 0.1f;

    /// <summary>Drawing orders. The table's picture lies between the two.</summary>
    const int OnTable = 0, UnderTable = -20;

    SortingOrder sorting;
    RollState rollState;
    Vector3 m_ptBpRollingEnd;
    float m_fAngleInCorner;
    bool m_bPlaySoundRollingEnd;

    /// <summary>
    /// Must be set before a roll starts, since the first two sections read the bend from it.
    /// </summary>
    [Runtime]
    public BallTray Tray { get; set; }

    public bool BPRolling { get; set; }

    public void BackOnTable()
    {
        NeedShowShadow = true;
        BPRolling = false;
        sorting.Order = OnTable;
    }

    public void OutFromPocket(in Vector3 ptEnd)
    {
        Object.Active = true;
        NeedShowShadow = BPRolling = m_bPlaySoundRollingEnd = false;
        sorting.Order = UnderTable;
        // The fall may have faded the picture. With the shadow off, OnFrameEnd no longer sets the
        // opacity, so it stays at 1.
        SetOpacity(picture, 1);
        Object.Position = ptEnd;
        Object.Rotation = AnyRotation();
    }

    public void OutFromPocketAni(in Vector3 ptBegin, in Vector3 ptEnd, bool bPlaySound)
    {
        // Comes first because it clears BPRolling and the sound flag, which are set below.
        OutFromPocket(ptBegin);
        BPRolling = true;
        rollState = RollState.RS_X;
        m_fAngleInCorner = 0;
        m_ptBpRollingEnd = ptEnd;
        m_bPlaySoundRollingEnd = bPlaySound;
    }

    /// <summary>
    /// Moves the ball on its way into the tray. What a section leaves of the frame's distance is used in the next section.
    /// </summary>
    protected override void OnFrame()
    {
        if (!BPRolling)
            return;
        var distance = RadiiPerSecond * Radius * Time.Delta;
        if (rollState == RollState.RS_X)
            distance = RollToBend(distance);
        if (rollState == RollState.RS_CORNER)
            distance = RollThroughBend(distance);
        if (rollState == RollState.RS_Z)
            RollToSlot(distance);
    }

    float RollToBend(float distance)
    {
        var left = Object.Position.X - Tray.BendStart.X;
        RollStraight(-Vector3.UnitX * Math.Min(distance, left));
        if (distance >= left)
            rollState = RollState.RS_CORNER;
        // Negative short of the bend, but the state is then still RS_X and OnFrame ignores the
        // result.
        return distance - left;
    }

    float RollThroughBend(float distance)
    {
        // The centre follows an arc of radius 2 * Radius, so the bend is pi radii long and takes
        // about 0.39 seconds at 8 radii per second.
        var degreesPerUnit = 1 / (2 * Radius) / Angles.Degree;
        var left = QuarterTurn - m_fAngleInCorner;
        var step = Math.Min(distance * degreesPerUnit, left);
        Object.RotateAround(Object.Position, BallTray.Outwards(m_fAngleInCorner), step);
        m_fAngleInCorner += step;
        Object.Position = Tray.InBend(m_fAngleInCorner);
        if (step >= left)
            rollState = RollState.RS_Z;
        return distance - step / degreesPerUnit;
    }

    void RollToSlot(float distance)
    {
        var left = Object.Position.Z - m_ptBpRollingEnd.Z;
        RollStraight(-Vector3.UnitZ * Math.Min(distance, left));
        if (distance < left)
            return;
        // The roll changed only z here, so this also sets the slot's exact x and y.
        Object.Position = m_ptBpRollingEnd;
        BPRolling = false;
        if (m_bPlaySoundRollingEnd)
            BLD_SoundManage.PlayEffectSound("sound_ball_3", false, ClickVolume);
    }

    void RollStraight(Vector3 way)
    {
        picture.Roll(way);
        Object.Position += way;
    }

    /// <summary>A random orientation. All are equally likely.</summary>
    static Quaternion AnyRotation()
    {
        var share = Chance.Float();
        var first = Chance.Float(0, MathF.Tau);
        var second = Chance.Float(0, MathF.Tau);
        // The squares of a and b add up to 1, which gives the quaternion length 1: a share of 0.36
        // yields 0.8 and 0.6.
        var a = MathF.Sqrt(1 - share);
        var b = MathF.Sqrt(share);
        return new(a * MathF.Sin(first), a * MathF.Cos(first), b * MathF.Sin(second), b * MathF.Cos(second));
    }
}
