using static Billiards.CueTableItem;

namespace Billiards;

/// <summary>Snooker adds the score board, each player's best break, and the way to give up a frame that cannot be won.</summary>
public class SNK_GameMainUI : GameMainUI
{
    SNK_PlayerScore m_playerScore;
    Button m_btnSurrender;

    /// <summary>Null for an empty seat.</summary>
    internal static SNK_PlayerNode Player(int localSeat) => (SNK_PlayerNode)TableUi.Player(localSeat);

    protected override SeatCard AddCard(SceneObject card) => card.Add<SNK_PlayerInfo>();

    protected override EB_StickSmallController AddWheel(SceneObject wheel) => wheel.Add<SNK_StickSmallController>();

    protected override EB_ManiUI_NetState AddNetState(SceneObject button) => button.Add<SNK_ManiUI_NetState>();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_playerScore = Object.Child("skor").Add<SNK_PlayerScore>();
        m_btnSurrender = Object.Child("Btn_Surrender").Get<Button>();
        m_btnSurrender.Click.Add(() => PostClick(SNK_GameDefine.CLICK_SURRENDER, ""));
        BindRecordTip(OwnSeat, Object.Child("Self_Info/Record"), Object.Child("Self_RecordTip"));
        BindRecordTip(OtherSeat, Object.Child("Other_Info/Record"), Object.Child("Other_RecordTip"));
    }

    public override void Show()
    {
        base.Show();
        m_btnSurrender.Object.Active = false;
        m_playerScore.ResetScore();
        RefreshPlayerScore();
        ShowPlayerHighestScore();
    }

    public void RefreshPlayerScore() => m_playerScore.SetScore();

    public void ShowPlayerHighestScore()
    {
        for (var seat = 0; seat < Seats; seat++)
            ((SNK_PlayerInfo)m_playerInfo[seat]).ShowPlayerHighestScore(seat);
    }

    /// <summary>Offered once all that is left on the table could at best make the frame level.</summary>
    public void RefreshSurrenderButtonActive()
    {
        var table = SNK_TableItem.Instance;
        var deficit = Player(OtherSeat)?.m_iGameScore - Player(OwnSeat)?.m_iGameScore;
        m_btnSurrender.Object.Active = table.m_bCanSurrend && deficit >= table.TableRemainMaxScore();
    }

    static void BindRecordTip(int localSeat, SceneObject badge, SceneObject bubble)
    {
        var tip = bubble.Add<SNK_MainUI_RecordTip>();
        badge.Get<Button>().Click.Add(() => tip.ShowRecordTip(Player(localSeat)?.m_iHighestComboRecord ?? 0));
    }
}
