/*
 * Connects the island machine to its client: it translates requests into calls on the machine,
 * books what changed, and sends the records that the machine left behind. A spin's result goes out
 * first and its raid notice separately, so that a script can hold the latter back. Attacks,
 * building and news from neighbours arrive as requests of their own between spins. Scripts that
 * act at once change State directly or set one of two fault flags.
 */
using GameLogic.Corvessa;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using static GameLogic.Corvessa.VZ_FactoryMessage;

namespace Servers.Island;

/// <summary>
/// The island game's server. Scripts for a spin are listed in <see cref="IslandScript"/>. Three more act at once:
/// "island-3|5,5,5,5,4|2,2,2,2,0" and "hammers-100" set the player's, and "raided" sends news of an attack and a theft.
/// Faults: "stall" holds back the next raid's notice until "resume", "no-answer" drops the next spin's request, and
/// "kick-out" tells the player to leave while the link stays up.
/// </summary>
[Serves(Id)]
public sealed class IslandServer(IHouse house) : SlotServer<IslandGameState>(house, new IslandMachine())
{
    const int Id = 76;
    const int NewsSeconds = 15;

    /// <summary>
    /// Both flags live only in this object and are not part of the saved state. The first lasts
    /// until "resume", the second for one request.
    /// </summary>
    bool holdsRaidNotice, dropsNextSpin;

    IslandMachine Game => (IslandMachine)Machine;

    public override bool HasTreasureHunt => false;
    protected override bool HasActivityCoins => false;

    /// <summary>The player's saved state, for the web service; a new player's when there is none that can be used.</summary>
    public static IslandGameState KeptState(PlayerData player) => Parse(player.Kept($"{Id}")) is { } kept && kept.IsValid() ? kept : new();

    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        var notice = new BaseInfoNoticeDef
        {
            baseInfoBase = info,
            iBonusStatusGrade = [0, 1, IslandOdds.BarFull],
            iGetStealAttackGapTime = NewsSeconds,
            iBonusAccumNum = State.Bar,
            iBonusGrandValue = State.Pool,
            szGameInfo = State.Home.Pack(),
            iHammer = State.Hammers,
            iStar = State.Stars,
        };
        // The start value depends on the bet, so the client gets one for each: 40 times that bet's
        // total.
        for (var bet = 0; bet < Game.Bets.Count; bet++)
            notice.iBonusGrandInitValue[bet] = Game.JackpotStartAt(bet);
        return [notice];
    }

    protected override WireRecord[] ResultNotice(float experience)
    {
        // The machine doesn't know the experience, so it is added to its record just before
        // sending.
        Game.Result.fAddExp = experience;
        return Game.Catch == null ? [Game.Result] : [Game.Result, Game.Catch];
    }

    protected override void OnStart(Client player, byte[] message)
    {
        // The flag is cleared first, so just one request is swallowed. It is neither played nor
        // refused.
        if (dropsNextSpin)
        {
            dropsNextSpin = false;
            return;
        }
        base.OnStart(player, message);
        // A player whose request was refused has been kicked out.
        if (Players.Contains(player) && !holdsRaidNotice)
            SendRaid(player);
    }

    void SendRaid(Client player)
    {
        // Raid is null unless the last spin began a steal or an attack, and its type selects the
        // message number.
        if (Game.Raid is { } raid)
            player.Send(raid is GameStealInfoNoticeDef ? GAME_STEAL_INFO_NOTICE_MSG : GAME_ATTACK_INFO_NOTICE_MSG, raid);
    }

    protected override void OnRequest(Client player, int type, byte[] message)
    {
        switch (type)
        {
            case GAME_FORGING_REQ_MSG:
                OnForging(player, message);
                break;
            case GAME_ATTACK_REQ_MSG:
                // Fire changes nothing when it returns false, so there is nothing to book. A shot
                // at an island that the neighbour has left still counts as fired and is booked.
                if (XConvert.TryToObject(message, out GameAttackReqDef shot) && Game.Fire(shot.iUserID, shot.iMapID, shot.iBuildID))
                    Commit(player, new Booking("attack"));
                break;
            case GAME_GET_STEAL_ATTACK_REQ_MSG:
                SendNews(player, Game.TakeNews());
                break;
            default:
                base.OnRequest(player, type, message);
                break;
        }
    }

    protected override void OnNext(string what)
    {
        // The name is split at the first hyphen only, so "island-3|5,5,5,5,4|2,2,2,2,0" keeps its
        // whole text as the second part. Plain "hammers" has one part, misses the case below and
        // reaches the base as a spin script. Cases that need a player also fall through when there
        // is none.
        switch (Players, what.Split('-', 2))
        {
            case ([var player, ..], ["raided"]):
                // Neighbour 0 attacks and neighbour 1 steals, in that order. Either can yield
                // null, for instance an attack when no building stands.
                SendNews(player, Game.SufferAttack(0), Game.SufferSteal(1));
                break;
            case ([var player, ..], ["island", var text]):
                State.Home = IslandState.Parse(text);
                EnterAgain(player);
                break;
            // A count that is negative or not a number goes on to the base server.
            case ([var player, ..], ["hammers", var text]) when int.TryParse(text, out var hammers) && hammers >= 0:
                State.Hammers = hammers;
                EnterAgain(player);
                break;
            case (_, ["stall"]):
                holdsRaidNotice = true;
                break;
            // Sends the raid of the latest spin, if it had one; raids of earlier spins during the
            // stall have been overwritten.
            case ([var player, ..], ["resume"]) when holdsRaidNotice:
                holdsRaidNotice = false;
                SendRaid(player);
                break;
            case (_, ["no", "answer"]):
                dropsNextSpin = true;
                break;
            case ([var player, ..], ["kick", "out"]):
                KickOut(player, SentTo.HallByHimself, "The server is about to close. Please leave the game.");
                break;
            default:
                base.OnNext(what);
                break;
        }
    }

    void OnForging(Client player, byte[] message)
    {
        // Work returns null before it changes anything, so a refusal leaves hammers and buildings
        // as they were.
        if (!XConvert.TryToObject(message, out GameForgingReqDef wish)
            || Game.Work(wish.iType, wish.iMapID, wish.iBuildID) is not { } answer)
            Refuse(player);
        else if (Commit(player, new Booking("building")))
            player.Send(GAME_FORGING_RES_MSG, answer);
    }

    void SendNews(Client player, params GameStealAttackDataDef?[] strikes)
    {
        // OfType drops the nulls, so iNum counts only strikes that took place.
        WireRecord[] news = [.. strikes.OfType<WireRecord>()];
        // With no strikes there is nothing to book, but the client still gets its answer, with
        // iNum 0.
        if (news.Length == 0 || Commit(player, new Booking("raided")))
            player.Send(GAME_STEAL_ATTACK_NOTICE_MSG, [new GameStealAttackNoticeDef { iNum = news.Length }, .. news]);
    }

    void EnterAgain(Client player)
    {
        // The entry notice is sent again because it carries the island and the hammers that the
        // script has just set.
        if (Commit(player, new Booking("script")))
            OnEnter(player);
    }
}
