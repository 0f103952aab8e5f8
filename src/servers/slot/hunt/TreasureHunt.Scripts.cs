using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// The hunt's script mode:
/// <code>
/// keys-N            the next paid spin brings so many keys more
/// chests-NAME       the next round: see <see cref="HuntScript"/>
/// skin-prize        from the next entry of the board on, three crowns pay a skin for the spin button
/// next-issue        the calendar jumps to the start of the next first stage
/// stage-end         the calendar jumps past the end of the running stage
/// hunt-soon         the stages are announced as beginning in a few seconds; hunt-over: as past
/// other-activity    the activity whose entrance is a download takes the hunt's place
/// </code>
/// </summary>
public sealed partial class TreasureHunt
{
    const int OtherActivity = 10006, Crown = 3, SkinProp = 1001, SoonSeconds = 8;
    const long IssueSeconds = VokrSymbols.Stages * HuntStage.Seconds;

    readonly Queue<int[]> scriptedRounds = [];
    int scriptedKeys;
    int? propItem;

    /// <summary>False when the script is none of the hunt's.</summary>
    public bool TakeScript(string script, Client? player)
    {
        if (HuntScript.Round(script) is { } round)
            scriptedRounds.Enqueue(round);
        else if (script.Split('-') is ["keys", var digits] && int.TryParse(digits, out var keys))
            scriptedKeys += keys;
        else if (script == "skin-prize")
            propItem = Crown;
        else
            return player != null && RunCalendarScript(script, player);
        return true;
    }

    bool RunCalendarScript(string script, Client player)
    {
        var issueStart = Stage.OfSameIssue()[0].Start;
        switch (script)
        {
            case "next-issue": JumpTo(issueStart + IssueSeconds, player); break;
            case "stage-end": JumpTo(Stage.End, player); break;
            case "hunt-soon": Announce(player, delay: Now - issueStart + SoonSeconds); break;
            case "hunt-over": Announce(player, delay: -IssueSeconds); break;
            case "other-activity":
                activity = OtherActivity;
                Announce(player);
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>A minute beyond that time, as the client's clock may be a little behind.</summary>
    void JumpTo(long time, Client player)
    {
        const int margin = 60;
        state.ClockShift += time + margin - Now;
        Book(new Booking("hunt calendar"));
        Announce(player);
    }

    int[] NextRound(Random random) => scriptedRounds.TryDequeue(out var round) ? round : ChestHaul.Draw(random);
}
