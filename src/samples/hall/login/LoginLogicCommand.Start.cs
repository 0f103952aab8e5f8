using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>What comes before any login: the server's configuration and the check of the app's version.</summary>
public partial class LoginLogicCommand
{
    public const int UpToDate = 0, UpdateOffered = 1, UpdateForced = 2;

    const int IconShowUnit = 1_000_000;

    static void TakeConfiguration(GameConfResDef reply)
    {
        var config = Data.GetServerConfig();
        SameNames.Copy(reply, config);
        config.iIfGetGameConfig = 1;
        config.iGameConfFlagOne = reply.iFlagOne;
        config.iFBLoginBtnIcoShow = reply.iFBLoginBtnIcoShow / IconShowUnit;
        config.llVipInfullNum = ParseListOver(reply.szVipInfullNumConf, 10_000, 50_000, 1_000_000, 5_000_000);
        config.llVipAward = ParseListOver(reply.szVipAwardConf, config.llVipAward);
        config.llVipSendMoney = ParseListOver(reply.szVipSendMoneyConf, config.llVipSendMoney);

        var secondPassword = ParseListOver(reply.szSetSecondPwdConf, config.llShowSecondPwdMoney,
            config.llShowSecondPwdLottery, config.llSetSecondPwdAwardMoney);
        config.llShowSecondPwdMoney = secondPassword[0];
        config.llShowSecondPwdLottery = secondPassword[1];
        config.llSetSecondPwdAwardMoney = secondPassword[2];
        var levelUp = ParseListOver(reply.szSjLvAwardConf, config.llSjLvLBAwardMoney, config.llSjLvLBAwardLottery);
        config.llSjLvLBAwardMoney = levelUp[0];
        config.llSjLvLBAwardLottery = levelUp[1];
    }

    /// <summary>Reads a comma-separated list of numbers. Where the list has no number, the given value at that index is used.</summary>
    static long[] ParseListOver(string list, params long[] values)
    {
        var items = (list ?? "").Split(',');
        return [.. values.Select((value, i) => i < items.Length && long.TryParse(items[i], out var number) ? number : value)];
    }

    static void CheckVersionAfter(WebReply activation)
    {
        if (!activation.IsOk)
            Log.Error(activation.ErrorText);
        var update = Data.GetCheckVersionUpdate();
        update.iUpdateLev--;
        if (Data.GetServerConfig().iIfIOSReview == 1)
            update.iUpdateLev = UpToDate;
        else
            BaseHttpSendMsg.SendCheckVerUpdateInfo();
    }

    static void TakeVersion(CheckVersionResDef version, WebReply reply)
    {
        var update = Data.GetCheckVersionUpdate();
        update.szNowVersionNum = version.szNowVersionNum;
        update.szNowVersionNumLast = version.szNowVersionNumLast;
        if (version is { iUpdateMsgLen: > 0, iUpdateUrlLen: > 0 })
        {
            update.strUpdateMsg = reply.NextText(version.iUpdateMsgLen);
            update.strUpdateUrl = reply.NextText(version.iUpdateUrlLen);
        }
        update.iUpdateLev = UpdateLevel(GDUtil.globalParams.iVersion, version);
    }

    public static int UpdateLevel(int ownVersion, CheckVersionResDef server)
    {
        if (ownVersion >= Hundredths(server.szNowVersionNum))
            return UpToDate;
        return ownVersion < Hundredths(server.szNowVersionNumLast) ? UpdateForced : server.iUpdateLev;
    }

    /// <summary>Truncated in single precision, as the app's own version is.</summary>
    static int Hundredths(string version) => float.TryParse(version, out var number) ? (int)(number * 100) : 0;
}
