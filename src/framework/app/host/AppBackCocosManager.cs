using MobrixBase.Platform;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Factory;

namespace ProjectBase.Common.Global;

/// <summary>The one way out of the module: a record of the player's new state goes to the host, and the program ends.</summary>
public static class AppBackCocosManager
{
    public enum BackScene
    {
        /// <summary>The host stays in its lobby.</summary>
        BS_STAY_CURRENT = 0,
        BS_QUIT_TO_LOGIN = 1,
    }

    public enum BackEventType
    {
        /// <summary>The start failed; the record has only a text to show.</summary>
        ET_START_ERR = -1,
        ET_NOTHING = 0,
        ET_NO_MONEY = 1,
        /// <summary>The player still has an unfinished game, which the record names.</summary>
        ET_BLOCK_GAME = 2,
        ET_NO_GEM = 3,
        ET_MSG_BOX_WARNING = 98,
        ET_LOBBY_EVENT = 99,
    }

    /// <summary>
    /// Sent with the record when the link broke between a request and its answer. The game cannot know whether the server booked that
    /// request, so the host must ask its own server for the balance.
    /// </summary>
    public const string BalanceUnconfirmed = "The last request was not answered; the balance is unconfirmed";

    /// <summary>Whether the record was sent. The process runs on to the end of the frame.</summary>
    public static bool IsLeaving { get; private set; }

    /// <summary>The host's activity that receives the record.</summary>
    public static string LobbyActivity { get; set; } = "lobby";

    public static MobrixBackCocosDataDef CreateQuitToLoginData() => Create(BackEventType.ET_NOTHING, BackScene.BS_QUIT_TO_LOGIN);
    public static MobrixBackCocosDataDef CreateCommData() => Create(BackEventType.ET_NOTHING);
    public static MobrixBackCocosDataDef CreateNoMoneyData() => Create(BackEventType.ET_NO_MONEY);
    public static MobrixBackCocosDataDef CreateBlockGameData() => Create(BackEventType.ET_BLOCK_GAME);
    public static MobrixBackCocosDataDef CreateNoGemData() => Create(BackEventType.ET_NO_GEM);
    public static MobrixBackCocosDataDef CreateWarningMsgData() => Create(BackEventType.ET_MSG_BOX_WARNING);
    public static MobrixBackCocosDataDef CreateLobbyEventData() => Create(BackEventType.ET_LOBBY_EVENT);

    public static MobrixBackCocosDataDef CreateErrorMsgOnlyData(string text)
    {
        var record = Create(BackEventType.ET_START_ERR);
        if (text != null)
            record.szBackEventValue = text;
        return record;
    }

    static MobrixBackCocosDataDef Create(BackEventType eventType, BackScene scene = BackScene.BS_STAY_CURRENT) =>
        new() { iBackScene = (int)scene, iBackEventType = (int)eventType };

    public static void SyncBaseUserBackData(MobrixBackCocosDataDef record, FactoryPlayerNode player)
    {
        if (record == null || player == null)
            return;
        record.iUserID = player.iUserID;
        record.fNowExp = player.fNowExp;
        record.liMoney = player.iMoney;
        record.liYBNum = player.iYBNum;
        record.iGemValue = player.iGemValue;
        record.iTotalInfullNum = player.iTotalInfullNum;
        record.iActiCoin = player.iActiCoin;
        record.iRemainReliefTimes = player.iRemainReliefTimes;
    }

    public static void QuitGame_ToLogin() => QuitGameWithData(null, null);

    public static void QuitGame_ErrMsgOnly(string errorText, string exceptionText = null) =>
        QuitGameWithData(CreateErrorMsgOnlyData(errorText), exceptionText);

    /// <summary>Sends the record to the host and ends the program. A null record sends the player to the host's login.</summary>
    public static void QuitGameWithData(MobrixBackCocosDataDef record, string exceptionText)
    {
        // A failure in the rest of the frame must not replace the record that was sent.
        if (IsLeaving)
            return;
        IsLeaving = true;

        record ??= CreateQuitToLoginData();
        Log.Info($"Quit scene:{record.iBackScene} eventType:{record.iBackEventType}");
        if (record.iBackEventType == (int)BackEventType.ET_START_ERR)
            Log.Info($"Quit Error Msg : {record.szBackEventValue}");

        record.iExInfoLen = exceptionText?.Length ?? 0;
        var hex = HexUtil.Bytes2HexString(XConvert.ToByte(record)) + HexUtil.ConvertStringToHex(exceptionText ?? "");
        SoundFactory.DestoryInstance();
        if (SoundItems.Current != null)
            SoundItems.Current.Object.Active = false;
        try
        {
            PlatformAPI.OpenActivity(LobbyActivity, hex);
        }
        catch (Exception e)
        {
            Log.Warning($"Returning to the host failed: {e.Message}");
        }
        App.Quit();
    }

    /// <summary>Lets a test quit more than once in one process.</summary>
    internal static void ResetForTests() => IsLeaving = false;
}
