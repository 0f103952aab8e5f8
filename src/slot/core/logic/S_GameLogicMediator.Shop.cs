using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using ProjectBase.Common.Global;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Opens the shop and handles finished purchases.</summary>
public partial class S_GameLogicMediator
{
    const int FirstGiftProduct = 971, LastGiftProduct = 979;
    const float BalanceRollSeconds = 1;

    bool BoughtGift => m_playerNode.m_iCurBuyGiftBagType is >= FirstGiftProduct and <= LastGiftProduct;

    public virtual void HandleInsideShowShopPanel()
    {
        if (AgentProfiles.GetThirdVacType() == 0)
        {
            CheckOpenPanel();
            return;
        }
        var text = GlobeText.GetBaseText(nameof(Tips.lackOfGoldLobby), "Please topup at the lobby!");
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_ASK, OnLobbyRecharge);
    }

    public virtual void CheckOpenPanel()
    {
        if (CheckLimitGift())
            m_limitGiftPanel.ShowUI(m_shopPanel, Login.iDefLimitLibaoType);
        else
            m_shopPanel.ShowUI();
    }

    /// <summary>Whether a limited gift is on offer. It is shown before the shop.</summary>
    public bool CheckLimitGift()
    {
        if (PlatformAPI.GetScreenOrientation() != 0 || AgentProfiles.GetIfShowGooglePay() > 0)
            return false;
        var now = (long)(Time.Date - DateTime.UnixEpoch).TotalSeconds;
        return Login.iLibaoTimeStamp > now && Login.iLibaoCount != 0 && m_limitGiftPanel != null;
    }

    /// <summary>
    /// Updates the balance after a purchase. The amount in the message is ignored, since it includes wins that have not been shown
    /// yet.
    /// </summary>
    public virtual void HandleInsideBuySuccess(object msgContent)
    {
        ShowNewBalance();
        var text = GlobeText.GetBaseText(nameof(Tips.paySuccess), "Successful top-up");
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING, OnClickBuySuccess);
        if (!BoughtGift)
            return;
        if (Login.iLibaoCount > 0)
            Login.iLibaoCount--;
        if (m_limitGiftPanel != null)
            m_limitGiftPanel.UpdateLeftCount();
    }

    void ShowNewBalance()
    {
        if (m_topPanel != null && m_topPanel.Object.Active)
            m_topPanel.SetGoldRollTo(m_playerNode.iMoney, BalanceRollSeconds);
    }

    public virtual void OnClickBuySuccess()
    {
        if (BoughtGift && m_limitGiftPanel != null)
            m_limitGiftPanel.OnBuySuccess();
    }
}
