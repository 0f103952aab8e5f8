using MobrixCommon.Util;
using MobrixCommon.VO;
using Slot_Base;
using static S_GameDefine;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Books spins and processes their results.</summary>
public partial class S_GameLogicCommand
{
    /// <summary>Books a spin of that type. Without enough money, or without a server, no spin starts and the series ends.</summary>
    public virtual void ReqSpin(int iReqType)
    {
        var player = myPlay;
        var refused = player.LinkLost || (iReqType == SpinRequest.Paid && player.iMoney < player.m_lTotalBet);
        player.m_iReqType = refused ? SpinRequest.None : iReqType;
        if (player.m_iReqType != SpinRequest.None)
            player.NoteSpinStart();
        switch (player.m_iReqType)
        {
            case SpinRequest.Free:
                player.iFreeTimes--;
                break;
            case SpinRequest.Paid:
                player.TakeBet();
                if (player.iAutoSpinTimes >= 1)
                    player.iAutoSpinTimes--;
                break;
            case SpinRequest.None:
                player.iAutoSpinTimes = 0;
                player.pGameStatus = S_GameStatus.Idle;
                break;
        }
    }

    /// <summary>
    /// Decodes a message that the game waits for. If it is truncated or fails the game's check, the connection is closed.
    /// </summary>
    protected static bool TryDecode<T>(byte[] message, Predicate<T> isPlayable, out T record) where T : WireRecord, new()
    {
        if (XConvert.TryToObject(message, out record) && isPlayable(record))
            return true;
        Log.Error($"The server's {typeof(T).Name} cannot be played");
        LoseLink($"Bad {typeof(T).Name}");
        return false;
    }

    /// <summary>Called when the result of a spin has arrived.</summary>
    /// <param name="bookedWin">The win that the server has added to the balance. The game collects it when it has been shown.</param>
    protected void TakeResult(long bookedWin, float addedExperience)
    {
        var player = myPlay;
        player.NoteAnswer();
        player.AwardWin(bookedWin);
        player.m_lTickSpinTime = Time.Real;
        player.CheckLevelUpNum(addedExperience);
        player.fNowExp += addedExperience;
        player.pGameStatus = S_GameStatus.Running;
        player.m_bHandStop = false;
        if (player.iBetUnLockIndex >= 0)
            SetBetUnLockIndex();
        Slot_Base_PlayWinInfo.GetInstance().SetBetIndex(player.iBetIndex);
    }

    /// <summary>Announces a big win in the bulletin: that of a paid spin, or after the last free spin that of all free games.</summary>
    protected void CheckInsertBullMsg(long spinWin)
    {
        var player = myPlay;
        if (!player.AllowInsertSelfBull())
            return;
        if (player.iGameType == 0)
            player.CheckInsertSelfBull(spinWin);
        else if (player.iFreeTimes == 0)
            player.CheckInsertSelfBull(player.iFreeTotalWin);
    }

    /// <summary>
    /// Chooses a random cell for each announced activity coin, among those that can hold one. False when no cell was chosen.
    /// </summary>
    protected bool PlaceActCoins(int[] flags, Func<int, bool> canCarry)
    {
        if (globalParams.iActivityNum < 1)
            return false;
        var cells = Enumerable.Range(0, flags.Length).Where(canCarry).ToList();
        var coins = Math.Min(globalParams.iActivityNum, cells.Count);
        for (var i = 0; i < coins; i++)
        {
            var pick = Chance.Int(0, cells.Count);
            flags[cells[pick]] = 1;
            cells.RemoveAt(pick);
        }
        return coins > 0;
    }
}
