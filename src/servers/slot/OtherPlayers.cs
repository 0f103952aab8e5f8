using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace Servers.Slot;

/// <summary>Simulated players: their bets feed the grand jackpot, and now and then one of them wins.</summary>
public sealed class OtherPlayers
{
    const long JackpotStart = 880_000_000, JackpotPerSecond = 1_370, JackpotSeconds = 24 * 3600;
    const int FirstUserId = 800_001, Faces = 8;
    const sbyte BigWinNews = 3;

    static readonly string[] names =
        ["Ayu", "Bima", "Chen", "Dewi", "Eko", "Farah", "Gus", "Hana", "Ivy", "Joko", "Lin", "Maya", "Nico", "Putri"];
    static readonly string[] nameEndings = ["", "88", "_K", "777", "Star", "21", "_W", "Ace", "99"];
    static readonly int[] games = [76, 77, 80, 81, 87, 89, 93];

    /// <summary>The bulletin's text in each language: two lines, with the amount in the second.</summary>
    static readonly string[] texts =
    [
        "刚刚中了大奖！!@赢得 ^&*{0}^&* 金币",
        "hit a big win!!@Won ^&*{0}^&* coins",
        "menang besar!!@Dapat ^&*{0}^&* koin",
    ];

    /// <summary>A random source of its own: it is drawn from on a timer, which must not change the player's seeded boards.</summary>
    readonly Random random = new();

    /// <summary>The grand jackpot. It grows all day and starts again at midnight, as if somebody had won it.</summary>
    public static long Jackpot() => JackpotStart + DateTimeOffset.UtcNow.ToUnixTimeSeconds() % JackpotSeconds * JackpotPerSecond;

    /// <summary>The same number always gives the same player.</summary>
    public static (int UserId, int ShowId, string Name) Person(int number) =>
        (FirstUserId + number, 1 + number % Faces, names[number % names.Length] + nameEndings[number / names.Length % nameEndings.Length]);

    public double SecondsToNextWin() => random.Next(45, 120);

    /// <param name="game">The game in which the win happened; null for a random slot.</param>
    public CommBullMsgDef Win(int language, int? game = null)
    {
        var account = Person(random.Next(names.Length));
        var amount = random.Next(500, 40_000) * 2_000L;
        var text = texts[Math.Clamp(language, 0, texts.Length - 1)];
        return new CommBullMsgDef
        {
            cOtherType = BigWinNews,
            iGameID = game ?? games[random.Next(games.Length)],
            iUserID = account.UserId,
            iShowID = account.ShowId,
            szNickName = account.Name,
            szImgUrl = "",
            szBullContent = text.Replace("{0}", Tools.GetMonyString(amount, 1, false)),
        };
    }
}
