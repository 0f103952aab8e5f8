/*
 * Extends the shared match display with the prize and with cards that follow the pocketed balls.
 * Show brings the prize up, and a step of the guide hides it.
 */
namespace Billiards;

/// <summary>Eight-ball shows the prize between the cards, and on each card the player's group.</summary>
public class EB_GameMainUI : GameMainUI
{
    const int ShortMoney = 2;

    SceneObject m_goBasePoint;
    Text m_textBasePoint;

    protected override SeatCard AddCard(SceneObject card) => card.Add<EB_PlayerInfo>();

    protected override void OnCreate()
    {
        base.OnCreate();
        m_goBasePoint = Object.Child("BasePoint");
        m_textBasePoint = Object.Child("BasePoint/TextMoney").Get<Text>();
    }

    public override void Show()
    {
        base.Show();
        m_goBasePoint.Active = true;
        // The 2L makes this a long product: a stake of 1,500,000,000 gives 3,000,000,000, which an
        // int could not hold.
        var bothStakes = 2L * EB_TableItem.Instance.m_iBaseScore;
        m_textBasePoint.Text = CommonMethod.MoneyString(bothStakes, ShortMoney);
    }

    public override void ShowByGuideStep(int iStep)
    {
        base.ShowByGuideStep(iStep);
        m_goBasePoint.Active = false;
    }

    /// <summary>
    /// The caller need not know whose ball it was, since a card ignores balls outside its group.
    /// </summary>
    public void SetBallIntoPocket(int iBallID)
    {
        foreach (var card in m_playerInfo)
            ((EB_PlayerInfo)card).SetBallIntoPocket(iBallID);
    }
}
