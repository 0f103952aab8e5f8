using System.Net;
using System.Net.Sockets;
using System.Text;
using MobrixBase.AssetLoad;

namespace Framework.Tests.Assets;

public class ProxyClientTests
{
    /// <summary>A body counts only if it has the announced length.</summary>
    [Theory]
    [InlineData("200 OK\r\nContent-Length: 4\r\n\r\nbody", "body")]
    [InlineData("200 OK\r\nContent-Length: 9\r\n\r\nbody", null)]
    [InlineData("200 OK\r\nContent-Length: 2000000000\r\n\r\nbody", null)] // the announced length must not be allocated up front
    [InlineData("200 OK\r\nContent-Length: 3000000000\r\n\r\nbody", null)]
    [InlineData("200 OK\r\n\r\nbody", null)]
    [InlineData("200 OK\r\nContent-Length: 0\r\n\r\n", null)]
    [InlineData("404 Gone\r\nContent-Length: 4\r\n\r\nbody", null)]
    public void GivesTheWholeBodyOrNothing(string answer, string expected)
    {
        using var proxy = new TcpListener(IPAddress.Loopback, 0);
        proxy.Start();
        var asked = "";
        _ = Task.Run(() =>
        {
            using var client = proxy.AcceptTcpClient();
            using var reader = new StreamReader(client.GetStream());
            asked = reader.ReadLine();
            while (reader.ReadLine() != "") { }
            client.GetStream().Write(Encoding.ASCII.GetBytes("HTTP/1.1 " + answer));
        });
        var seen = (0L, 0L);
        var before = GC.GetTotalAllocatedBytes();
        var result =
            Frames.Result(() => MobrixHttpClient.Get("http://far.away/file?v=1", $"127.0.0.1:{((IPEndPoint)proxy.LocalEndpoint).Port}",
            (received, total) => seen = (received, total)));
        Assert.Equal(expected, result == null ? null : Encoding.ASCII.GetString(result));
        Assert.Equal("GET http://far.away/file?v=1 HTTP/1.1", asked);
        if (expected != null)
            Assert.Equal((4, 4), seen);
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, 1_000_000_000);
    }

    [Fact]
    public void AProxyThatIsNotThereGivesNothing()
    {
        Assert.Null(Frames.Result(() => MobrixHttpClient.Get("http://far.away/file", "127.0.0.1:1", (Action<float>)null)));
        Assert.Null(Frames.Result(() => MobrixHttpClient.Get("no address", "no proxy", (Action<float>)null)));
    }
}
