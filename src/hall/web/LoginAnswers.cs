using System.Security.Cryptography;
using System.Text;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Hall;

/// <summary>What the web service answers a program that logs in by itself, as the sample hall does. The hall has one player.</summary>
sealed class LoginAnswers(Bank bank, string token)
{
    const string OldestVersion = "1.01";

    /// <summary>The player's password. Without one, no login by id succeeds.</summary>
    public string Password { get; set; }

    /// <summary>The records of the answer to a request that needs no token; null for any other.</summary>
    public WireRecord[] BeforeLogin(int type) => type switch
    {
        HttpMsgType.HANDLE_GAME_CONFIG => [new GameConfResDef { szVipInfullNumConf = string.Join(',', Account.VipSteps) }],
        HttpMsgType.HANDLE_APP_ACTIVATE => [],
        HttpMsgType.HANDLE_VERSION_CHECK =>
            [new CheckVersionResDef { szNowVersionNum = OldestVersion, szNowVersionNumLast = OldestVersion }],
        HttpMsgType.HANDLE_GUEST_LOGIN => [GuestLogin(bank.Read(a => a.UserId))],
        _ => null,
    };

    /// <summary>Null for a wrong id or password.</summary>
    public UserIDPwdLoginResDef LogIn(byte[] request)
    {
        if (Password == null || !XConvert.TryToObject(request, out UserIDPwdLoginReqDef login)
            || login.msgHead.iUserID != bank.Read(a => a.UserId))
            return null;
        var (expected, given) = (Encoding.ASCII.GetBytes(Tools.StrToMD5(Password)), Encoding.ASCII.GetBytes(login.szSecondPwd ?? ""));
        return CryptographicOperations.FixedTimeEquals(expected, given)
            ? new() { iUserID = login.msgHead.iUserID, szUserToken = token } : null;
    }

    GuestLoginResDef GuestLogin(int user) => new() { iUserID = user, szUserToken = token, szGuestCode = $"guest-{user}" };

    public UserLoginResDef User() => bank.Read(a => new UserLoginResDef
    {
        szNickName = a.Name,
        szMoney = RoomAnswers.Digits(a.Money),
        szLotteryNum = RoomAnswers.Digits(a.SecondCurrency),
        szNowExp = $"{a.Experience:0.00}",
        iServerTimeStamp = Tools.GetTimeStamp(),
        iTotalInfullNum = a.Recharges,
        iRemainReliefTimes = a.ReliefTimes,
        iVipType = a.VipLevel,
        iChargeFlagOne = a.ChargeFlags,
        iGemValue = a.Gems,
    });
}
