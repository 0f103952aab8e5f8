namespace MobrixCommon.Net.Interface;

/// <summary>The message head at the start of every record.</summary>
public interface ILogicDataPack
{
    /// <summary>Writes the head over the record's first bytes, in place.</summary>
    void Pack(byte[] pData, int iMsgType);

    /// <summary>Reads the message type from the head.</summary>
    int UnPack(byte[] pData);
}
