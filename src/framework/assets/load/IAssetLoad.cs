namespace MobrixBase.AssetLoad.Interface;

/// <summary>Loads the bundles of one step of a scene.</summary>
public interface IAssetLoad
{
    /// <summary>Starts a load and returns at once. The listener gets the progress and the result.</summary>
    /// <param name="iType">The kind under which the assets are registered.</param>
    /// <param name="warehouse">Holds the scene objects that come from the bundles.</param>
    /// <param name="async">True while a game is running: one bundle per frame, at the normal frame rate.</param>
    /// <param name="debuger">Logs every address from which something is requested.</param>
    void StartLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent,
        int iType, SceneObject warehouse, bool async, bool debuger);

    /// <summary>Cancels a running load and starts again.</summary>
    void ReLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent, int iType, SceneObject warehouse, bool async, bool debuger);
}
