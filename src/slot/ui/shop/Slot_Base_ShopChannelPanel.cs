/*
 * Turns a product into a purchase request for one payment channel. InitPanel must run first: it
 * prepares the layout for the orientation. ShowUI then works out the channels on offer and either
 * charges at once, does nothing, or fills the rows or tabs. A click on a channel item comes back
 * to DoCharge, which closes the window and posts the channel with the product's charge id. The
 * product given to ShowUI is kept in m_productInfo and read by all later steps.
 */
using ProjectBase.Common.Net;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Lets the player choose how to pay: three rows of channels in landscape, three tabs over one list in portrait.</summary>
public partial class Slot_Base_ShopChannelPanel : Script
{
    public const int SmsGroup = 1, OtherGroup = 2, WalletGroup = 3;
    const int StoreChannel = 1;

    public SceneObject m_objSMSChannelItem, m_objEWalletChannelItem, m_objLainnyaChannelItem, m_objVerticalChannelItem;
    public SceneObject m_objChannelItem;
    public Button m_btnBack;
    public Slot_Base_ShopChannelTab m_objEWalletTab, m_objLainTab, m_objSMSTab;

    Vector3[] m_arrTabPositions, rowPositions;
    ProductInfo m_productInfo;

    /// <summary>
    /// The order must stay fixed, because m_arrTabPositions is matched to it by index.
    /// </summary>
    Slot_Base_ShopChannelTab[] Tabs => [m_objSMSTab, m_objEWalletTab, m_objLainTab];

    public void InitPanel()
    {
        m_objChannelItem.Active = false;
        m_btnBack.Click.Add(ClickBack);
        m_imgBg.Object.Active = IsWide;
        m_imgBg_V.Object.Active = !IsWide;
        if (IsWide)
            HorizontalShop();
        else
            VerticalShop();
    }

    /// <summary>Where there is nothing to choose, the purchase starts at once.</summary>
    public void ShowUI(ProductInfo product)
    {
        // Set first, because OfferedChannels and DoCharge read it.
        m_productInfo = product;
        var channels = OfferedChannels();
        if (channels.Count == 1)
            DoCharge(channels[0]);
        // With one channel the purchase has already been posted; with none, nothing opens.
        if (channels.Count <= 1)
            return;
        Object.Active = true;
        if (m_arrTabPositions != null)
        {
            ShowTabs();
            return;
        }
        SetChannel(product.vcSMSCZID, m_objSMSChannelItem);
        SetChannel(product.vcEWalletCZID, m_objEWalletChannelItem);
        SetChannel(product.vcOtherCZID, m_objLainnyaChannelItem);
        PlaceRows();
    }

    /// <summary>
    /// Items are reused: after 5 channels, a group of 3 fills the first three items and hides the
    /// other two. A group with nothing to show hides its Scroll View, which PlaceRows reads
    /// afterwards.
    /// </summary>
    public void SetChannel(List<int> channels, SceneObject row)
    {
        var view = TransformUtil.getChildObj(row, "Scroll View");
        var content = TransformUtil.getChildObj(view, "Viewport/Content");
        var shown = channels.FindAll(CanBeShown);
        while (content.Children.Count < shown.Count)
            m_objChannelItem.Copy(content);
        for (var i = 0; i < content.Children.Count; i++)
        {
            content.Children[i].Active = i < shown.Count;
            if (i < shown.Count)
                content.Children[i].GetOrAdd<Slot_Base_ShopChannelItem>().SetInfo(shown[i], this);
        }
        view.Active = shown.Count > 0;
    }

    public void SetChannelById(int id)
    {
        // An id outside the three groups leaves the list unchanged.
        if (ChannelsOf(id) is { } channels)
            SetChannel(channels, m_objVerticalChannelItem);
    }

    public void HideAll()
    {
        foreach (var tab in Tabs)
            tab.Hide();
    }

    public void DoCharge(int iVacType)
    {
        // Hides the window and plays the click sound, also when ShowUI charges without having
        // opened it.
        ClickBack();
        PostToHttp("buyProduct", new ComVacInfo { iVacType = iVacType, szCostKey = m_productInfo.szChargeID });
    }

    public void ClickBack()
    {
        PlayClick();
        Object.Active = false;
    }

    /// <summary>
    /// The store's own channel and lower ids are left out, as is a channel without a picture.
    /// </summary>
    static bool CanBeShown(int channel) => channel > StoreChannel && Slot_Base_ShopChannelItem.IsHaveChannelImg(channel);

    List<int> OfferedChannels()
    {
        // A third-party channel goes before the store, and the store before the product's own
        // lists. The first two are returned without the picture check.
        if (AgentProfiles.GetThirdVacType() != 0)
            return [AgentProfiles.GetThirdVacType()];
        if (AgentProfiles.GetIfShowGooglePay() >= 1)
            return [StoreChannel];
        return [.. m_productInfo.vcSMSCZID.Concat(m_productInfo.vcEWalletCZID).Concat(m_productInfo.vcOtherCZID).Where(CanBeShown)];
    }

    List<int> ChannelsOf(int group) => group switch
    {
        SmsGroup => m_productInfo.vcSMSCZID,
        OtherGroup => m_productInfo.vcOtherCZID,
        WalletGroup => m_productInfo.vcEWalletCZID,
        _ => null,
    };

    /// <summary>A row without channels is left out, and the others stand in the middle of the window.</summary>
    void PlaceRows()
    {
        SceneObject[] rows = [m_objSMSChannelItem, m_objEWalletChannelItem, m_objLainnyaChannelItem];
        // Recorded once, before the rows are first moved; later calls would otherwise start from
        // shifted places.
        rowPositions ??= Array.ConvertAll(rows, row => row.LocalPosition);
        foreach (var row in rows)
            row.Active = TransformUtil.getChildObj(row, "Scroll View").Active;
        var used = Array.FindAll(rows, row => row.Active);
        // Half the distance between the last place and the last one used. With places at 100, 0
        // and -100, two rows shift by (-100 - 0) / 2 = -50 and stand at 50 and -50; one row shifts
        // by -100 and stands at 0.
        var shift = (rowPositions[^1] - rowPositions[used.Length - 1]) / 2;
        for (var i = 0; i < used.Length; i++)
            used[i].LocalPosition = rowPositions[i] + shift;
    }

    /// <summary>Tabs of empty groups leave no gap; the first one is chosen.</summary>
    void ShowTabs()
    {
        var used = Array.FindAll(Tabs, tab => ChannelsOf(tab.m_iId).Count > 0);
        foreach (var tab in Tabs)
            Show(used.Contains(tab), tab);
        for (var i = 0; i < used.Length; i++)
            used[i].Object.LocalPosition = m_arrTabPositions[i];
        // There is at least one used tab, since ShowUI gets here with two or more channels. The
        // call lights the tab and fills the list.
        used[0].OnClick_Tab();
    }
}
