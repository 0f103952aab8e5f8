using MobrixCommon.Net;

namespace HG;

/// <summary>The game's server, in the same process.</summary>
public class HG_GameLogic : LoginOnlyServer;
