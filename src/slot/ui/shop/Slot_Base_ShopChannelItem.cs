using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The button of a payment channel. Its picture is a file in the host's cache folder or a sprite of the host's sheets.
/// </summary>
public class Slot_Base_ShopChannelItem : Script
{
    /// <summary>Whether each channel has a picture. This is checked once for each channel.</summary>
    static readonly Dictionary<int, bool> m_dicChannelImgState = [];

    public Image m_imgDi, m_imgIcon;
    public Button m_btnBuy;
    Slot_Base_ShopChannelPanel m_shopChannelPanel;
    int m_iVacType;

    public static bool IsHaveChannelImg(int id)
    {
        if (!m_dicChannelImgState.TryGetValue(id, out var has))
            m_dicChannelImgState[id] = has = File.Exists(FileOf(id)) || UISpriteFrame.HasSprite(SpriteOf(id));
        return has;
    }

    protected override void OnCreate() => m_btnBuy.Click.Add(OnClick_Charge);

    protected override void OnStart() => SetHostSprite(m_imgDi, "QV_shop_cz_btn_bg");

    public void SetInfo(int id, Slot_Base_ShopChannelPanel panel)
    {
        m_shopChannelPanel = panel;
        m_iVacType = id;
        Object.Name = $"ChannelItem_{id}";
        m_imgIcon.Sprite = null;
        if (!File.Exists(FileOf(id)))
            SetHostSprite(m_imgIcon, SpriteOf(id));
        else if (CacheManage.GetInstance().GetPicture(FileOf(id)) is { } texture)
            SetLocalTexture(texture);
        m_imgIcon.Color = m_imgIcon.Sprite == null ? Color.Clear : Color.White;
    }

    public void SetLocalTexture(Texture texture)
    {
        m_imgIcon.Sprite = Sprite.Whole(texture);
        m_imgIcon.Color = Color.White;
        m_imgIcon.Object.Turn = 0;
        m_imgIcon.SetNativeSize();
    }

    public void OnClick_Charge()
    {
        PlayClick();
        m_shopChannelPanel.DoCharge(m_iVacType);
    }

    static string SpriteOf(int id) => $"QV_shop_cz_btn_{id}";

    static string FileOf(int id) => $"{Tools.GetCacheResPath()}{SpriteOf(id)}.png";
}
