using MobrixCommon.VO;
using ProjectBase.Factory;

namespace ProjectBase.Common.Global;

/// <summary>
/// The records that each scene keeps: its parameters, the own player and the table. The accessors answer for the
/// scene that is active at the call, which must have called <see cref="init{TPlayer, TTable, TParams}"/>.
/// </summary>
public static class GDUtil
{
    static readonly Dictionary<string, FactoryTableItem> _dicTableItem = [];
    static readonly Dictionary<string, FactoryGlobalParams> _dicGlobalParams = [];
    static readonly Dictionary<string, FactoryPlayerNode> _dicPlayerNode = [];
    static string _strLastSceneName = "";

    // Cached records of the last registered scene: they are read hundreds of times a frame.
    static string scene;
    static FactoryTableItem table;
    static FactoryGlobalParams parameters;
    static FactoryPlayerNode player;

    static bool IsCached => ReferenceEquals(scene, Scenes.ActiveName);

    /// <summary>Makes the active scene's records, which then take over what they need from the scene before.</summary>
    public static void init<TPlayer, TTable, TParams>()
        where TPlayer : FactoryPlayerNode, new()
        where TTable : FactoryTableItem, new()
        where TParams : FactoryGlobalParams, new()
    {
        var name = Scenes.ActiveName;
        // A record's constructor may read the records made before it, so the cache is off meanwhile.
        scene = null;
        _dicTableItem[name] = table = new TTable();
        _dicGlobalParams[name] = parameters = new TParams();
        _dicPlayerNode[name] = player = new TPlayer();
        scene = name;
        (table as ISyncData)?.SyncData(_strLastSceneName);
        parameters.SyncData(_strLastSceneName);
        player.SyncData(_strLastSceneName);
        _strLastSceneName = name;
    }

    public static void init() => init<FactoryPlayerNode, FactoryTableItem, FactoryGlobalParams>();

    public static FactoryGlobalParams globalParams => IsCached ? parameters : _dicGlobalParams[Scenes.ActiveName];
    public static FactoryTableItem tableItem => IsCached ? table : _dicTableItem[Scenes.ActiveName];

    public static FactoryPlayerNode myPlay
    {
        get => IsCached ? player : _dicPlayerNode[Scenes.ActiveName];
        set
        {
            _dicPlayerNode[Scenes.ActiveName] = value;
            if (IsCached)
                player = value;
        }
    }

    /// <summary>The active scene's parameters as the derived class; null when the scene registered another class.</summary>
    public static T GlobalParams<T>() where T : FactoryGlobalParams => globalParams as T;
    public static T MyPlay<T>() where T : FactoryPlayerNode => myPlay as T;
    public static T TableItem<T>() where T : FactoryTableItem => tableItem as T;

    /// <summary>The player record of an earlier scene.</summary>
    public static T GetPlay<T>(string sceneName) where T : FactoryPlayerNode => _dicPlayerNode[sceneName] as T;

    public static IReadOnlyDictionary<string, FactoryTableItem> allTableItem => _dicTableItem;
    public static IReadOnlyDictionary<string, FactoryGlobalParams> allGlobalParams => _dicGlobalParams;
    public static IReadOnlyDictionary<string, FactoryPlayerNode> allPlay => _dicPlayerNode;
}
