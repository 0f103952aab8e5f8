using static PelmaRosk.YR_GameDefine;
using static Tests.Frames;

namespace PelmaRosk.Tests;

public sealed class BoardTests : BareGame<YR_PlayerNode, YR_TableItem, YR_GlobalParams>
{
    readonly List<string> heard = [];
    readonly YR_GamePanel panel = new SceneObject("Board").Add<YR_GamePanel>();

    protected override void Hear(string message, object content) => heard.Add(message);

    [Fact]
    public void TheNextRoundWaitsForItsResultAndBeginsOnce()
    {
        player.m_bReceptionMsg = false;
        panel.FillCallBack();
        panel.FillCallBack();
        Play(2.5f);
        Assert.Empty(heard);

        player.m_bReceptionMsg = true;
        Play(3);
        Assert.Equal([PlayEliminateItem], heard);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void HitPointsAreHiddenSaveThoseOfABossWhoStandsAlone(int fallen, bool showsBoss)
    {
        player.m_iMaxMonsterHps = [10, 10, 10, 10, 50];
        player.m_iCurMonsterHp = [0, 0, 0, fallen == 4 ? 0 : 7, 50];
        player.m_iMonsterDieNum = fallen;
        panel.m_pMonsters = [.. Enumerable.Range(0, 3).Select(_ => Overlay())];
        panel.SetShowHp(false);

        Assert.Equal([false, false, showsBoss], panel.m_pMonsters.Select(overlay => overlay.m_objHp.Active));
        Assert.Equal("50", panel.m_pMonsters[YR_GamePanel.BossSlot].m_txtHp.Text);
    }

    static YR_Monster Overlay()
    {
        var overlay = new SceneObject("Monster").Add<YR_Monster>();
        overlay.m_objHp = new SceneObject("Hp");
        overlay.m_imaHp = new SceneObject("Bar").Add<Image>();
        overlay.m_txtHp = new SceneObject("Number").Add<Text>();
        return overlay;
    }
}
