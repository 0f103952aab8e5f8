using MobrixBase.AssetLoad;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Tests;

/// <summary>A game's data without a scene. The test takes the place of command and mediator, and hears the inside messages.</summary>
public abstract class BareGame<TPlayer, TTable, TGlobals> : IHandleMsgDispatcher, IDisposable
    where TPlayer : FactoryPlayerNode, new() where TTable : FactoryTableItem, new() where TGlobals : FactoryGlobalParams, new()
{
    protected readonly TPlayer player;

    protected BareGame()
    {
        GDUtil.init<TPlayer, TTable, TGlobals>();
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(this);
        player = GDUtil.MyPlay<TPlayer>();
    }

    public virtual void Dispose()
    {
        AssetUtil.DestoryAsset();
        Loop.End();
    }

    protected abstract void Hear(string message, object content);

    void IHandleMsgDispatcher.HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen) { }
    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string sMsg, object content) => Hear(sMsg, content);
    string IHandleMsgDispatcher.GetKey() => GetType().Name;
}
