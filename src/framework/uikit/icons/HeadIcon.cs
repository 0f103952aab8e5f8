using MobrixCommon.Util;

/// <summary>Shows a player's picture at a table: from memory, from this device, or from the web; else the built-in avatar.</summary>
public sealed class HeadIcon : Script
{
    const int ShortestUrl = 11;

    Image m_imgHeadIcon;
    string m_strLocalName, m_strLastDownURLFile, m_strWWWURL;
    int m_iShowID, m_iUserID, m_iDownloadIndex = -1;

    /// <summary>Selects the set of built-in avatars for show ids up to 100.</summary>
    public static int ApkType { get; set; }

    /// <summary>Uses this image instead of the child "ImgHeadIcon".</summary>
    public void SetHeadIconImg(Image imgHeadIcon)
    {
        if (imgHeadIcon != null)
            m_imgHeadIcon = imgHeadIcon;
    }

    /// <summary>Until a picture from the web is there, the image keeps what it shows.</summary>
    public void SetHeadIconInfo(int iUserID, int iShowID, string strDownloadURL)
    {
        RemoveDownLocadCallBack();
        UISpriteAtlas.AddSpriteAtlas("common_ui", 2);
        m_iUserID = iUserID;
        m_iShowID = iShowID;
        m_strWWWURL = strDownloadURL ?? "";
        var file = $"{App.DataFolder}/Mobrix_HeadIcon/headicon_{iUserID}";
        m_strLocalName = file + ".dat";
        m_strLastDownURLFile = file + "_url.dat";
        if ((CacheManage.GetInstance().GetCache<Texture>($"{iUserID}") ?? LoadLocalImg()) is { } texture)
            SetHeadIconByTexture(texture);
        else if (m_strWWWURL.Length >= ShortestUrl)
            m_iDownloadIndex = HeadIcon_Manage.GetInstance().DownLoadHeadIconByNet(m_strWWWURL, CallBack_DownLoadHeadIcon);
        else
            SetHeadIconByShowID();
    }

    /// <summary>Shows a default sprite, or no picture without a name.</summary>
    public void ClearHeadIcon(string strDefaultImg)
    {
        RemoveDownLocadCallBack();
        if (string.IsNullOrEmpty(strDefaultImg))
            Show(null);
        else
            CommonMethod.ChangeSpriteFromAssets(TargetImage(), strDefaultImg, false);
    }

    protected override void OnDestroy() => RemoveDownLocadCallBack();

    void RemoveDownLocadCallBack()
    {
        HeadIcon_Manage.RemoveDownLoad(m_iDownloadIndex);
        m_iDownloadIndex = -1;
    }

    void CallBack_DownLoadHeadIcon(Texture texture, byte[] byteData)
    {
        m_iDownloadIndex = -1;
        if (texture == null)
        {
            SetHeadIconByShowID();
            return;
        }
        UIRawImageDownLoad.Save(m_strLocalName, byteData);
        UIRawImageDownLoad.Save(m_strLastDownURLFile, System.Text.Encoding.ASCII.GetBytes(m_strWWWURL));
        SetHeadIconByTexture(texture);
    }

    /// <summary>Reads the picture from the cache; null when there is none or it was downloaded from another URL.</summary>
    Texture LoadLocalImg()
    {
        if (!File.Exists(m_strLocalName))
            return null;
        if (m_strWWWURL.Length >= ShortestUrl && File.Exists(m_strLastDownURLFile)
            && UIRawImageDownLoad.GetUrl(m_strLastDownURLFile) != m_strWWWURL)
            return null;
        Log.Info($"LoadLocalImg = file://{m_strLocalName}");
        return ImageTools.GetSprite(m_strLocalName)?.Texture;
    }

    void SetHeadIconByTexture(Texture texture)
    {
        CacheManage.GetInstance().AddCache($"{m_iUserID}", texture);
        Show(Sprite.Whole(texture));
    }

    void SetHeadIconByShowID()
    {
        var name = m_iShowID > 100 ? $"QV_grxx_tx_{m_iShowID}" : $"QV_grxx_tx_{ApkType}_{m_iShowID}";
        CommonMethod.ChangeSpriteFromAssets(TargetImage(), UISpriteAtlas.HasSprite(name) ? name : "QV_grxx_tx_101", false);
    }

    void Show(Sprite sprite)
    {
        if (TargetImage() is var image && image != null)
            image.Sprite = sprite;
    }

    Image TargetImage()
    {
        if (m_imgHeadIcon == null)
            m_imgHeadIcon = TransformUtil.getComponent<Image>(this, "ImgHeadIcon");
        return m_imgHeadIcon;
    }
}
