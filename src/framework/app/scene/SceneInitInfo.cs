using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common.Net;

namespace ProjectBase.Common;

/// <summary>A scene's set-up: what it loads, its commands and mediators, and its main connection.</summary>
public class SceneInitInfo
{
    public bool m_bLoadAsset;

    /// <summary>The loading steps in order. The list is emptied when all are done.</summary>
    public List<ResourceData> m_lisResourceDataInfos = [];

    /// <summary>Whether the scene's UI root is one of the loaded assets, registered under this kind and name.</summary>
    public bool m_bInitUIAsset;
    public string m_sUIAssetRootName = "";
    public int m_iUIAssetType;

    /// <summary>Whether the game has a second connection, one port above the main one.</summary>
    public bool m_bAllSockConnect;
    public List<IGameLogicCommand> m_lisGameLogicCommand = [];
    public List<IGameLogicMediator> m_lisGameLogicMediator = [];
    public DispatcherInfo dispatcherInfo = new();
}

/// <summary>
/// A loading step: what to load, with which loader, below which object the templates are kept, and the kind of the assets.
/// </summary>
public class ResourceData
{
    public IAssetLoadMode assetLoadMode;
    public IAssetLoad assetLoad;
    public SceneObject wearhouses;
    public int iType;

    /// <summary>A step whose loader and loaded templates live on a new scene object of this name.</summary>
    public static ResourceData InWarehouse(string name, IAssetLoadMode mode, int assetType)
    {
        var warehouse = new SceneObject(name);
        var loader = warehouse.Add<AssetBundleManifestLoad>();
        return new ResourceData { assetLoadMode = mode, assetLoad = loader, wearhouses = warehouse, iType = assetType };
    }
}
