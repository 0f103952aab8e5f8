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
    bool bringsLevelUp;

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
        var who = house.Player;
        machine.State = Restore(who);
        var info = machine.Bets.Describe(State.BetIndex);
        if (State.IsInSeries())
        {
            // A free game that is under way still counts as left; the client takes it off.
            info.iFreeTimes = State.FreeLeft + (State.IsSpinOpen() ? 1 : 0);
            (info.iGameType, info.iFreeTotalRound, info.iFreeTotalWin) = (SlotState.FreeGame, State.FreeTotal, State.FreeWin);
        }
        SendPlayer(player, who);
        player.Send(S_FactoryMessage.GAME_EXTRAINFO_MSG, machine.Bets.Locks());
        player.Send(SlotGameMessages.BASE_INFO_NOTICE_MSG, EntryNotice(info));
        OpenActivityCoins(player, who);
        AnnounceActivity(player, who.Language);
        Hunt?.Greet(player, who);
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

    /// <summary>Besides the game's own scripts: level-up, activity-coins, bulletin, and those of <see cref="TreasureHunt"/>.</summary>
    protected override void OnNext(string what)
    {
        if (what == "level-up")
            bringsLevelUp = true;
        else if (what == "activity-coins")
            bringsActivityCoins = true;
        else if (what == "bulletin")
            TellOfOthersWin();
        else if (Hunt?.Bring(what, Players.FirstOrDefault()) != true && !machine.Bring(what))
            base.OnNext(what);
    }

    /// <summary>Checks a start request, plays it, books it and answers.</summary>
    protected virtual void OnStart(Client player, byte[] message)
    {
        var who = house.Player;
        if (!XConvert.TryToObject(message, out StartRequestHead request) || !TryTakeTurn(request, who))
        {
            Refuse(player);
            return;
        }
        var booking = machine.TakesBet ? PaidSpin(who) : new Booking("spin goes on");
        machine.Play();
        if (!Commit(player, booking))
            return;
        DropActivityCoins(player, booking.ActivityCoins);
        Hunt?.TellKeys(player, booking);
        player.Send(SlotGameMessages.GAME_INFO_NOTICE_MSG, ResultNotice(booking.Experience));
    }

    /// <summary>Books the step, what the machine has paid, and the state. When that fails, the player is sent away.</summary>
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

    /// <summary>The client has lost step with the server and would wait for ever; its next entry begins from what is booked.</summary>
    protected void Refuse(Client player)
    {
        Log.Warning($"{Name} refuses a request of player {player.UserId}");
        KickOut(player, SentTo.Hall, house.Player.Language switch
        {
            0 => "本局无法进行，金币未被扣除。请重新进入游戏。",
            2 => "Putaran ini tidak dapat dimainkan dan koin Anda tidak dipotong. Silakan masuk lagi.",
            _ => "This spin cannot be played, and nothing was taken for it. Please enter the game again.",
        });
    }

    /// <summary>The bet of an unfinished game is fixed, so only a paid spin's is read.</summary>
    bool TryTakeTurn(StartRequestHead request, PlayerData who)
    {
        if (!machine.CanPlay)
            return false;
        if (!machine.TakesBet)
            return State.IsSpinOpen() || request.iGameType == SlotState.FreeGame;

        var index = machine.Bets.IndexOf(request.iUnitBet, request.iBetNum, request.iLineNum);
        if (request.iGameType != SlotState.MainGame || index < 0 || index > machine.Bets.HighestOpen(who) || machine.Bets.Total(index) > who.Money)
            return false;
        // A feature that lasts over paid spins lets the bet fall, for a player who has run short, but never rise.
        if (!State.IsUnfinished() || index < State.BetIndex)
            State.BetIndex = index;
        return index == State.BetIndex;
    }

    Booking PaidSpin(PlayerData who)
    {
        var experience = bringsLevelUp ? Levels.ToNext(who) : Levels.Gain(who, machine.TotalBet, machine.Bets.Total(0));
        bringsLevelUp = false;
        var spin = new Booking("spin") { Stake = machine.TotalBet, Experience = experience, ActivityCoins = DrawActivityCoins() };
        return Hunt?.WithKeys(spin) ?? spin;
    }

    TState Restore(PlayerData who)
    {
        var state = Parse(who.Kept(KeptName));
        if (state == null || !state.IsValid() || state.BetIndex < 0 || state.BetIndex >= machine.Bets.Count)
        {
            Log.Error($"{Name}: the kept game is damaged and is dropped");
            return new TState();
        }
        if (state.IsUnfinished())
            return state;
        state.BetIndex = Math.Min(state.BetIndex, machine.Bets.HighestOpen(who));
        while (state.BetIndex > 0 && machine.Bets.Total(state.BetIndex) > who.Money)
            state.BetIndex--;
        return state;
    }

    protected static TState? Parse(string saved) => SavedState.Read<TState>(saved);

    /// <summary>After a purchase. The client itself takes off what it has not shown yet.</summary>
    void Refresh(Client player, byte[] message)
    {
        if (!XConvert.TryToObject(message, out RefreshUserInfoReqDef request))
            return;
        var who = house.Player;
        var answer = new RefreshUserInfoResDef { iType = request.iType, iUserID = who.UserId, iMoney = who.Money };
        player.Send(S_FactoryMessage.GAME_REFRESH_USERINFO, answer);
        SendPlayer(player, who);
    }

    static void SendPlayer(Client player, PlayerData who) => player.Send(S_FactoryMessage.GAME_PLAYER_INFO_MSG,
        new ClientPlayerInfoDef { iUserID = who.UserId, iMoney = who.Money, fExpTime = who.Experience });
}
