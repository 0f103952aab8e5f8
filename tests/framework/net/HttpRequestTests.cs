/*
 * Checks CSimpleHttp, which carries out one HTTP exchange, and CHttpRequest, which builds the full
 * address and watches the time-out. AsyncVisit returns at once, so a test starts the visit, plays
 * the server on its own thread with Serve, and then waits in Done before it reads Error, Bytes or
 * Text. The blocking HttpGet needs the server on another task instead.
 */
using System.Diagnostics;
using System.Net.Http;
using MobrixCommon.Net;
using MobrixCommon.VO;

namespace Framework.Tests.Net;

/// <summary>Single exchanges with a web server, down to the bytes.</summary>
public sealed class HttpRequestTests : IDisposable
{
    /// <summary>
    /// No Content-Length is given, so the body ends only when the server closes the connection.
    /// </summary>
    const string Ok = "HTTP/1.0 200 OK\r\n\r\n";

    readonly ManualServer server = new();
    readonly CSimpleHttp exchange = new();

    string Url => $"http://127.0.0.1:{server.Port}/api";

    public void Dispose() => server.Dispose();

    void Done()
    {
        var waited = Stopwatch.StartNew();
        while (!exchange.IsDone)
        {
            Assert.True(waited.ElapsedMilliseconds < 5000, "the exchange never ends");
            Thread.Sleep(1);
        }
    }

    /// <summary>Takes the next request and answers it.</summary>
    string Serve(string answer)
    {
        // Leaving the method closes the link, which is what completes the reply for the client.
        using var link = server.Accept();
        var head = link.ReadHead();
        link.Send(answer);
        return head;
    }

    [Fact]
    public void AGetSendsTheFixedHeadersAndKeepsTheBody()
    {
        exchange.AsyncVisit(Url + "?v=00AB");
        var head = Serve(Ok + new string('F', 300));
        Done();

        Assert.StartsWith("GET /api?v=00AB HTTP/1.0\r\n", head);
        Assert.Contains("\r\nContent-Type: application/x-www-form-urlencoded\r\n", head);
        Assert.Contains($"\r\nUser-Agent: {CSimpleHttp.UserAgent}\r\n", head);
        Assert.Null(exchange.Error);
        Assert.Equal(300, exchange.Bytes.Length);
        Assert.Equal(new string('F', 300), exchange.Text);
    }

    [Fact]
    public void AnIpAddressReplacesTheHostButNotTheHostHeader()
    {
        exchange.DplusIP = "127.0.0.1";
        // The host appears in the query as well, where it must stay. The Host header keeps the
        // name but leaves the port out.
        exchange.AsyncVisit($"http://web.invalid:{server.Port}/api?v=1&back=web.invalid");
        var head = Serve(Ok + "0");
        Done();

        Assert.StartsWith("GET /api?v=1&back=web.invalid HTTP/1.0\r\n", head);
        Assert.Contains("\r\nHost: web.invalid\r\n", head);
        Assert.Equal("0", exchange.Text);
    }

    [Fact]
    public void AFormIsPostedThroughTheProxy()
    {
        exchange.Connection = ConnectionType.POST;
        exchange.PostData = "type=1";
        exchange.Proxy = new ProxyInfo { szProxyIp = "127.0.0.1", iProxyPort = server.Port };
        exchange.AsyncVisit("http://web.invalid/log");
        using var link = server.Accept();
        // A proxy gets the whole address in the request line. The client need not resolve the
        // host, which does not exist.
        Assert.StartsWith("POST http://web.invalid/log HTTP/1.0\r\n", link.ReadHead());
        Assert.Equal(Convert.ToHexString("type=1"u8), link.Read(6));
        link.Send(Ok);
        // The link must close before Done: the reply has no length, so the exchange would wait for
        // its end and Done would give up after 5 s.
        link.Dispose();
        Done();
        Assert.Null(exchange.Error);
        Assert.Equal("", exchange.Text);
    }

    [Fact]
    public void RedirectsAreFollowedButNotForEver()
    {
        exchange.AsyncVisit(Url + "?v=1");
        Serve("HTTP/1.0 302 Found\r\nLocation: /other\r\n\r\n");
        Assert.StartsWith("GET /other ", Serve($"HTTP/1.0 302 Found\r\nLocation: {Url}\r\n\r\n"));
        // These four make six replies in all. Five redirects are followed, relative or absolute,
        // and the sixth 302 is the error.
        for (var i = 0; i < 4; i++)
            Serve("HTTP/1.0 302 Found\r\nLocation: /other\r\n\r\n");
        Done();
        Assert.StartsWith("CSimpleHttp Exception: Error StatusCode 302", exchange.Error);
    }

    /// <summary>
    /// The cases are an error status, far more bytes announced than sent, a reply that is not HTTP,
    /// and a connection closed without a word. The digits in the query stand for a message body,
    /// which must not reach the log.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.0 500 Broken\r\n\r\nABCD")]
    [InlineData("HTTP/1.0 200 OK\r\nContent-Length: 2000000000\r\n\r\nABCD")]
    [InlineData("no web server at all\r\n\r\n")]
    [InlineData("")]
    public void WhateverFailsIsAnErrorWithoutTheQueryInIt(string answer)
    {
        using var log = new LogLines();
        exchange.AsyncVisit(Url + "?v=5EC2E7");
        Serve(answer);
        Done();
        Assert.StartsWith("CSimpleHttp Exception: ", exchange.Error);
        Assert.Null(exchange.Bytes);
        Assert.DoesNotContain(log.Lines, line => line.Contains("5EC2E7"));
    }

    [Fact]
    public async Task ABlockingGetReturnsTheBodyOrThrows()
    {
        // HttpGet blocks this thread, so the server has to be waiting on another one beforehand.
        var serving = Task.Run(() => Serve(Ok + "0#page"));
        Assert.Equal("0#page"u8, CSimpleHttp.HttpGet(Url, "text/html;charset=utf-8"));
        Assert.Contains("Content-Type: text/html; charset=utf-8", await serving);

        serving = Task.Run(() => Serve("HTTP/1.0 404 Gone\r\n\r\n"));
        Assert.Throws<HttpRequestException>(() => CSimpleHttp.HttpGet(Url, ""));
    }

    /// <summary>
    /// The body fills an empty v= that ends the address; otherwise v is added after ? or, when
    /// there is a query already, after &amp;.
    /// </summary>
    [Theory]
    [InlineData("http://a.b/c", "http://a.b/c?v=00AB&x=1")]
    [InlineData("http://a.b/c?k=1", "http://a.b/c?k=1&v=00AB&x=1")]
    [InlineData("http://a.b/c?v=", "http://a.b/c?v=00AB&x=1")]
    [InlineData("http://a.b/c?k=1&v=", "http://a.b/c?k=1&v=00AB&x=1")]
    public void TheBodyGoesIntoTheQuery(string url, string full)
    {
        var request = new CHttpRequest(url, "", "00AB", 1, 18, "&x=1", 10, 2);
        Assert.Equal(full, request.FullUrl);
        Assert.Equal("http://a.b/c", request.GetUrl_Prefix());
    }

    [Fact]
    public void ATimeOutCountsFromTheWholeSecondOfTheSend()
    {
        var request = new CHttpRequest(Url, "", "", 1, 18, "", 10, 2);
        // Moves the clock to 0.9 s past a whole second. The send then counts from that whole
        // second: 0.9 + 9.05 = 9.95 s is within the limit of 10, and 10.05 s is over it.
        Time.Skip(1.9 - Time.Real % 1);
        request.Send();
        Time.Skip(9.05);
        Assert.False(request.IsTimeOut());
        Time.Skip(0.1);
        Assert.True(request.IsTimeOut());
        // With a limit of 0 a request does not time out.
        Assert.False(new CHttpRequest(Url, "", "", 1, 18, "", 0, 2).IsTimeOut());
    }
}
