using Characters;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Game.SCommon.Msg;
using Servers.Slot;
using Slot_Base;

namespace Servers.Characters;

/// <summary>The character game's server. For its scripts see <see cref="CharacterMachine"/>.</summary>
[Serves(87)]
public sealed class CharacterServer(IHouse house)
    : SlotServer<CharacterState>(house, new CharacterMachine(RuleText.Load<Slot_Base_GameRule>(typeof(CharacterServer))))
{
    /// <summary>The character that gathers experience; null when all are owned.</summary>
    Cast.Member? Gathering => Cast.Members.ElementAtOrDefault(State.Owned);

    /// <summary>Also withdraws the offer of help, because the client shows another board at a new entry.</summary>
    protected override WireRecord[] EntryNotice(BaseInfoBase info)
    {
        State.OffersHelp = false;
        var notice = State.ToOrbEntryNotice<BaseInfoNoticeDef>(info);
        notice.iEquipModel = State.Equipped;
        notice.iExpModelId = Gathering?.Id ?? 0;
        notice.iOwnModelCount = Cast.Members.Length;
        return [notice, .. State.OpenPrizeNotes(), .. Cast.Members.Select(Describe)];
    }

    /// <summary>When the spin has unlocked a character, reports that one with its full experience, and not yet the next.</summary>
    protected override WireRecord[] ResultNotice(float experience)
    {
        var reported = State.HasJustUnlocked ? Cast.Members[State.Owned - 1] : Gathering;
        var notice = State.ToOrbBoardNotice<GameInfoNoticeDef>(experience);
        notice.iAllowUseModelHelp = State.OffersHelp ? 1 : 0;
        notice.iExpModelId = reported?.Id ?? 0;
        notice.iExp = reported == null ? 0 : ExperienceOf(reported);
        return [notice];
    }

    /// <summary>Accepts the help only after an offer, and at no higher bet than that of the spin that brought the orbs.</summary>
    protected override void OnStart(Client player, byte[] message)
    {
        var isRead = XConvert.TryToObject(message, out GameStartReq request);
        var takesHelp = isRead && request.iUseModelHelp != 0;
        if (!isRead || (takesHelp && (!State.OffersHelp || request.iUnitBet > Machine.UnitBet)))
        {
            Refuse(player);
            return;
        }
        ((CharacterMachine)Machine).TakesHelp = takesHelp;
        base.OnStart(player, message);
    }

    protected override void OnRequest(Client player, int type, byte[] message)
    {
        if (type == WQ_FactoryMessage.EQUIP_MODEL_REQ_MSG)
            Equip(player, message);
        else
            base.OnRequest(player, type, message);
    }

    void Equip(Client player, byte[] message)
    {
        var answer = new EquipModelNotice();
        if (XConvert.TryToObject(message, out EquipModelReq request) && State.Owns(request.iEquipIdReq))
        {
            State.Equipped = request.iEquipIdReq;
            if (!Commit(player, new Booking("character equipped")))
                return;
            answer.iEquipResult = EquipModelNotice.Equipped;
        }
        answer.iEquipIdNotice = State.Equipped;
        player.Send(WQ_FactoryMessage.EQUIP_MODEL_NOTICE_MSG, answer);
    }

    int ExperienceOf(Cast.Member member) => State.Owns(member.Id) ? member.Needs : member == Gathering ? State.Experience : 0;

    ModelInfoNotice Describe(Cast.Member member) => new()
    {
        iId = member.Id,
        iOwn = State.Owns(member.Id) ? 1 : 0,
        iUnLockExp = member.Needs,
        iExp = ExperienceOf(member),
        m_iNew = member.IsNew ? 1 : 0,
        m_iHot = member.IsHot ? 1 : 0,
    };
}
