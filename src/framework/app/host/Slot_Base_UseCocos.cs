using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>Files that the host keeps and the module uses too.</summary>
public static class Slot_Base_UseCocos
{
    /// <summary>A path below the host's cache folder.</summary>
    public static string GetBullPath(string path) => Path.Combine(Tools.GetCacheResPath(), path);
}
