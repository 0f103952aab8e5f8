/*
 * Shows four rooms of one game and checks whether the player may enter the one that is pressed.
 * ShowGameRoomList builds a RoomChoice, takes four rooms from it that suit the player's money, and
 * fills the rows. Player numbers are kept per server in a static table that SetOnlineNum fills,
 * and RefreshOnlineNum brings them to the rows. A press comes back through CallBack_ClickRoom,
 * which ends in a message, the server picker or the game. The choice is null until the first
 * showing, so methods that read it depend on that call.
 */
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>Four rooms of one game. A press on one leads to a table there, or says why not.</summary>
public partial class BLD_RoomListLayer : Script
{
    const int AppearedTimer = 1, MostAddedPlayers = 99;

    /// <summary>Players by server id, for the whole run.</summary>
    static readonly Dictionary<int, int> m_sMapOnlineInfo = [];

    readonly BLD_RoomItem[] m_roomItems = new BLD_RoomItem[RoomChoice.Rows];
    RoomChoice choice;
    List<HttpRoomTypeInfo> m_vcNowShowRoomTypeInfo = [];
    SceneObject m_goDisTouchLayer;
    Image m_imgTitle, m_imgTitleGlow;
    Text m_textMoney;

    static BLD_LogicMediator Mediator => BLD_LogicMediator.GetInstance();

    public static void SetOnlineNum(RoomOnLineNumDef onlineInfo) => m_sMapOnlineInfo[onlineInfo.iServerID] = onlineInfo.iRoomOnLineNum;

    /// <summary>
    /// A server that has not reported yet counts as 0 players.
    /// </summary>
    public static int GetOnlineNum(int iServerID) => m_sMapOnlineInfo.GetValueOrDefault(iServerID);

    protected override void OnCreate()
    {
        Object.Child("btn_back").Get<Button>().Click.Add(OnClick_Quit);
        Object.Child("btn_rule").Get<Button>().Click.Add(OnClick_Rule);
        Object.Child("MoneyInfo/btn_shop").Get<Button>().Click.Add(OnClick_Shop);
        m_imgTitle = Object.Child("RoomsNode/ImgTitle").Get<Image>();
        m_imgTitleGlow = Object.Child("RoomsNode/ImgTitle/glow").Get<Image>();
        m_textMoney = Object.Child("MoneyInfo/num_jb").Get<Text>();
        for (var row = 0; row < m_roomItems.Length; row++)
            m_roomItems[row] = Object.Child($"RoomsNode/BgNode/room_{row + 1}").GetOrAdd<BLD_RoomItem>();
        m_goDisTouchLayer = Object.Child("BtnDisTouch");
        // The callback ignores which timer has run out, so a second timer on this object would
        // also switch BtnDisTouch off.
        Object.InitTimer_CallBack((_, _) => m_goDisTouchLayer.Active = false);
        Hide();
    }

    /// <summary>False when the list is open already or the game has no rooms.</summary>
    public bool ShowGameRoomList(int iGameID)
    {
        if (Object.Active)
            return false;
        choice = new RoomChoice(iGameID);
        if (choice.Rooms.Count == 0)
            return false;
        RefreshMoney();
        ShowTitle(iGameID);
        // Window returns exactly four rooms once there is at least one, so each row has an entry.
        // Of six rooms, when the dearest that admits the money is the fifth, the rows show the
        // second to the fifth.
        m_vcNowShowRoomTypeInfo = choice.Window(GDUtil.myPlay.iMoney);
        for (var row = 0; row < m_roomItems.Length; row++)
            m_roomItems[row].SetRoomInfo(this, m_vcNowShowRoomTypeInfo[row]);
        // BtnDisTouch is active for as long as the object's first clip lasts; the timer then
        // switches it off.
        Object.SetTimer(AppearedTimer, Object.Get<ClipPlayer>()[0].Length, 1);
        m_goDisTouchLayer.Active = true;
        Object.Active = true;
        // The rows are already filled with the numbers known so far. Newer ones appear when
        // SetOnlineNum has stored them and RefreshOnlineNum runs.
        BaseHttpSendMsg.SendGetRoomOnlineNum(iGameID);
        return true;
    }

    public void Hide() => Object.Active = false;

    public void BackToLobby() => Hide();

    public void RefreshMoney() => m_textMoney.Text = CommonMethod.MoneyString(GDUtil.myPlay.iMoney);

    public void RefreshOnlineNum()
    {
        // A hidden list is skipped: before the first showing, the rows have no room and there is
        // no choice to count from.
        if (Object.Active)
            Array.ForEach(m_roomItems, row => row.RefreshOnlineNum());
    }

    /// <summary>The number of players to show: a random number is added to a room that is not empty, a new one at each refresh.</summary>
    public int GetRoomOnlineNum(int iRoomID)
    {
        // A room's players are the sum over all its servers, open or not. The sum is a long, so
        // that large counts cannot overflow before the result is clamped to int.
        var players = choice.Servers.Where(server => server.iRoomID == iRoomID).Sum(server => (long)GetOnlineNum(server.iServerID));
        // The upper bound of Chance.Int is exclusive, so 0 to 99 is added: 5 players show as 5 to
        // 104, while an empty room stays at 0.
        return int.CreateSaturating(players < 1 ? players : players + Chance.Int(0, MostAddedPlayers + 1));
    }

    public void CallBack_ClickRoom(HttpRoomTypeInfo roomInfo)
    {
        BLD_SoundManage.PlayBtnSound();
        // A held match comes before every other check: no room can be entered from here until it
        // is dealt with.
        if (HeldMatch.Exists)
        {
            Boxes.Ask(Tips.matchWaits, "EN_8ball_btn_yellow_yes", HeldMatch.Return);
            return;
        }
        var money = GDUtil.myPlay.iMoney;
        var servers = choice.OpenServers(roomInfo);
        // The order decides which message is shown: money is checked before servers, so a player
        // with too little learns that even when no server is open. The last branch needs at least
        // one open server, because Enter picks one at random from that list.
        if (money < RoomChoice.Min(roomInfo))
            TellLackOfMoney(money);
        else if (money > RoomChoice.Max(roomInfo))
            Boxes.Warn(AG_GameText.GetBastText(Tips.tooMuchMoney).Replace("{0}", CommonMethod.MoneyString(RoomChoice.Max(roomInfo))));
        else if (servers.Count == 0)
            Boxes.Warn(Tips.roomFull);
        else if (GlobeData.GetInstance().GetMobrixUserLoginData().iOpenServerTool == 1)
            Mediator.ShowIpConnect(servers);
        else
            choice.Enter(roomInfo);
    }

    /// <summary>The shop is offered only to a player whom no room on the screen takes.</summary>
    void TellLackOfMoney(long money)
    {
        // Only the minimum counts here. With 500 coins and a shown room that starts at 200, the
        // player is just told that the pressed room needs more.
        if (m_vcNowShowRoomTypeInfo.Exists(room => RoomChoice.Min(room) <= money))
            Boxes.Warn(Tips.lackOfGold);
        else if (GlobeData.GetInstance().GetMobrixUserLoginData().iGotoHallCharge == 1)
            Boxes.Warn(Tips.lackOfGoldLobby);
        else
            Boxes.Ask(Tips.lackOfGoldRecharge, "8ball_btn_yellow_recharge", OnClick_Shop);
    }

    void ShowTitle(int game)
    {
        // Another game leaves the title pictures as they were.
        if (!BLD_LogicMediator.IsBilliardsGame(game))
            return;
        var title = game == BLD_Define.Snooker ? "bld_room_title_snooker" : "bld_room_title_8ball";
        CommonMethod.ChangeSpriteFromAssets(m_imgTitle, title, true);
        CommonMethod.ChangeSpriteFromAssets(m_imgTitleGlow, title, true);
    }

    static void OnClick_Quit() => Mediator.QuitRoomList();

    /// <summary>
    /// The first room exists whenever the list is open, since a game without rooms never opens it.
    /// </summary>
    void OnClick_Rule() => Mediator.ShowRule(choice.Rooms[0].iGameID);

    static void OnClick_Shop()
    {
        BLD_SoundManage.PlayBtnSound();
        Mediator.ShowShop();
    }
}
