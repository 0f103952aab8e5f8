using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>The HTTP DNS resolvers used when the system's look-up fails. An empty URL disables that resolver.</summary>
public sealed class ResolverSettings
{
    public static ResolverSettings Current { get; set; } = new();

    /// <summary>The URL of a public resolver that answers in JSON.</summary>
    public string PublicUrl = "";
    /// <summary>The domain that blocked names are redirected to; answers for it are ignored.</summary>
    public string BlockPage = "";

    /// <summary>A resolver that needs an account. The host name is sent encrypted.</summary>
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
