/*
 * Racks the balls for eight-ball and translates the match's state into the messages that both
 * players receive. SetUp must come before Start, because the rack order sent there is read back
 * from the poses. After that the base class drives the match: it judges each shot through
 * EightBallState, calls OnJudged, and then either sends the next turn or asks EndingOf and
 * HasLastBanner how and when to finish.
 */
using System.Numerics;
using Billiards;
using static Billiards.EB_FactoryMessage;
using static Billiards.EB_HitServerDef;
using static Billiards.EightBallState;

namespace Servers.Table;

/// <summary>Eight-ball's messages. Its rules are <see cref="EightBallState"/>.</summary>
[Rules(typeof(EightBallComputer), BLD_Define.EightBall)]
public sealed partial class EightBallMatch : CueMatch<EightBallState>
{
    /// <summary>Places in the rack: the middle of the third row, and the two back corners.</summary>
    const int EightsPlace = 4, FirstCorner = 10, SecondCorner = 14;

    /// <summary>Values of the result's loss type.</summary>
    const sbyte LostByEight = 2, LostByTime = 4;

    /// <summary>A whole group and the eight in one run.</summary>
    const int ClearedTable = 8;

    /// <summary>
    /// In the turn message, the bits above the number of potted solids contain the number of stripes potted by the break.
    /// </summary>
    const int StripesShift = 3;

    protected override TableShape Shape => TableShape.EightBall;

    /// <summary>The balls sorted from the apex, row by row. Before the first shot this is the order of the rack.</summary>
    sbyte[] RackOrder =>
        [.. Enumerable.Range(1, Shape.Balls - 1).OrderBy(id => (Poses[id].postion.x, Poses[id].postion.z)).Select(id => (sbyte)id)];

    public override int SetUp()
    {
        int[] rack = [.. Enumerable.Range(1, Shape.Balls - 1).Where(id => id != EB_TableItem.Eight)];
        List<int> order;
        // Shuffles again until the two back corners hold one solid and one stripe. The eight is
        // inserted after the first four shuffled balls, so it takes index 4 and the corners are
        // checked in the finished order.
        do
        {
            Random.Shuffle(rack);
            order = [.. rack[..EightsPlace], EB_TableItem.Eight, .. rack[EightsPlace..]];
        }
        while (EB_TableItem.IsSamllNumBall(order[FirstCorner]) == EB_TableItem.IsSamllNumBall(order[SecondCorner]));
        SetPoses(Rack.ById(Shape, order));
        State = Racked(breaker: Random.Next(2));
        return State.Shooter;
    }

    public override void Start()
    {
        SendBoth(EB_GAME_START_SERVER_MSG, new EB_GameStartServerDef { cBallIndex = RackOrder, liPlayerMoney = [MoneyOf(0), MoneyOf(1)] });
        SendTurnToBoth();
    }

    public override void SendResult(int seat, MatchResult result)
    {
        // Any ending other than a foul or a timeout gives loss type 0, which also clears the foul
        // flag below; a timeout sets that flag too.
        var lossType = result.Ending switch { Ending.Foul => LostByEight, Ending.TimedOut => LostByTime, _ => default };
        Send(seat, EB_GAME_RESULT_SERVER_MSG, new EB_GameResultServerDef
        {
            cIfLeaveTable = (sbyte)result.Seats[seat].Afterwards,
            cMaxBallPotComboNum = [(sbyte)BestRuns[0], (sbyte)BestRuns[1]],
            cWinPos = (sbyte)(result.Winner ?? -1),
            liShowMoneyResult = [.. result.Seats.Select(each => each.Shown)],
            liMoneyResult = [.. result.Seats.Select(each => each.Change)],
            liNewMoney = [.. result.Seats.Select(each => each.Money)],
            cEndWithFoul = Flag(lossType != 0),
            cLossType = lossType,
        });
    }

    /// <summary>
    /// A restricted hand is reported as the break or as a ball behind the line, depending on
    /// IsBreak.
    /// </summary>
    protected override void SendTurn(int seat, bool isResumed) => Send(seat, EB_HIT_SERVER_MSG, new EB_HitServerDef
    {
        cTableNumExtra = (sbyte)State.Shooter,
        cHitState = State.Foul == Foul.TimeOut ? TimedOut : default,
        cWhiteBallState = State.Hand switch { Hand.Nowhere => PlayOn, Hand.Anywhere => InHand, _ => State.IsBreak ? Break : BehindLine },
        cComboNum = (sbyte)State.ShotOfVisit,
        cPlayerOfSmallNumBall = (sbyte)State.SolidsOwner,
        cIfAfterAgainLogin = Flag(isResumed),
        cBallPotComboCount = (sbyte)State.Run,
        cLastShootBreakInfo = State.PottedByBreak is { } potted ? BreakInfo(potted) : default,
    });

    protected override void SendTable(int seat)
    {
        // Null both when there is no ball in hand and when the cue ball is off the table; the
        // message then carries a cleared flag and the position 0, 0.
        var inHandAt = State.Hand == Hand.Nowhere ? null : Poses[0].Place(Shape.PositionStep);
        var table = new EB_GameAgainLoginExtraDef
        {
            cNowShootPlayer = (sbyte)State.Shooter,
            cPlayerOfSmallNumBall = (sbyte)State.SolidsOwner,
            cBallIndex = RackOrder,
            cIfWhiteBallFreeMove = Flag(inHandAt != null),
            cIfFristRealShoot = Flag(State.Hand != Hand.Restricted),
            f2WhiteBallPos = [inHandAt?.X ?? 0, inHandAt?.Y ?? 0],
            iTotalShootCount = Shots,
            f2StickDir = Aim.f2StickDir,
            f2BallSideInfo = Aim.f2BallSideInfo,
            fPowerPercent = Aim.fPowerPercent,
        };
        // The poses have to stay last, since EightBallComputer reads them from the end of the
        // message.
        Send(seat, AG_FactoryMessage.GAME_AGAIN_LOGIN_MSG, [ResumeHead(), table, .. Poses]);
    }

    /// <summary>
    /// Runs before the next turn is entered, so Shooter is still the player whose shot or timeout
    /// was judged.
    /// </summary>
    protected override void OnJudged(EightBallState after) => BestRuns[Shooter] = Math.Max(BestRuns[Shooter], after.LastRun);

    /// <summary>
    /// A run of 8 is the seven balls of a group and the eight; the result is then delayed by the
    /// shot's own seconds plus 2.8.
    /// </summary>
    protected override bool HasLastBanner(EightBallState last) => last.LastRun == ClearedTable;

    /// <summary>
    /// Asked only once there is a winner: if that isn't the player who was at the table, he lost by
    /// his own foul.
    /// </summary>
    protected override Ending EndingOf(EightBallState last) => last.Winner == Shooter ? Ending.Played : Ending.Foul;

    /// <summary>
    /// Two solids and one stripe give WasBreak + 2 + (1 &lt;&lt; 3), that is WasBreak + 10. Seven
    /// solids at most still fit below the shifted stripes, and the eight is counted in neither
    /// group.
    /// </summary>
    static sbyte BreakInfo(uint potted) =>
        (sbyte)(WasBreak + BitOperations.PopCount(potted & Solids) + (BitOperations.PopCount(potted & Stripes) << StripesShift));
}
