using System.Security.Cryptography;
using System.Text;
using MobrixBase.Platform;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Net;

/// <summary>
/// Fills the head of a web request with device and user, and signs all that follows the signature.
/// Despite the name nothing is encrypted, and replies pass through unchanged.
/// </summary>
public sealed class HttpAesDec : IAesDec
{
    /// <summary>The secret that the web service checks signatures with. The host gives it out; set it before the first request.</summary>
    public static string Salt { get; set; } = "";

    public byte[] Encrypt(byte[] data)
    {
        var player = GDUtil.myPlay;
        var parameters = GDUtil.globalParams;
        var head = XConvert.ToObject<LBMsgHeadDef>(data);
        head.iHeadLen = head.RecordSize;
        head.iTimestamp = Tools.GetTimeStamp();
        head.szMac = PlatformAPI.GetMacAddress();
        head.iPlatform = PlatformAPI.GetPlatForm();
        head.iAgentID = AgentProfiles.GetAgentID();
        head.szVersionNum = PlatformAPI.GetSelfAppVersion();
        head.iOsVersion = PlatformAPI.GetOsVersion_Int();
        head.iCountryID = parameters.m_iCountryID;
        head.iUserID = player.iUserID;
        head.szUserToken = player.szUserToken;
        head.iLanguageType = parameters.m_iLanguageType;
        XConvert.ToByte(head).CopyTo(data, 0);

        byte[] signed = [.. data.AsSpan(LBMsgHeadDef.SIGN_LEN), .. Encoding.ASCII.GetBytes(Salt)];
        Encoding.ASCII.GetBytes(Convert.ToHexStringLower(MD5.HashData(signed)), data);
        return data;
    }

    public byte[] Decrypt(byte[] data) => data;
    public bool IsEnc() => true;
    public bool IsDec() => false;
}
