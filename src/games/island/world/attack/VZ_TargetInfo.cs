/*
 * Fills one row of a target list with a player's money, fitted name and icon, and shows just the
 * button that belongs to that list. SetRevengeInfo and SetFriendInfo store the record before
 * calling Fill, and a press posts the stored record through Pick.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One player in a list of targets.</summary>
public sealed class VZ_TargetInfo : Script
{
    const float IconSize = 88, NameWidth = 206;

    public UIUserIcon userIcon;
    public Text textMoney, textNickName;
    public Button btnRevenge, btnAttack;

    GameStealAttackDataDef gameStealAttackData;
    CorvessaFriendDef corVessaFriend;

    protected override void OnStart()
    {
        // The lambdas read the fields at the time of the press, so a reused row posts the record
        // it was last filled with.
        btnRevenge.Click.Add(() => Pick(VZ_GameDefine.REVENGESELECT, gameStealAttackData));
        btnAttack.Click.Add(() => Pick(VZ_GameDefine.FRIENDSELECT, corVessaFriend));
    }

    public void SetRevengeInfo(GameStealAttackDataDef record)
    {
        gameStealAttackData = record;
        Fill(record.iUserID, record.iShowID, record.szNickName, record.iMoney, btnRevenge);
    }

    public void SetFriendInfo(CorvessaFriendDef record)
    {
        corVessaFriend = record;
        // Here the money arrives as text; null or anything that is not a whole number counts as 0.
        Fill(record.iUserID, record.iShowID, record.szNickName, long.TryParse(record.szMoney, out var money) ? money : 0, btnAttack);
    }

    void Fill(int userID, int showID, string name, long money, Button pick)
    {
        textMoney.Text = MoneyText(money, Abbreviated).Replace('.', ',');
        textNickName.Text = FitName(textNickName, name, NameWidth);
        userIcon.SetUserIcon(userID, "", showID, new Vector2(IconSize));
        // Both buttons are hidden first, because a row from the pool may still show the one for
        // the other list.
        SlotUi.Show(false, btnRevenge, btnAttack);
        SlotUi.Show(true, pick);
    }

    static void Pick(string message, object record)
    {
        PlaySound("ui_button_click");
        Post(message, record);
    }
}
