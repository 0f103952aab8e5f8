using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The number of likes on a bulletin. It is random, and higher at the server's busy hours.</summary>
public static class LikeCounter
{
    /// <summary>The stages of counting up: the length of each in seconds, and the fraction of the final number at its end.</summary>
    static readonly (float Seconds, float Share)[] stages = [(1, 0.02f), (1, 0.1f), (1, 0.2f), (1, 0.5f), (1, 0.75f), (1.5f, 1)];

    /// <summary>Counts up from 0 in the text.</summary>
    public static Sequence Start(Text label)
    {
        var likes = GetBullNowTime() switch
        {
            >= 12 and <= 16 => Chance.Int(30000, 60000),
            0 or >= 20 => Chance.Int(5000, 20000),
            _ => Chance.Int(10000, 30000),
        };
        var counter = new Sequence(label.Object);
        var reached = 0L;
        foreach (var (seconds, share) in stages)
        {
            var target = (long)(likes * share);
            counter.Then(Tween.Number(label.Object, reached, target, seconds, number => label.Text = Money(number)).With(Ease.Linear));
            reached = target;
        }
        return counter;
    }

    /// <summary>The present hour on the server's clock.</summary>
    static int GetBullNowTime()
    {
        const int ServerZone = 8;
        var summerTime = Time.Utc.ToLocalTime().IsDaylightSavingTime() ? 1 : 0;
        var hours = ServerZone - summerTime + GlobeData.GetInstance().m_pServerConfig.iServerTimeEquation;
        return Time.Utc.AddHours(hours).AddSeconds((long)Player.iServerTimeStamp - Player.iClintLoginTime).Hour;
    }
}
