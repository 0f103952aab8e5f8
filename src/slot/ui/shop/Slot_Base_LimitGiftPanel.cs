/*
 * Runs the gift window that stands in front of the shop. ShowUI stores the shop to fall back on,
 * finds the controls on first use and calls SetInfo, which picks a pack and fills the window.
 * OnFrame counts down to the end of the offer. Closing, running out of time and having no pack all
 * go through OnCloseClick, which hides the window and asks the shop to open.
 * Player.m_iCurBuyGiftBagType holds the pack's id from the click on OK until the window is closed,
 * opened again or told of a successful purchase.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Offers one of three gift packs for a limited time. It opens before the shop.</summary>
public class Slot_Base_LimitGiftPanel : ShopWindow
{
    /// <summary>
    /// LimitedOffers selects the list in ShopProfiles, where the shop's own tabs use 0 and 1. Gift
    /// types run from 1 to GiftTypes.
    /// </summary>
    const int LimitedOffers = 2, GiftTypes = 3;

    Image m_imgBg, m_imgChange;
    Button m_btnChange, m_btnClose, m_btnOk;
    Text m_textPay, m_textCountDown, m_textCount, m_textAmount;
    Slot_Base_ShopPanel m_shopPanel;
    ProductInfo m_productInfo;
    ClipPlayer m_animShow;
    bool m_bIsInit;
    int m_iCurGiftType;

    static int Stock => GlobeData.GetInstance().m_pMobrixUserLoginData.iLibaoCount;

    public void ShowUI(Slot_Base_ShopPanel shopPanel, int iDefaultGiftType)
    {
        // Comes before SetInfo, which may open the shop at once; the shop then registers itself
        // last.
        ListenToHost();
        Player.m_iCurBuyGiftBagType = 0;
        m_iCurGiftType = iDefaultGiftType;
        m_shopPanel = shopPanel;
        if (!m_bIsInit)
            Init();
        SetInfo();
    }

    /// <summary>
    /// The paths are relative to this object and must match the names in its hierarchy. Init sets
    /// m_bIsInit but does not test it; ShowUI does, which keeps the handlers from being added at
    /// every opening.
    /// </summary>
    public void Init()
    {
        m_bIsInit = true;
        m_imgBg = TransformUtil.getComponent<Image>(this, "GiftImg");
        m_btnChange = TransformUtil.getComponent<Button>(this, "GiftImg/Btn_Change");
        m_btnClose = TransformUtil.getComponent<Button>(this, "GiftImg/Btn_Close");
        m_btnOk = TransformUtil.getComponent<Button>(this, "GiftImg/Btn_Ok");
        m_imgChange = TransformUtil.getComponent<Image>(this, "GiftImg/Btn_Change/Img_Change");
        m_textPay = TransformUtil.getComponent<Text>(this, "GiftImg/Btn_Ok/Text_PayNum");
        m_textCountDown = TransformUtil.getComponent<Text>(this, "GiftImg/Text_CountDown");
        m_textCount = TransformUtil.getComponent<Text>(this, "GiftImg/Text_Count");
        m_textAmount = TransformUtil.getComponent<Text>(this, "GiftImg/Text_Amount");
        m_animShow = Object.Get<ClipPlayer>();
        m_btnChange.Click.Add(OnChangeClick);
        m_btnClose.Click.Add(OnCloseClick);
        m_btnOk.Click.Add(OnOkClick);
        SetHostSprite(m_imgChange, "QV_lb_xszk_ganti");
    }

    /// <summary>Shows a gift pack. If there is none to sell, the shop opens instead.</summary>
    public void SetInfo()
    {
        // The first entry of each list is not a product.
        var packs = ShopProfiles.GetChargeInfo(LimitedOffers).Skip(1).Where(pack => !string.IsNullOrEmpty(pack.szChargeID)).ToList();
        // Prefers the wanted type, then the pack shown last, then the first in the list. With
        // packs of types 1 and 3, a change from 1 asks for type 2, finds none and keeps pack 1;
        // the next change shows pack 3.
        m_productInfo = packs.Find(pack => pack.iLibaoUIType == m_iCurGiftType) ?? m_productInfo ?? packs.FirstOrDefault();
        if (m_productInfo == null)
        {
            OnCloseClick();
            return;
        }
        SetGiftBgByType();
        UpdateLeftCount();
        // The stock is shown if the pack asks for it and more than one is left.
        Show(m_productInfo.iShowTimesTips == 1 && Stock > 1, m_textCount);
        m_textPay.Text = m_productInfo.szShowPrice;
        m_textAmount.Text = Grouped(m_productInfo.szGetMoney);
        SetButtonPosition(m_btnOk.Object, m_productInfo.lisOkRect);
        SetButtonPosition(m_btnChange.Object, m_productInfo.lisChangeRect);
        SetButtonPosition(m_btnClose.Object, m_productInfo.lisCloseRect);
        Object.Active = true;
        m_animShow.Play("slot_base_limitgiftshow");
    }

    protected override void OnFrame()
    {
        // Before the first ShowUI there is neither a countdown text nor a shop to return to.
        if (!m_bIsInit)
            return;
        var seconds = GlobeData.GetInstance().m_pMobrixUserLoginData.iLibaoTimeStamp - (long)(Time.Date - DateTime.UnixEpoch).TotalSeconds;
        if (seconds <= 0)
        {
            OnCloseClick();
            return;
        }
        // For example, 3725 seconds are shown as 01:02:05.
        var left = TimeSpan.FromSeconds(seconds);
        m_textCountDown.Text = $"{GlobeText.GetBaseGameText("SlotGiftTime", "Sisa Waktu:")}{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    public void OnChangeClick()
    {
        // Goes round the types: 1 % 3 + 1 = 2, 2 gives 3, and 3 % 3 + 1 = 1.
        m_iCurGiftType = m_iCurGiftType % GiftTypes + 1;
        SetInfo();
    }

    public void OnOkClick()
    {
        Player.m_iCurBuyGiftBagType = m_productInfo.iID;
        Buy(m_productInfo);
    }

    /// <summary>
    /// Also called without a click, from SetInfo and OnFrame. If GetThirdVacType is not 0, the
    /// shop's ShowUI returns at once and this just closes the window.
    /// </summary>
    public void OnCloseClick()
    {
        OnBuySuccess();
        m_shopPanel.ShowUI();
    }

    /// <summary>
    /// Hides the window without opening the shop. OnCloseClick uses it for the same clean-up, so
    /// code added here also runs when nothing was bought.
    /// </summary>
    public void OnBuySuccess()
    {
        Player.m_iCurBuyGiftBagType = 0;
        Object.Active = false;
    }

    public void UpdateLeftCount() => m_textCount.Text = GlobeText.GetBaseGameText("SlotGiftStock", "Sisa Stok:") + Stock;

    /// <summary>
    /// The setting may hold a path; the sprite name is its last part without the extension, so
    /// "gift/pack2.png" gives "pack2".
    /// </summary>
    void SetGiftBgByType() => SetHostSprite(m_imgBg, Path.GetFileNameWithoutExtension(m_productInfo.strSpecialGiftImgName ?? ""));

    /// <summary>Places a button over its picture, which is part of the background. The position comes from the shop's settings.</summary>
    static void SetButtonPosition(SceneObject button, List<float> rect)
    {
        // A list that is null or has fewer than four numbers leaves the button as it is.
        if (rect is not [var x, var y, var width, var height, ..])
            return;
        button.AnchoredPosition = new Vector2(x, y);
        button.Size = new Vector2(width, height);
    }
}
