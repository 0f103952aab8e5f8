/*
 * Checks that the bulletin banner and the treasure hunt's card keep their distance from the upper
 * right corner when the window's width changes.
 */
using System.Numerics;
using ProjectBase.Common.Net.Msg;
using Slot_Base;

namespace Slot.Tests;

public sealed class BulletinTests : PanelTest
{
    [Fact]
    public void BulletinsFollowTheCornerOfTheWindow()
    {
        var huntCard = Build<Vokr_BullPanel>().m_rectTranBullNode;
        var panel = Build<Slot_Base_BullPanel>();
        panel.Object.Active = false;
        // Wider than the window on purpose: a position worked out from the panel's size would
        // differ from the one expected.
        panel.Object.Size = new Vector2(1560, 720);
        panel.m_pUserIcon = new SceneObject("icon", root).Add<UIUserIcon>();
        Player.m_listCommBullMsg.Add(new CommBullMsgDef());
        panel.ShowUI();
        Play(1);
        var banner = panel.m_rectTranOldBullNode;
        // Positions count from the middle, so the corner is at half the window: 640 at a width of
        // 1280, and 720 at 1440.
        Assert.Equal(new Vector2(640 - 170, 360 - 130), banner.AnchoredPosition);
        Screen.SetSize(1440, 720);
        Play(0.1f);
        Assert.Equal(new Vector2(720 - 170, 360 - 130), banner.AnchoredPosition);
        Assert.Equal(new Vector2(720 + 167, 360 - 200), huntCard.AnchoredPosition);
        Screen.SetSize(1280, 720);
    }
}
