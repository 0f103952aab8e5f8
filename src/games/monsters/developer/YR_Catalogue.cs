/*
 * Turns button clicks into posted messages: OnStart wires the buttons, and the four entries go
 * through Choose, which posts and then flips the same fold state as the main button.
 */
namespace PelmaRosk;

/// <summary>A fold-out side menu, which also leads to the speed panel. Each entry folds it.</summary>
public class YR_Catalogue : Script
{
    const float FoldSeconds = 0.4f, Width = 77, OpenHeight = 330;

    public Button m_btnCatalogue, m_btnSetSpeeds, m_btnSettings, m_btnRule, m_btnQuit;
    public SceneObject m_rectCatalogueBox;

    /// <summary>
    /// False at first, so the first toggle unfolds the box to a height of 330.
    /// </summary>
    bool m_bCatalogueBox;
    Tween fold;

    protected override void OnStart()
    {
        m_btnCatalogue.Click.Add(SetCatalogue);
        m_btnQuit.Click.Add(ClickExitRoom);
        m_btnSettings.Click.Add(SetSetting);
        m_btnRule.Click.Add(SetRule);
        m_btnSetSpeeds.Click.Add(SetSpeedShow);
    }

    public void SetCatalogue()
    {
        m_bCatalogueBox = !m_bCatalogueBox;
        // Stops a fold still running, so that two tweens never drive the box's size at once.
        fold?.Stop();
        fold = Tween.Size(m_rectCatalogueBox, new Vector2(Width, m_bCatalogueBox ? OpenHeight : 0), FoldSeconds);
    }

    public void ClickExitRoom() => Choose("exit");
    public void SetSetting() => Choose("ShowSetting");
    public void SetSpeedShow() => Choose(YR_GameDefine.SetSpeedShow);
    public void SetRule() => Choose("ShowRule");
    /// <summary>
    /// Blocks touches on the main button's image only; an unfolded box stays open.
    /// </summary>
    public void Catalogue(bool bEnabled) => m_btnCatalogue.Object.Get<Image>().Touchable = bEnabled;

    void Choose(string message)
    {
        SlotUi.Post(message);
        // This flips rather than closes, so it folds the box only if it is open.
        SetCatalogue();
    }
}
