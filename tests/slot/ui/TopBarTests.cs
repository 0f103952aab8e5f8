using Slot_Base;
using static S_GameDefine;

namespace Slot.Tests;

public sealed class TopBarTests : PanelTest
{
    [Fact]
    public void TheMenuClosesWithEachChoiceAndIsShutFromThePressOfSpinUntilTheSpinIsOver()
    {
        var bar = Build<Slot_Base_TopPanel>();
        foreach (var choose in new[] { bar.ClickSetting, bar.ClickRule, bar.ClickExitRoom })
        {
            bar.ClickMenu();
            Assert.True(bar.m_objMenu.Active);
            choose();
            Assert.False(bar.m_objMenu.Active);
        }

        bar.ClickMenu();
        Player.TakeBet();
        Player.AwaitAnswer();
        AssertShut();
        Play(6);
        bar.ClickMenu();
        Assert.True(bar.m_objMenu.Active, "A player whose server is silent cannot leave");
        Player.NoteAnswer();
        Player.pGameStatus = S_GameStatus.Running;
        AssertShut();
        Player.pGameStatus = S_GameStatus.Idle;
        bar.ClickMenu();
        Assert.True(bar.m_objMenu.Active);

        void AssertShut()
        {
            Play(0.1f);
            Assert.False(bar.m_objMenu.Active);
            bar.ClickMenu();
            Assert.False(bar.m_objMenu.Active);
        }
    }
}
