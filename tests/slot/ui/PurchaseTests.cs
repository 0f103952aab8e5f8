/*
 * Checks what S_GameLogicMediator does with purchases and limited gifts, each on a panel from
 * Build. The first test watches the balance in the top bar, the second moves the machine's clock.
 */
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic;
using Slot_Base;

namespace Slot.Tests;

public sealed class PurchaseTests : PanelTest
{
    [Fact]
    public void APurchaseDuringFreeGamesDoesNotBringTheirWinIntoTheTopBar()
    {
        const long before = 1000, unshown = 500, bought = 9000;
        var mediator = new S_GameLogicMediator { m_topPanel = Build<Slot_Base_TopPanel>() };
        Player.iMoney = before;
        Player.AwardWin(unshown);
        mediator.m_topPanel.RefreshGold();

        // The server's money already holds the free games' win: 1000 + 500 + 9000 = 10500. The bar
        // may show only 10,000 until that win is presented.
        Player.SetServerMoney(before + unshown + bought);
        mediator.HandleInsideMsg("buySucc", (1L, unshown + bought));
        Play(2);
        Assert.Equal("10,000", mediator.m_topPanel.m_textGoldNum.Text);
    }

    [Fact]
    public void ALimitedGiftEndsWhileTheMachineSleeps()
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        (login.iLibaoCount, login.iLibaoTimeStamp) = (1, (int)(Time.Date.AddHours(1) - DateTime.UnixEpoch).TotalSeconds);
        var mediator = new S_GameLogicMediator { m_limitGiftPanel = Build<Slot_Base_LimitGiftPanel>() };
        Assert.True(mediator.CheckLimitGift());
        // Only the clock jumps, past the gift's end an hour from now, and no frame is played in
        // between.
        Time.MachineClock = () => DateTime.UtcNow.AddHours(2);
        Assert.False(mediator.CheckLimitGift());
    }
}
