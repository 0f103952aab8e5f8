/*
 * Finds the ways to pay for a pack and reports the chosen one to the shop. Show stores pack and
 * shop, then counts the usable channels: none closes the layer, a single one is charged at once,
 * and several open three groups of buttons. Either way a choice passes through DoCharge, which
 * hides the layer and calls the shop back, so Show must have run before it.
 */
using System.Numerics;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Asks how to pay for a pack, unless there is only one way.</summary>
public class BLD_ShopChannelLayer : BLD_Popup
{
    const int StoreBilling = 1, ButtonsInView = 3;
    const float ButtonStep = 80, ListMargin = 14, ShortestList = 300;

    BLD_ShopLayer m_shopLayer;
    ProductInfo m_productInfo;

    protected override void OnCreate()
    {
        Object.Child("MainRootNode/btn_close").Get<Button>().Click.Add(OnClick_Close);
        Hide();
    }

    public void Show(ProductInfo productInfo, BLD_ShopLayer shopLayer)
    {
        m_productInfo = productInfo;
        m_shopLayer = shopLayer;
        switch (WaysToPay(productInfo))
        {
            case []:
                Hide();
                break;
            case [var only]:
                DoCharge(only);
                break;
            case var _ when !Object.Active:
                Object.Active = true;
                SetChannel(productInfo.vcSMSCZID, "MainRootNode/E-SMS");
                SetChannel(productInfo.vcEWalletCZID, "MainRootNode/E-Wallet");
                SetChannel(productInfo.vcOtherCZID, "MainRootNode/E-Lainnya");
                break;
        }
    }

    public void DoCharge(int iVacType)
    {
        Hide();
        m_shopLayer.CallBack_BuyWithVacType(m_productInfo, iVacType);
    }

    static List<int> WaysToPay(ProductInfo pack)
    {
        // A third-party type rules out every way to pay here, and store billing, when switched on,
        // replaces the pack's own channels. Store billing is returned directly because Usable
        // would drop it.
        if (AgentProfiles.GetThirdVacType() != 0)
            return [];
        if (AgentProfiles.GetIfShowGooglePay() > 0)
            return [StoreBilling];
        return Usable([.. pack.vcSMSCZID, .. pack.vcEWalletCZID, .. pack.vcOtherCZID]);
    }

    /// <summary>
    /// Channels numbered 1 or lower are dropped, and so are those without a picture, which would
    /// give a blank button.
    /// </summary>
    static List<int> Usable(List<int> channels) =>
        channels.FindAll(channel => channel > StoreBilling && BLD_ShopChannelItem.IsHaveChannelImg(channel));

    /// <summary>Buttons of an earlier pack are used again; those left over are hidden.</summary>
    void SetChannel(List<int> vcAllChannel, [ContentName("child")] string strGOName)
    {
        var channels = Usable(vcAllChannel);
        var view = Object.Child(strGOName).Child("Scroll View");
        view.Active = channels.Count > 0;
        // Three buttons fit without scrolling; a fourth turns it on.
        view.Get<ScrollView>().Vertical = channels.Count > ButtonsInView;
        var list = view.Child("Viewport/Content");
        // The group needs one button to begin with: it is the template for the copies and fixes
        // their positions.
        var first = list.Children[0];
        while (list.Children.Count < channels.Count)
        {
            // The child count before copying is the new button's index, so the third button lies
            // 160 below the first.
            var place = first.LocalPosition - new Vector3(0, ButtonStep * list.Children.Count, 0);
            first.Copy(list).LocalPosition = place;
        }
        for (var i = 0; i < list.Children.Count; i++)
        {
            var button = list.Children[i];
            button.Active = i < channels.Count;
            if (button.Active)
                button.GetOrAdd<BLD_ShopChannelItem>().SetInfo(channels[i], this);
        }
        // Three buttons need 14 + 240 = 254, so the height stays at 300; four need 334.
        list.Size = list.Size with { Y = Math.Max(ShortestList, ListMargin + ButtonStep * channels.Count) };
        list.AnchoredPosition = list.AnchoredPosition with { Y = 0 };
    }
}
