namespace MobrixCommon.MsgIntercept.Interface;

/// <summary>Delivers the messages of one dispatcher key to its commands and mediators.</summary>
public interface IHandleMsgDispatcher
{
    void HandleMsgDispatcher(int iMsgType, byte[] pMsg, int iLen);
    void HandleInteralMsgDispatcher(string sMsg, object content);
    string GetKey();
}
