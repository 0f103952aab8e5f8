using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;

namespace GameLogic.Corvessa;

// Three packs: the first loads behind the splash and brings the loading panel, the second brings the message box.
public partial class VZ_GameScene
{
    const int BasePack = 0, CommonPack = 1, GamePack = 2;
    const int LoadingLayer = 90, SplashWidth = 800, SplashHeight = 1600;
    const string PackConfig = "VZ_AssetBundlesPath";

    static List<ResourceData> Packs()
    {
        var game = Pack(["AssetBundlesPath", PackConfig], ["common", "vz_game"]);
        game.SetExcludeAssetBundle("vz_brlnsdb_font.asset");
        game.SetExcludeAssetBundle("vz_arialbd_font.asset");
        BRK_AssetLoadXmlMode[] packs = [Pack([PackConfig], ["vz_game_base"]), Pack([PackConfig], ["vz_game_common"]), game];
        var warehouse = new SceneObject("wearseHouse");
        return [.. packs.Select(mode => new ResourceData
        {
            assetLoadMode = mode,
            assetLoad = warehouse.Add<AssetBundleManifestLoad>(),
            wearhouses = warehouse,
            iType = SlotAssets.Type,
        })];
    }

    /// <summary>Its zip is named after the last tag.</summary>
    static BRK_AssetLoadXmlMode Pack(string[] configs, string[] tags)
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.Set_GameTag_Of_SkipZip("crov_ess");
        mode.Init(configs, tags);
        mode.SetAssetBundleZipFile(BRK_AssetLoadXmlMode.DownloadZipPathCombine($"game/corvessa/{tags[^1]}.zip"));
        mode.SetAssetBundleFullPath(Tools.GetSDResPath());
        mode.SetAssetDecrypt(true);
        mode.SetDownloadMode(true, "");
        return mode;
    }

    public override void CallBackLoadingBefor()
    {
        m_bCurPartHaveZip = false;
        switch (m_iCurAssetLoadNum)
        {
            case BasePack:
                AddSplash(CommonPack, SplashWidth, SplashHeight);
                break;
            case CommonPack:
                GlobeText.ReadGameText($"vz_game_text_{Language}", SlotAssets.Type);
                // The loading panel shows the logo in the player's language.
                UISpriteAtlas.AddSpriteAtlas($"vz_word_ui_{Language}", SlotAssets.Type);
                Place<VZ_LoadingPanel>("VZ_LoadingPanel", LoadingLayer).SetProcess(0);
                RemoveSplash();
                break;
            case GamePack:
                var box = Place<VZ_MsgBoxPanel>("VZ_MsgBoxPanel", TopLayer);
                box.Object.Active = false;
                CMsgBox.ShareMsgBox().ImpMsgBox(box);
                break;
        }
    }

    public override void CallBackLoadingProcess(int iType, float process)
    {
        RefreshSplashProgress(iType, process);
        m_bCurPartHaveZip |= iType == 0;
        if (m_iCurAssetLoadNum < CommonPack)
            return;
        var panel = VZ_LoadingPanel.GetInstance();
        if (!m_bCurPartHaveZip)
            panel.SetLoadingTips("gameLoadingTips", false);
        panel.SetProcess(process);
    }

    public override void CallBackLoadingFinal() => SlotReport.Send(SceneReady);

    /// <summary>Hides the loading panel, once the player's state is shown.</summary>
    public void LoadingFinal()
    {
        VZ_LoadingPanel.GetInstance().ShowUI(false, false);
        CallBackLoadingFinal();
    }
}
