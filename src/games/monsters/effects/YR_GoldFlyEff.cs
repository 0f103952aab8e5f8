namespace PelmaRosk;

/// <summary>Coins that fly from a monster to the top bar. The cascade waits for them; their win joins the money as they arrive.</summary>
public class YR_GoldFlyEff : Script
{
    /// <summary>How long the effect is shown.</summary>
    public const float Seconds = 1.2f;

    /// <summary>Seconds until the top bar counts the win, the bottom bar does, and the cascade goes on.</summary>
    const float Arrival = 1, BarDelay = 1.3f, GateDelay = 1.6f;

    public SceneObject m_transStartPos, m_transEndPos, m_transGlowPos;
    public Particles[] m_psGlodFlys = [];

    /// <summary>Both places are in the world.</summary>
    public void PlayGoldFly(YR_EffectPanel effectPanel, Vector3 v3Start, Vector3 v3Targe)
    {
        var player = YR_PlayerNode.Current;
        Messaging.CloseGate();
        Place(m_transStartPos, v3Start);
        Place(m_transEndPos, v3Targe);
        Place(m_transGlowPos, v3Targe);
        m_transStartPos.Active = true;
        foreach (var coins in m_psGlodFlys)
            coins.Play();

        var win = player.m_lLastTotalWin;
        effectPanel.SetNextAction(() => SlotUi.Post(AddGold, win), Arrival);
        if (!player.IsFreeGame)
            effectPanel.SetNextAction(() => Messaging.PostPair(PlayCoinByPrizeLine, win, false), BarDelay);

        if (effectPanel.FindAction(ChangeState))
            effectPanel.DeleteAction(ChangeState);
        // Before a jackpot, the falling monsters let the cascade go on instead.
        if (player.m_lJpValue == 0 || (player.m_iMonsterDieNum < MonsterCount && !player.m_bIsMonsterGroupDie))
            effectPanel.SetNextAction(ChangeState, GateDelay);
    }

    static void ChangeState() => Messaging.OpenGate();

    static void Place(SceneObject marker, Vector3 inWorld) => marker.LocalPosition = EffectPool.PointIn(marker.Parent, inWorld);
}
