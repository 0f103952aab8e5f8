using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>The services that know web servers by name when the system's own look-up fails. An empty address asks nobody.</summary>
public sealed class ResolverSettings
{
    public static ResolverSettings Current { get; set; } = new();

    /// <summary>Answers in JSON.</summary>
    public string PublicUrl = "";
    /// <summary>A domain that blocked names are sent to; what it answers is no address.</summary>
    public string BlockPage = "";

    /// <summary>Takes the name enciphered, with an account.</summary>
    public string EnterpriseUrl = "", EnterpriseId = "", EnterpriseKey = "";

    public static ResolverSettings Read(ConfFileReader conf)
    {
        string Text(string key) => conf.GetString("dns_resolver", key, "");
        return new ResolverSettings
        {
            PublicUrl = Text("public_url"),
            BlockPage = Text("block_page"),
            EnterpriseUrl = Text("enterprise_url"),
            EnterpriseId = Text("enterprise_id"),
            EnterpriseKey = Text("enterprise_key"),
        };
    }
}
