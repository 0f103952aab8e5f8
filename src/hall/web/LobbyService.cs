using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Hall;

/// <summary>
/// The lobby's web service: signed records in, records out, both as hex text. Knows no transport.
/// A request that comes twice with the same signature was sent again: it gets its first answer and changes nothing.
/// </summary>
public sealed class LobbyService(Bank bank, string token, string salt)
{
    const int SignatureLength = 32, HeadLength = 148, Remembered = 256;
    const int ReliefMoney = 20_000;

    readonly Lock gate = new();
    readonly Queue<string> order = new();
    readonly Dictionary<string, string> answered = [];

    /// <summary>Reports of what the module does, as (type, value), for walks and for whoever is curious.</summary>
    public event Action<int, int> Reported;

    public WebAnswer Answer(WebAsk ask)
    {
        const string name = "v=";
        if (!ask.Query.StartsWith(name, StringComparison.Ordinal))
            return WebAnswer.Missing;
        var text = ask.Query[name.Length..].Split('&')[0];
        var request = new HttpDataPackDefault().UnPack(text);
        lock (gate)
            return WebAnswer.Text(Answer(request));
    }

    string Answer(byte[] request)
    {
        if (request.Length < HeadLength || !IsSigned(request))
            return Refuse("The request is not signed.");
        var head = XConvert.ToObject<LBMsgHeadDef>(request);
        if (head.szUserToken != token || head.iUserID != bank.Read(a => a.UserId))
            return Refuse("Please log in again.");
        var signature = Encoding.ASCII.GetString(request, 0, SignatureLength);
        if (answered.TryGetValue(signature, out var before))
            return before;
        var answer = Answer(head.iMsgType, request);
        answered[signature] = answer;
        order.Enqueue(signature);
        if (order.Count > Remembered)
            answered.Remove(order.Dequeue());
        return answer;
    }

    string Answer(int type, byte[] request)
    {
        switch (type)
        {
            case HttpMsgType.HANDLE_USER_GAME_STATE:
                var report = XConvert.ToObject<GameMobOrPCUserGameStateDef>(request);
                Reported?.Invoke(report.iType, report.iState);
                return Accept(new GameRecordGameStateResDef());
            case HttpMsgType.HANDLE_REFRESH_INFULL:
                return Accept(bank.Read(a => new RefreshInfullRes
                {
                    szMoneyNum = a.Money.ToString(CultureInfo.InvariantCulture),
                    iTotalInfullNum = a.Recharges,
                    iChargeFlagOne = a.ChargeFlags,
                    iGemValue = a.Gems,
                }));
            case HttpMsgType.HANDLE_USER_RELIEF:
                return Relieve();
            default:
                return Refuse($"This hall has no answer to request {type}.");
        }
    }

    string Relieve()
    {
        var (left, money) = bank.Read(a => (a.ReliefTimes, a.Money));
        if (left <= 0 || money >= ReliefMoney)
            return Refuse("No relief money today.");
        bank.Give(ReliefMoney, "relief", a => a.ReliefTimes--);
        return Accept(new GetReliefRes { iLeftRelieNum = left - 1, iRelieMoney = ReliefMoney });
    }

    bool IsSigned(byte[] request)
    {
        var signed = (byte[])[.. request.AsSpan(SignatureLength), .. Encoding.ASCII.GetBytes(salt)];
        var expected = Encoding.ASCII.GetBytes(Convert.ToHexStringLower(MD5.HashData(signed)));
        return CryptographicOperations.FixedTimeEquals(expected, request.AsSpan(0, SignatureLength));
    }

    static string Accept(WireRecord body) => Convert.ToHexString([.. XConvert.ToByte(new CommonRes()), .. XConvert.ToByte(body)]);

    static string Refuse(string why) =>
        Convert.ToHexString([.. XConvert.ToByte(new CommonRes { iResult = 1 }), .. XConvert.ToByte(new CommonError { szEorrContent = why })]);
}
