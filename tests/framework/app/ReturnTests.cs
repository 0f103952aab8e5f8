using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Data;

public sealed class ReturnTests : IDisposable
{
    readonly Host host = new();

    public ReturnTests() => AppBackCocosManager.ResetForTests();

    public void Dispose()
    {
        AppBackCocosManager.ResetForTests();
        host.Dispose();
    }

    [Theory]
    [InlineData(null, 0, "")]
    [InlineData("", 0, "")]
    [InlineData("abc", 3, "616263")]
    [InlineData("é", 1, "C3A9")] // characters are counted, bytes are sent
    public void TheExceptionsTextFollowsTheRecord(string exception, int length, string hex)
    {
        AppBackCocosManager.QuitGame_ErrMsgOnly("Failed", exception);
        var sent = host.Told.Single()["OpenActivity(lobby, ".Length..^1];
        Assert.Equal(hex, sent[416..]);
        var record = XConvert.ToObject<MobrixBackCocosDataDef>(HexUtil.HexString2Bytes(sent));
        Assert.Equal((-1, "Failed", length), (record.iBackEventType, record.szBackEventValue, record.iExInfoLen));
    }

    [Fact]
    public void TheFirstReturnWins()
    {
        var record = AppBackCocosManager.CreateCommData();
        AppBackCocosManager.SyncBaseUserBackData(record, new() { iMoney = 77 });
        AppBackCocosManager.SyncBaseUserBackData(record, null);
        AppBackCocosManager.QuitGameWithData(record, null);
        AppBackCocosManager.QuitGame_ErrMsgOnly("[Err A4]", "late");
        AppBackCocosManager.QuitGame_ToLogin();
        Assert.Equal("4D00000000000000", host.Told.Single()["OpenActivity(lobby, ".Length..].Substring(16, 16));
    }

    [Fact]
    public void NothingIsHeardOrLookedForAfterTheReturn()
    {
        using var log = new LogLines();
        AppBackCocosManager.QuitGame_ToLogin();
        SoundFactory.GetInstance().PlayEffectSound("click");
        SoundFactory.GetInstance().PlayBackGroundMusic("tune");
        SoundFactory.DestoryInstance();
        Assert.DoesNotContain(log.Lines, line => line.Contains("not exists"));
    }
}
