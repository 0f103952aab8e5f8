using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Servers.Slot;

/// <summary>
/// What the hall adds to every slot: the jackpot and others' wins on the second socket, and activity coins on the boards.
/// </summary>
public abstract partial class SlotServer<TState>
{
    const double JackpotPeriod = 5, FirstBulletin = 30;
    const int SpinsPerCoinDrop = 20, MostCoins = 3;
    /// <summary>A game for which the host has no bulletin picture. It has one for each slot, but none for billiards.</summary>
    const int GameWithoutTheme = 33;
    const int CoinsOwned = 0, CoinsDropped = 1;

    readonly OtherPlayers others = new();
    double nextJackpot, nextBulletin = FirstBulletin;
    bool areCoinsScripted;

    /// <summary>False for a game whose boards cannot show them.</summary>
    protected virtual bool HasActivityCoins => true;

    protected override void OnListen(Client listener) => BroadcastJackpot();

    protected override void OnTick()
    {
        if (Clock.Now >= nextJackpot)
            BroadcastJackpot();
        if (Clock.Now >= nextBulletin)
            BroadcastOthersWin();
        if (Players is [var player, ..])
            Hunt?.AnnounceNewIssue(player);
    }

    void BroadcastJackpot()
    {
        nextJackpot = Clock.Now + JackpotPeriod;
        Broadcast(S_FactoryMessage.GAME_JP_INFO_MSG, new JPInfoNoticeDef { iBonusGrandValue = OtherPlayers.Jackpot() });
    }

    void BroadcastOthersWin(int? game = null)
    {
        nextBulletin = Clock.Now + others.SecondsToNextWin();
        Broadcast(FactoryMessage.COMM_BULL_MSG, others.Win(house.Player.Language, game));
    }

    void OpenActivityCoins(Client player, PlayerData account)
    {
        if (HasActivityCoins)
            SendActivityCoins(player, CoinsOwned, account.ActivityCoins);
    }

    /// <summary>Announces the activity. Its button explains the coins by a picture; the hall provides that file and the icon.</summary>
    static void AnnounceActivity(Client player, int language)
    {
        const int Running = 1, ShowsPicture = 4;
        var title = language switch { 0 => "活动说明", 2 => "Info acara", _ => "Event info" };
        player.Send(FactoryMessage.ACT_GAME_BASE_TASK_MSG, new ActGameBaseTaskInfoMsgDef
        {
            iState = Running,
            iShowType = ShowsPicture,
            szClientIcoName = "activity_coins.png",
            szGameClientShowUrl = $"activity_guide_{language}.png",
            szGameClientTips = title,
            szGameClientTile = title,
        });
    }

    int DrawActivityCoins()
    {
        var isScripted = areCoinsScripted;
        areCoinsScripted = false;
        if (!HasActivityCoins)
            return 0;
        if (isScripted)
            return MostCoins;
        return Random.Next(SpinsPerCoinDrop) == 0 ? Random.Next(1, MostCoins + 1) : 0;
    }

    /// <summary>Announces activity coins. Sent before the board on whose symbols they appear.</summary>
    static void DropActivityCoins(Client player, int count)
    {
        if (count > 0)
            SendActivityCoins(player, CoinsDropped, count);
    }

    static void SendActivityCoins(Client player, int type, int count) =>
        player.Send(FactoryMessage.ACTIVITY_INFO_CLINENT_MSG, new ActivityInfoToClientMsgDef { iType = type, iActivityNum = count });
}
