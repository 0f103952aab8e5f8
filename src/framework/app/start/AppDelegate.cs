using System.Reflection;
using MobrixBase.AssetLoad;
using MobrixBase.Platform;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>
/// The module's first script: waits for the host to hand over the player, makes everything ready for him and starts the
/// chosen game. Whatever goes wrong until the game runs leads back to the host with a coded text.
/// </summary>
public class AppDelegate : Script
{
    internal const string FailedToStart = "Failed to start the game!\nPlease try again later.\n[Err A4]";

    const float StartTimeoutSeconds = 5, LongestAway = 900;
    const int ShortestUrl = 11;
    const string ServerFile = "mobrix_server.conf";

    static DebugConsole console;

    float m_fStartedTime;
    int m_iEnterGameID;

    bool WasAwayTooLong => Time.Real - m_fStartedTime > LongestAway;

    protected override void OnCreate()
    {
        m_fStartedTime = Time.Real;
        Log.Written += HandleLog;
        PlatformAPI.SetCallBack(Object.Name, nameof(CallBackMobrixMessage));
        Run(CheckStartData());
    }

    protected override void OnDestroy() => RemoveLogMsgCallBack();

    /// <summary>Stops handling logged exceptions, for scenes that do this themselves.</summary>
    public void RemoveLogMsgCallBack() => Log.Written -= HandleLog;

    void HandleLog(string message, string stack, LogKind kind)
    {
        if (kind == LogKind.Exception)
            AppBackCocosManager.QuitGame_ErrMsgOnly(FailedToStart, $"[{m_iEnterGameID}]{message}\n{stack}");
    }

    IEnumerator<Wait> CheckStartData()
    {
        yield return Wait.Seconds(StartTimeoutSeconds);
        if (WasAwayTooLong)
            AppBackCocosManager.QuitGameWithData(AppBackCocosManager.CreateQuitToLoginData(), null);
        else
            AppBackCocosManager.QuitGame_ErrMsgOnly("Failed to start the game!\n[Err A1]");
    }

    public void CallBackMobrixMessage(string text)
    {
        var fields = text.Split('|');
        // The value itself is not logged, because it contains the player's token.
        Log.Info($"CallBackMobrixEvent res:{fields[0]}, {text.Length} characters");
        if (fields[0] != PlatformAPI.MobrixMessageType_cmdline)
            return;
        Stop(nameof(CheckStartData));
        if (WasAwayTooLong)
        {
            AppBackCocosManager.QuitGameWithData(AppBackCocosManager.CreateQuitToLoginData(), null);
            return;
        }
        if (fields.Length < 3 || !XConvert.TryToObject(HexUtil.HexString2Bytes(fields[2]), out MobrixUserLoginDataDef record))
            throw new InvalidDataException("The start message is truncated");
        SetMobrixUserLoginData(record);
    }

    void SetMobrixUserLoginData(MobrixUserLoginDataDef record)
    {
        m_iEnterGameID = record.iGameID;
        Bundles.Language = record.iLaguageType;
        BRK_AssetLoadXmlMode.StrDownloadDirectory = "Mobrix_Res/Version_134";

        var data = GlobeData.GetInstance();
        data.SetMobrixUserLoginData(record);
        data.SetEnterServerInfo(record);
        data.SetServerConfig(record);
        data.AddProxyInfo(record);
        Tools.SetSDResPath(record.szCocosSDCardPath);
        Tools.SetCacheResPath(record.szCocosWritablePath);

        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig("");
        ShopProfiles.LoadAssetConfig("", record.iLaguageType);
        if (!HasResourceUrl())
        {
            AppBackCocosManager.QuitGame_ErrMsgOnly("Failed to start the game!\nPlease try again later.\n[Err A5]");
            return;
        }
        ShowConsole(AgentProfiles.IsTest());
        if (AgentProfiles.IsTest())
            Dump(record);
        SetEnterGameScene(data.GetEnterServerInfo().iGameID);
    }

    /// <summary>If the host's cached server file has no usable address, deletes it and falls back to the packaged one.</summary>
    static bool HasResourceUrl()
    {
        if (ServerProfiles.GetResourceURL().Length >= ShortestUrl)
            return true;
        AssetUtil.Delete(Tools.GetCacheResPath(), ServerFile);
        ServerProfiles.LoadAssetConfig("");
        return ServerProfiles.GetResourceURL().Length >= ShortestUrl;
    }

    /// <summary>The console has an object of its own, because this one is destroyed when the game's scene starts.</summary>
    static void ShowConsole(bool on)
    {
        if (on)
            SingletonScript.Get(ref console, nameof(DebugConsole), stays: true).IsShowOnScreen = true;
        else if (console != null)
            console.Object.Destroy();
    }

    static void Dump(MobrixUserLoginDataDef record)
    {
        Log.Info($"App Version = {AppInfo.GetAppVersion_Int()}");
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (field.Name == nameof(record.szUserToken))
                continue;
            var value = field.GetValue(record);
            Log.Info($"{field.Name} = {(value is long[] numbers ? string.Join(',', numbers) : value)}");
        }
    }

    protected virtual void SetEnterGameScene(int gameId)
    {
        var skipsZip = Prefs.GetInt("down_zip_exception") == 1;
        var game = GameConfig.Find(gameId);
        ComponentTypes.Game = game?.Folder;
        if (game == null)
        {
            Log.Error($"nothing to do when enter game of {gameId}");
            AppBackCocosManager.QuitGame_ErrMsgOnly("Failed to start the game!\n[Err A3]");
        }
        else if (!game.IsAlone)
        {
            var className = game.Value("bs_SceneClassName");
            Object.Add(ComponentTypes.Find(className) ?? throw new InvalidDataException($"There is no scene class '{className}'"));
        }
        else
        {
            Object.Add<PreLoadingScene>().SetSceneConf(
                game.Number("as_screen_dir") == 0 ? ScreenDir.LANDSCAPE : ScreenDir.PORTRAIT,
                game.Value("as_SceneName"),
                [.. game.Value("as_xml_res_files").Split(';')],
                [.. game.Value("as_xml_res_sections").Split(';')],
                skipsZip ? "" : game.Value("as_zip_file"),
                game.Value("as_skip_zip_tag", ""),
                bool.Parse(game.Value("as_is_hold")));
        }
    }
}
