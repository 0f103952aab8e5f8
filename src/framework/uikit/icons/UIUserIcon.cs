using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

/// <summary>
/// Shows a player's picture on an image: a built-in avatar at once, the player's own when it is there.
/// A download that ends after the icon was given to another player is ignored.
/// </summary>
public class UIUserIcon : Script, IUIRawImageDownLoadInterface
{
    const string Picture = "_3d_img.dat", Url = "_3d_url.dat", UrlTime = "_uico_url_get_time.dat";
    const string SharedAvatars = "kj_common_res/";
    const int FirstSharedAvatar = 101, ShortestUrl = 5;
    const int UrlKeptSeconds = 2 * 24 * 60 * 60;

    static string Folder => Tools.GetCacheResPath() + "head_file/";

    /// <summary>The image on the same object unless another one is bound.</summary>
    public Image imageHead;

    int m_iUserID, m_iShowID;
    Vector2 m_vecSizeDelta = Vector2.One;

    /// <summary>Keeps the address of a player's picture for two days.</summary>
    public static void SetUserIcon(int iUserID, string strImgUrl)
    {
        UIRawImageDownLoad.SetTime(FileOf(iUserID, UrlTime), Tools.GetTimeStamp() + UrlKeptSeconds);
        UIRawImageDownLoad.SetUrl(FileOf(iUserID, Url), strImgUrl);
    }

    /// <param name="strImgUrl">Without one the kept address serves, or "getUserUrl" asks for it.</param>
    /// <param name="iShowID">Selects the built-in avatar.</param>
    public void SetUserIcon(int iUserID, string strImgUrl, int iShowID, Vector2 vecSizeDelta)
    {
        UIRawImageDownLoad.Cancel(this);
        m_iUserID = iUserID;
        m_iShowID = iShowID;
        m_vecSizeDelta = vecSizeDelta;
        Show(BuiltIn);
        if (iUserID <= 0)
            return;
        if (IsUrl(strImgUrl))
            Load(strImgUrl);
        // A time further ahead was saved while the clock was wrong.
        else if (UIRawImageDownLoad.GetTime(FileOf(iUserID, UrlTime)) - Tools.GetTimeStamp() is >= 0 and <= UrlKeptSeconds)
            Load(UIRawImageDownLoad.GetUrl(FileOf(iUserID, Url)));
        else
            InsideMsgUtil.SendInsideMsg(GameDefine.GET_USER_URL, new object[] { this, iUserID }, GDUtil.globalParams.m_strHttpKey);
    }

    /// <summary>Called when the requested URL has arrived. By then the icon may show another player.</summary>
    public void SetUserIcon(string strImgUrl, int iUserID)
    {
        if (iUserID == m_iUserID)
            Load(strImgUrl);
    }

    public void CallBackRawImageDownLoad(int result, string path, string error) =>
        Show((result == 0 ? ImageTools.GetSprite(path) : null) ?? BuiltIn);

    protected override void OnDestroy() => UIRawImageDownLoad.Cancel(this);

    void Load(string url)
    {
        if (IsUrl(url))
            UIRawImageDownLoad.Load(m_iUserID + Picture, url, Folder, this);
    }

    void Show(Sprite sprite)
    {
        if (imageHead == null)
            imageHead = Object.Get<Image>();
        if (imageHead == null)
            return;
        imageHead.Sprite = sprite;
        imageHead.Object.SizeDelta = m_vecSizeDelta;
    }

    Sprite BuiltIn
    {
        get
        {
            var appAvatars = AgentProfiles.GetAgentInfo().m_iApkType == 1 ? "apk_base_res/apk_res1/" : "apk_base_res/apk_res0/";
            var folder = m_iShowID >= FirstSharedAvatar ? SharedAvatars : appAvatars;
            return Avatar(folder, m_iShowID) ?? Avatar(SharedAvatars, FirstSharedAvatar);
        }
    }

    static Sprite Avatar(string folder, int showID) =>
        UISpriteFrame.GetSpriteWithFile(BRK_CommMethod.BrkAssets_FilePathCombine($"{folder}brk_tx_show_{showID}.png"));

    static bool IsUrl(string text) => text?.Length >= ShortestUrl;

    static string FileOf(int userID, string ending) => Folder + userID + ending;
}
