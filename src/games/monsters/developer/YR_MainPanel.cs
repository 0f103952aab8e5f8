/*
 * Wires a developer's buttons, in OnCreate, to effects that can then be fired at will. Hero
 * effects, boss animations, elimination and padding are posted as messages for other objects to
 * handle, while win amounts go straight to m_highEffectPanel. The remaining buttons toggle scene
 * objects, open or close the messaging gate, or slide a drawer. Go by the bodies, not the names:
 * CloseMlv1, CloseMlv2 and CloseEnv1 check wins, and CloseEff opens the gate. The only state that
 * changes here is the direction of each drawer.
 */
using static PelmaRosk.YR_MonsterController;

namespace PelmaRosk;

/// <summary>Two drawers of buttons with which a developer fires effects, the boss's animations and big wins by hand.</summary>
public class YR_MainPanel : BasePanel
{
    /// <summary>
    /// Key of the first button in m_btnEffGroup. The button at index 2 posts this key plus 2, so
    /// the array must follow the order of the hero keys.
    /// </summary>
    const int FirstHeroKey = (int)YR_HeroType.HERO1SKILL;
    const float SlideSeconds = 0.5f;
    const long BigWin = 100_000_000, MegaWin = 250_000_000, SuperWin = 500_000_000;

    public Button[] m_btnEffGroup;
    public Button m_btnShowDefense, m_btnCloseDefense, m_btnPlayDeath, m_btnShowTest, m_btnPlayEliminateTest, m_btnPaddingTest;
    public Button m_btnCloseMonster1Test, m_btnCloseMonster2Test, m_btnCloseEnviroment1Test, m_btnCloseEnviroment2Test;
    public Button m_btnCloseVolume1Test, m_btnCloseEnviromentEffectTest, m_btnCloseEnviromentLightTest, m_btnShowTest2;
    public SceneObject m_objTest, m_objTest2;
    public YR_HighEffectPanel m_highEffectPanel;

    /// <summary>The drawer's next slide goes to the right.</summary>
    bool m_bFlag, m_bFlag2 = true;

    static YR_GameLogicMediator Mediator => YR_GameLogicMediator.GetInstance();

    protected override void OnCreate()
    {
        // Each round has its own index variable, so each handler keeps the number of its own
        // button.
        foreach (var (index, button) in m_btnEffGroup.Index())
            button.Click.Add(() => PlayHeroEff(index + FirstHeroKey));
        (Button Button, Action Handler)[] handlers =
        [
            (m_btnShowDefense, PlayDefense),
            (m_btnCloseDefense, CloseDefense),
            (m_btnPlayDeath, PlayDeath),
            (m_btnPlayEliminateTest, PlayElimi),
            (m_btnPaddingTest, PlayPadding),
            (m_btnShowTest, ShowTest),
            (m_btnShowTest2, ShowTest2),
            (m_btnCloseMonster1Test, CloseMlv1),
            (m_btnCloseMonster2Test, CloseMlv2),
            (m_btnCloseEnviroment1Test, CloseEnv1),
            (m_btnCloseEnviroment2Test, CloseEnv2),
            (m_btnCloseVolume1Test, CloseVolume),
            (m_btnCloseEnviromentEffectTest, CloseEff),
            (m_btnCloseEnviromentLightTest, CloseLight),
        ];
        foreach (var (button, handler) in handlers)
            button.Click.Add(handler);
    }

    public void PlayHeroEff(int iKey) => SlotUi.Post(PlayHeroEffAnimTest, iKey);
    public void PlayDefense() => PlayBoss(AnimName.defense01);
    public void CloseDefense() => PlayBoss(AnimName.defense03);
    public void PlayDeath() => PlayBoss(AnimName.death);
    public void PlayElimi() => SlotUi.Post(PlayEliminateItem);
    public void PlayPadding() => SlotUi.Post(ItemPadding);
    /// <summary>
    /// m_bFlag starts false, so this drawer first moves left; m_bFlag2 starts true, so the other
    /// first moves right.
    /// </summary>
    public void ShowTest() => Slide(m_objTest, ref m_bFlag);
    public void ShowTest2() => Slide(m_objTest2, ref m_bFlag2);
    public void CloseMlv1() => m_highEffectPanel.CheckBigWin(BigWin);
    public void CloseMlv2() => m_highEffectPanel.CheckBigWin(MegaWin);
    public void CloseEnv1() => m_highEffectPanel.CheckBigWin(SuperWin);
    public void CloseEnv2() => Toggle(Mediator.GetEnviroment().m_objEnvironmentLv2);
    public void CloseVolume() => Toggle(Mediator.Ge3DtCamera().m_objVolume);
    public void CloseEff() => Messaging.OpenGate();
    public void CloseLight() => Messaging.CloseGate();

    public void AttackMonsterTest(int iconId)
    {
        // While harms are still listed, nothing is posted.
        if (YR_PlayerNode.Current.m_lisMonsterHarms.Count == 0)
            PlayBoss(AnimName.hit02);
    }

    static void PlayBoss(AnimName animation) => Messaging.PostPair(PlayMonsterAnim, BossIndex, animation);
    static void Toggle(SceneObject shown) => shown.Active = !shown.Active;

    /// <summary>
    /// Moves a drawer by its own width and turns its flag round for the next call. At x 100 and 300
    /// wide, with the flag false, it goes to -200; the next call brings it back to 100.
    /// </summary>
    static void Slide(SceneObject drawer, ref bool toRight)
    {
        var way = toRight ? drawer.Size.X : -drawer.Size.X;
        Tween.LocalPosition(drawer, drawer.LocalPosition + new Vector3(way, 0, 0), SlideSeconds);
        toRight = !toRight;
    }
}
