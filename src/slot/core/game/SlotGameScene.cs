using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Language;
using ProjectBase.Game.SCommon.Logic;

namespace Slot_Base;

/// <summary>
/// The set-up that the slot games share: six packs, of which two load behind the splash and four behind the loading panel, the main
/// connection, and the game's atlases and texts. A game sets its data types, and adds its command, its mediator, its rules and its
/// panels.
/// </summary>
public abstract class SlotGameScene<TPlayer, TTable, TGlobals> : Slot_Active_GameScene
    where TPlayer : S_PlayerNode, new() where TTable : S_TableItem, new() where TGlobals : S_GlobalParams, new()
{
    protected const int SplashPacks = 2;

    const int LoadingLayer = 90;
    const float LongSide = 1280, ShortSide = 720;
    const string SharedConfig = "S_Game_AssetBundlesPath", SharedFolder = "game/s_game_comm/";

    protected abstract SlotGameSetup Setup { get; }

    protected abstract IGameLogicCommand CreateCommand();
    protected abstract IGameLogicMediator Mediator { get; }

    /// <summary>The index of the game's own last pack. Only the treasure hunt's pack comes after it.</summary>
    protected int LastOwnPack => m_sceneInitInfo.m_lisResourceDataInfos.Count - 2;

    public override void InitInfo()
    {
        base.InitInfo();
        var portrait = Setup.Portrait;
        InitScreenOrientation(!portrait, false, 0);
        UIRootTools.SetCanvasScaler(SceneObject.Find("UI_Root"), portrait ? ShortSide : LongSide, portrait ? LongSide : ShortSide);
        Slot_Base_DeviceInfo.GetInstance().SetIsVirtical(portrait);
        if (!Setup.HasStage3D)
            RemoveRoot3D();
    }

    public override void InitBefore()
    {
        GDUtil.init<TPlayer, TTable, TGlobals>();
        base.InitBefore();
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var warehouse = new SceneObject("wearseHouse");
        return new SceneInitInfo
        {
            m_bLoadAsset = true,
            m_lisResourceDataInfos = [.. Packs().Append(HuntPack()).Select(mode => new ResourceData
            {
                assetLoadMode = mode,
                assetLoad = warehouse.Add<AssetBundleManifestLoad>(),
                wearhouses = warehouse,
                iType = SlotAssets.Type,
            })],
            m_bInitUIAsset = true,
            m_sUIAssetRootName = "UI_Root",
            m_iUIAssetType = SlotAssets.Type,
            m_bAllSockConnect = true,
            dispatcherInfo = SocketConnection(Params.m_strMainKey, Params.m_iMainPort, Params.m_iIntranetMainPort),
            m_lisGameLogicCommand = [CreateCommand()],
            m_lisGameLogicMediator = [Mediator],
        };
    }

    /// <summary>The game's packs in the order in which they are loaded.</summary>
    protected virtual BRK_AssetLoadXmlMode[] Packs()
    {
        var config = $"{Setup.Prefix}_AssetBundlesPath";
        var folder = $"game/{Setup.Folder}/";
        return
        [
            Pack(SharedConfig, SharedFolder, "s_game_comm_base"),
            Pack(config, folder, $"{Setup.Pack}_base", "slot_base_font_loadingnum.asset", "slot_base_anim_loadingcoin.asset"),
            Pack("AssetBundlesPath", "", "common"),
            Pack(SharedConfig, SharedFolder, "s_game_comm"),
            Pack(SharedConfig, SharedFolder, Setup.Portrait ? "s_game_comm_v" : "s_game_comm_h"),
            Pack(config, folder, Setup.Pack, "comm_forward_renderer.asset"),
        ];
    }

    /// <summary>The treasure hunt's pack, which is loaded last, when the loading bar is already full.</summary>
    BRK_AssetLoadXmlMode HuntPack() => Pack("Vokr_AssetBundlesPath", "game/vokr/", "vokr");

    protected BRK_AssetLoadXmlMode Pack(string config, string folder, string tag, params string[] excludedBundles) =>
        Pack<BRK_AssetLoadXmlMode>(config, folder, tag, excludedBundles);

    protected TMode Pack<TMode>(string config, string folder, string tag, params string[] excludedBundles)
        where TMode : BRK_AssetLoadXmlMode, new()
    {
        var mode = new TMode().FromCache(config, tag).WithDownload(folder + tag, $"{Setup.Prefix}_AssetFileHash", Setup.SkipZipTag);
        Array.ForEach(excludedBundles, mode.SetExcludeAssetBundle);
        return mode;
    }

    public override void CallBackLoadingBefor()
    {
        m_bCurPartHaveZip = false;
        if (m_iCurAssetLoadNum == 0)
        {
            var (width, height) = Setup.Portrait ? (800, 1600) : (2000, 1000);
            AddSplash(SplashPacks, width, height);
        }
        else if (m_iCurAssetLoadNum == SplashPacks)
        {
            SlotAssets.AddAtlasIfLoaded(Setup.Asset($"language_{Language}"));
            SlotAssets.Place<Slot_Base_LoadingPanel>($"{Setup.Prefix}_LoadingPanel", SlotAssets.Layer(LoadingLayer));
            RemoveSplash();
        }
    }

    public override void CallBackLoadingProcess(int iType, float process)
    {
        RefreshSplashProgress(iType, process);
        m_bCurPartHaveZip |= iType == 0;
        if (m_iCurAssetLoadNum >= SplashPacks && m_iCurAssetLoadNum <= LastOwnPack)
            ShowLoading(Slot_Base_LoadingPanel.GetInstance(), m_iCurAssetLoadNum - SplashPacks, iType, process);
    }

    /// <param name="pack">The index of the pack among those that load behind the loading panel.</param>
    protected virtual void ShowLoading(Slot_Base_LoadingPanel panel, int pack, int stage, float part) =>
        Setup.LoadingBar.Show(panel, pack, m_bCurPartHaveZip, stage, part);

    /// <summary>Called when all packs are open. Only now can the sound object be used, because it is in the game's own pack.</summary>
    public override void LoadAssetFinal()
    {
        if (m_iCurAssetLoadNum == LastOwnPack && !m_bPlayLoadingSound)
            PlaySoundOfLoadAssetEnd($"{Setup.Prefix}_Chorvelo");
        base.LoadAssetFinal();
    }

    public override void InitAsset()
    {
        base.InitAsset();
        AddIconAtlases();
        UISpriteAtlas.AddSpriteAtlas(Setup.Asset($"language_{Language}"), SlotAssets.Type);
        GlobeText.ReadGameText(Setup.Asset($"game_text_{Language}"), SlotAssets.Type);
    }

    protected virtual void AddIconAtlases() => UISpriteAtlas.AddSpriteAtlas(Setup.Asset("icon"), SlotAssets.Type);

    /// <summary>
    /// Shows a loaded panel's object on its layer, hidden, above the earlier ones. Throws when the panel is missing.
    /// </summary>
    protected static T Panel<T>([ContentName("asset")] string name, int layer) where T : Component
    {
        var panel = SlotAssets.PlaceHidden<T>(name, SlotAssets.Layer(layer));
        return panel != null ? panel : throw new InvalidOperationException($"No {typeof(T).Name} named {name} was loaded");
    }

    /// <summary>Creates the bulletin panel and the top and bottom bars.</summary>
    protected static void PlaceBars(S_GameLogicMediator mediator, int layer)
    {
        mediator.m_bullPanel = Panel<Slot_Base_BullPanel>("Slot_Base_BullPanel", layer);
        mediator.m_topPanel = Panel<Slot_Base_TopPanel>("Slot_Base_TopPanel", layer);
        mediator.m_bottomPanel = Panel<Slot_Base_BottomPanel>("Slot_Base_BottomPanel", layer);
    }

    /// <summary>Creates the shop and its payment channels, and in landscape also the limited gift.</summary>
    protected void PlaceShop(S_GameLogicMediator mediator, int layer)
    {
        if (!Setup.Portrait)
        {
            SlotAssets.Find("Slot_Base_LimitGiftPanel").GetOrAdd<Slot_Base_LimitGiftPanel>();
            mediator.m_limitGiftPanel = Panel<Slot_Base_LimitGiftPanel>("Slot_Base_LimitGiftPanel", layer);
        }
        mediator.m_shopPanel = Panel<Slot_Base_ShopPanel>("Slot_Base_ShopPanel", layer);
        mediator.m_shopChannelPanel = Panel<Slot_Base_ShopChannelPanel>("Slot_Base_ShopChannelPanel", layer);
    }

    protected void PlaceMessageBox() =>
        CMsgBox.ShareMsgBox().ImpMsgBox(Panel<Slot_Base_MsgBoxPanel>($"{Setup.Prefix}_MsgBoxPanel", TopLayer));
}
