using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Billiards;

/// <summary>A seated table: its rules as the server told them, its players, and how far the match is.</summary>
public abstract class AG_TableItem : FactoryTableItem
{
    public int m_iGameInfoType, m_iGameType, m_iMinStartNum, m_iGameBanker;
    /// <summary>The stake of a match.</summary>
    public int m_iBaseScore;
    public int m_iTableMoney, m_iAutoStarTime;
    /// <summary>Seconds for a turn.</summary>
    public int m_iSendCardTime;
    public float m_fTuoGuanAutoTime;
    public int[] m_iGameInfo = new int[16];
    public long m_liKickMoney, m_liBackUpIntoMoney;
    /// <summary>One of <see cref="A_GAME_STATE"/>.</summary>
    public int GameState;

    public static AG_TableItem Instance => GDUtil.TableItem<AG_TableItem>();

    /// <summary>A new node of the game's own class.</summary>
    public abstract AG_PlayerNode CreatePlayerNode();

    /// <summary>Replaces whoever sat there. Null for an illegal seat, and while the own seat is unknown.</summary>
    public virtual AG_PlayerNode AddPlayerNode(int iServerTablePos)
    {
        var localSeat = GetClientPosFormMyServerPos(iServerTablePos);
        if (!IsPosLegal(iServerTablePos) || !IsPosLegal(localSeat))
            return null;
        var player = CreatePlayerNode();
        player.ResetNode();
        player.m_iLocalTablePos = localSeat;
        player.m_iServerTablePos = iServerTablePos;
        m_PlayerNode[iServerTablePos] = m_pTablePlayer[localSeat] = player;
        return player;
    }

    /// <summary>The removed node; null for an illegal or empty seat.</summary>
    public virtual AG_PlayerNode SubPlayerNode(int iServerTablePos)
    {
        if (ServerPlayer<AG_PlayerNode>(iServerTablePos) is not { } player)
            return null;
        m_PlayerNode[player.m_iServerTablePos] = m_pTablePlayer[player.m_iLocalTablePos] = null;
        if (GetTablePlayerNum() < m_iMinStartNum && GameState != A_GAME_STATE.A_GAME_START)
            ClearReadyState();
        return player;
    }

    public virtual void ClearReadyState()
    {
        foreach (var player in m_PlayerNode.OfType<AG_PlayerNode>())
            player.m_iIfReady = 0;
    }

    public virtual void LeaveTable()
    {
        iTableID = 0;
        iMyServerTablePos = -1;
        Array.Clear(m_PlayerNode);
        Array.Clear(m_pTablePlayer);
    }

    /// <summary>The next ready player's seat, the given seat itself last; -1 when there is none.</summary>
    public virtual int GetNextPlayerServerPos(int iBasePlayerSeverPos)
    {
        if (!IsPosLegal(iBasePlayerSeverPos))
            return -1;
        var seats = GetMaxPlayerNum();
        for (var step = 1; step <= seats; step++)
            if (ServerPlayer<AG_PlayerNode>((iBasePlayerSeverPos + step) % seats) is { m_iIfReady: 1 } player)
                return player.m_iServerTablePos;
        return -1;
    }

    /// <summary>The game info is stored; a game reads its own part of the message here.</summary>
    public virtual void GetGameInfoOK(byte[] pMsg) { }

    internal void SetGameInfo(GameInfoResDef info)
    {
        m_iGameInfoType = info.cResType;
        m_iGameType = info.cGameType;
        m_iGameBanker = info.cGameBanker;
        m_iMinStartNum = info.cMinStartNum;
        m_iBaseScore = info.iBaseScore;
        m_iTableMoney = info.iTableMoney;
        m_iAutoStarTime = info.iAutoStarTime;
        m_iSendCardTime = info.iSendCardTime;
        m_fTuoGuanAutoTime = info.fTuoGuanAutoTime;
        info.iGameInfo.CopyTo(m_iGameInfo, 0);
        m_liKickMoney = info.liKickMoney;
        m_liBackUpIntoMoney = info.liBackUpIntoMoney;
    }
}
