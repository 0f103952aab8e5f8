using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;

namespace Sample;

/// <summary>Fills the lobby's panels, and lets the player into a room or says why not.</summary>
public class LobbyLogicMediator : IGameLogicMediator
{
    const int ClosedTipSeconds = 2;

    static readonly LobbyLogicMediator instance = new();

    public LobbyPanel lobbyPanel;
    public RoomPanel roomPanel;

    public static LobbyLogicMediator GetInstance() => instance;

    public void UpdateFiftyMs() { }

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey) =>
        Log.Info($"LobbyLogicMediator HandleNetMsg,msgType={iMsgType}");

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.LinkSuccess:
                lobbyPanel.InitUserInfo();
                lobbyPanel.InitGameInfo();
                break;
            case GameDefine.PLAY_NOW when GlobeData.GetInstance().GetEnterServerInfo().iGameID == 0:
                SampleUi.Warn(GlobeText.GetBaseText(nameof(Tips.lackOfGoldGet),
                    "Lack of gold coins. Please get enough coins to start the game."));
                break;
            case GameDefine.PLAY_NOW:
                SampleScene.Load(GameDefine.GameScene.SampleGame);
                break;
            case GameDefine.PLAY_GAME when msgContent is RoomItemInfo room:
                Enter(room, GDUtil.myPlay.iMoney);
                break;
            case GameDefine.SHOW_ROOM_LIST when msgContent is int game:
                roomPanel.InitRoomInfo(game);
                break;
            case GameDefine.EXIT:
                SampleUi.AskToLeave(() => SampleScene.Load(GameDefine.GameScene.SampleLogin));
                break;
            default:
                if (!SampleUi.WarnOfNetwork(strMsgType, msgContent))
                    Log.Info($"LobbyLogicMediator HandleInsideMsg,msgType={strMsgType}");
                break;
        }
    }

    static void Enter(RoomItemInfo room, long money)
    {
        if (!GlobeData.GetInstance().IsRoomTimeAvailable(room, GDUtil.myPlay.GetServerTime()))
        {
            var text = GlobeText.GetBaseText(nameof(Tips.roomNotOpen), "The room is not open,please choose another room");
            CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_TIP_TIMER, iCDTime: ClosedTipSeconds);
        }
        else if (long.TryParse(room.pHttpRoomTypeInfo.szMaxMoneyLimit, out var maximum) && money >= maximum)
        {
            var text = GlobeText.GetBaseText(nameof(Tips.tooMuchMoney),
                "Up to {0} coins you have.Please enter to higher rooms and start your game.");
            SampleUi.Warn(text.Replace("{0}", $"{maximum}"));
        }
        else if (long.TryParse(room.pHttpRoomTypeInfo.szMinMoneyLimit, out var minimum) && money < minimum)
        {
            SampleUi.Warn(GlobeText.GetBaseText(nameof(Tips.lackOfGoldRecharge),
                "Lack of gold coins,please recharge or switch to other rooms."));
        }
        else
        {
            SampleScene.Load(GameDefine.GameScene.SampleGame);
        }
    }
}
