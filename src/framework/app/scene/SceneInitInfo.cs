using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common.Net;

namespace ProjectBase.Common;

/// <summary>A scene's set-up: what it loads, its commands and mediators, and its main connection.</summary>
public class SceneInitInfo
{
    public bool m_bLoadAsset;

    /// <summary>The loading steps in order; empty again when all are done.</summary>
    public List<ResourceData> m_lisResourceDataInfos = [];

    /// <summary>The scene's screen is among the loaded assets, under this kind and name.</summary>
    public bool m_bInitUIAsset;
    public string m_sUIAssetRootName = "";
    public int m_iUIAssetType;

    /// <summary>The game has a second socket, one port up.</summary>
    public bool m_bAllSockConnect;
    public List<IGameLogicCommand> m_lisGameLogicCommand = [];
    public List<IGameLogicMediator> m_lisGameLogicMediator = [];
    public DispatcherInfo dispatcherInfo = new();
}

/// <summary>One loading step: what, by which loader, kept below which object and under which asset kind.</summary>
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
