namespace MobrixCommon.Net.Interface;

/// <summary>The text form in which bytes travel by HTTP.</summary>
public interface IHttpDataPack
{
    string Pack(byte[] bytes);
    byte[] UnPack(string data);
}
