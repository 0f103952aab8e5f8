/*
 * Drives an HttpDispatcher against local web servers through connecting, sending, falling back to
 * other routes and looking up host names. Each test connects first, which consumes the success
 * event, then sends and reads messages or events with Next. Nothing moves by itself: the
 * dispatcher advances when Next or the test steps the game loop, while the servers answer in real
 * time. Routes and resolver settings are static, so they are reset around each test.
 */
using System.Diagnostics;
using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace Framework.Tests.Net;

public sealed class HttpDispatcherTests : IDisposable
{
    readonly SceneObject home = new("net");
    readonly HttpDispatcher dispatcher;
    readonly List<WebPeer> peers = [];

    public HttpDispatcherTests()
    {
        // The route that worked last outlives a dispatcher, so it must be forgotten before a new
        // one starts, or a test would begin in the middle of the chain. Name look-ups are off
        // until a test turns them on.
        HttpDispatcher.ForgetRoute();
        dispatcher = home.Add<HttpDispatcher>();
        dispatcher.SetUseDPlus(false, false, false);
        dispatcher.Init("web", new AesDecDefault(), new HttpDataPackDefault(), null);
    }

    public void Dispose()
    {
        ResolverSettings.Current = new();
        home.DestroyNow();
        peers.ForEach(peer => peer.Dispose());
    }

    /// <summary>
    /// The answer function gets the path with its query and returns the raw reply; null leaves the
    /// request unanswered. Asked records path and Host header, parted by a space.
    /// </summary>
    WebPeer Peer(Func<string, string> answer)
    {
        peers.Add(new WebPeer(answer));
        return peers[^1];
    }

    /// <summary>
    /// Takes the success event off the queue, so that the following Next sees only what a request
    /// brings.
    /// </summary>
    void Connect(string main, string backup)
    {
        dispatcher.Connect(main, backup, null);
        Assert.Equal("socketLinkSuccess " + main, Next());
    }

    /// <summary>Waits for the next message or event. Game time runs about ten times as fast as real time.</summary>
    string Next()
    {
        // The limit of 10 s is real time, so a dispatcher that hangs ends as "nothing" instead of
        // blocking the run. Messages are looked at before events.
        for (var waited = Stopwatch.StartNew(); waited.ElapsedMilliseconds < 10000; Thread.Sleep(1))
        {
            Loop.Step(0.01f);
            if (dispatcher.GetMsg() is { } message)
                return $"{message.iMsgType} {Convert.ToHexString(message.pMsg, 0, message.iLen)}";
            if (dispatcher.GetSocketStatus() is { } status)
                return $"{status.m_strMsgType} {Describe(status.m_content)}";
        }
        return "nothing";
    }

    static object Describe(object content) =>
        content is SocketDetailInfo info ? $"{info.errorContent} {info.reqType} {info.reqHttpStatus}" : content;

    /// <summary>Waits for the look-up itself: on a busy machine the link may stand before it ends.</summary>
    static string Address(string host)
    {
        Frames.Until(() => HttpDispatcher.GetDplusIp(host) != null);
        return HttpDispatcher.GetDplusIp(host);
    }

    static string Url(WebPeer peer, string host = "127.0.0.1") => $"http://{host}:{peer.Port}/api";

    [Fact]
    public void RequestsGoOneAfterTheOtherAndRepliesArriveUnderTheirTypes()
    {
        var peer = Peer(path => WebPeer.Ok(path.EndsWith("AA") ? "0102f" : "03"));
        Connect(Url(peer), "");
        // SendMsg returns the number of body bytes taken, here 2, then 1, and 0 for a missing
        // record.
        Assert.Equal(2, dispatcher.SendMsg([0x01, 0xAA], 18));
        Assert.Equal(1, dispatcher.SendMsg([0xBB], 34, "&x=1"));
        Assert.Equal(0, dispatcher.SendMsg((WireRecord)null, 34));

        // The reply "0102f" loses its odd digit. The type 18 comes from the request, as the reply
        // carries none. The second request must not have left yet, which the next line checks.
        Assert.Equal("18 0102", Next());
        Assert.Single(peer.Asked);
        Assert.Equal("34 03", Next());
        Assert.Equal([$"/api?v=01AA 127.0.0.1:{peer.Port}", $"/api?v=BB&x=1 127.0.0.1:{peer.Port}"], peer.Asked);
    }

    /// <summary>
    /// "0" is not empty, but its single digit makes no byte, so it counts as invalid just like a
    /// page of HTML.
    /// </summary>
    [Theory]
    [InlineData("", "Data is empty")]
    [InlineData("0", "invalid data")]
    [InlineData("<html>a page of somebody else</html>", "invalid data")]
    public void AnEmptyOrInvalidReplyIsReported(string body, string what)
    {
        var peer = Peer(_ => WebPeer.Ok(body));
        Connect(Url(peer), "");
        dispatcher.SendMsg([1], 18);
        Assert.Equal($"socketError HttpDispatcher {what},{Url(peer)} 18 0", Next());
    }

    [Fact]
    public void ARequestThatFailsTriesEveryRouteOfItsChain()
    {
        var main = Peer(_ => WebPeer.Broken);
        var backup = Peer(_ => WebPeer.Broken);
        // This gives the backup host an address although look-ups are off. The main host gets
        // none, so its turn by address goes by name again.
        HttpDispatcher.AddDefaultDPlusIP("backup.invalid", "127.0.0.1");
        Connect(Url(main, "localhost"), Url(backup, "backup.invalid"));
        dispatcher.SendMsg([1], 18);
        var start = Time.Now;
        // The reported error is that of the last route. A 500 needs a server that answered, and
        // the backup can be reached only by its address, so that route comes last.
        Assert.StartsWith($"socketNotLink HttpDispatcher connect fail,{Url(backup, "backup.invalid")} 18 "
            + "CSimpleHttp Exception: Error StatusCode 500", Next());

        // The name is tried three times, 1 s apart, and once more in place of an address, since none is known.
        Assert.Equal(4, main.Asked.Count);
        Assert.True(Time.Now - start >= 2);
        // By name the backup host cannot be found at all.
        Assert.Equal(["/api?v=01 backup.invalid"], backup.Asked);
    }

    /// <summary>
    /// The chain is main by name three times, backup by name, main by address, backup by address.
    /// The first request therefore asks main 3 times before the backup answers, and the second
    /// starts at the backup and leaves main at 3.
    /// </summary>
    [Fact]
    public void ARequestStartsOnTheRouteThatWorkedLast()
    {
        var isDown = false;
        var main = Peer(_ => WebPeer.Broken);
        var backup = Peer(_ => isDown ? WebPeer.Broken : WebPeer.Ok("07"));
        Connect(Url(main), Url(backup));
        dispatcher.SendMsg([1], 18);
        Assert.Equal("18 07", Next());
        Assert.Equal(3, main.Asked.Count);
        dispatcher.SendMsg([2], 18);
        Assert.Equal("18 07", Next());
        Assert.Equal(3, main.Asked.Count);

        // The third request starts at the backup by name and goes on to the end of the chain,
        // which asks main once more: 4. It does not go back to the start. Since everything failed,
        // the fourth begins at the head again and asks main 3 + 1 times: 8.
        isDown = true;
        dispatcher.SendMsg([3], 18);
        Assert.StartsWith("socketNotLink", Next());
        Assert.Equal(4, main.Asked.Count);
        dispatcher.SendMsg([4], 18);
        Assert.StartsWith("socketNotLink", Next());
        Assert.Equal(8, main.Asked.Count);
    }

    [Fact]
    public void ASilentServerTimesOutOnEachRouteAndTheLockStopsTheClock()
    {
        var peer = Peer(_ => null);
        Connect(Url(peer), "");
        dispatcher.SendMsg([1], 18, "", 3);
        dispatcher.SendMsg([2], 19, "", 3);
        // One step sends the first request before the lock. The test then waits until the server
        // has seen it, so that the 10 s of game time below pass while it is under way.
        Loop.Step(0.05f);
        dispatcher.LockMsg();
        Assert.True(SpinWait.SpinUntil(() => !peer.Asked.IsEmpty, 10_000));
        for (var i = 0; i < 100; i++)
            Loop.Step(0.1f);
        // 10 s are far beyond the limit of 3 s, yet there is neither a second attempt nor the next
        // request while the lock holds.
        Assert.Single(peer.Asked);
        dispatcher.UnlockMsg();
        Assert.Equal($"socketNotLink HttpDispatcher connect timeout,{Url(peer)} 18 0", Next());
        Assert.Equal($"socketNotLink HttpDispatcher connect timeout,{Url(peer)} 19 0", Next());
        // Two requests on two routes each, by name and by address. Unlike a failure, a time-out is
        // not repeated on the same route.
        Assert.Equal(4, peer.Asked.Count);
    }

    [Fact]
    public void TheResolversAddressIsUsedWhenDnsFails()
    {
        const string host = "resolved.invalid";
        // Type 5 is an alias and type 1 an address. The alias and the record named after the block
        // page must be passed over; of the two addresses left, the later one is used.
        var resolver = Peer(_ => WebPeer.Ok($$"""
            {"Status":0,"Answer":[{"name":"{{host}}","type":5,"data":"alias.invalid"},{"name":"block.invalid","type":1,"data":"10.10.10.10"},
            {"name":"{{host}}","type":1,"data":"1.1.1.1"},{"name":"{{host}}","type":1,"data":"127.0.0.1"}]}
            """));
        var web = Peer(_ => WebPeer.Ok("07"));
        ResolverSettings.Current = new() { PublicUrl = $"http://127.0.0.1:{resolver.Port}", BlockPage = "block.invalid" };
        dispatcher.SetUseDPlus(true, true, false);
        Connect(Url(web, host), "");
        Assert.Equal("127.0.0.1", Address(host));
        Assert.StartsWith($"/resolve?name={host}&type=A ", Assert.Single(resolver.Asked));

        dispatcher.SendMsg([1], 18);
        Assert.Equal("18 07", Next());
        // The name does not resolve, so the one request that arrives came by address, and its Host
        // header still has the name.
        Assert.Equal([$"/api?v=01 {host}"], web.Asked);

        // The address is known now, so the resolver is not asked again and the connection is ready at once.
        dispatcher.Connect(Url(web, host), "", null);
        Assert.NotNull(dispatcher.GetSocketStatus());
        Assert.Single(resolver.Asked);
    }

    [Fact]
    public void ASilentResolverHoldsTheLinkForTwoSecondsAndTheEventComesOnce()
    {
        var resolver = Peer(_ => null);
        ResolverSettings.Current = new() { PublicUrl = $"http://127.0.0.1:{resolver.Port}" };
        dispatcher.SetUseDPlus(true, true, false);
        var start = Time.Now;
        Connect("http://silent.invalid/api", "http://silent2.invalid/api");
        // The wait is measured in game time, which Next advances by 0.01 s a step, hence the
        // narrow range. Two hosts are being looked up, but they share this one wait.
        Assert.InRange(Time.Now - start, 1.99f, 2.1f);
        // Closing the resolver ends look-ups that still hang. Their late end must not raise a
        // second success event during the next 5 s of game time.
        resolver.Dispose();
        for (var i = 0; i < 50; i++, Thread.Sleep(1))
            Loop.Step(0.1f);
        Assert.Null(dispatcher.GetSocketStatus());
    }

    [Fact]
    public void TheEnterpriseResolverGetsTheEncryptedNameFirst()
    {
        const string key = "Kp4#wZ9m", host = "firm.invalid";
        // Only the encrypted query carries an id, so the servers tell the two forms apart by it.
        // The first server answers just the encrypted form, and the first address of its list is
        // used.
        var resolver = Peer(path => path.Contains("&id=")
            ? WebPeer.Ok(HttpDispatcher.DesEcbPKCS7Encrypt(key, "10.0.0.10;8.8.8.8"))
            : WebPeer.Broken);
        ResolverSettings.Current = new() { EnterpriseUrl = $"http://127.0.0.1:{resolver.Port}", EnterpriseId = "42", EnterpriseKey = key };
        dispatcher.SetUseDPlus(true, false, true);
        Connect($"http://{host}/api", "");
        Assert.Equal("10.0.0.10", Address(host));
        Assert.StartsWith($"/d?dn={HttpDispatcher.DesEcbPKCS7Encrypt(key, host)}&id=42 ", resolver.Asked.First());

        // Here the encrypted form fails, so the plain name follows, with a dot at its end and a
        // plain reply. The check accepts either address of the list.
        var plain = Peer(path => path.Contains("&id=") ? WebPeer.Broken : WebPeer.Ok("10.0.0.11;10.0.0.12"));
        ResolverSettings.Current = new() { EnterpriseUrl = $"http://127.0.0.1:{plain.Port}", EnterpriseId = "42", EnterpriseKey = key };
        Connect("http://plain.invalid/api", "");
        Assert.StartsWith("10.0.0.1", Address("plain.invalid"));
        Assert.StartsWith("/d?dn=plain.invalid. ", plain.Asked.Last());
    }

    /// <summary>
    /// The 12 characters are padded to 16 bytes, hence 32 digits. Case does not matter and an odd
    /// digit at the end is dropped. A changed last digit, text that is not hex, or 4 bytes instead
    /// of whole blocks of 8 give an empty text.
    /// </summary>
    [Theory]
    [InlineData("9529dad4363bebceed23b7ddb0e5d843", "www.firm.com")]
    [InlineData("9529DAD4363BEBCEED23B7DDB0E5D8430", "www.firm.com")]
    [InlineData("9529dad4363bebceed23b7ddb0e5d844", "")]
    [InlineData("no hex digits", "")]
    [InlineData("123456789", "")]
    public void TheEnterpriseCipherIsDesInHexDigits(string text, string plain)
    {
        Assert.Equal(plain, HttpDispatcher.DesEcbPKCS7Decrypt(text, "Kp4#wZ9m"));
        if (plain != "")
            Assert.StartsWith(HttpDispatcher.DesEcbPKCS7Encrypt("Kp4#wZ9m", plain), text.ToLowerInvariant());
    }
}
