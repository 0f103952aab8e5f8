namespace MobrixCommon.Net.Interface;

/// <summary>The message head at the start of every record.</summary>
public interface ILogicDataPack
{
    /// <summary>Writes the head over the record's first bytes, in place.</summary>
    void Pack(byte[] pData, int iMsgType);

    /// <summary>The message type that the head carries.</summary>
    int UnPack(byte[] pData);
}
