using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Sample;

/// <summary>What the device remembers of the last login.</summary>
public sealed class LocalUserLoginInfo
{
    public const int External = 1, Guest = 2, Account = 3;

    public int iLastLoginType;
    public string szThirdOpenID, szThirdOpenKey;
    public int iGuestUserID;
    public string szGuestCode;
    public int iAccountUserID;
    public string szAccountPassword;
}

public class LG_GlobalParams : FactoryGlobalParams
{
    const string LastType = "last_login_type", OpenId = "facebook_login_open_id", OpenKey = "facebook_login_open_key";
    const string GuestId = "login_guest_userid", GuestCode = "login_guest_code";
    const string AccountId = "account_userid", Password = "account_password";

    readonly LocalUserLoginInfo m_pLocalUserLoginInfo = new();

    public LG_GlobalParams() => SetLocalUserLoginInfo();

    /// <summary>The parameters of the login scene.</summary>
    public static LG_GlobalParams Current => GDUtil.GlobalParams<LG_GlobalParams>();

    public LocalUserLoginInfo GetLocalUserLoginInfo() => m_pLocalUserLoginInfo;

    public void SetLocalUserLoginInfo()
    {
        var memory = m_pLocalUserLoginInfo;
        memory.iLastLoginType = Prefs.GetInt(LastType);
        memory.szThirdOpenID = Prefs.GetText(OpenId);
        memory.szThirdOpenKey = ReadSecret(OpenKey);
        memory.iGuestUserID = Prefs.GetInt(GuestId);
        memory.szGuestCode = Prefs.GetText(GuestCode);
        memory.iAccountUserID = Prefs.GetInt(AccountId);
        memory.szAccountPassword = ReadSecret(Password);
        if (memory.iGuestUserID != 0 || memory.szGuestCode != "")
            return;
        memory.iGuestUserID = UserPrefs.GetInt(GuestId, 0);
        memory.szGuestCode = UserPrefs.GetString(GuestCode, "");
    }

    public void SaveUserLoginInfo()
    {
        var memory = m_pLocalUserLoginInfo;
        Prefs.SetInt(LastType, memory.iLastLoginType);
        Prefs.SetText(OpenId, memory.szThirdOpenID);
        Prefs.SetInt(GuestId, memory.iGuestUserID);
        Prefs.SetText(GuestCode, memory.szGuestCode);
        Prefs.SetInt(AccountId, memory.iAccountUserID);
        Credentials.Set(OpenKey, memory.szThirdOpenKey);
        Credentials.Set(Password, memory.szAccountPassword);
        Prefs.Save();
        UserPrefs.SetInt(GuestId, memory.iGuestUserID, save: false);
        UserPrefs.SetString(GuestCode, memory.szGuestCode, save: true);
    }

    /// <summary>Reads a secret. Earlier versions stored it unencrypted in the preferences; such a value is moved.</summary>
    static string ReadSecret(string name)
    {
        if (Prefs.Has(name))
        {
            Credentials.Set(name, Prefs.GetText(name));
            Prefs.Delete(name);
            Prefs.Save();
        }
        return Credentials.Get(name);
    }
}
