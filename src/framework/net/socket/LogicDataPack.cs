using System.Buffers.Binary;
using MobrixCommon.Net.Interface;

namespace ProjectBase.Common.Net;

/// <summary>Writes and reads the socket head, of which only version and message id are in use.</summary>
public sealed class LogicDataPack : ILogicDataPack
{
    const byte Version = 3;
    const int IdOffset = 4;

    public void Pack(byte[] pData, int iMsgType)
    {
        pData[0] = Version;
        BinaryPrimitives.WriteUInt16LittleEndian(pData.AsSpan(IdOffset), (ushort)iMsgType);
    }

    /// <summary>The message type; 0, which is no valid type, when the bytes are too short.</summary>
    public int UnPack(byte[] pData) => pData.Length < IdOffset + 2 ? 0 : BinaryPrimitives.ReadUInt16LittleEndian(pData.AsSpan(IdOffset));
}
