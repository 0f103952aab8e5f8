using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// What all slot servers do: entry, checking and booking of bets, experience, the kept game, script mode.
/// A game gives its <see cref="SlotMachine{TState}"/> and turns its state into its two notices.
/// </summary>
public abstract partial class SlotServer<TState>(IHouse house, SlotMachine<TState> machine) : GameService(house.IsPlayer), ISlotServer
    where TState : SlotState, new()
{
    bool isLevelUpScripted;

    public SlotMachine Machine => machine;

    protected IHouse House => house;
    protected TState State => machine.State;

    string KeptName => $"{GameId}";

    /// <summary>The game's entry notice and the records that follow it.</summary>
    protected abstract WireRecord[] EntryNotice(BaseInfoBase info);

    /// <summary>The game's notice of the board that was just played, and the records that follow it.</summary>
    protected abstract WireRecord[] ResultNotice(float experience);

    /// <summary>A message of the game's own. What it changes in the state and pays is saved with <see cref="Commit"/>.</summary>
    protected virtual void OnRequest(Client player, int type, byte[] message) => Log.Error($"{Name} knows no message 0x{type:X}");

    protected override void OnEnter(Client player)
    {
        var account = house.Player;
        machine.State = Restore(account);
        var info = machine.Bets.Describe(State.BetIndex);
        if (State.IsInSeries())
        {
            // A free game that is under way still counts as left; the client takes it off.
            info.iFreeTimes = State.FreeLeft + (State.IsSpinOpen() ? 1 : 0);
            info.iGameType = SlotState.FreeGame;
            info.iFreeTotalRound = State.FreeTotal;
            info.iFreeTotalWin = State.FreeWin;
        }
        SendPlayer(player, account);
        player.Send(S_FactoryMessage.GAME_EXTRAINFO_MSG, machine.Bets.Locks());
        player.Send(SlotGameMessages.BASE_INFO_NOTICE_MSG, EntryNotice(info));
        OpenActivityCoins(player, account);
        AnnounceActivity(player, account.Language);
        Hunt?.OnEnter(player, account);
    }

    protected override void OnMessage(Client player, int type, byte[] message)
    {
        machine.Random = Random;
        switch (type)
        {
            case SlotGameMessages.GAME_START_REQ_MSG:
                OnStart(player, message);
                break;
            case S_FactoryMessage.GAME_REFRESH_USERINFO:
                Refresh(player, message);
                break;
            case S_FactoryMessage.GAME_PLAYER_CHARGE_MSG:
                break;
            case Slot_Active_GameMsg.SLOT_ACT_USER_ENTER_REQ or Slot_Active_GameMsg.WABAO_ACT_GAME_START_REQ when Hunt is { } hunt:
                OnHuntRequest(hunt, player, type, message);
                break;
            default:
                OnRequest(player, type, message);
                break;
        }
    }

    /// <summary>Besides the game's own scripts: level-up, activity-coins, bulletin, bulletin-without-theme, and those of <see cref="TreasureHunt"/>.</summary>
    protected override void OnNext(string what)
    {
        if (what == "level-up")
            isLevelUpScripted = true;
        else if (what == "activity-coins")
            areCoinsScripted = true;
        else if (what == "bulletin")
            BroadcastOthersWin();
        else if (what == "bulletin-without-theme")
            BroadcastOthersWin(GameWithoutTheme);
        else if (Hunt?.TakeScript(what, Players.FirstOrDefault()) != true && !machine.QueueScript(what))
            base.OnNext(what);
    }

    /// <summary>Checks a start request, plays it, books it and answers.</summary>
    protected virtual void OnStart(Client player, byte[] message)
    {
        var account = house.Player;
        if (!XConvert.TryToObject(message, out StartRequestHead request) || !TryTakeTurn(request, account))
        {
            Refuse(player);
            return;
        }
        var booking = machine.TakesBet ? PaidSpin(account) : new Booking("spin goes on");
        machine.Play();
        if (!Commit(player, booking))
            return;
        DropActivityCoins(player, booking.ActivityCoins);
        Hunt?.SendKeys(player, booking);
        player.Send(SlotGameMessages.GAME_INFO_NOTICE_MSG, ResultNotice(booking.Experience));
    }

    /// <summary>Books the step, what the machine has paid, and the state. When that fails, the player is kicked out.</summary>
    protected bool Commit(Client player, Booking booking)
    {
        var kept = new Dictionary<string, string>(booking.Kept ?? []) { [KeptName] = SavedState.Write(State) };
        var whole = booking with
        {
            Win = booking.Win + machine.TakeWin(),
            Kept = kept,
            Hold = new Hold(GameId, State.IsUnfinished() ? player.Room : 0),
        };
        if (house.Book(whole) != null)
            return true;
        Refuse(player);
        return false;
    }

    /// <summary>Kicks out a client that is out of sync and would wait for ever. Its next visit starts from the booked state.</summary>
    protected void Refuse(Client player)
    {
        Log.Warning($"{Name} refuses a request of player {player.UserId}");
        KickOut(player, SentTo.Hall, house.Player.Language switch
        {
            0 => "本局无法进行，金币未被扣除。请重新进入游戏。",
            2 => "Putaran ini tidak dapat dimainkan dan koinmu tidak dipotong. Silakan masuk lagi.",
            _ => "This spin cannot be played, and nothing was taken for it. Please enter the game again.",
        });
    }

    /// <summary>Checks a request. The bet is only read for a paid spin, because an unfinished game keeps its own.</summary>
    bool TryTakeTurn(StartRequestHead request, PlayerData account)
    {
        if (!machine.CanPlay)
            return false;
        if (!machine.TakesBet)
            return State.IsSpinOpen() || request.iGameType == SlotState.FreeGame;

        var index = machine.Bets.IndexOf(request.iUnitBet, request.iBetNum, request.iLineNum);
        if (request.iGameType != SlotState.MainGame || index < 0)
            return false;
        if (index > machine.Bets.HighestOpen(account) || machine.Bets.Total(index) > account.Money)
            return false;
        // A feature that lasts over several paid spins allows a lower bet, for a player who has run short of money, but not a higher one.
        if (!State.IsUnfinished() || index < State.BetIndex)
            State.BetIndex = index;
        return index == State.BetIndex;
    }

    Booking PaidSpin(PlayerData account)
    {
        var experience = isLevelUpScripted ? Levels.ToNext(account) : Levels.Gain(account, machine.TotalBet, machine.Bets.Total(0));
        isLevelUpScripted = false;
        var spin = new Booking("spin") { Stake = machine.TotalBet, Experience = experience, ActivityCoins = DrawActivityCoins() };
        return Hunt?.WithKeys(spin) ?? spin;
    }

    TState Restore(PlayerData account)
    {
        var state = Parse(account.Kept(KeptName));
        if (state == null || !state.IsValid() || state.BetIndex < 0 || state.BetIndex >= machine.Bets.Count)
        {
            Log.Error($"{Name}: the kept game is damaged and is dropped");
            return new TState();
        }
        if (state.IsUnfinished())
            return state;
        state.BetIndex = Math.Min(state.BetIndex, machine.Bets.HighestOpen(account));
        while (state.BetIndex > 0 && machine.Bets.Total(state.BetIndex) > account.Money)
            state.BetIndex--;
        return state;
    }

    protected static TState? Parse(string saved) => SavedState.Read<TState>(saved);

    /// <summary>Sends the new balance after a purchase. The client subtracts the wins that it has not shown yet.</summary>
    void Refresh(Client player, byte[] message)
    {
        if (!XConvert.TryToObject(message, out RefreshUserInfoReqDef request))
            return;
        var account = house.Player;
        var answer = new RefreshUserInfoResDef { iType = request.iType, iUserID = account.UserId, iMoney = account.Money };
        player.Send(S_FactoryMessage.GAME_REFRESH_USERINFO, answer);
        SendPlayer(player, account);
    }

    static void SendPlayer(Client player, PlayerData account) => player.Send(S_FactoryMessage.GAME_PLAYER_INFO_MSG,
        new ClientPlayerInfoDef { iUserID = account.UserId, iMoney = account.Money, fExpTime = account.Experience });
}
