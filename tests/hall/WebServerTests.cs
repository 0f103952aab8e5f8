using System.Net;
using System.Net.Http.Headers;

namespace Hall.Tests;

public sealed class WebServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly WebServer server;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(2) };

    public WebServerTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "packs"));
        File.WriteAllText(Path.Combine(folder, "packs/a b.bundle"), "0123456789");
        File.WriteAllText(Path.Combine(folder, "secret"), "secret");
        server = new WebServer(new ResourceFiles(Path.Combine(folder, "packs")).Answer);
    }

    public void Dispose()
    {
        server.Dispose();
        client.Dispose();
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("/Mobrix_Res/Version_134/a%20b.bundle?v=134", null, HttpStatusCode.OK, "0123456789")]
    [InlineData("/Mobrix_Res/Version_134/a%20b.bundle", 7L, HttpStatusCode.PartialContent, "789")]
    [InlineData("/Mobrix_Res/Version_134/a%20b.bundle", 10L, HttpStatusCode.RequestedRangeNotSatisfiable, "")]
    [InlineData("/Mobrix_Res/Version_134/missing", null, HttpStatusCode.NotFound, "not here")]
    [InlineData("/Mobrix_Res/Version_102/a%20b.bundle", null, HttpStatusCode.NotFound, "not here")]
    [InlineData("/Mobrix_Res/Version_134/..%2Fsecret", null, HttpStatusCode.NotFound, "not here")]
    public async Task FilesComeWholeOrFromAByteOn(string path, long? from, HttpStatusCode status, string body)
    {
        var request = new HttpRequestMessage(HttpMethod.Get, server.Url + path);
        if (from is { } start)
            request.Headers.Range = new RangeHeaderValue(start, null);
        var answer = await client.SendAsync(request);
        Assert.Equal((status, body), (answer.StatusCode, await answer.Content.ReadAsStringAsync()));
    }

    [Fact]
    public async Task EachFaultModeShowsAsItsFault()
    {
        var url = server.Url + "/Mobrix_Res/Version_134/a%20b.bundle";
        server.FaultMode = FaultMode.Lying;
        Assert.Contains("WLAN", await client.GetStringAsync(url));
        foreach (var fault in new[] { FaultMode.Cut, FaultMode.Dead, FaultMode.Silent })
        {
            server.FaultMode = fault;
            await Assert.ThrowsAnyAsync<Exception>(() => client.GetStringAsync(url));
        }
        server.FaultMode = FaultMode.Slow;
        Assert.Equal("0123456789", await client.GetStringAsync(url));
    }
}
