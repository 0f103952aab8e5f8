using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Common.Purchase;

namespace Slot_Base;

/// <summary>A slot scene's web connection: purchases, and the addresses of players' pictures, asked once for each player.</summary>
public class Slot_Base_GameHttpLogicCommand : InAppPurchasesLogic
{
    /// <summary>
    /// The icons that wait for the picture URL of each user. They stay here after a failed request, so that it is not repeated.
    /// </summary>
    public readonly Dictionary<int, List<UIUserIcon>> dicUserIcon = [];

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "getUserUrl")
            DoGetUserUrl((object[])msgContent);
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (iMsgType == HttpMsgType.HANDLE_GET_USER_URL)
            HandleGetUserUrl(pMsg);
        else
            base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
    }

    /// <param name="parmms">The icon and the user's id.</param>
    public void DoGetUserUrl(object[] parmms)
    {
        var icon = (UIUserIcon)parmms[0];
        var user = (int)parmms[1];
        if (dicUserIcon.TryAdd(user, [icon]))
            BaseHttpSendMsg.SendGetUserURLReq(user);
        else
            dicUserIcon[user].Add(icon);
    }

    public void HandleGetUserUrl(byte[] pMsg)
    {
        if (!new WebReply(pMsg).TryNext(out GetUserURLResDef reply) || !dicUserIcon.Remove(reply.iUserID, out var icons))
            return;
        UIUserIcon.SetUserIcon(reply.iUserID, reply.szUrl);
        foreach (var icon in icons.Where(icon => icon != null && icon.Enabled && icon.Object.ActiveInTree))
            icon.SetUserIcon(reply.szUrl, reply.iUserID);
    }
}
