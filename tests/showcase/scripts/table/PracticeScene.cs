/*
 * Joins the practice table to the shared billiards base by supplying its own player, table and
 * sender types. InitBefore sets up the global objects and the server's address, GetSceneInitInfo
 * reads them to describe the connection and adds the mediator, and InitFinal brings up the panel.
 * GetSceneInitInfo therefore needs InitBefore to have run. Leaving, whether by choice or after an
 * error, goes through BackToLobby.
 */
using Billiards;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Showcase;

/// <summary>A table without balls, on the real table base and server.</summary>
public sealed class PracticeScene : BilliardsScene
{
    const string Config = "BLD_AB_Path_Lobby";

    public PracticePanel Panel;

    /// <summary>
    /// Carries the record for the lobby, which BackToLobby writes through GDUtil.MyPlay.
    /// </summary>
    sealed class Player : AG_PlayerNode, I_BLD_BackLobby
    {
        readonly BLD_BackLobbyData back = new();

        public BLD_BackLobbyData GetBackLobbyData() => back;
    }

    sealed class Table : AG_TableItem
    {
        public override int GetMaxPlayerNum() => 2;

        public override AG_PlayerNode CreatePlayerNode() => new Player();
    }

    public sealed class Sender : AG_SendMsg
    {
        /// <summary>
        /// Shares the static instance with AG_SendMsg. The cast fails if a plain AG_SendMsg was put
        /// there first, so InitBefore calls this before the panel can ask for a sender.
        /// </summary>
        public static new Sender GetInstance() => (Sender)(s_pInstance ??= new Sender());

        public void SendShot() => Send(PracticeMatch.Shot, new CommonMsgDef());
    }

    protected override SceneSetup Setup { get; } = new(
        BLD_LoadingLayer.ShowType.ST_8BALL, BLD_Define.EightBallTag, 'G', "8ball_first_loaded", "sound_8ball_bgm2",
        [
            new(Config, "billiards_lobby_loading_sound", 0.1f, Downloads: false),
            new("AssetBundlesPath", "common", 0.3f, Downloads: false),
            new("A_Game_AB_Path", "a_game_comm", 0.5f, Downloads: false),
            new(Config, "billiards_common", 0.8f, Downloads: false),
            new(Config, "billiards_game_comm", 1),
        ]);

    /// <summary>
    /// Needs the Player that InitBefore registers. The record is stored before the change of scene
    /// begins.
    /// </summary>
    public static void BackToLobby(MobrixBackCocosDataDef record)
    {
        GDUtil.MyPlay<Player>().GetBackLobbyData().data = record;
        BLD_LoadingLayer.Instance.ShowWhenChangeScene(BLD_LoadingLayer.ShowType.ST_LOBBY);
    }

    public override void InitBefore()
    {
        // Has to come first, as the lines below use globalParams.
        GDUtil.init<Player, Table, AG_GlobalParams>();
        var server = GlobeData.GetInstance().GetEnterServerInfo();
        GDUtil.globalParams.SetGameInfo(Tools.GetStrIP(server.iServerIP), (uint)server.iServerPort, "", 0);
        // The same key names the dispatcher in GetSceneInitInfo, so what is sent by default goes
        // to this table's connection.
        Sender.GetInstance().SetDefaultSendMsgKey(GDUtil.globalParams.m_strMainKey);
        base.InitBefore();
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = base.GetSceneInitInfo();
        var to = GDUtil.globalParams;
        info.dispatcherInfo = new() { m_dispatcherKey = to.m_strMainKey, m_strIp = to.m_strIP, m_iPort = to.m_iMainPort };
        info.m_lisGameLogicCommand.Add(Object.Add<AG_LogicCommand>());
        // Panel must be set in the scene by now, since the mediator keeps this reference.
        info.m_lisGameLogicMediator.Add(new PracticeMediator(Panel));
        return info;
    }

    public override void InitFinal()
    {
        // Kept for each user. The ending is the same name that Setup carries, so the two must
        // change together.
        Prefs.SetInt($"{GDUtil.myPlay.iUserID}_8ball_first_loaded", 1);
        // Set before the panel becomes active, so it never shows without its award.
        Panel.Award = PlacePanel<BLD_AniGetAward>("bld_prfb_reward", "AniGetAward", "UI Canvas/90");
        Panel.Object.Active = true;
        // Closed last, when the panel already stands behind it.
        BLD_LoadingLayer.Instance.Close();
    }

    public override void Destory() => AG_SendMsg.DestoryInstance();

    protected override void StartWebPump(SimpleMsgDispatch pump) => pump.StartAction(false);

    protected override string RetryTag(int stage) => "practice";

    /// <summary>
    /// Only the error text reaches the lobby; the exception text is dropped.
    /// </summary>
    protected override void LeaveWithLoadError(string error, string exception) => BackToLobby(AppBackCocosManager.CreateErrorMsgOnlyData(error));

    protected override void LeaveWithException(string error, string exception) => LeaveWithLoadError(error, exception);
}
