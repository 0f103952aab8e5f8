/*
 * Shows the victim's money and lets the player pick another victim. The two buttons change nothing
 * on this card: each posts its event with the kind of list wanted, and new details arrive through
 * the setters.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The victim of an attack, with the buttons that choose somebody else.</summary>
public sealed class VZ_AttackPlayer : VictimCard
{
    public Button btnRevenge, btnFriend;

    protected override void OnStart()
    {
        btnRevenge.Click.Add(OnClickRevenge);
        btnFriend.Click.Add(OnClickFriend);
    }

    public void SetMoney(long iMoney) => textMoney.Text = MoneyText(iMoney);

    public void SetActive(bool value) => Object.Active = value;

    public void OnClickRevenge()
    {
        PlaySound("ui_button_open");
        Post(VZ_GameDefine.ATTACKREVENGE, VZ_TargetPanel.TARGET.REVENGE);
    }

    public void OnClickFriend()
    {
        PlaySound("ui_button_open");
        Post(VZ_GameDefine.ATTACKFRIEND, VZ_TargetPanel.TARGET.FRIEND);
    }
}
