using MobrixBase.Platform;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>
/// The speed levels that the player steps through; each is a time scale of the whole game. The level is kept for each user.
/// </summary>
public class Slot_Base_SpeedUp
{
    const int GuideShowings = 3, GuideDone = -1;

    static Slot_Base_SpeedUp m_toolSpeed;

    public int m_iLevel, m_iLevelMax;

    /// <summary>The time scale of each level, and the number that the button shows for it.</summary>
    public float[] m_szLevel;
    public int[] m_szSpeedUI;

    /// <summary>1 when the button is shown.</summary>
    public int m_iSpeedUpFlag = 1;

    /// <summary>The player cannot use the speed-up when both are set: the first for the player, the second for the game.</summary>
    public int m_iSpeedUpAllow, m_iSpeedUpAllowSwitch;

    /// <summary>Whether the level has changed since it was last reported.</summary>
    public bool m_bBuryPoint;
    public int m_iGuideTimes;
    public string m_strSpeedUpUrl;

    /// <summary>The time scale that is restored after a pause; 0 when there is no pause.</summary>
    public float m_fPauseSpeed;

    static Slot_Base_CocosProfiles Profiles => Slot_Base_CocosProfiles.GetInstance();
    static MobrixUserLoginDataDef Login => GlobeData.GetInstance().GetMobrixUserLoginData();

    /// <summary>Whether the button is shown and the player may use it.</summary>
    public bool IsUsable => m_iSpeedUpFlag == 1 && GetAllowState() == 1;

    public static Slot_Base_SpeedUp GetInstance() => m_toolSpeed ??= new();

    /// <summary>Creates the button; null when the loaded object is missing.</summary>
    public Slot_Base_Eff_SpeedUp CreateSpeedUp(SceneObject objSpeedUpPar, [ContentName("asset")] string strName)
    {
        var button = SlotAssets.Place<Slot_Base_Eff_SpeedUp>(strName, objSpeedUpPar);
        if (button != null)
            button.InitAddSpeed();
        return button;
    }

    /// <summary>Reads the settings and applies the stored level.</summary>
    public void Init()
    {
        ReadSpeedUp();
        var player = GDUtil.myPlay;
        m_iSpeedUpFlag = player.GetUserInfoFlagOneBit(player.iSpeedUpFlag, 0);
        m_iSpeedUpAllow = player.GetUserInfoFlagOneBit(player.iSpeedUpFlag, 1);
        if (IsUsable)
            SetSpeed(GetSpeed());
    }

    public void ReadSpeedUp()
    {
        m_strSpeedUpUrl = Profiles.m_strSpeedUpUrl;
        if (Profiles.GetSubGameData(Login.iGameID) is { } game)
        {
            m_iSpeedUpAllowSwitch = game.m_iSpeedUpAllowSwitch;
            m_szLevel = game.m_szLevel;
            m_szSpeedUI = game.m_szSpeedUI;
            if (m_szLevel != null && m_szSpeedUI != null)
                m_iLevelMax = Math.Min(m_szLevel.Length, m_szSpeedUI.Length);
        }
        m_iLevel = Math.Min(StoredNumber("speedup"), m_iLevelMax - 1);
        m_bBuryPoint = bool.TryParse(Stored("event"), out var waits) && waits;
        m_iGuideTimes = StoredNumber("speedup_guide");
    }

    public int GetSpeedUpFlag() => m_iSpeedUpFlag;

    /// <summary>1 when the player may use the speed-up.</summary>
    public int GetAllowState() => m_iSpeedUpAllowSwitch == 0 || m_iSpeedUpAllow == 0 ? 1 : 0;

    /// <summary>Always 0, because the guide is never shown.</summary>
    public int GetGuideState() => 0;

    public float GetSpeed() => WrapLevel() < m_szLevel?.Length ? m_szLevel[m_iLevel] : 1;
    public int GetSpeedUI() => WrapLevel() < m_szSpeedUI?.Length ? m_szSpeedUI[m_iLevel] : 1;
    public void SetSpeed(float fSpeed) => Time.Scale = fSpeed;

    int WrapLevel() => m_iLevel = m_iLevel >= 0 && m_iLevel < m_iLevelMax ? m_iLevel : 0;

    public void ChangeToNextLevel()
    {
        m_iLevel++;
        SetSpeed(GetSpeed());
        m_bBuryPoint = true;
        WirteSpeedLevel();
        WriteBuryPoint();
    }

    /// <summary>Sets normal speed while a full-screen panel is open, and restores the former speed afterwards.</summary>
    public void PauseSpeedUp(bool bPause)
    {
        if (bPause == m_fPauseSpeed > 0)
            return;
        var before = Time.Scale;
        SetSpeed(bPause ? 1 : m_fPauseSpeed);
        m_fPauseSpeed = bPause ? before : 0;
    }

    /// <summary>Opens the web page where the player can get the speed-up.</summary>
    public void OpenUrl()
    {
        if (string.IsNullOrEmpty(m_strSpeedUpUrl))
            Log.Error($"Speed_Up_UrlError:{m_strSpeedUpUrl}");
        else
            PlatformAPI.OpenBrowser(m_strSpeedUpUrl);
    }

    /// <summary>Reports the speed level if it has changed since the last report. Called at the start of each spin.</summary>
    public void BuryPoint()
    {
        if (!m_bBuryPoint)
            return;
        BaseHttpSendMsg.SendRecordGameState((int)S_BEHAVIOR.S_SPEED, m_iLevel, SlotReport.GameId, AppInfo.GetAppVersion_Int(), 0,
            PlatformAPI.GetNetStatusName(), $"{AgentProfiles.GetAgentID()}");
        m_bBuryPoint = false;
        WriteBuryPoint();
    }

    /// <summary>Reports the speed level at which the server has kicked the player out.</summary>
    public void BuryPointKickOut()
    {
        var state = (int)S_BEHAVIOR.S_SPEED_KICKOUT;
        var speed = GetAllowState() == 1 ? (int)Time.Scale : 0;
        SlotReport.Send(state, speed);
        Log.Info($"bury point :type={SlotReport.Kind} value={state} gameId={SlotReport.GameId} a={AppInfo.GetAppVersion_Int()} "
            + $"b={speed} c= d={AppBehaviorDefine.GetTmpD()}");
    }

    public void WirteSpeedLevel() => Store("speedup", m_iLevel);
    public void WriteBuryPoint() => Store("event", m_bBuryPoint);
    public void WriteGuideTimes() => Store("speedup_guide", m_iGuideTimes + 1 >= GuideShowings ? GuideDone : m_iGuideTimes + 1);
    public void WriteGuideTimesByHand() => Store("speedup_guide", GuideDone);

    /// <summary>For the host: the level is a setting, which a player who starts over keeps.</summary>
    public static void CopyLevel(int fromUser, int toUser)
    {
        var settings = Slot_Base_ConfData.GetInstance();
        settings.ReadUserDefault();
        if (settings.GetConfData(Slot_Base_ConfData.UserDefault, Key("speedup", fromUser)) is { } level)
            settings.SaveUserDefault(Key("speedup", toUser), level);
    }

    static string Key(string name) => Key(name, Login.iUserID);
    static string Key(string name, int user) => $"slot_user_{user}_{name}";
    static string Stored(string name) => Profiles.m_dicXml.GetValueOrDefault(Key(name));
    static int StoredNumber(string name) => int.TryParse(Stored(name), out var number) ? number : 0;
    static void Store(string name, object value) => Profiles.WriteSlotUserDefault(Key(name), $"{value}");
}
