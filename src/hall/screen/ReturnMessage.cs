using ProjectBase.Common.Global;

namespace Hall;

/// <summary>The message that the player sees when he is back from a game.</summary>
static class ReturnMessage
{
    /// <summary>Null when there is nothing to say.</summary>
    /// <param name="back">Null when the game ended without handing the player back.</param>
    public static string Of(HandedBack back, int game, long money)
    {
        if (back == null)
            return Died(game, money);
        if (back.Record.szBackEventValue is { Length: > 0 } text)
            return WithOwnWords(text, game, money);
        return (AppBackCocosManager.BackEventType)back.Record.iBackEventType switch
        {
            AppBackCocosManager.BackEventType.ET_NO_MONEY => HallTexts.Get("noMoney"),
            AppBackCocosManager.BackEventType.ET_NO_GEM => HallTexts.Get("noGems"),
            _ => null,
        };
    }

    static string Died(int game, long money) => HallTexts.Get("gameDied", HallTexts.Game(game), HallTexts.Money(money));

    /// <summary>Games report errors in a fixed language, so only the code at the end is kept.</summary>
    static string WithOwnWords(string text, int game, long money)
    {
        var code = text.IndexOf("[Err ", StringComparison.Ordinal);
        return code < 0 ? text : $"{Died(game, money)}\n{text[code..]}";
    }
}
