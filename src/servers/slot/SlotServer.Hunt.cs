using static Slot_Base.Slot_Active_GameMsg;

namespace Servers.Slot;

/// <summary>The treasure hunt, which every slot has unless it says otherwise.</summary>
public abstract partial class SlotServer<TState>
{
    /// <summary>False for a game whose client is not built on the activity layer.</summary>
    public virtual bool HasTreasureHunt => true;

    TreasureHunt? Hunt => HasTreasureHunt ? field ??= new TreasureHunt(house, () => Clock.Date) : null;

    void OnHuntRequest(TreasureHunt hunt, Client player, int type, byte[] message)
    {
        if (type == SLOT_ACT_USER_ENTER_REQ)
            EnterHuntBoard(hunt, player);
        else if (hunt.Open(message, Random) is { } opened)
            player.Send(WABAO_ACT_GAME_START_NOTICE, opened);
        else
            Refuse(player);
    }

    /// <summary>Opens the hunt's board. That can pay a ranking prize, so the new balance is sent before the board.</summary>
    void EnterHuntBoard(TreasureHunt hunt, Client player)
    {
        var moneyBefore = house.Player.Money;
        var board = hunt.EnterBoard();
        var account = house.Player;
        if (account.Money != moneyBefore)
            SendPlayer(player, account);
        player.Send(WABAO_ACT_GAME_ENTER_NOTICE, board);
    }
}
