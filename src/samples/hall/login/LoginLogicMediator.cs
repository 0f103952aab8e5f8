using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>The login's message boxes, the automatic login and the way into the lobby.</summary>
public class LoginLogicMediator : IGameLogicMediator
{
    static readonly LoginLogicMediator instance = new();

    public LoginPanel loginPanel;
    public AccountPanel accountPanel;

    /// <summary>
    /// Whether an automatic login is allowed. It is only done once, so that returning from the lobby does not log in again.
    /// </summary>
    public bool m_bFirstLogin = true;

    static CMsgBox Box => CMsgBox.ShareMsgBox();

    public static LoginLogicMediator GetInstance() => instance;

    public void UpdateFiftyMs() { }

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case GameDefine.ACCOUNT_LOGIN when msgContent == null:
                accountPanel.ShowUI(true, 0, null);
                break;
            case GameDefine.ACCOUNT_LOGIN when msgContent is string[] and [var id, _] && !LoginLogicCommand.TryReadId(id, out _):
                SampleUi.Warn(GlobeText.GetBaseText("sampleIdIsNumber", "The ID is a number."));
                break;
            case SocketStatusInfo.LinkSuccess or GameDefine.GUEST_LOGIN or GameDefine.ACCOUNT_LOGIN:
                Box.Show(GlobeText.GetBaseText(nameof(Tips.loading), "Retrieve data,please waiting."), MsgBoxType.MESSAGE_TIP);
                break;
            default:
                if (!SampleUi.WarnOfNetwork(strMsgType, msgContent))
                    Log.Info($"LoginLogicMediator HandleInsideMsg,msgType={strMsgType}");
                break;
        }
    }

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        var reply = LoginLogicCommand.LastReply;
        switch (iMsgType)
        {
            case HttpMsgType.HANDLE_APP_ACTIVATE:
                // In review mode there is no further request, so the tip must be closed, or it would cover the login buttons.
                if (GlobeData.GetInstance().GetServerConfig().iIfIOSReview == 1)
                    Box.CloseDialog();
                break;
            case HttpMsgType.HANDLE_GAME_CONFIG when !reply.IsOk:
                SampleUi.Warn(reply.ErrorText, BaseHttpSendMsg.SendGetGameConfReq);
                break;
            case var _ when !reply.IsOk:
                SampleUi.Warn(reply.ErrorText);
                break;
            case HttpMsgType.HANDLE_VERSION_CHECK:
                AnswerVersion(GlobeData.GetInstance().GetCheckVersionUpdate());
                break;
            case HttpMsgType.HANDLE_ALL_SERVER:
                SampleScene.Load(GameDefine.GameScene.SampleLobby);
                break;
        }
    }

    void AnswerVersion(CheckVersionUpdate update)
    {
        Box.CloseDialog();
        switch (update.iUpdateLev)
        {
            case LoginLogicCommand.UpToDate when m_bFirstLogin:
                m_bFirstLogin = false;
                LogInAsBefore();
                break;
            case LoginLogicCommand.UpdateOffered when m_bFirstLogin:
                Box.Show(update.strUpdateMsg, MsgBoxType.MESSAGE_ASK, OpenUpdate, LogInAsBefore);
                break;
            case LoginLogicCommand.UpdateForced:
                SampleUi.Warn(update.strUpdateMsg, OpenUpdate);
                break;
        }

        void OpenUpdate() => PlatformAPI.OpenBrowser(update.strUpdateUrl);
    }

    static void LogInAsBefore()
    {
        var memory = LG_GlobalParams.Current.GetLocalUserLoginInfo();
        if (memory.iLastLoginType == LocalUserLoginInfo.Guest)
            InsideMsgUtil.SendInsideMsg(GameDefine.GUEST_LOGIN, null);
        else if (memory.iLastLoginType == LocalUserLoginInfo.Account)
            InsideMsgUtil.SendInsideMsg(GameDefine.ACCOUNT_LOGIN, new[] { $"{memory.iAccountUserID}", memory.szAccountPassword });
    }
}
