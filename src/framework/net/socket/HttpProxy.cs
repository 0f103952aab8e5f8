using System.Text;
using Engine;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net.Proxy;

/// <summary>Asks an HTTP proxy for a tunnel.</summary>
public sealed class HttpProxy : IProxy
{
    /// <summary>The expected answer. One with another protocol version counts as a refusal.</summary>
    const string Accepted = "HTTP/1.0 200 Connection established";

    string aimIp = "";
    uint aimPort;
    bool m_bSuccess;

    public void Init() => m_bSuccess = false;

    public void SetConnectInfo(string ip, uint iPort)
    {
        aimIp = ip;
        aimPort = iPort;
    }

    public byte[] SendConnectInfo()
    {
        var request = $"CONNECT {aimIp}:{aimPort} HTTP/1.1\r\n\r\n";
        Log.Info("HttpProxy aimResult:" + request);
        return Encoding.UTF8.GetBytes(request);
    }

    public int JudgeConnectInfoSuccess(byte[] data)
    {
        var reply = Encoding.UTF8.GetString(data);
        Log.Info("HttpProxy receiveStr:" + reply);
        if (m_bSuccess)
            return 2;
        m_bSuccess = reply.Contains(Accepted);
        return m_bSuccess ? 1 : 0;
    }

    public int GetConnectStatus() => m_bSuccess ? 2 : 0;

    /// <summary>Whether the reply so far matches an acceptance but still lacks the empty line that ends it.</summary>
    public static bool IsIncomplete(ReadOnlySpan<byte> reply)
    {
        var text = Encoding.UTF8.GetString(reply);
        return !text.Contains("\r\n\r\n")
            && (text.StartsWith(Accepted, StringComparison.Ordinal) || Accepted.StartsWith(text, StringComparison.Ordinal));
    }
}
