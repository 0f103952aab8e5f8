/*
 * Pins the encoded size of the message records, because the other side reads them by fixed offsets
 * and a changed length would shift whatever follows. The theory encodes a fresh record of each
 * listed type through XConvert and compares the number of bytes. Size alone cannot show a field
 * that moved inside a record, so the last test also looks at single offsets in the largest
 * hand-over structure.
 */
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

/// <summary>The sizes that servers and the host count on.</summary>
public class RecordSizeTests
{
    /// <summary>
    /// The records are encoded with nothing filled in, which is enough because texts and arrays
    /// take their declared length whatever they hold. A new field, another array length or a
    /// different field order can change the figure through padding. NetWorkTestDef, for example,
    /// has 20 bytes: the 12 of a message head and 8 of its own.
    /// </summary>
    public static TheoryData<WireRecord, int> Sizes => new()
    {
        { new MobrixBackCocosDataDef(), 208 },
        { new MobrixUserLoginDataDef(), 800 },
        { new CommonRes(), 4 },
        { new CommonError(), 128 },
        { new GameConfResDef(), 2384 },
        { new LBMsgHeadDef(), 148 },
        { new FBThirdLoginReqDef(), 468 },
        { new ThirdLoginResDef(), 104 },
        { new GuestLoginReqDef(), 1140 },
        { new GuestLoginResDef(), 100 },
        { new UserIDPwdLoginReqDef(), 276 },
        { new UserIDPwdLoginResDef(), 36 },
        { new UserLoginReqDef(), 1044 },
        { new GetReliefRes(), 8 },
        { new RefreshInfullRes(), 32 },
        { new GetOtherAwardReqDef(), 152 },
        { new GetAwardResDef(), 4 },
        { new GetAwardInfoDef(), 8 },
        { new GetProxyInfoReqDef(), 168 },
        { new GetProxyInfoResDef(), 4 },
        { new HttpProxyInfoDef(), 8 },
        { new GameMobOrPCUserGameStateDef(), 192 },
        { new GameRecordGameStateResDef(), 36 },
        { new RoomInfoMsg(), 156 },
        { new RoomInfoRes(), 8 },
        { new HttpRoomTypeInfo(), 76 },
        { new HttpServerInfo(), 44 },
        { new GetRoomOnLineNumReqDef(), 152 },
        { new GetRoomOnLineNumResDef(), 4 },
        { new RoomOnLineNumDef(), 8 },
        { new AppActivateReqDef(), 340 },
        { new CheckVersionResDef(), 36 },
        { new RollNoticeResDef(), 4 },
        { new UserLoginResDef(), 840 },
        { new GetOneUserGameInfoReqDef(), 152 },
        { new GetOneUserGameInfoResDef(), 8 },
        { new OneUserGameInfoDef(), 32 },
        { new SetUserInfoReqDef(), 188 },
        { new GetUserURLReqDef(), 152 },
        { new GetUserURLResDef(), 204 },
        { new SearchUserInfoReq(), 152 },
        { new SearchUserInfoRes(), 272 },
        { new FindUserNowGameReq(), 152 },
        { new FindUserNowGameRes(), 24 },
        { new ActivityInfoToClientMsgDef(), 20 },
        { new ActGameBaseTaskInfoMsgDef(), 404 },
        { new ActGameBaseTaskTipsMsgDef(), 144 },
        { new ActGameGetLiBaoMsgDef(), 24 },
        { new YBInfoToClientMsgDef(), 20 },
        { new CommBullMsgDef(), 524 },
        { new CommonKeepAliveMsgDef(), 12 },
        { new NetWorkTestDef(), 20 },
        { new AuthenReqDef(), 72 },
        { new AuthenResDef(), 68 },
        { new CommonClientResDef(), 528 },
        { new CommonMsgDef(), 16 },
        { new MsgHeadDef(), 12 },
        { new CenterServerResDef(), 16 },
        { new ClientServerInfoDef(), 16 },
        { new ChangeServerMsgDef(), 32 },
    };

    /// <summary>
    /// ToByte has to succeed here with the record's initial values, so a type whose fresh arrays do
    /// not match their declared length fails as well.
    /// </summary>
    [Theory, MemberData(nameof(Sizes))]
    public void EncodesToItsSize(WireRecord record, int size) => Assert.Equal(size, XConvert.ToByte(record).Length);

    [Fact]
    public void TheHostsRecordHasItsGaps()
    {
        // Five different small numbers mark five fields; everything else stays at its initial
        // value.
        var bytes = XConvert.ToByte(new MobrixUserLoginDataDef { iSexType = 1, liMoney = 2, bIsEnterBlock = 3, iEnterBolckCenterServerID = 4, iDefLimitLibaoType = 5 });

        // The low byte comes first, so each number stands at the first byte of its field. The last
        // field starts at 796 and ends the record at 800, the size listed above.
        Assert.Equal([1, 2, 3, 4, 5], new[] { 336, 344, 432, 436, 796 }.Select(at => bytes[at]));
    }
}
