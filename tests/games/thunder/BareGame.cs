/*
 * Sets up the static state that the thunder tests share: the player data, the rules read from the
 * content folder, and this object as receiver of the inside messages. A derived test sets the
 * player's fields, starts something, moves time on with Run and then reads what was heard.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using Slot_Base;
using Tests;

namespace Thunder.Tests;

/// <summary>The game's data and rules without a scene. It notes the inside messages.</summary>
public abstract class BareGame : IHandleMsgDispatcher, IDisposable
{
    protected readonly List<string> heard = [];
    protected readonly Torvax_PlayerNode player;

    protected BareGame()
    {
        // The data must exist before MyPlay can hand out the player.
        GDUtil.init<Torvax_PlayerNode, Torvax_TableItem, Torvax_GlobalParams>();
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(this);
        player = GDUtil.MyPlay<Torvax_PlayerNode>();
        player.iUnitBet = 100;
        player.iBetNum = 1;
        Slot_Base_GameRule.GetInstance().LoadRules(File.ReadAllText(Path.Combine(Sources.Root, "content/thunder/torvax/torvax_game_rule.txt")));
    }

    public void Dispose() => Loop.End();

    void IHandleMsgDispatcher.HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen) { }
    /// <summary>
    /// Name and content are joined without a space, and null content adds nothing.
    /// </summary>
    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string sMsg, object content) => heard.Add($"{sMsg}{content}");
    string IHandleMsgDispatcher.GetKey() => "thunder tests";

    protected static void Run(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            Loop.Step(1 / 60f);
    }
}
