namespace MobrixCommon.Net.Interface;

/// <summary>What is done to a message's bytes as a whole before they leave and after they arrive.</summary>
public interface IAesDec
{
    byte[] Encrypt(byte[] data);
    byte[] Decrypt(byte[] data);

    /// <summary>Whether <see cref="Encrypt"/> changes the bytes.</summary>
    bool IsEnc();
}
