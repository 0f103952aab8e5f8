namespace MobrixCommon.Net.Interface;

/// <summary>Converts between bytes and the text in which they are sent by HTTP.</summary>
public interface IHttpDataPack
{
    string Pack(byte[] bytes);
    byte[] UnPack(string data);
}
