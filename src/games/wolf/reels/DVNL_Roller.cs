namespace Wolf;

/// <summary>A reel that announces its scatters and wilds when it rests.</summary>
public class DVNL_Roller : LineRoller
{
    protected override void OnRowRests(int row) => CheckPlayWildOrScatter(row);

    void CheckPlayWildOrScatter(int iIconIndex)
    {
        var cell = GetResultIndex(iIconIndex);
        var symbol = DVNL_PlayerNode.Current.m_szResult[cell];
        if (symbol is Scatter or Wild)
            SlotUi.Post(symbol == Scatter ? PLAYSCATTERAPPEAR : PLAYWILDAPPEAR, cell);
    }
}
