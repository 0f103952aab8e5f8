/*
 * Gives the thunder tests a bet of 100 and the real rule file on top of the generic base, which
 * supplies the player and passes inside messages to Hear.
 */
using Slot_Base;

namespace Thunder.Tests;

/// <summary>The game's data and rules without a scene. It notes the inside messages.</summary>
public abstract class BareThunder : BareGame<Torvax_PlayerNode, Torvax_TableItem, Torvax_GlobalParams>
{
    protected readonly List<string> heard = [];

    protected BareThunder()
    {
        player.iUnitBet = 100;
        player.iBetNum = 1;
        var rules = File.ReadAllText(Path.Combine(Sources.Root, "content/thunder/torvax/torvax_game_rule.txt"));
        Slot_Base_GameRule.GetInstance().LoadRules(rules);
    }

    /// <summary>
    /// Content follows the name directly, so a message with content 2 ends in 2.
    /// </summary>
    protected override void Hear(string message, object content) => heard.Add($"{message}{content}");

    protected static void Run(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            Loop.Step(1 / 60f);
    }
}
