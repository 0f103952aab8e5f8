using System.Text;
using MobrixCommon.Net;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Net.Proxy;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace Fuzz;

/// <summary>What web servers, resolvers and proxies may answer.</summary>
sealed class WebReplyTarget : Target
{
    readonly HttpDataPackDefault hex = new();

    /// <summary>Warms up the JSON reader, which allocates more at its first text and at its first failure.</summary>
    public WebReplyTarget() => HttpDispatcher.ReadAnswers("{\"Answer\":[{}]");

    public override string Name => "web replies";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        "0000000032303030303030000000000000000000000000000000000000000000000000F0"u8.ToArray(),
        "00000000ab\r\n"u8.ToArray(),
        "HTTP/1.0 200 Connection established\r\nVia: proxy\r\n\r\n"u8.ToArray(),
        """{"Status":0,"Answer":[{"name":"a.b","type":1,"data":"10.0.0.100"},{"name":"a.b","type":5,"data":"c.d"},null]}"""u8.ToArray(),
        "<html><body>Welcome</body></html>"u8.ToArray(),
    ];

    public override int RoomPerByte => 256;

    public override void Read(byte[] input)
    {
        var text = Encoding.UTF8.GetString(input);
        var reply = hex.UnPack(text);
        if (reply.Length > 0 && !text.TrimStart().StartsWith(Convert.ToHexString(reply), StringComparison.OrdinalIgnoreCase))
            throw new InvalidDataException("a reply that nobody sent");
        var at = 0;
        XConvert.ToObject<CommonRes>(reply, ref at);
        XConvert.ToObject<RefreshInfullRes>(reply, ref at);

        if (HttpDispatcher.ReadAnswers(text).Any(address => address.Length < 9))
            throw new InvalidDataException("no address");
        var isCut = HttpProxy.IsIncomplete(input);
        if (new HttpProxy().JudgeConnectInfoSuccess(input) == 0 && isCut && text.Contains('\n'))
            throw new InvalidDataException("waits for a proxy that has refused");
    }
}
