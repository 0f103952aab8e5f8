using Engine;
using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>IP addresses by host name, from one source. Entries are never removed.</summary>
sealed class AddressTable(string source)
{
    readonly Dictionary<string, List<string>> addresses = [];

    public bool Knows(string host) => addresses.ContainsKey(host);

    public void Add(string host, string ip)
    {
        Log.Info($"Add{source}DPlusIP {host}={ip}");
        if (!addresses.TryGetValue(host, out var known))
            addresses[host] = known = [];
        if (!known.Contains(ip))
            known.Add(ip);
    }

    /// <summary>One of the host's addresses. Within one second it is always the same one.</summary>
    public string Pick(string host)
    {
        var known = addresses[host];
        var address = known[new Random(Tools.LocalNow.Second).Next() % known.Count];
        Log.Info($"Get{source}DplusIp {host}={address}");
        return address;
    }
}
