namespace ProjectBase.Factory;

/// <summary>
/// The players at a table, in the server's order of seats and in the local order, in which this player always has seat 1.
/// </summary>
public class FactoryTableItem
{
    const int MySeat = 1;

    public int iTableID;
    /// <summary>This player's seat in the server's order; -1 while not seated.</summary>
    public int iMyServerTablePos = -1;
    public FactoryPlayerNode[] m_PlayerNode;
    public FactoryPlayerNode[] m_pTablePlayer;

    public FactoryTableItem()
    {
        m_PlayerNode = new FactoryPlayerNode[GetMaxPlayerNum()];
        m_pTablePlayer = new FactoryPlayerNode[GetMaxPlayerNum()];
    }

    /// <summary>Called from the constructor, so an override must not use its own fields.</summary>
    public virtual int GetMaxPlayerNum() => 4;

    public virtual bool IsPosLegal(int iPosIndex) => iPosIndex >= 0 && iPosIndex < GetMaxPlayerNum();

    /// <summary>The local seat for a server seat; -1 while this player is not seated.</summary>
    public virtual int GetClientPosFormMyServerPos(int iServerTablePos)
    {
        var seats = GetMaxPlayerNum();
        if (iMyServerTablePos == -1 || iServerTablePos < 0 || seats == 0)
            return -1;
        return (iServerTablePos + MySeat - iMyServerTablePos + seats) % seats;
    }

    public FactoryPlayerNode ServerPlayer(int iServerTabelPos) => IsPosLegal(iServerTabelPos) ? m_PlayerNode[iServerTabelPos] : null;
    public FactoryPlayerNode LocalPlayer(int iLocalTabelPos) => IsPosLegal(iLocalTabelPos) ? m_pTablePlayer[iLocalTabelPos] : null;
    public FactoryPlayerNode MyPlayer() => LocalPlayer(MySeat);

    public int GetTablePlayerNum() => m_PlayerNode.Count(player => player != null);

    public FactoryPlayerNode FindPlayerByUserID(int iUserID) =>
        Array.Find(m_PlayerNode, player => player != null && player.iUserID == iUserID);

    public T ServerPlayer<T>(int iServerTabelPos) where T : FactoryPlayerNode => ServerPlayer(iServerTabelPos) as T;
    public T LocalPlayer<T>(int iLocalTabelPos) where T : FactoryPlayerNode => LocalPlayer(iLocalTabelPos) as T;
    public T MyPlayer<T>() where T : FactoryPlayerNode => MyPlayer() as T;
    public T FindPlayerByUserID<T>(int iUserID) where T : FactoryPlayerNode => FindPlayerByUserID(iUserID) as T;
}
