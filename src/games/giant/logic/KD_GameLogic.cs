using MobrixCommon.Net;

namespace Giant;

/// <summary>For a scene with a local dispatcher. The game's own scene plays over a socket.</summary>
public class KD_GameLogic : LoginOnlyServer;
