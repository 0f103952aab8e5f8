using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Who sits down, gets ready and leaves.</summary>
public partial class AG_LogicCommand
{
    const int NoSeat = -1;

    static void HandleSitDownRes(GameSitDownResDef result)
    {
        Table.iTableID = result.iTableID;
        Table.GameState = result.cPlayerState switch
        {
            GameSitDownResDef.Standing => A_GAME_STATE.A_GAME_GETUP,
            GameSitDownResDef.Watching => A_GAME_STATE.A_GAME_WATCH,
            GameSitDownResDef.Seated => A_GAME_STATE.A_GAME_NO,
            _ => Table.GameState,
        };
        if (result is { cPlayerState: GameSitDownResDef.Seated, cIFSendReady: 1 })
            Sender.SendReadyReq();
    }

    void HandlePlayerInfo(ClientPlayerInfoDef info, byte[] message)
    {
        int seat = info.cServerTablePos;
        if (info.iUserID == GDUtil.myPlay.iUserID)
        {
            // A player without a seat sees the table as from seat 0.
            Table.iMyServerTablePos = seat == NoSeat && Table.GameState == A_GAME_STATE.A_GAME_GETUP ? 0 : seat;
            if (seat == NoSeat)
            {
                SetAuthenPlayerInfo(message);
                return;
            }
        }
        if (Table.AddPlayerNode(seat) is not { } player)
        {
            Log.Error($"HandlePlayerInfo iServerTablePos={seat}");
            return;
        }
        player.Fill(info);
        player.SetPlayerInfo(message);
        AddPlayerToTable(player, message);
    }

    static void HandleReadyNotice(GamePlayerReadyNoticeDef notice)
    {
        if (Table.ServerPlayer<AG_PlayerNode>(notice.cTableNumExtra) is { } player)
            player.m_iIfReady = 1;
    }

    void HandleLeaveNotice(PlayerLeaveTableNoticeDef notice)
    {
        if (notice.iUserID == GDUtil.myPlay.iUserID)
            HandleOwnLeave(notice);
        else if (Table.ServerPlayer<AG_PlayerNode>(notice.cTableNumExtra) is { } player)
            HandleOtherLeave(notice.iLeaveState, player);
    }

    void HandleOwnLeave(PlayerLeaveTableNoticeDef notice)
    {
        switch (notice.iLeaveState)
        {
            case LeaveState.BackAgain:
                MySelfAgainBack();
                break;
            case LeaveState.ChangeTable:
                ClearTable();
                if (m_bSitWhenChangeTable)
                    Sender.SendSitReq();
                m_bSitWhenChangeTable = true;
                break;
            case LeaveState.Removed:
                ClearTable();
                break;
            case LeaveState.Exit:
                InsideMsgUtil.SendInsideMsg("exit", null);
                break;
            case LeaveState.StandUp:
                Table.GameState = A_GAME_STATE.A_GAME_GETUP;
                Table.SubPlayerNode(notice.cTableNumExtra);
                PlayerStandUp();
                break;
        }
    }

    void HandleOtherLeave(int state, AG_PlayerNode player)
    {
        switch (state)
        {
            case LeaveState.BackAgain:
                player.m_iIfDis = 0;
                OtherPlayerAgainBack(player.m_iLocalTablePos);
                break;
            case LeaveState.Disconnected:
                player.m_iIfDis = 1;
                OtherPlayerDisconnect(player.m_iLocalTablePos);
                break;
            case LeaveState.Left or LeaveState.ChangeTable or LeaveState.Removed or LeaveState.Exit or LeaveState.StandUp:
                RemovePlayer(player.m_iServerTablePos);
                break;
        }
    }

    void ClearTable()
    {
        for (var seat = 0; seat < Table.GetMaxPlayerNum(); seat++)
            RemovePlayer(seat);
        OneGameResetGameInfo();
    }

    void RemovePlayer(int serverSeat)
    {
        if (Table.SubPlayerNode(serverSeat) is { } player)
            SubPlayerFromTable(player);
    }
}
