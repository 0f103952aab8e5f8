/*
 * Runs the order request and the error report against a local server whose answers each test
 * writes by hand. The constructor writes configuration files that point the service addresses at
 * that server, and loads them through the profiles. The order call blocks its thread, so a test
 * that answers it must serve from another task; the report returns first and can be served
 * afterwards. Static settings changed here are put back in Dispose.
 */
using System.Text;
using MobrixCommon.Net;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Framework.Tests.Net;

/// <summary>The blocking calls to the pay service, and the error report, which does not block.</summary>
public sealed class DirectCallTests : IDisposable
{
    readonly ManualServer server = new();
    readonly TempFolder folder = new();
    readonly LogLines log = new();
    readonly TimeSpan wait = CSimpleHttp.BlockingWait;
    readonly string model = Device.Model;

    public DirectCallTests()
    {
        Scenes.ActiveName = "direct";
        GDUtil.init();
        GDUtil.myPlay.iUserID = 9;
        var url = $"http://127.0.0.1:{server.Port}";
        folder.Write("agent.txt", "[agent_info]\nuse_section=release");
        folder.Write("mobrix_server.conf",
            $"[release]\nhttp_vac_url={url}/order\ninfull_notice_url={url}/verify\ncomm_err_log_url={url}/errors");
        // The packaged folder counts only until the constructor ends, so both profiles must load
        // here. The agent file names the section, release, from which the server addresses are
        // taken.
        using var packaged = new Packaged(folder.Path);
        AgentProfiles.LoadAssetConfig("");
        ServerProfiles.LoadAssetConfig("");
    }

    public void Dispose()
    {
        CSimpleHttp.BlockingWait = wait;
        Device.Model = model;
        Device.Network = Reach.Local;
        server.Dispose();
        folder.Dispose();
        log.Dispose();
    }

    static string Order(string product)
    {
        // The callback has run by the time the call returns. "nothing" would show that it never
        // ran, "null" that it ran without bytes.
        var answer = "nothing";
        BaseHttpSendMsg.SendGetOrderIDReq(new ComVacInfo { szCostKey = product, iUserID = 7 }, bytes => answer = bytes == null
            ? "null"
            : Encoding.UTF8.GetString(bytes));
        return answer;
    }

    [Fact]
    public async Task TextsCannotChangeTheQueryOrTheForm()
    {
        var serving = Task.Run(() =>
        {
            using var link = server.Accept();
            var head = link.ReadHead();
            link.Send("HTTP/1.0 200 OK\r\n\r\n0#page");
            return head;
        });
        Assert.Equal("0#page", Order("coins&userId=8 #é"));
        Assert.StartsWith("GET /order?costKey=coins%26userId%3D8%20%23%C3%A9&userId=7&mac=&", await serving);

        Device.Model = "Phone & Co=1";
        BaseHttpSendMsg.SendExceptionData(1, "failed", null);
        // The error text travels as hex digits, 6661696C6564 for "failed", while the device name
        // is percent-encoded. The form is pure ASCII, so its length in characters is also the
        // Content-Length.
        const string form =
            "type=1&mac=null&userId=9&agentId=0&deviceType=Phone%20%26%20Co%3D1&osVersion=&clientVersion=&exInfo=&errMsg=6661696C6564";
        using var report = server.Accept();
        var head = report.ReadHead();
        Assert.StartsWith("POST /errors HTTP/1.0\r\n", head);
        Assert.Contains($"Content-Length: {form.Length}\r\n", head);
        Assert.Equal(Convert.ToHexString(Encoding.ASCII.GetBytes(form)), report.Read(form.Length));
        report.Send("HTTP/1.0 200 OK\r\n\r\n");
    }

    [Fact]
    public void BlockingCallsTimeOutAndNeverLogThePurchase()
    {
        // Nobody accepts here, so the first order ends by this wait; the second finds the port
        // closed. Without a network the answer is "-1#" and no line is logged, which leaves two
        // lines.
        CSimpleHttp.BlockingWait = TimeSpan.FromMilliseconds(200);
        Assert.Equal("null", Order("product-one"));
        server.Dispose();
        Assert.Equal("null", Order("product-one"));
        Device.Network = Reach.None;
        Assert.Equal("-1#", Order("product-one"));
        Assert.Equal(2, log.Lines.Count(line => line.StartsWith("The pay service does not answer")));
        Assert.DoesNotContain(log.Lines, line => line.Contains("product-one"));
    }
}
