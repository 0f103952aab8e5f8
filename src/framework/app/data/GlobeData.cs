using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Global;

/// <summary>The data of the whole run: what the host handed over, and what lobbies learn about servers, rooms and proxies.</summary>
public sealed partial class GlobeData
{
    public const int VIP_NUM = 4;

    static readonly GlobeData instance = new();

    public CheckVersionUpdate m_pCheckVersionUpdate = new();
    public ServerConfig m_pServerConfig = new();
    public HttpServerInfo m_pEnterServerInfo = new();
    /// <summary>The server on which the player still has an unfinished game. Read once, at the login.</summary>
    public int m_bBlockServerID;
    public MobrixUserLoginDataDef m_pMobrixUserLoginData = new();
    public List<HttpServerInfo> m_vcServerInfo = [];
    public List<HttpRoomTypeInfo> m_vcRoomTypeInfo = [];
    public List<ProxyInfo> m_vcProxyInfo = [];

    public static GlobeData GetInstance() => instance;

    public CheckVersionUpdate GetCheckVersionUpdate() => m_pCheckVersionUpdate;
    public ServerConfig GetServerConfig() => m_pServerConfig;
    public HttpServerInfo GetEnterServerInfo() => m_pEnterServerInfo;
    public MobrixUserLoginDataDef GetMobrixUserLoginData() => m_pMobrixUserLoginData;

    public void SetMobrixUserLoginData(MobrixUserLoginDataDef start) => m_pMobrixUserLoginData = start;

    public void SetServerConfig(MobrixUserLoginDataDef start)
    {
        m_pServerConfig.iClientResVersion = start.iClientResVersion;
        m_pServerConfig.llVipInfullNum = start.llVipInfullNum;
    }

    public void SetEnterServerInfo(HttpServerInfo server)
    {
        m_pEnterServerInfo = server;
        m_bBlockServerID = 0;
    }

    public void SetEnterServerInfo(MobrixUserLoginDataDef start)
    {
        m_pEnterServerInfo.iGameID = start.iGameID;
        m_pEnterServerInfo.iServerIP = start.iServerIP;
        m_pEnterServerInfo.iServerPort = start.iServerPort;
        m_pEnterServerInfo.iServerIP2 = start.iServerIP2;
        m_pEnterServerInfo.iServerPort2 = start.iServerPort2;
        m_bBlockServerID = start.iEnterBolckServerID;
    }

    public void SetBlockServerID(int id) => m_bBlockServerID = id;
    public void ClearBlockServerID() => m_bBlockServerID = 0;

    public int GetBlockServerID(bool bClear)
    {
        var id = m_bBlockServerID;
        if (bClear)
            m_bBlockServerID = 0;
        return id;
    }

    /// <summary>The record for the host when nothing was played: the values that it handed over.</summary>
    public MobrixBackCocosDataDef GetMobrixBackCocosData() => new()
    {
        iUserID = m_pMobrixUserLoginData.iUserID,
        fNowExp = m_pMobrixUserLoginData.fNowExp,
        liMoney = m_pMobrixUserLoginData.liMoney,
        liYBNum = m_pMobrixUserLoginData.liYBNum,
        iGemValue = m_pMobrixUserLoginData.iGemValue,
        iTotalInfullNum = m_pMobrixUserLoginData.iTotalInfullNum,
        iActiCoin = m_pMobrixUserLoginData.iActiCoin,
        iRemainReliefTimes = m_pMobrixUserLoginData.iRemainReliefTimes,
    };

    /// <summary>The highest VIP level for a total of recharges. Levels with a threshold of 0 are disabled.</summary>
    public int GetVip(int iInfullNum)
    {
        for (var level = VIP_NUM; level > 0; level--)
            if (m_pServerConfig.llVipInfullNum[level - 1] is >= 1 and var needed && iInfullNum >= needed)
                return level;
        return 0;
    }

    /// <summary>The value of one bit of the flags, 0 or 1; 0 for an index outside 0 to 31.</summary>
    public int GetUserInfoFlagOneBit(int iLoginFlagOne, int iBitIndex) => iBitIndex is >= 0 and < 32 ? iLoginFlagOne >>> iBitIndex & 1 : 0;

    public void Clear()
    {
        ClearServerInfo();
        ClearRoomTypeInfo();
        ClearProxyInfo();
    }
}
