using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

/// <summary>The sample hall's second scene: the player, the games and their rooms.</summary>
public class LobbyScene : SampleScene
{
    protected override int AssetType => 1;

    public override void InitBefore()
    {
        GDUtil.init<LB_PlayerNode, LB_TableItem, LB_GlobalParams>();
        SetWebAddresses();
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = NewSceneInfo(WebOrLocalDispatcher<LobbyLogic>(), "lobby");
        info.m_lisGameLogicCommand.Add(Object.Add<LobbyLogicCommand>());
        info.m_lisGameLogicMediator.Add(LobbyLogicMediator.GetInstance());
        return info;
    }

    protected override void PlacePanels()
    {
        PlaceLoaded("LobbyPanel", 0);
        PlaceLoaded("RoomPanel", 10).Active = false;
    }

    public override void InitMediator()
    {
        base.InitMediator();
        LobbyLogicMediator.GetInstance().lobbyPanel = PanelOf<LobbyPanel>();
        LobbyLogicMediator.GetInstance().roomPanel = PanelOf<RoomPanel>();
    }

    public override void InitFinal()
    {
        GameProfiles.LoadResourceConfig();
        ShopProfiles.LoadResourceConfig();
        base.InitFinal();
    }
}
