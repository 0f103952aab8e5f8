using ProjectBase.Game.SCommon.Msg;

namespace Servers.Slot;

/// <summary>What the server reads of any slot game's start request.</summary>
public partial class StartRequestHead : SlotStartRequest;
