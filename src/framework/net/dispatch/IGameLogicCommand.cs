namespace MobrixCommon.MsgIntercept.Interface;

/// <summary>Holds a game's state and sends its requests. Gets every message before the mediators do.</summary>
public interface IGameLogicCommand
{
    void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey);
    void HandleInsideMsg(string strMsgType, object msgContent);
    void UpdateFiftyMs();
}
