/*
 * Builds the row of coin packs once, when the layer is created, and carries a purchase from card
 * to order. A card calls CallBack_Buy, which opens the channel layer, and that answers through
 * CallBack_BuyWithVacType, which sends the buyProduct message with the charge id and the way to
 * pay. SetChargeChannelGO has to be called before a purchase, since without a channel layer
 * CallBack_Buy does nothing. The number of cards, counted while they are added, sets the scrolling
 * and decides whether Show opens the shop.
 */
using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>A row of coin packs. The purchase command does the rest once pack and way to pay are chosen.</summary>
public class BLD_ShopLayer : BLD_Popup
{
    const float CardStep = 220, RowMargin = 20;
    const int CardsInView = 4, LargestCoinPicture = 4;

    BLD_ShopChannelLayer m_chargeChannelLayer;
    SceneObject m_rcTfScrollViewContent;
    int m_iShowProductCount;

    protected override void OnCreate()
    {
        Object.Child("MainRootNode/btn_close").Get<Button>().Click.Add(OnClick_Close);
        var view = Object.Child("MainRootNode/Scroll_View_Gold");
        m_rcTfScrollViewContent = view.Child("Viewport/Content");
        AddCards(m_rcTfScrollViewContent.Child("product_item"));
        view.Get<ScrollView>().Horizontal = m_iShowProductCount > CardsInView;
        var size = m_rcTfScrollViewContent.Size;
        // Five cards need 20 + 1100 = 1120. The content is never made narrower than it was laid
        // out.
        m_rcTfScrollViewContent.Size = size with { X = Math.Max(size.X, RowMargin + m_iShowProductCount * CardStep) };
        Hide();
    }

    public void SetChargeChannelGO(SceneObject goChargeChannel) => m_chargeChannelLayer = goChargeChannel.GetOrAdd<BLD_ShopChannelLayer>();

    public void Show()
    {
        if (Object.Active)
            return;
        // With a third-party type set, the shop stays closed and the player is offered the way
        // back to the lobby. The channel layer finds no way to pay under the same condition.
        if (AgentProfiles.GetThirdVacType() != 0)
        {
            Boxes.Ask(Tips.lackOfGoldLobby, "8ball_btn_yellow_recharge", OnClick_BackBrelkoLobby);
        }
        else if (m_iShowProductCount == 0)
        {
            Boxes.Warn("Error", Hide);
        }
        else
        {
            m_rcTfScrollViewContent.AnchoredPosition = m_rcTfScrollViewContent.AnchoredPosition with { X = 0 };
            Object.Active = true;
        }
    }

    public void OnClick_BackBrelkoLobby() => BLD_LogicMediator.GetInstance().QuitGameWithNoMoney();

    public void CallBack_Buy(ProductInfo productInfo)
    {
        if (productInfo != null && m_chargeChannelLayer != null)
            m_chargeChannelLayer.Show(productInfo, this);
    }

    public void CallBack_BuyWithVacType(ProductInfo productInfo, int iVacType)
    {
        if (productInfo == null)
            return;
        var order = new ComVacInfo { iVacType = iVacType, szCostKey = productInfo.szChargeID };
        InsideMsgUtil.SendInsideMsg("buyProduct", order, GDUtil.globalParams.m_strHttpKey);
    }

    /// <summary>Adds a card for each pack, except the profile's entry 0. The template is the first card.</summary>
    void AddCards(SceneObject template)
    {
        var packs = ShopProfiles.GetChargeInfo(0);
        for (var place = 1; place < packs.Count; place++)
        {
            var pack = packs[place];
            // A skipped pack does not raise the card count, so it leaves no gap in the row.
            if (string.IsNullOrEmpty(pack.szChargeID) || pack.iShowMinVersion > GDUtil.globalParams.iVersion)
                continue;
            var isFirst = m_iShowProductCount == 0;
            var card = isFirst ? template : template.Copy(template.Parent);
            // The count serves as the card's column before it goes up: the third card lies 440 to
            // the right of the template. The template itself gets offset 0, so later cards can
            // still measure from it.
            card.LocalPosition = template.LocalPosition + new Vector3(m_iShowProductCount++ * CardStep, 0, 0);
            // The picture follows the pack's place in the profile, not its column, and places
            // above 4 share the fourth picture.
            var coins = isFirst ? "" : $"QV_lb_zsshop_icon_jb{Math.Min(place, LargestCoinPicture)}";
            card.GetOrAdd<BLD_ShopProduct>().InitInfo(pack, coins, this);
        }
    }
}
