namespace Billiards;

/// <summary>The strip holds the seven balls of the player's group, the pocketed ones dimmed. It is empty while the table is open.</summary>
public class EB_PlayerInfo : SeatCard
{
    static readonly Color pocketed = new(0.4f, 0.4f, 0.4f, 0.4f);

    protected override int Slots => 7;

    static EB_TableItem Table => EB_TableItem.Instance;

    bool HasGroup => m_playerNode != null && Table.IsDiffBall();

    int FirstBall => Table.IsPlayerHitSmall(m_playerNode.m_iServerTablePos) ? EB_TableItem.FirstSmall : EB_TableItem.FirstBig;

    public override void RefreshBallInfo()
    {
        if (!HasGroup)
        {
            ClearAllBallInfo();
            return;
        }
        for (var slot = 0; slot < Slots; slot++)
            ShowBall(slot, FirstBall + slot, Table.IsBallOnTable(FirstBall + slot));
    }

    /// <summary>A ball that is not of this player's group has no slot, and changes nothing.</summary>
    public void SetBallIntoPocket(int iBallID)
    {
        if (HasGroup)
            ShowBall(iBallID - FirstBall, iBallID, false);
    }

    public void ShowBall(int iIndex, int iBallID, bool bIsOnTable)
    {
        if (IsSlot(iIndex))
            ShowSprite(iIndex, $"8ball_game_top_ball{iBallID}").Color = bIsOnTable ? Color.White : pocketed;
    }
}
