/*
 * Shows the outcome of an attack and waits for the player to confirm it. OnClickOK reports the end
 * and then hides the card, so SetContent must fill it before it is shown again.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The card that ends an attack: who was hit, and what that paid.</summary>
public sealed class VZ_AttackResult : Script
{
    const float NameWidth = 240;
    const string UsualText = "You attacked <color=#F556EF>{0}</color> village\nand won <color=#FFFF00>{1}</color>";

    public Text textContent;
    public Button btnOK;

    protected override void OnStart() => btnOK.Click.Add(OnClickOK);

    public void SetContent(string nickName, long iMoney)
    {
        var name = FitName(textContent, nickName, NameWidth);
        // A translated text needs {0} for the name and {1} for the money.
        textContent.Text = string.Format(GlobeText.GetGameText("attackResult", UsualText), name, MoneyText(iMoney));
    }

    public void OnClickOK()
    {
        PlaySound("ui_button_click");
        Post(VZ_GameDefine.ATTACKCOMPLETE);
        Object.Active = false;
    }
}
