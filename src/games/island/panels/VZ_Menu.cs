using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The top bar's drop-down menu.</summary>
public class VZ_Menu : Script
{
    public Button btnSetting, btnExit;

    protected override void OnStart()
    {
        btnSetting.Click.Add(() => Choose(VZ_GameDefine.OPEN_PANEL, "SettingPanel"));
        btnExit.Click.Add(() => Choose("exit", null));
    }

    /// <summary>The layout calls this for a click beside the menu.</summary>
    public void OnClickBackground()
    {
        if (Object.Active)
            Post(VZ_GameDefine.CLOSE_MENU);
    }

    static void Choose(string message, string content)
    {
        PlaySound("ui_button_open");
        Post(VZ_GameDefine.CLOSE_MENU);
        Post(message, content);
    }
}
