namespace Billiards;

/// <summary>Text numbers for one way to lose: the end tip of the winner and of the loser, and the badge's bubble.</summary>
public readonly record struct LossTexts(int Won, int Lost, int Badge);

/// <summary>What the result screens need of either game's result record.</summary>
/// <param name="WinnerSeat">A server seat; negative without a winner.</param>
/// <param name="Runs">The longest run of pots, by server seat.</param>
/// <param name="Texts">Null for a loss type without texts of its own.</param>
/// <param name="ServerTips">Null when the server sent none.</param>
public sealed record MatchOutcome(
    int WinnerSeat, sbyte[] Runs, long Prize, bool EndsWithFoul, int LossType, LossTexts? Texts, EB_GameResultExTipDef ServerTips)
{
    /// <summary>The server sends this when no text at all is to be shown, not even the game's own.</summary>
    const string NoText = "NULL";

    public bool SelfWins => WinnerSeat >= 0 && WinnerSeat == CueTableItem.Instance.iMyServerTablePos;

    public bool OtherWins => WinnerSeat >= 0 && !SelfWins;

    /// <summary>Why the match ended, shown before the screen; empty for a plain end.</summary>
    public string EndTip => EndsWithFoul ? Choose(ServerTips?.szTipBeforGameResult, SelfWins ? Texts?.Won : Texts?.Lost) : "";

    /// <summary>What the loser's badge explains; may be empty.</summary>
    public string LossTip => Choose(ServerTips?.szTipOnGameResult, Texts?.Badge);

    static string Choose(string serverText, int? gameText)
    {
        if (!string.IsNullOrEmpty(serverText))
            return serverText == NoText ? "" : serverText;
        return gameText > 0 ? AG_GameText.GetText(gameText.Value) : "";
    }
}
