namespace MobrixCommon.MsgIntercept.Interface;

/// <summary>Hands the messages of one dispatcher key to those who play on them.</summary>
public interface IHandleMsgDispatcher
{
    void HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen);
    void HandleInteralMsgDispatcher(string sMsg, object content);
    string GetKey();
}
