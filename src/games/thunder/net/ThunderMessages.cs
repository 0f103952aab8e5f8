/*
 * Gives the shared slot and orb messages this game's own types, without adding members here.
 */
using ProjectBase.Game.SCommon.Msg;

namespace Thunder;

public sealed class Torvax_FactoryMessage : SlotGameMessages;

public partial class GameStartReq : SlotStartRequest;

public partial class GameInfoNoticeDef : OrbBoardNotice;

public partial class BaseInfoNoticeDef : OrbEntryNotice;
