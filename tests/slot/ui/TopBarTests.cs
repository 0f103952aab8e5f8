/*
 * Checks the menu of the top bar and the saving of the music volume. The first test leads the
 * player through a bet, a silent server, an answer and a running game, and tries the menu at each
 * stage. The second compares the volume that is heard with the one stored in Prefs.
 */
using Framework.Tests;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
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

        // Opened before the bet, so that AssertShut also sees an open menu being closed.
        bar.ClickMenu();
        Player.TakeBet();
        Player.AwaitAnswer();
        AssertShut();
        // Six seconds without an answer are enough to free the menu again.
        Play(6);
        bar.ClickMenu();
        Assert.True(bar.m_objMenu.Active, "A player whose server is silent cannot leave");
        Player.NoteAnswer();
        Player.pGameStatus = S_GameStatus.Running;
        AssertShut();
        Player.pGameStatus = S_GameStatus.Idle;
        bar.ClickMenu();
        Assert.True(bar.m_objMenu.Active);

        // Expects an open menu to close within six frames, and a click after that to leave it
        // closed.
        void AssertShut()
        {
            Play(0.1f);
            Assert.False(bar.m_objMenu.Active);
            bar.ClickMenu();
            Assert.False(bar.m_objMenu.Active);
        }
    }

    [Fact]
    public void AVolumeIsSavedWhenItsSliderIsLetGoAndNotByTheSoundButton()
    {
        using var folder = new TempFolder();
        var cacheBefore = Tools.GetCacheResPath();
        Tools.SetCacheResPath(folder.Path);
        new SceneObject("sounds", root).Add<SoundItems>();
        // With a stored volume of 0, the sound button has to raise the heard volume to 1 and leave
        // the stored one alone.
        Prefs.SetFloat(SoundFactory.BACKGROUND_VOLUME, 0);

        Build<Slot_Base_TopPanel>().ClickSound();
        Assert.Equal((1, 0), (SlotUi.Sounds.GetBackGroundMusicVolume(), Saved()));

        var panel = Build<Slot_Base_SettingPanel>();
        panel.InitPanel();
        panel.m_sliVolumeBgm.Value = 0.4f;
        UIEventTriggerListener.Get(panel.m_sliVolumeBgm.Object).OnPointerUp(null);
        Assert.Equal((0.4f, 0.4f), (SlotUi.Sounds.GetBackGroundMusicVolume(), Saved()));
        Tools.SetCacheResPath(cacheBefore);

        // The default of 1 differs from both expected values, so a missing entry can't pass for a
        // saved one.
        static float Saved() => Prefs.GetFloat(SoundFactory.BACKGROUND_VOLUME, 1);
    }
}
