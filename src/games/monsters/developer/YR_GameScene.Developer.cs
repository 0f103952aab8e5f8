using ProjectBase.Common.Global;

namespace PelmaRosk;

/// <summary>What no button offers. A developer calls these operations by name, as a walk's "call" does.</summary>
public partial class YR_GameScene
{
    const string LocalServerKey = "YR_LocalServer";

    static bool UsesLocalServer => AgentProfiles.IsTest() && Prefs.GetInt(LocalServerKey) == 1;

    /// <summary>From the next visit on, a test build plays against its local server, or against the real one again.</summary>
    public void ToggleLocalServer()
    {
        Prefs.SetInt(LocalServerKey, 1 - Prefs.GetInt(LocalServerKey));
        Prefs.Save();
    }

    /// <summary>Gives a test build the drawers of effects, and the side menu that leads to the speed panel.</summary>
    public void PlaceDeveloperPanels()
    {
        if (!AgentProfiles.IsTest() || mediator.m_setSpeedPanel != null)
            return;
        var layer = SlotAssets.Layer(WindowLayer);
        SlotAssets.Place<YR_MainPanel>("YR_MainPanel", layer).m_highEffectPanel = mediator.m_highEffectPanel;
        SlotAssets.Place<Component>("YR_Catalogue", layer);
        mediator.m_setSpeedPanel = Panel<YR_SetSpeedPanel>("YR_SetSpeedPanel", WindowLayer);
    }

    public void ExitWithVideoTip() => mediator.HandleInsideExitGameCheckMsg();
}
