using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net.Defaultimpl;

/// <summary>Game sockets carry their messages plain.</summary>
public sealed class AesDecDefault : IAesDec
{
    public byte[] Encrypt(byte[] data) => data;
    public byte[] Decrypt(byte[] data) => data;
    public bool IsEnc() => false;
}
