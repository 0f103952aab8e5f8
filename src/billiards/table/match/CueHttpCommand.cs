/*
 * Passes the raw bytes of a relief reply on as an inside message, which leaves the decoding to its
 * receiver, and logs the text of socket failures.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>Handles the only web reply that a table needs: the one to a request for relief.</summary>
public class CueHttpCommand : IGameLogicCommand
{
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType == HttpMsgType.HANDLE_USER_RELIEF)
            HandleGetRelief(pMsg);
    }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The content test applies to both names, so a failure without a SocketDetailInfo leaves
        // no line in the log.
        if (strMsgType is "socketNotLink" or "socketError" && msgContent is SocketDetailInfo detail)
            Log.Info(detail.errorContent);
    }

    public void UpdateFiftyMs() { }

    static void HandleGetRelief(byte[] pMsg) => InsideMsgUtil.SendInsideMsg(EB_GameDefine.HANDLE_GET_RELIEF, pMsg);
}
