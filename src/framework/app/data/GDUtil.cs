using MobrixCommon.VO;
using ProjectBase.Factory;

namespace ProjectBase.Common.Global;

/// <summary>
/// The records that each scene keeps: its parameters, the own player and the table. The accessors answer for the
/// scene that is active at the call; a scene that has not called <see cref="init{TPlayer, TTable, TParams}"/> has none to give.
/// </summary>
public static class GDUtil
{
    static readonly Dictionary<string, FactoryTableItem> _dicTableItem = [];
    static readonly Dictionary<string, FactoryGlobalParams> _dicGlobalParams = [];
    static readonly Dictionary<string, FactoryPlayerNode> _dicPlayerNode = [];
    static string _strLastSceneName = "";

    // The records of the scene that registered last: several hundred places ask in every frame.
    static string scene;
    static FactoryTableItem table;
    static FactoryGlobalParams parameters;
    static FactoryPlayerNode player;

    static bool IsAtHand => ReferenceEquals(scene, Scenes.ActiveName);

    /// <summary>Makes the active scene's records, which then take over what they need from the scene before.</summary>
    public static void init<TPlayer, TTable, TParams>()
        where TPlayer : FactoryPlayerNode, new()
        where TTable : FactoryTableItem, new()
        where TParams : FactoryGlobalParams, new()
    {
        var name = Scenes.ActiveName;
        // A record may ask for those before it while it is made.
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

    public static FactoryGlobalParams globalParams => IsAtHand ? parameters : _dicGlobalParams[Scenes.ActiveName];
    public static FactoryTableItem tableItem => IsAtHand ? table : _dicTableItem[Scenes.ActiveName];

    public static FactoryPlayerNode myPlay
    {
        get => IsAtHand ? player : _dicPlayerNode[Scenes.ActiveName];
        set
        {
            _dicPlayerNode[Scenes.ActiveName] = value;
            if (IsAtHand)
                player = value;
        }
    }

    /// <summary>The same as the derived class, or null when the scene keeps another one.</summary>
    public static T GlobalParams<T>() where T : FactoryGlobalParams => globalParams as T;
    public static T MyPlay<T>() where T : FactoryPlayerNode => myPlay as T;
    public static T TableItem<T>() where T : FactoryTableItem => tableItem as T;

    /// <summary>What an earlier scene left.</summary>
    public static T GetPlay<T>(string sceneName) where T : FactoryPlayerNode => _dicPlayerNode[sceneName] as T;

    public static IReadOnlyDictionary<string, FactoryTableItem> allTableItem => _dicTableItem;
    public static IReadOnlyDictionary<string, FactoryGlobalParams> allGlobalParams => _dicGlobalParams;
    public static IReadOnlyDictionary<string, FactoryPlayerNode> allPlay => _dicPlayerNode;
}
