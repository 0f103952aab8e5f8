namespace Characters;

/// <summary>Setting the panels up, and going on with what the server has kept.</summary>
public partial class WQ_GameLogicMediator
{
    /// <summary>Once: a second entry notice must not bind the buttons or build the characters again.</summary>
    public void InitGame()
    {
        var loading = Slot_Base_LoadingPanel.GetInstance();
        if (!loading.Object.Active)
            return;
        Slot_Base_SpeedUp.GetInstance().Init();
        CharacterVoices.Use(Player.GetModelEquipId());
        InitPanels();
        m_mainPanelTips.Init();
        m_winNoteNode.Init();
        m_settingPanel.InitPanel();
        m_modelPanel.InitPanel();
        loading.ShowUI(false);
        CheckContinueGame();
    }

    public override void CheckContinueGame()
    {
        base.CheckContinueGame();
        var player = Player;
        if (player.m_lSpinWin > 0)
            m_mainPanelTips.ShowAddupSpinWin(player.m_lSpinWin - player.m_lRoundWin);
        else
            m_mainPanelTips.EnterRoomShowTipCont();

        if (player.iFreeTotalRound >= 1)
            m_mainPanel.SetFreeTotalMultiple(player.m_iFreeGameMultiple);
        else if (player.m_lSpinWin <= 0)
        {
            Top.TellNews();
            m_effectPanel.SetPlayIdleVoice(true);
        }
    }

    public override void ClickContinueReconnect()
    {
        m_mainPanelTips.AddupSpinWin(Player.m_lRoundWin, RollTime);
        base.ClickContinueReconnect();
    }

    protected override void InitBulletin() => m_qwBullPanel.InitPanel();
}
