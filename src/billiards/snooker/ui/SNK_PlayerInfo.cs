using MobrixCommon.Util;

namespace Billiards;

/// <summary>The shooter's strip shows the ball on. A badge shows a player's best break ever.</summary>
public class SNK_PlayerInfo : SeatCard
{
    const int FineBreak = 41, GreatBreak = 61;

    Image m_imgRecord;
    Text m_txtRecordNum;

    protected override int Slots => 6;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_imgRecord = Object.Child("Record").Get<Image>();
        m_txtRecordNum = Object.Child("Record/Num").Get<Text>();
    }

    public override void RefreshBallInfo()
    {
        ClearAllBallInfo();
        var table = SNK_TableItem.Instance;
        if (m_playerNode?.m_iServerTablePos != table.m_iNowShootPlayer)
            return;
        if (table.iPlayerNextBallIndex == SnookerBalls.AnyColour)
            for (var slot = 0; slot < Slots; slot++)
                ShowBall(slot, SnookerBalls.ValueOf(TableShape.Yellow + slot));
        else if (table.iPlayerNextBallIndex is >= 0 and <= (int)SNK_TableItem.BallScore.SCORE_BALL_BLACK)
            ShowBall(0, table.iPlayerNextBallIndex);
    }

    public void ShowPlayerHighestScore(int iLocalTablePos)
    {
        var record = SNK_GameMainUI.Player(iLocalTablePos)?.m_iHighestComboRecord ?? 0;
        m_imgRecord.Object.Active = record >= FineBreak;
        var (badge, font, height) = record < GreatBreak
            ? ("snooker_game_dg1", "snooker_num3", -4.45f)
            : ("snooker_game_dg2", "snooker_num4", -7.45f);
        CommonMethod.ChangeSpriteFromAssets(m_imgRecord, badge, true);
        m_txtRecordNum.Font = UIFont.GetFont(font);
        m_txtRecordNum.Object.LocalPosition = new(0, height, 0);
        m_txtRecordNum.Text = $"{record}";
    }

    void ShowBall(int slot, int nextBallIndex) => ShowSprite(slot, $"snooker_game_topball_{nextBallIndex}");
}
