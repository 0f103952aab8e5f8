using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Whatever goes wrong at a table leads back to the lobby, which shows the message and reports the details.</summary>
public abstract partial class CueScene
{
    bool isLeavingWithError;

    /// <summary>Only the first error counts: leaving may well raise further ones.</summary>
    public void BackLobbyWithError(string strErrMsg, string strException, string streExInfo)
    {
        if (isLeavingWithError)
            return;
        isLeavingWithError = true;
        // Without the loading layer, a scene can't change to the lobby.
        if (BLD_LoadingLayer.Instance == null)
        {
            AppBackCocosManager.QuitGame_ErrMsgOnly(strErrMsg, strException);
            return;
        }
        var back = GDUtil.MyPlay<CuePlayerNode>().m_dataBackLobby;
        back.data = AppBackCocosManager.CreateErrorMsgOnlyData(strErrMsg);
        back.strExceptionMsg = $"[{m_iGameID}]{strException}";
        back.strExInfo = streExInfo;
        BackToLobby();
    }

    protected override string RetryTag(int stage) => m_iGameID + stage switch
    {
        < 0 => $"[{Setup.ErrorLetter}5_1]",
        AssetGroup.Download => $"[{Setup.ErrorLetter}7_{Prefs.GetInt(SkipZipKey)}]",
        AssetGroup.Unzip => $"[{Setup.ErrorLetter}6_1]",
        _ => $"[{Setup.ErrorLetter}9_1]",
    };

    protected override void LeaveWithLoadError(string error, string exception) => BackLobbyWithError(error, exception, "");

    protected override void LeaveWithException(string error, string exception)
    {
        var progress = exception.Contains("HandleHitServer") ? $"[0][{m_bHaveFocus}]-[{CueMediator.m_iExceptionTag_HitServer}]"
            : exception.Contains("HandlePlayerLeaveTableNotice") ? $"[1][{m_bHaveFocus}][{CueMediator.m_iExceptionTag_PlayerLeave}]"
            : "";
        BackLobbyWithError(error, exception, $"[{m_iGameID}]{progress}");
    }

    /// <summary>Does nothing. The base class would return to the host, but a table returns to the lobby instead.</summary>
    protected override void LeaveOnException(string message, string stack, LogKind kind) { }
}
