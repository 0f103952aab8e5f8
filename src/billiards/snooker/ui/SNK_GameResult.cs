using static Billiards.SNK_GameResultServerDef;

namespace Billiards;

public class SNK_GameResultManage : GameResultManage
{
    protected override GameResult AddScreen(SceneObject screen, string name) => TableUi.Attach<SNK_GameResult>(screen, name, Object);
}

/// <summary>Snooker adds each player's score and best break to the result.</summary>
public class SNK_GameResult : GameResult
{
    const float ShowDelay = 2;

    public override MatchOutcome ReadOutcome()
    {
        var result = ReadResult<SNK_GameResultServerDef>(record => record.cIfHaveTips == 1, out var tips);
        return new MatchOutcome(
            result.cWinPos, result.cMaxBallPotComboNum, result.liShowMoneyResult.Max(),
            result.cEndWithFoul == 1, result.cLossType, TextsOf((LossType)result.cLossType), tips);
    }

    public void InvokeShow() => Later(ShowDelay, Show);

    public override void Show()
    {
        base.Show();
        ShowFigures(Object.Child("root/TX/tx_left/combo_snooker"), CueTableItem.OwnSeat);
        ShowFigures(Object.Child("root/TX/tx_right/combo_snooker"), CueTableItem.OtherSeat);
    }

    static void ShowFigures(SceneObject figures, int localSeat)
    {
        if (SNK_GameMainUI.Player(localSeat) is not { } player)
            return;
        figures.Active = true;
        figures.Child("SkorTinggi").GetOrAdd<SNK_AniTotalScore>().ShowTotalScore(player.m_iGameScore);
        figures.Child("combo").GetOrAdd<SNK_AniCombo_Result>().ShowAniScore(player.m_iHighestComboScore);
    }

    static LossTexts? TextsOf(LossType type) => type switch
    {
        LossType.LT_FOUL_ONLY_BLACK => new(Won: 17, Lost: 16, Badge: 0),
        LossType.LT_SURRENDER => new(Won: 12, Lost: 24, Badge: 22),
        LossType.LT_TIME_OUT => new(Won: 13, Lost: 14, Badge: 21),
        _ => null,
    };
}
