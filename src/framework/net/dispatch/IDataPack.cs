namespace MobrixCommon.Net.Interface;

/// <summary>Splits a byte stream into messages, each of which has a frame around its body.</summary>
public interface IDataPack
{
    byte[] Pack(byte[] data, bool bEncrypt);

    /// <summary>Takes received bytes; returns how many complete bodies now wait, or -1 when the stream is malformed.</summary>
    int PushData(byte[] data, int iLen);

    /// <summary>The oldest complete body, or null.</summary>
    byte[] GetData();
}
