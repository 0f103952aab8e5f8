/*
 * Turns the giant-chase machine's state into the notices that a client gets on entry and after a
 * spin, and handles the choice of free games. The notices copy State and Game as they stand when
 * called, so the machine must have finished its step first. Other requests go to the base server.
 */
using Giant;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using static Giant.KD_GameDefine;

namespace Servers.Giant;

/// <summary>The giant-chase game's server. Its scripts are listed in <see cref="GiantScript"/>.</summary>
[Serves(77)]
public sealed class GiantServer(IHouse house) : SlotServer<GiantState>(house, new GiantMachine())
{
    GiantMachine Game => (GiantMachine)Machine;

    /// <summary>
    /// While a choice is open, iFreeGameNum holds TypeNotChosen instead of a number of games.
    /// </summary>
    protected override WireRecord[] EntryNotice(BaseInfoBase info) =>
    [
        new BaseInfoNoticeDef
        {
            baseInfo = info,
            szResult = State.Symbols,
            szPosItems = State.Marks,
            iSpecialBagType = State.StayingBag == NoBag ? 0 : State.StayingBag,
            iFreeGameNum = State.MustChoose ? TypeNotChosen : 0,
        },
    ];

    protected override WireRecord[] ResultNotice(float experience) =>
    [
        new GameInfoNoticeDef
        {
            // The flags are cut to the first CellCount entries, one for each cell of the board.
            szResult = State.Symbols,
            szPosFlags = Game.Lines.szPosFlags[..CellCount],
            szPosItems = State.Marks,
            iGameType = State.GameType,
            iFreeGameNum = Game.FreeGamesWon,
            iFreeTotalRound = State.FreeTotal,
            lFreeTotalWin = State.FreeWin,
            iFreeTimes = State.FreeLeft,
            fAddExp = experience,
            lAllWin = Game.Lines.lItemPrize * Game.UnitBet,
        },
    ];

    protected override void OnRequest(Client player, int type, byte[] message)
    {
        // The order matters: the message must parse before Choose sees it, and the notice goes out
        // only after the changed state is booked.
        if (type != KD_FactoryMessage.SELECT_FREEGAME_REQ_MSG)
            base.OnRequest(player, type, message);
        else if (!XConvert.TryToObject(message, out SelectFreeGameReqDef choice) || !Game.Choose(choice.iFreeGameType))
            Refuse(player);
        else if (Commit(player, new Booking("choice of free games")))
            player.Send(KD_FactoryMessage.SELECT_FREEGAME_NOTICE_MSG, ChoiceNotice());
    }

    SelectFreeGameNoticeDef ChoiceNotice() =>
        new() { iFreeGameNum = Game.FreeGamesWon, iFreeTotalRound = State.FreeTotal, iFreeTimes = State.FreeLeft };
}
