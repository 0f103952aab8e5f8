using Framework.Tests;
using MobrixCommon.MsgIntercept;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using static Billiards.AG_FactoryMessage;

namespace Billiards.Tests;

public sealed class TableCommandTests : IDisposable
{
    const int Me = 7, Other = 8;

    /// <summary>What was sent, and which hooks and inside messages came, in order.</summary>
    static readonly List<string> notes = [];

    readonly Command command;

    sealed class Table : AG_TableItem
    {
        public override AG_PlayerNode CreatePlayerNode() => new();
    }

    sealed class Sender : AG_SendMsg
    {
        public static void Open(string key) => (s_pInstance = new Sender()).SetDefaultSendMsgKey(key);
    }

    sealed class Link : QuietLink
    {
        public override int SendMsg(WireRecord obj, int iType)
        {
            notes.Add($"{iType:X}");
            return 0;
        }

        public override void Close() => notes.Add("close");
    }

    sealed class Command : AG_LogicCommand
    {
        public void KeepStanding() => m_bSitWhenChangeTable = false;
        public override void MySelfAgainBack() => notes.Add("back");
        public override void OtherPlayerAgainBack(int iLocalTablePos) => notes.Add($"back{iLocalTablePos}");
        public override void OtherPlayerDisconnect(int iLocalTablePos) => notes.Add($"away{iLocalTablePos}");
        public override void SubPlayerFromTable(AG_PlayerNode player) => notes.Add($"sub{player.iUserID}");
        public override void OneGameResetGameInfo() => notes.Add("reset");
        public override void PlayerStandUp() => notes.Add("stand");

        public override void HandleInsideMsg(string strMsgType, object msgContent)
        {
            if (strMsgType.StartsWith("testNet", StringComparison.Ordinal))
                notes.Add(strMsgType);
            base.HandleInsideMsg(strMsgType, msgContent);
        }
    }

    public TableCommandTests()
    {
        Scenes.ActiveName = "table";
        GDUtil.init<AG_PlayerNode, Table, AG_GlobalParams>();
        GDUtil.myPlay.iUserID = Me;
        GDUtil.globalParams.SetGameInfo("10.0.0.1", 5000, "", 0);
        var key = GDUtil.globalParams.m_strMainKey;
        DispatcherUtil.RegisterDispatcher(key, new Link());
        Sender.Open(key);
        command = new SceneObject("command").Add<Command>();
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(new BaseHandleMsgDispatcher([], [command], key));
        Receive(GAME_GAMEINFO_RES_MSG, new GameInfoResDef { cResType = GameInfoResDef.AtTable, cMinStartNum = 2 });
        notes.Clear();
    }

    public void Dispose()
    {
        DispatcherUtil.DestoryAllDispatcher();
        AG_SendMsg.DestoryInstance();
        Loop.End();
    }

    static AG_TableItem Seats => AG_TableItem.Instance;

    void Receive(int type, WireRecord record) => command.HandleNetMsg(type, XConvert.ToByte(record), record.RecordSize, "");

    void Sit(int user, sbyte seat) => Receive(GAME_PLAYER_INFO_MSG, new ClientPlayerInfoDef { iUserID = user, cServerTablePos = seat });

    void Leave(int user, int state) => Receive(GAME_LEVAVE_TABLE_MSG,
        new PlayerLeaveTableNoticeDef { iUserID = user, iLeaveState = state, cTableNumExtra = (sbyte)(user == Me ? 2 : 0) });

    [Theory]
    [InlineData(A_GAME_STATE.A_GAME_NO, "E005")]
    [InlineData(A_GAME_STATE.A_GAME_START, "")]
    public void TheSecondPlayerMakesReadyUnlessAMatchRuns(int state, string sent)
    {
        Seats.GameState = state;
        Sit(Other, 0);
        Assert.Equal(0, Seats.GetTablePlayerNum());
        Sit(Me, 2);
        Sit(Other, 0);

        Assert.Equal(sent, string.Join(' ', notes));
        Assert.Equal((Me, Other), (Seats.LocalPlayer(1).iUserID, Seats.LocalPlayer(3).iUserID));
    }

    [Theory]
    [InlineData(Me, -1, "back", 2)]
    [InlineData(Me, 0, "", 2)]
    [InlineData(Me, 2, "sub8 sub7 reset E008", 0)]
    [InlineData(Me, 3, "sub8 sub7 reset", 0)]
    [InlineData(Me, 10, "close", 2)]
    [InlineData(Me, 99, "stand", 1)]
    [InlineData(Other, -1, "back3", 2)]
    [InlineData(Other, 1, "away3", 2)]
    [InlineData(Other, 0, "sub8", 1)]
    [InlineData(Other, 99, "sub8", 1)]
    [InlineData(Other, 5, "", 2)]
    public void ALeaveNoticeActsByItsState(int user, int state, string expected, int seated)
    {
        Sit(Me, 2);
        Sit(Other, 0);
        notes.Clear();
        Leave(user, state);

        Assert.Equal((expected, seated), (string.Join(' ', notes), Seats.GetTablePlayerNum()));
    }

    [Fact]
    public void AStandingPlayersOwnRecordBringsHisMoneyAndNoSeat()
    {
        Receive(GAME_PLAYER_INFO_MSG,
            new ClientPlayerInfoDef { iUserID = Me, cServerTablePos = -1, liMoney = 6_000_000_000, fExpTime = 3.5f });

        Assert.Equal((6_000_000_000, 3.5f, 0), (GDUtil.myPlay.iMoney, GDUtil.myPlay.fNowExp, Seats.GetTablePlayerNum()));
    }

    [Fact]
    public void AGameThatAsksForTheSeatItselfSkipsOneTableChangeOnly()
    {
        command.KeepStanding();
        Leave(Me, LeaveState.ChangeTable);
        Leave(Me, LeaveState.ChangeTable);

        Assert.Equal(["reset", "reset", "E008"], notes);
    }

    [Fact]
    public void ThreeSilentProbesAreReportedAndTheLinkStaysOpen()
    {
        command.HandleInsideMsg("socketLinkSuccess", null);
        command.StartNetTest(5, 3);
        command.UpdateFiftyMs();
        notes.Clear();
        Receive(FactoryMessage.NETWORK_TEST_MSG, new NetWorkTestDef());
        for (var second = 0; second < 40; second++)
        {
            Time.Skip(1);
            command.UpdateFiftyMs();
        }

        Assert.Equal("FF05 testNetDealyTime FF05 FF05 FF05 testNetDealyTooLong FF01", string.Join(' ', notes));
    }
}
