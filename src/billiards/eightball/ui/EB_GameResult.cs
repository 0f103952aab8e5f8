/*
 * Turns the server's eight-ball result into the outcome that the shared result screen works with.
 * The manager attaches the screen, and ReadOutcome reads the record and picks the texts by the way
 * the match was lost.
 */
using static Billiards.EB_GameResultManage;

namespace Billiards;

public class EB_GameResultManage : GameResultManage
{
    public enum LossType { LT_NONE = 0, LT_8_FOUL = 2, LT_TIME_OUT = 4 }

    protected override GameResult AddScreen(SceneObject screen, string name) => TableUi.Attach<EB_GameResult>(screen, name, Object);
}

public class EB_GameResult : GameResult
{
    public override MatchOutcome ReadOutcome()
    {
        var result = ReadResult<EB_GameResultServerDef>(record => record.cIfHaveTips == 1, out var tips);
        // The larger of the two amounts is passed on, whichever seat it belongs to: -500 and 450
        // give 450.
        return new MatchOutcome(
            result.cWinPos, result.cMaxBallPotComboNum, result.liShowMoneyResult.Max(),
            result.cEndWithFoul == 1, result.cLossType, TextsOf((LossType)result.cLossType), tips);
    }

    static LossTexts? TextsOf(LossType type) => type switch
    {
        LossType.LT_8_FOUL => new(Won: 27, Lost: 28, Badge: 30),
        LossType.LT_TIME_OUT => new(Won: 25, Lost: 26, Badge: 29),
        _ => null,
    };
}
