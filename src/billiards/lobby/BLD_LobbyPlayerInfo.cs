/*
 * Fills a popup with the player's identity once, on creation, and with his money and game totals
 * each time Show opens it. The totals come from BLD_PlayerNode, which adds up both billiards
 * games. Show also notes the time, which ClickBeside needs to tell a deliberate click from the
 * rest of a double click.
 */
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The player's own card: who he is, what he owns, how he has played.</summary>
public class BLD_LobbyPlayerInfo : BLD_Popup
{
    const float DoubleClickTime = 0.5f;

    Text m_textAllGameNum, m_textWinRate, m_textMoney;
    float openedAt;

    protected override void OnCreate()
    {
        Object.Child("BtnFullScreenClose").Get<Button>().Click.Add(ClickBeside);
        var me = GDUtil.myPlay;
        var facts = Object.Child("RootNode_NoRank/ImgBg/PlayerInfoNode");
        facts.Child("text_id").Get<Text>().Text = $"ID : {me.iUserID}";
        facts.Child("text_nick_name").Get<Text>().Text = CommonMethod.GetHideNickName(me.szNickName);
        PlayerCardFormat.ShowSex(facts.Child("img_sex").Get<Image>(), me.iSexType);
        m_textMoney = facts.Child("text_money").Get<Text>();
        m_textAllGameNum = facts.Child("text_game_num").Get<Text>();
        m_textWinRate = facts.Child("text_win_rate").Get<Text>();
        // Creation only prepares the card; it stays hidden until Show.
        Hide();
    }

    protected override void OnStart()
    {
        var me = GDUtil.myPlay;
        Object.Child("RootNode_NoRank/ImgBg/HeadIcon/HeadIcon_Mask").Add<HeadIcon>().SetHeadIconInfo(me.iUserID, me.iShowID, me.szShowUrl);
    }

    public void Show()
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_profile");
        Object.Active = true;
        openedAt = Time.Real;
        m_textMoney.Text = CommonMethod.MoneyString(GDUtil.myPlay.iMoney, 1);
        RefreshGameInfo();
    }

    public void RefreshGameInfo()
    {
        // Before the statistics arrive both games are left out of the sum, so the card shows 0
        // games and the win rate is worked out from 0 and 0.
        var games = BLD_PlayerNode.GetBilliardsGameInfo();
        m_textAllGameNum.Text = Labelled(BLD_LobbyText.GamesPlayed, $"{games.iAllGameNum}");
        m_textWinRate.Text = Labelled(BLD_LobbyText.WinRate, PlayerCardFormat.WinRate(games.iWinNum, games.iAllGameNum));
    }

    /// <summary>Closes the card, but not by the second half of the double click that opened it.</summary>
    void ClickBeside()
    {
        // With the card opened at 10.0, a click at 10.3 is ignored and one at 10.6 closes it.
        if (Time.Real - openedAt > DoubleClickTime)
            OnClick_Close();
    }

    static string Labelled(int label, string value) => PlayerCardFormat.Labelled(BLD_LobbyText.GetText(label), value);
}
