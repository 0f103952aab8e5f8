using System.Security.Cryptography;

namespace MobrixBase.AssetLoad;

/// <summary>
/// The assets that a scene has loaded, by kind and name: templates (hidden objects), texts, sounds, pictures. Each scene releases its
/// own.
/// </summary>
public static class AssetUtil
{
    static readonly Dictionary<int, Dictionary<string, object>> assets = [];

    /// <summary>Registers an asset. An earlier one of the same name is replaced but not destroyed.</summary>
    public static void SetAsset(int iType, string strKey, object asset)
    {
        if (!assets.TryGetValue(iType, out var byName))
            assets[iType] = byName = [];
        if (!string.IsNullOrEmpty(strKey) && !IsMissing(asset))
            byName[strKey] = asset;
    }

    /// <summary>
    /// The asset of that kind and name; null, with an error in the log, when there is none. A destroyed one gives a warning.
    /// </summary>
    public static object GetAsset(int iType, [ContentName("asset")] string strKey)
    {
        object asset = null;
        if (!assets.TryGetValue(iType, out var byName))
            Log.Error($"AssetUtil GetAsset() iType={iType} not exists");
        else if (!byName.TryGetValue(strKey ?? "", out asset))
            Log.Error($"AssetUtil GetAsset() strKey={strKey} not exists");
        else if (IsMissing(asset))
            Log.Warning("AssetUtil GetAsset() asset not exists");
        else
            return asset;
        return null;
    }

    /// <summary>Whether an asset exists. Unlike <see cref="GetAsset"/>, this logs nothing when it is missing.</summary>
    public static bool HasAsset(int iType, string strKey) =>
        assets.TryGetValue(iType, out var byName) && !IsMissing(byName.GetValueOrDefault(strKey));

    static bool IsMissing(object asset) => asset is null || (asset is SceneObject sceneObject && sceneObject == null);

    /// <summary>Releases all assets of one kind at the end of the frame. Their names can be used again at once.</summary>
    public static void DestroyAsset(int iType)
    {
        if (!assets.TryGetValue(iType, out var byName))
            return;
        foreach (var sceneObject in byName.Values.OfType<SceneObject>())
            sceneObject.Destroy();
        byName.Clear();
        DestroyUnusedAssets();
    }

    /// <summary>Releases all assets at once.</summary>
    public static void DestoryAsset()
    {
        var objects = assets.Values.SelectMany(byName => byName.Values).OfType<SceneObject>().ToList();
        assets.Clear();
        objects.ForEach(sceneObject => sceneObject.DestroyNow());
        DestroyUnusedAssets();
    }

    /// <summary>Closes all bundles. Assets loaded from them stay valid while they are referenced.</summary>
    public static void DestroyUnusedAssets()
    {
        Bundles.CloseAll();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    public static bool Exists(string folder, string name) => File.Exists(folder + name);

    public static void SaveAssetBundle(byte[] data, string assetBundlePath, string assetBundleName) =>
        SafeFile.Write(assetBundlePath + assetBundleName, data);

    public static void Delete(string folder, string name)
    {
        try
        {
            File.Delete(folder + name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"AssetUtil Delete Exception :{e.Message}");
        }
    }

    /// <summary>Lower-case MD5. A missing or unreadable file gets a value that no hash equals, so it counts as changed.</summary>
    public static void GetAssetHash(string folder, string name, out string hash)
    {
        hash = "1111";
        if (!Exists(folder, name))
            return;
        try
        {
            using var file = File.OpenRead(folder + name);
            hash = Convert.ToHexStringLower(MD5.HashData(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"AssetUtil GetAssetHash Exception :{e.Message}");
            hash = "2222";
        }
    }
}
