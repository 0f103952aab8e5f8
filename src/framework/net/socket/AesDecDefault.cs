using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net.Defaultimpl;

/// <summary>Leaves messages as they are, since game sockets are not encrypted.</summary>
public sealed class AesDecDefault : IAesDec
{
    public byte[] Encrypt(byte[] data) => data;
    public byte[] Decrypt(byte[] data) => data;
    public bool IsEnc() => false;
}
