namespace Billiards;

/// <summary>A player of either cue game.</summary>
public class CuePlayerNode : AG_PlayerNode, I_BLD_BackLobby
{
    public readonly BLD_BackLobbyData m_dataBackLobby = new();

    /// <summary>Turns that he has let run out in this match.</summary>
    public int TimeOutCount { get; set; }

    public override void SetPlayerInfo(byte[] pMsg)
    {
        base.SetPlayerInfo(pMsg);
        TimeOutCount = (int)m_liBuff_1;
    }

    public BLD_BackLobbyData GetBackLobbyData() => m_dataBackLobby;
}
