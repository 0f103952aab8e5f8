using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Net;

/// <summary>Writes message type and user into the head of a web request. The signer fills in the rest.</summary>
public sealed class HttpLogicDataPack(int iUserID, string szUserToken) : ILogicDataPack
{
    readonly int m_iUserID = iUserID;
    readonly string m_szUserToken = szUserToken;

    public void Pack(byte[] pData, int iMsgType)
    {
        var head = XConvert.ToObject<LBMsgHeadDef>(pData);
        head.iMsgType = iMsgType;
        head.iUserID = m_iUserID;
        head.szUserToken = m_szUserToken;
        XConvert.ToByte(head).CopyTo(pData, 0);
    }

    /// <summary>Always 0, because a reply has no head.</summary>
    public int UnPack(byte[] pData) => 0;
}
