/*
 * Loads and assembles the lobby. Setup lists the bundles, and the Init methods prepare platform
 * messages, global data, texts and panels. The panels are handed to BLD_LogicMediator, which also
 * gets the web messages of the pump. StartWebPump creates the purchase logic, so it must have run
 * before CallBackMobrixMessage can report a closed web page.
 */
using MobrixBase.Platform;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Purchase;
using ProjectBase.Factory;

namespace Billiards;

/// <summary>The billiards lobby: the first scene of either game, and where the tables lead back to.</summary>
public class BLD_GameScene : BilliardsScene
{
    const string Config = "BLD_AB_Path_Lobby", Canvas = "UI Canvas/0";

    InAppPurchasesLogic m_InAppPurchasesLogic;

    protected override SceneSetup Setup { get; } = new(
        BLD_LoadingLayer.ShowType.ST_LOBBY, BLD_Define.LobbyTag, 'B', "bld_lobby_first_load_ok", "sound_8ball_bgm2",
        [
            new(Config, "billiards_lobby_loading_sound", 0.05f, "billiards/billiards_lobby_loading_sound.zip"),
            new("AssetBundlesPath", "common", 0.15f, "common.zip"),
            new("A_Game_AB_Path", "a_game_comm", 0.25f, "a_game_comm.zip"),
            new(Config, "billiards_common", 0.45f),
            new(Config, "billiards_game_scene", 0.65f),
            new(Config, "billiards_lobby", 1, "billiards/billiards_lobby.zip"),
        ]);

    public override void InitInfo()
    {
        // The platform is given names instead of a delegate, so this object must keep its name for
        // messages to arrive.
        PlatformAPI.SetCallBack(Object.Name, nameof(CallBackMobrixMessage));
        base.InitInfo();
    }

    public override void InitBefore()
    {
        // The node type must match the one that InitMediator asks MyPlay for.
        GDUtil.init<BLD_PlayerNode, FactoryTableItem, FactoryGlobalParams>();
        base.InitBefore();
    }

    public override void InitAsset()
    {
        base.InitAsset();
        BLD_LobbyText.ReadText(false);
    }

    public override void InitMediator()
    {
        base.InitMediator();
        UISpriteAtlas.AddSpriteAtlas("bld_room_ui_res", BLD_Define.SceneAssets);
        UISpriteAtlas.AddSpriteAtlas("bld_spralt_shop", BLD_Define.SceneAssets);
        BLD_LoadingLayer.Instance.Hide();

        var mediator = BLD_LogicMediator.GetInstance();
        mediator.m_lobbyMainUI = PlacePanel<BLD_LobbyLayer>("bld_lobby_main_ui", "MainUI", Canvas);
        mediator.m_roomListLayer = PlacePanel<BLD_RoomListLayer>("bld_room_ui", "RoomList", Canvas);
        // The panel is placed only for a login with this flag; otherwise the mediator's field is
        // not set here.
        if (GlobeData.GetInstance().GetMobrixUserLoginData().iOpenServerTool == 1)
            mediator.m_ipConnectLayer = PlacePanel<BLD_IPConnect>("bld_ipconnection_ui", "IPConenctPanel", Canvas);
        mediator.m_playerInfoLayer = PlacePanel<BLD_LobbyPlayerInfo>("bld_lobby_player_info", "PlayerInfo", Canvas);
        mediator.m_setLayer = PlacePanel<BLD_SetLayer>("8ball_set_Layer", "SetLayer", Canvas);
        mediator.m_ruleLayer = PlacePanel<BLD_RuleLayer>("8ball_Rule_Layer", "RuleLayer", Canvas);
        mediator.m_shopLayer = PlaceShop();
        mediator.m_lobbyMainUI.Show();
        // Without data from an earlier table the set-up ends here, and neither the money nor the
        // game info is asked for.
        if (GDUtil.MyPlay<BLD_PlayerNode>().GetBackLobbyData() == null)
            return;
        // A table may have booked money after its scene was left.
        MoneyCheck.Ask(mediator.RefreshMoney);
        if (BLD_PlayerNode.IsHaveGameInfo)
            BaseHttpSendMsg.SendGetOneUserGameInfoReq();
    }

    /// <summary>Does nothing: the lobby has no game socket, and its web messages use the default pump.</summary>
    public override void InitMsgForwardCenter() { }

    public override void Destory() => BLD_LogicMediator.DestoryInstance();

    public void CallBackMobrixMessage(string strResult)
    {
        Log.Info($"CallBackMobrixEvent res:{strResult}");
        // The parts of a message are divided by bars, with the kind first and the value third.
        // Further parts are ignored, and a message with fewer than three matches no case.
        switch (strResult.Split('|'))
        {
            case [PlatformAPI.MobrixMessageType_orientation, _, var orientation, ..]:
                PlatformAPI.SetScreenOrientation(orientation);
                break;
            case [PlatformAPI.MobrixMessageType_webclose, _, var how, ..]:
                // A completed payment gives 1, a closed page 0, and any other word, an empty one
                // included, -1.
                var result = how switch { "codapayComplete" => 1, "codapayClose" => 0, _ => -1 };
                m_InAppPurchasesLogic.CallBack_BackFromWebView(result, "EN_8ball_btn_yellow_yes", "EN_8ball_btn_blue_no");
                break;
        }
    }

    protected override void StartWebPump(SimpleMsgDispatch pump)
    {
        // Created and added before the pump starts, so that the first web message already finds
        // both receivers.
        m_InAppPurchasesLogic = Object.Add<InAppPurchasesLogic>();
        pump.AddCommand(m_InAppPurchasesLogic);
        pump.AddMediator(BLD_LogicMediator.GetInstance());
        pump.StartAction(true);
    }

    /// <summary>
    /// The stages up to and including the download share the first tag; whatever is neither one of
    /// them nor the unzipping gets the last.
    /// </summary>
    protected override string RetryTag(int stage) => stage switch
    {
        <= AssetGroup.Download => "bld[B5_1]",
        AssetGroup.Unzip => "bld[B6_1]",
        _ => "bld[B9_1]",
    };

    protected override void LeaveWithLoadError(string error, string exception) =>
        AppBackCocosManager.QuitGame_ErrMsgOnly(error, "[bld]" + exception);

    protected override void LeaveWithException(string error, string exception)
    {
        // The tag tells whether the exception came after loading had finished or before.
        var tag = m_bLoadingOk ? "[bld_1]" : "[bld_2]";
        BLD_LogicMediator.ReturnToHost(AppBackCocosManager.CreateErrorMsgOnlyData(error), tag + exception);
    }

    static BLD_ShopLayer PlaceShop()
    {
        var shop = PlacePanel<BLD_ShopLayer>("bld_prfb_shop", "ShopLayer", Canvas);
        // Without the shop, its channel panel is not placed either. A missing channel panel,
        // however, still leaves a shop.
        if (shop == null)
            return null;
        var channels = PlacePanel<BLD_ShopChannelLayer>("bld_prfb_shop_cz", "ShopChannelLayer", Canvas);
        if (channels != null)
            shop.SetChargeChannelGO(channels.Object);
        return shop;
    }
}
