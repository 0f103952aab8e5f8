/*
 * Sets up a slot game's data and command for a test and puts back the shared state afterwards. The
 * constructor points the cache at a temporary folder, creates the global game data, registers the
 * link and the command under one main key, and gives the player a bet and money. After that, Post
 * sends inside messages, Receive hands records to the command as bytes, and SendSpin sends a
 * request whose record can be read in Server.Sent. Much of this state is static, so a scene must
 * be disposed before the next one is built.
 */
using MobrixCommon.MsgIntercept;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic;
using ProjectBase.Game.SCommon.Msg;
using Slot_Base;

namespace Slot.Tests;

/// <summary>A slot scene's data and command without panels, on a link that only takes notes.</summary>
sealed class SlotScene : IDisposable
{
    public sealed class Link : QuietLink
    {
        public readonly List<(int Type, WireRecord Record)> Sent = [];
        public bool IsOpen = true;

        /// <summary>
        /// Notes the record even when the link is closed, so Sent shows attempts as well as
        /// successes. The caller tells them apart by the result: the record's size, or -1 after
        /// Close.
        /// </summary>
        public override int SendMsg(WireRecord obj, int iType)
        {
            Sent.Add((iType, obj));
            return IsOpen ? obj.RecordSize : -1;
        }

        public override void Close() => IsOpen = false;
    }

    /// <summary>A game's command, as far as money goes.</summary>
    public sealed class Game : Slot_Active_LogicCommand
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// The key is noted before the base class handles it, so messages that the handling itself
        /// sends come later in Heard.
        /// </summary>
        public override void HandleInsideMsg(string strMsgType, object msgContent)
        {
            Heard.Add(strMsgType);
            base.HandleInsideMsg(strMsgType, msgContent);
        }

        public void Result(long win) => TakeResult(win, 0);
    }

    sealed class Sender : S_GameSendMsg
    {
        public static void Spin() => SendGameReq(0xA011, new CommonMsgDef());
    }

    /// <summary>
    /// Field initialisers run before the constructor's body, so this still reads the path from
    /// before the scene changes it.
    /// </summary>
    readonly string cacheBefore = Tools.GetCacheResPath();

    public SlotScene(long money)
    {
        Loop.End();
        Tools.SetCacheResPath(Folder.Path);
        // The path has to be changed first: values forgotten here are then read anew from the
        // temporary folder.
        Slot_Base_ConfData.GetInstance().Forget();
        Scenes.ActiveName = "slot";
        GDUtil.init<Slot_Active_PlayerNode, Slot_Active_TableItem, Slot_Active_GlobalParams>();
        GDUtil.globalParams.SetGameInfo("10.0.0.1", 5000, "10.0.0.2", 6000);
        DispatcherUtil.RegisterDispatcher(GDUtil.globalParams.m_strMainKey, Server);
        Command = new SceneObject("command").Add<Game>();
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(new BaseHandleMsgDispatcher([], [Command], GDUtil.globalParams.m_strMainKey));

        // The bet with index n costs (n + 1) × 100.
        var info = new BaseInfoBase { iUnitBet = 10, iBetNum = 1, iLineNum = 10, iMaxBetIndex = 9 };
        for (var i = 0; i < info.iBetScopes.Length; i++)
            (info.iBetScopes[i], info.iBetPerReel[i]) = (10 * (i + 1), 1);
        // The base info goes in before the next line, because GetTotalBet multiplies the bet
        // figures: 10 × 1 × 10 = 100 for the first bet.
        Command.SetBaseInfoBase(info);
        (Player.iMoney, Player.m_lTotalBet) = (money, Player.GetTotalBet());
    }

    public TempFolder Folder { get; } = new();
    public Link Server { get; } = new();
    public Game Command { get; }
    public Slot_Active_PlayerNode Player => Command.m_playerNode;

    public void Post(string key, object content = null) => InsideMsgUtil.SendInsideMsg(key, content);
    public void SendSpin() => Sender.Spin();

    /// <summary>
    /// Several records are laid end to end in the order given and arrive as one message, with the
    /// length of them all.
    /// </summary>
    public void Receive(int type, params WireRecord[] records)
    {
        var message = Bytes(records);
        Command.HandleNetMsg(type, message, message.Length, "");
    }

    public static byte[] Bytes(params WireRecord[] records) => [.. records.SelectMany(XConvert.ToByte)];

    public void Dispose()
    {
        DispatcherUtil.DestoryAllDispatcher();
        Loop.End();
        Time.Scale = 1;
        // The old path returns before the folder is disposed, so the cache path doesn't go on
        // naming a folder that is done with.
        Tools.SetCacheResPath(cacheBefore);
        Folder.Dispose();
    }
}
