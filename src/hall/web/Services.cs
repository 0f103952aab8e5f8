using System.Security.Cryptography;
using System.Text;
using ProjectBase.Common.Global;

namespace Hall;

/// <summary>
/// Everything that games reach over the web, on two servers of this machine: packs, the lobby's service and its backup,
/// the till, and the resolver that knows the servers' addresses. Their ports are free ones, so games read them from a file.
/// </summary>
public sealed class Services : IDisposable
{
    const string ServerFile = "mobrix_server.conf";

    readonly ResourceFiles packs;

    /// <summary>Orders carry no token: only who was told this place finds the till.</summary>
    readonly string till = "/" + Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(15));

    public Services(Bank bank, string packFolder)
    {
        packs = new ResourceFiles(packFolder);
        Lobby = new LobbyService(bank, Token, Salt);
        Pay = new PayService(bank, Products);
        Main = new WebServer(Answer);
        Backup = new WebServer(Answer);
        Pay.Url = Main.Url + till;
    }

    /// <summary>Whoever names it is the player; new with every start of the hall.</summary>
    public string Token { get; } = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(15));

    /// <summary>What web requests are signed with.</summary>
    public string Salt { get; } = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(9));

    public WebServer Main { get; }
    public WebServer Backup { get; }
    public LobbyService Lobby { get; }
    public PayService Pay { get; }

    public void Dispose()
    {
        Pay.Settle();
        Main.Dispose();
        Backup.Dispose();
    }

    /// <summary>How both servers answer from now on.</summary>
    public void SetMood(Mood mood) => Main.Mood = Backup.Mood = mood;

    /// <summary>Tells games where everything is: a copy of this file in the host's cache folder goes before the packaged one.</summary>
    public void WriteAddresses(string cacheFolder)
    {
        Directory.CreateDirectory(cacheFolder);
        var text = new StringBuilder();
        foreach (var section in new[] { "release", "test" })
            text.Append($"""
                [{section}]
                resource_url = {Main.Url}/packs
                http_url = {Main.Url}/web
                http_url_bak = {Backup.Url}/web
                http_vac_url = {Pay.Url}/order
                infull_notice_url = {Pay.Url}/verify
                comm_err_log_url = {Pay.Url}/errors


                """);
        text.Append($"""
            [bak_dns_info]
            dns_main_interface = localhost
            dns_main_interface_bak = 127.0.0.1

            [dns_resolver]
            public_url = {Main.Url}

            """);
        SafeFile.Write(Path.Combine(cacheFolder, ServerFile), Encoding.UTF8.GetBytes(text.ToString()));
    }

    WebAnswer Answer(WebAsk ask)
    {
        var slash = ask.Path.IndexOf('/', 1);
        var (place, rest) = slash < 0 ? (ask.Path, "") : (ask.Path[..slash], ask.Path[slash..]);
        return place switch
        {
            "/packs" => packs.Answer(ask with { Path = rest }),
            "/web" => Lobby.Answer(ask),
            "/resolve" => new WebAnswer(200, "{\"Answer\":[]}"u8.ToArray(), "application/json"),
            _ => place == till ? Pay.Answer(ask with { Path = rest }) : WebAnswer.Missing,
        };
    }

    /// <summary>All that any shop sells, whatever its language.</summary>
    static IEnumerable<ProductInfo> Products() =>
        [.. ShopProfiles.m_vcChargeInfo, .. ShopProfiles.m_vcGemChargeInfo, .. ShopProfiles.m_vcLimitInfo, .. ShopProfiles.m_vcThreeChoiceInfo,
            .. ShopProfiles.m_vcRecallChargeInfo, .. ShopProfiles.m_vcActiChargeInfo, ShopProfiles.m_VipChargeInfo, ShopProfiles.m_TXSCChargeInfo];
}
