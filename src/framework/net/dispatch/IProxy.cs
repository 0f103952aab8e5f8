namespace MobrixCommon.Net.Interface;

/// <summary>The handshake that asks a proxy for a tunnel.</summary>
public interface IProxy
{
    /// <summary>Begins a new handshake.</summary>
    void Init();
    void SetConnectInfo(string ip, uint iPort);

    /// <summary>The bytes to send to the proxy as soon as it is connected.</summary>
    byte[] SendConnectInfo();

    /// <summary>Reads the proxy's reply: 0 refused, 1 accepted now, 2 accepted earlier.</summary>
    int JudgeConnectInfoSuccess(byte[] data);

    /// <summary>The state of the tunnel: 0 until the proxy accepts it, then 2.</summary>
    int GetConnectStatus();
}
