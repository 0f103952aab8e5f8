namespace MobrixCommon.Net.Interface;

/// <summary>Encrypts a message before it is sent and decrypts it after it arrives.</summary>
public interface IAesDec
{
    byte[] Encrypt(byte[] data);
    byte[] Decrypt(byte[] data);

    /// <summary>Whether <see cref="Encrypt"/> changes the bytes.</summary>
    bool IsEnc();
}
