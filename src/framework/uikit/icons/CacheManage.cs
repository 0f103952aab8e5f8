using MobrixCommon.Util;

/// <summary>Caches downloaded textures and the like by type and name until the scene ends.</summary>
public sealed class CacheManage : Script
{
    static CacheManage g_instance;

    readonly Dictionary<(Type Kind, string Key), object> m_dicAllCache = [];

    public static CacheManage GetInstance() => SingletonScript.Get(ref g_instance, "CacheManage");

    public void AddCache<T>(string strKey, T obj) where T : class
    {
        if (!string.IsNullOrEmpty(strKey))
            m_dicAllCache[(typeof(T), strKey)] = obj;
    }

    /// <summary>A picture file's texture, read once; null when the file is missing or no picture.</summary>
    public Texture GetPicture(string file)
    {
        var texture = GetCache<Texture>(file) ?? ImageTools.GetSprite(file)?.Texture;
        if (texture != null)
            AddCache(file, texture);
        return texture;
    }

    /// <summary>The cached object of that type and name; null when there is none.</summary>
    public T GetCache<T>(string strKey) where T : class
    {
        if (string.IsNullOrEmpty(strKey) || !m_dicAllCache.TryGetValue((typeof(T), strKey), out var found))
            return null;
        Log.Info($"CacheManage.GetCache use cache [{typeof(T).FullName}][{strKey}]");
        return (T)found;
    }
}
