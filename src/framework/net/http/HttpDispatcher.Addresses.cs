using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine;
using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>IP addresses of the web servers, for when DNS fails. All dispatchers share them.</summary>
public sealed partial class HttpDispatcher
{
    const int ShortestReply = 8;

    static readonly JsonSerializerOptions jsonOptions = new() { IncludeFields = true };

    static readonly AddressTable m_dicDefaultDPlusIPS = new("Default");
    static readonly AddressTable m_dicJdnsDPlusIPS = new("Jdns");
    static readonly AddressTable m_dicQdnsDPlusIPS = new("Qdns");

    public static void AddDefaultDPlusIP(string host, string ip) => m_dicDefaultDPlusIPS.Add(host, ip);
    public static void AddJdnsDPlusIP(string host, string ip) => m_dicJdnsDPlusIPS.Add(host, ip);
    public static void AddQdnsDPlusIP(string host, string ip) => m_dicQdnsDPlusIPS.Add(host, ip);

    public void SetDPlusIP(Dictionary<string, string> dicDPlusIP)
    {
        foreach (var (host, ip) in dicDPlusIP ?? [])
            AddDefaultDPlusIP(host, ip);
    }

    /// <summary>An address of the host, or null when none is known.</summary>
    public static string GetDplusIp(string host)
    {
        foreach (var table in (ReadOnlySpan<AddressTable>)[m_dicJdnsDPlusIPS, m_dicQdnsDPlusIPS, m_dicDefaultDPlusIPS])
            if (table.Knows(host))
                return table.Pick(host);
        return null;
    }

    /// <summary>Looks a host up at the public resolver.</summary>
    IEnumerator<Wait> GetJdnsDPlusIPArr(string strURL)
    {
        var host = CHttpRequest.HostOf(strURL);
        var resolver = ResolverSettings.Current.PublicUrl;
        if (resolver != "" && !m_dicJdnsDPlusIPS.Knows(host))
        {
            using var request = StartLookup("GetJdnsDPlusIPArr", $"{resolver}/resolve?name={host}&type=A");
            yield return Wait.Until(() => request.IsDone);
            if (HasReply("GetJdnsDPlusIPArr", request))
            {
                // Parsed on a worker thread: the first use of the JSON reader takes longer than a frame.
                var answers = Task.Run(() => ReadAnswers(request.Text));
                yield return Wait.Until(() => answers.IsCompleted);
                foreach (var address in answers.Result)
                    AddJdnsDPlusIP(host, address);
            }
        }
        CheckDPlusLink();
    }

    internal static List<string> ReadAnswers(string reply)
    {
        Log.Info($"GetJdnsDPlusIPArr res = {reply}");
        try
        {
            var answers = JsonSerializer.Deserialize<DNSData>(reply, jsonOptions)?.Answer ?? [];
            return answers
                .Where(answer => answer is { type: 1, name: not null } && answer.name != ResolverSettings.Current.BlockPage)
                .Select(answer => answer.data)
                .Where(Tools.IsAddress)
                .ToList();
        }
        catch (JsonException e)
        {
            Log.Warning("GetJdnsDPlusIPArr Exception = " + e.Message);
            return [];
        }
    }

    /// <summary>Asks the enterprise resolver with the encrypted name, and with the plain name if that gets no reply.</summary>
    IEnumerator<Wait> GetQdnsDPlusIPArr(string strURL)
    {
        var host = CHttpRequest.HostOf(strURL);
        var resolver = ResolverSettings.Current;
        var isNeeded = resolver.EnterpriseUrl != "" && !m_dicQdnsDPlusIPS.Knows(host);
        var encryptedHost = isNeeded ? DesEcbPKCS7Encrypt(resolver.EnterpriseKey, host) : "";
        if (encryptedHost == "")
        {
            CheckDPlusLink();
            yield break;
        }
        const string logName = nameof(GetQdnsDPlusIPArr);
        using var encrypted = StartLookup(logName, $"{resolver.EnterpriseUrl}/d?dn={encryptedHost}&id={resolver.EnterpriseId}");
        yield return Wait.Until(() => encrypted.IsDone);
        if (HasReply(logName, encrypted))
        {
            AddQdnsAnswer(host, DesEcbPKCS7Decrypt(encrypted.Text, resolver.EnterpriseKey));
        }
        else
        {
            using var plain = StartLookup(logName, $"{resolver.EnterpriseUrl}/d?dn={host}.");
            yield return Wait.Until(() => plain.IsDone);
            if (HasReply(logName, plain))
                AddQdnsAnswer(host, plain.Text);
        }
        CheckDPlusLink();
    }

    static void AddQdnsAnswer(string host, string addresses)
    {
        if (addresses != "")
            Log.Info($"GetQdnsDPlusIPArr res = {addresses}");
        foreach (var address in addresses.Split(';').Where(Tools.IsAddress))
            AddQdnsDPlusIP(host, address);
    }

    static WebRequest StartLookup(string logName, string url)
    {
        Log.Info($"{logName} urlreq = {url}");
        return WebRequest.Get(url);
    }

    /// <summary>Whether a look-up got a reply. A failure is only logged.</summary>
    static bool HasReply(string logName, WebRequest request)
    {
        if (request.Error == "" && request.Text.Length >= ShortestReply)
            return true;
        Log.Info(request.Error != "" ? $"{logName} error = {request.Error}" : $"{logName} text = {request.Text}");
        return false;
    }

    /// <summary>Encrypts a text. Returns lower-case hex digits; empty on failure.</summary>
    public static string DesEcbPKCS7Encrypt(string key, string str)
    {
        try
        {
            using var des = DES.Create();
            des.Key = Encoding.UTF8.GetBytes(key);
            return Convert.ToHexStringLower(des.EncryptEcb(Encoding.UTF8.GetBytes(str), PaddingMode.PKCS7));
        }
        catch (Exception e)
        {
            Log.Warning($"DesEcbPKCS7Encrypt {str} {e.Message}");
            return "";
        }
    }

    /// <summary>
    /// Decrypts hex digits; an odd last digit is ignored. Empty when the text is too short or was not encrypted with this key.
    /// </summary>
    public static string DesEcbPKCS7Decrypt(string stringToDecrypt, string sKey)
    {
        if (stringToDecrypt is not { Length: > 9 })
            return "";
        try
        {
            using var des = DES.Create();
            des.Key = Encoding.UTF8.GetBytes(sKey);
            var bytes = Convert.FromHexString(stringToDecrypt.AsSpan(0, stringToDecrypt.Length & ~1));
            return Encoding.UTF8.GetString(des.DecryptEcb(bytes, PaddingMode.PKCS7));
        }
        catch (Exception e)
        {
            Log.Warning($"DesEcbPKCS7Decrypt {stringToDecrypt} {e.Message}");
            return "";
        }
    }
}
