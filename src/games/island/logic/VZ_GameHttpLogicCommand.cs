using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>
/// The web connection: friends and ranking, besides purchases and players' pictures. A failed reply leaves a list as it is.
/// </summary>
public class VZ_GameHttpLogicCommand : Slot_Base_GameHttpLogicCommand
{
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType is not (SocketStatusInfo.NotLink or SocketStatusInfo.Error))
            base.HandleInsideMsg(strMsgType, msgContent);
        else if (msgContent is SocketDetailInfo detail)
            Log.Info(detail.errorContent);
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case VZ_HttpMsgType.HANDLE_GET_CORV_ESSA_FRIEND:
                HandleGetCorvessaFriend(pMsg);
                break;
            case VZ_HttpMsgType.HANDLE_GET_CORV_ESSA_RANK:
                HandleGetCorvessaRank(pMsg);
                break;
            // A refusal does not say whose picture it is about; whoever still needs one asks again.
            case HttpMsgType.HANDLE_GET_USER_URL when !new WebReply(pMsg).IsOk:
                dicUserIcon.Clear();
                break;
            default:
                base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
                break;
        }
    }

    static void HandleGetCorvessaFriend(byte[] pMsg)
    {
        var reply = new WebReply(pMsg);
        var friends = reply.Next<CorvessaFriendDef>(reply.Next<GetCorvessaFriendResDef>().iSize);
        if (!reply.IsOk)
            return;
        Globals.ClearCorvessaFriend();
        foreach (var friend in friends)
        {
            Globals.AddCorvessaFriend(friend);
            Globals.UpdateGameInfo(friend.iUserID, friend.szGameInfo);
        }
        Globals.SaveCorvessaFriend(Player.iUserID);
    }

    static void HandleGetCorvessaRank(byte[] pMsg)
    {
        var reply = new WebReply(pMsg);
        var rows = reply.Next<CorvessaRankDef>(reply.Next<GetCorvessaRankResDef>().iSize);
        if (!reply.IsOk)
            return;
        Globals.ClearCorvessaRank();
        rows.ForEach(Globals.AddCorvessaRank);
        Globals.SaveCorvessaRank();
    }
}

/// <summary>Handles a second socket. The game's own scene does not open one.</summary>
public class VZ_GameOtherLogicCommand() : SecondSocketCommand("GameOtherLogicCommand");
