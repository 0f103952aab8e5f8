using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>Leaving the table, also when the server refuses or kicks the player. The base class shows the boxes for that.</summary>
public abstract partial class CueMediator
{
    const int KickToLogin = 1, KickAndStay = 2;
    const int SeatedElsewhere = 1, LoggedInElsewhere = 2;

    /// <summary>The server's reply that the player has a seat on another server, when this game does not have that server.</summary>
    AuthenResDef m_msgAuthenWhenBlock;

    public override void QuitGame()
    {
        if (m_msgAuthenWhenBlock is not { } held)
        {
            BackToLobby(AppBackCocosManager.CreateCommData());
            return;
        }
        var record = AppBackCocosManager.CreateBlockGameData();
        record.iBlockGameID = held.iGameID;
        record.iBlockCenterServerID = held.iCenterServerID;
        record.iBlockServerID = held.iPlayServerID;
        if (BLD_LogicMediator.IsBilliardsGame(held.iGameID))
            BackToLobby(record);
        else
            BLD_LogicMediator.ReturnToHost(record);
    }

    public override void QuitGameToLogin() => AppBackCocosManager.QuitGame_ToLogin();

    public void QuitGameWithNoMoney() => BackToLobby(AppBackCocosManager.CreateNoMoneyData());

    public void BackToLobby(MobrixBackCocosDataDef data)
    {
        GDUtil.MyPlay<CuePlayerNode>().m_dataBackLobby.data = data;
        // The scene still exists for a moment. This makes it ignore messages that would bring the table back.
        MustQuitType = QuitType.QT_QUIT_GAME;
        ClearAll(true);
        CueScene.BackToLobby();
    }

    public override void HandleKickOutServer(byte[] pMsg)
    {
        if (XConvert.TryToObject(pMsg, out CommonClientResDef kick) && kick.iResult != KickAndStay)
            MustQuitType = kick.iResult == KickToLogin ? QuitType.QT_QUIT_TO_LOGIN : QuitType.QT_QUIT_GAME;
        base.HandleKickOutServer(pMsg);
    }

    /// <summary>The server has sent something that no match can go on from.</summary>
    protected void QuitOnBadMessage(string what)
    {
        Log.Error($"{what} cannot be used");
        LeaveRoom(QuitType.QT_QUIT_GAME, Tips.networkException);
    }

    /// <summary>Handles the list of servers. The numbers -2, -1 and 0 stand for maintenance, a closed game and a full room.</summary>
    void HandleGetCServerListMsg(CenterServerResDef list)
    {
        if (list.iNum is >= -2 and <= 0)
            MustQuitType = QuitType.QT_QUIT_GAME;
    }

    /// <summary>False when the account is seated on another server of this game, to which the table now changes.</summary>
    bool HandleAuthenRes(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out AuthenResDef reply) || reply.cError == 0)
            return true;
        if (reply.cError == SeatedElsewhere && TryChangeServer(reply))
            return false;
        if (reply.cError == SeatedElsewhere)
            m_msgAuthenWhenBlock = reply;
        MustQuitType = reply.cError == LoggedInElsewhere ? QuitType.QT_QUIT_TO_LOGIN : QuitType.QT_QUIT_GAME;
        return true;
    }

    bool TryChangeServer(AuthenResDef reply)
    {
        var data = GlobeData.GetInstance();
        var servers = new List<HttpServerInfo>();
        data.GetOneGameRoomInfo(GameID, [], servers);
        if (servers.Find(server => server.iServerID == reply.iCenterServerID) is not { } seatedOn)
            return false;
        data.SetEnterServerInfo(seatedOn);
        data.SetBlockServerID(reply.iPlayServerID);
        CueScene.Instance.ChangeServer();
        RetryConnect();
        return true;
    }

    void AnnounceQuit(QuitType how, Tips why, MsgBoxType box)
    {
        MustQuitType = how;
        // The player can only leave here, so the cancel button does the same.
        CMsgBox.ShareMsgBox().Show(AG_GameText.GetBastText(why), box, QuitAsDecided, QuitAsDecided);
    }

    void QuitAsDecided()
    {
        switch (MustQuitType)
        {
            case QuitType.QT_QUIT_GAME: QuitGame(); break;
            case QuitType.QT_QUIT_TO_LOGIN: QuitGameToLogin(); break;
            case QuitType.QT_QUIT_GAME_NO_MONEY: QuitGameWithNoMoney(); break;
        }
    }
}
