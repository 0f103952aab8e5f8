using MobrixCommon.Util;

namespace Billiards;

/// <summary>One way to pay. Its picture is a file that the host has downloaded, else a sprite of the shop.</summary>
public class BLD_ShopChannelItem : Script
{
    static readonly Dictionary<int, bool> m_dicChannelImgState = [];

    BLD_ShopChannelLayer m_shopChannelLayer;
    Image m_imgIcon;
    int m_iVacType;

    /// <summary>Whether the channel has a picture. The answer is looked up once and kept until the program ends.</summary>
    public static bool IsHaveChannelImg(int iVacType)
    {
        if (!m_dicChannelImgState.TryGetValue(iVacType, out var has))
            m_dicChannelImgState[iVacType] = has = File.Exists(FileOf(iVacType)) || UISpriteAtlas.HasSprite(SpriteOf(iVacType));
        return has;
    }

    protected override void OnCreate()
    {
        Object.Get<Button>().Click.Add(OnClick_Charge);
        m_imgIcon = Object.Child("ImgIcon").Get<Image>();
    }

    public void SetInfo(int iVacType, BLD_ShopChannelLayer shopChannelLayer)
    {
        Object.Name = $"ChannelItem_{iVacType}";
        m_iVacType = iVacType;
        m_shopChannelLayer = shopChannelLayer;
        if (CacheManage.GetInstance().GetPicture(FileOf(iVacType)) is { } texture)
        {
            SetLocalTexture(texture);
            return;
        }
        var sprite = SpriteOf(iVacType);
        m_imgIcon.Sprite = UISpriteAtlas.HasSprite(sprite) ? UISpriteAtlas.GetSprite(sprite) : null;
        m_imgIcon.Color = m_imgIcon.Sprite == null ? Color.Clear : Color.White;
        m_imgIcon.SetNativeSize();
    }

    public void SetLocalTexture(Texture texture)
    {
        m_imgIcon.Sprite = Sprite.Whole(texture);
        m_imgIcon.Color = Color.White;
    }

    public void OnClick_Charge()
    {
        BLD_SoundManage.PlayBtnSound();
        m_shopChannelLayer.DoCharge(m_iVacType);
    }

    /// <summary>The pictures of the first eight channels are numbered one lower, and that of channel 1 comes last.</summary>
    static int PictureOf(int channel) => channel switch
    {
        1 => 8,
        >= 2 and <= 8 => channel - 1,
        _ => channel,
    };

    static string FileOf(int channel) => Path.Combine(Tools.GetCacheResPath(), $"QV_shop_cz_btn_{PictureOf(channel)}.png");

    static string SpriteOf(int channel) => $"QV_shop_cz_btn_{PictureOf(channel):D2}";
}
