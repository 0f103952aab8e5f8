/*
 * Prepares the login scene: configuration and folders, then the player data, web addresses and
 * base text, then the logic objects and panels. The command and the mediator do the actual login
 * work. The mediator is one shared object, so InitMediator has to hand it the panels that
 * PlacePanels has put into the scene.
 */
using MobrixBase.Platform;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

/// <summary>The sample hall's first scene: logs in over the web service and fetches the rooms.</summary>
public class LoginScene : SampleScene
{
    const int Chinese = 0, English = 1, Indonesian = 2;

    protected override int AssetType => 0;

    public override void InitInfo()
    {
        AppInfo.SetDesignInfo();
        AgentProfiles.LoadResourceConfig();
        ServerProfiles.LoadResourceConfig();
        // Test and live configurations get folders of their own, so their files do not mix.
        Tools.SetSDResFolder(AgentProfiles.IsTest() ? "corvessa_halvion_test" : "corvessa_halvion");
        if (IsHosted)
            UseHallAddresses();
        else
            UseOwnDataFolder();
    }

    /// <summary>The hall's services listen on new ports at every start.</summary>
    static void UseHallAddresses()
    {
        Tools.SetCacheResPath(App.CacheFolder + "/");
        ServerProfiles.LoadAssetConfig("");
    }

    public override void InitBefore()
    {
        GDUtil.init<LG_PlayerNode, LG_TableItem, LG_GlobalParams>();
        SetWebAddresses();
        // Every system language but "zh" and "id" becomes English: "fr" gives 1, so base_text_1 is
        // read below.
        var language = PlatformAPI.GetSysLanguageName() switch { "zh" => Chinese, "id" => Indonesian, _ => English };
        GDUtil.globalParams.m_iLanguageType = language;
        GlobeText.ReadBaseText($"Configs/Common/base_text_{language}", -1);
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = NewSceneInfo(WebOrLocalDispatcher<LoginLogic>(), tag: null);
        info.m_lisGameLogicCommand.Add(Object.Add<LoginLogicCommand>());
        info.m_lisGameLogicMediator.Add(LoginLogicMediator.GetInstance());
        return info;
    }

    protected override void PlacePanels()
    {
        Place(Packaged.Copy("Prefabs/LoginPanel"), 0);
        // The account panel starts hidden, so only the login panel shows at first.
        Place(Packaged.Copy("Prefabs/AccountPanel"), 10).Active = false;
    }

    public override void InitMediator()
    {
        base.InitMediator();
        LoginLogicMediator.GetInstance().loginPanel = PanelOf<LoginPanel>();
        LoginLogicMediator.GetInstance().accountPanel = PanelOf<AccountPanel>();
    }
}
