using MobrixBase.AssetLoad.Interface;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common.Net;

namespace ProjectBase.Common;

/// <summary>How a scene describes itself: what it loads, who plays in it, and its main connection.</summary>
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
}
