using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The card at the top of a raid that says whose island this is.</summary>
public abstract class VictimCard : Script
{
    const float IconSize = 95, NameWidth = 100;

    public UIUserIcon userIcon;
    public Text textNickName, textMoney;

    public void SetUserIcon(int iUserID, string strImgUrl, int iShowID) =>
        userIcon.SetUserIcon(iUserID, strImgUrl, iShowID, new Vector2(IconSize));

    public void SetNickName(string nickName) => textNickName.Text = FitName(textNickName, nickName, NameWidth);
}
