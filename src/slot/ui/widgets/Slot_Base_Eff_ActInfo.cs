using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The button of one of the hall's activities. The server sets its icon and what a tap shows: a web page, the tip or a picture.
/// </summary>
public partial class Slot_Base_Eff_ActInfo : Script
{
    const int EmbeddedPage = 1, BrowserPage = 2, TipOnly = 3, GuidePicture = 4;
    const float WidestIcon = 100, DoubleClickTime = 0.5f;

    public Button m_btnActInfo, m_btnGuide;
    public Image m_imaActInfo, m_imaGuideMask, m_imaGuide, m_imaLoading;

    float guideOpenedAt;

    static Slot_Base_ActInfo Info => Slot_Base_ActInfo.GetInstance();
    static bool IsIdle => Player.pGameStatus == S_GameDefine.S_GameStatus.Idle;

    protected override void OnStart()
    {
        m_btnActInfo.Click.Add(ClickActInfo);
        m_btnGuide.Click.Add(ClickGuideImage);
        ReadCocosFiles();
        InitTips();
        JumpTips();
    }

    public void ClickActInfo()
    {
        var address = Info.m_strGameClientShowUrl;
        switch (Info.m_iShowType)
        {
            case EmbeddedPage: JumpEmbedWeb(address); break;
            case BrowserPage: JumpExternalWeb(address); break;
            case TipOnly: JumpTips(); break;
            case GuidePicture: JumpImage(address); break;
            default: Log.Error($"Error Type-----{Info.m_iShowType}"); break;
        }
    }

    void ReadCocosFiles()
    {
        SetHostSprite(m_imaLoading, "QV_lb_loading");
        ReadImgIcon();
        ReadImgGuide();
    }

    void ReadImgIcon()
    {
        ShowCachedPicture(m_imaActInfo, Info.m_strClientIcoName, "活动Icon为空---");
        var width = m_imaActInfo.Object.Size.X;
        if (width > WidestIcon)
            m_imaActInfo.Object.LocalScale = new Vector3(WidestIcon / width);
    }

    void ReadImgGuide()
    {
        if (Info.m_iShowType == GuidePicture && !IsWebAddress(Info.m_strGameClientShowUrl))
            ShowCachedPicture(m_imaGuide, Info.m_strGameClientShowUrl, "引导图片为空---");
    }

    /// <summary>Shows a picture from the cache folder. If it is missing, the whole button is hidden.</summary>
    void ShowCachedPicture(Image image, string file, string missing)
    {
        image.Sprite = PathInCache(file) is { } path ? UISpriteFrame.GetSpriteWithFile(path) : null;
        if (image.Sprite != null)
        {
            image.SetNativeSize();
            return;
        }
        Log.Info(missing);
        Object.Active = false;
    }

    /// <summary>
    /// The path of a file in the cache folder. Null if the name, which comes from the server, leads out of that folder.
    /// </summary>
    static string PathInCache(string file)
    {
        if (string.IsNullOrEmpty(file) || file.Contains('\0'))
            return null;
        var cache = Path.GetFullPath(Tools.GetCacheResPath() + "/");
        var path = Path.GetFullPath(file, cache);
        return path.StartsWith(cache, StringComparison.Ordinal) ? path : null;
    }

    static bool IsWebAddress(string text) => Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    static void JumpEmbedWeb(string strURL)
    {
        if (IsWebAddress(strURL))
            PlatformAPI.OpenWebView(strURL, Info.m_strGameClientTile, Screen.IsPortrait, "");
        else
            Log.Error("Embed Web URL is null!");
    }

    static void JumpExternalWeb(string strURL)
    {
        if (IsWebAddress(strURL))
            PlatformAPI.OpenBrowser(strURL);
        else
            Log.Error("External Web URL is null!");
    }

    void JumpImage(string strImgName)
    {
        if (!IsIdle)
        {
            JumpTips();
            return;
        }
        guideOpenedAt = Time.Real;
        // The mask covers the whole screen, wherever the button is.
        m_imaGuideMask.Object.LocalPosition = -Object.Parent.LocalPosition with { Z = 0 };
        Show(true, m_imaGuideMask);
        Show(!IsWebAddress(strImgName), m_imaGuide);
        if (IsWebAddress(strImgName))
            Run(ReadPictureName(strImgName));
    }

    IEnumerator<Wait> ReadPictureName(string url)
    {
        Show(true, m_imaLoading);
        using var request = new PictureRequest(url);
        yield return request.Arrival;
        Show(false, m_imaLoading);
        if (request.Texture == null)
        {
            JumpTips();
            Log.Warning(request.Error);
            yield break;
        }
        m_imaGuide.Sprite = Sprite.Whole(request.Texture);
        m_imaGuide.SetNativeSize();
        Show(IsIdle, m_imaGuide);
        if (IsIdle)
            yield break;
        Show(false, m_imaGuideMask);
        JumpTips();
    }

    /// <summary>Closes the picture, but not by the second half of the double click that opened it.</summary>
    void ClickGuideImage()
    {
        if (Time.Real - guideOpenedAt > DoubleClickTime)
            Show(false, m_imaGuideMask);
    }
}
