namespace MobrixCommon.MsgIntercept.Interface;

/// <summary>Shows a game's state to the player.</summary>
public interface IGameLogicMediator
{
    void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey);
    void HandleInsideMsg(string strMsgType, object msgContent);
    void UpdateFiftyMs();
}
