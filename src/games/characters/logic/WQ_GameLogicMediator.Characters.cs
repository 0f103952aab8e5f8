namespace Characters;

/// <summary>What the view does when a character is unlocked or equipped.</summary>
public partial class WQ_GameLogicMediator
{
    public void CheckUnlockProcess()
    {
        var characters = Player.m_modelData;
        Top.RefreshProcess();
        if (!characters.HasJustUnlocked)
            return;
        Top.UnlockSuc();
        m_modelPanel.RefreshAvatarRedPoint(characters.m_iExpModelId, true);
        m_modelPanel.RefreshIconSuo(characters.m_iExpModelId, false);
    }

    public void HandleEquipModelNoticeMsg(byte[] pMsg)
    {
        if (XConvert.TryToObject(pMsg, out EquipModelNotice notice) && notice.iEquipResult == EquipModelNotice.Equipped)
            ModelEquipSuc(Player.GetModelEquipId());
    }

    public void ModelEquipSuc(int iModelId)
    {
        CharacterVoices.Use(iModelId);
        m_winNoteNode.ResetInfo();
        m_modelPanel.EquipSucCall(iModelId);
        m_effectPanel.EquipSucCall(iModelId);
        m_mainPanel.ChangeToModelBg(iModelId, Player.iFreeTimes > 0 ? FreeGame : MainGame);
        ((WQ_RulePanel)m_rulePanel).ChangeToModelPic(iModelId);
        m_mainPanelTips.ChangeToModelIcon(iModelId);
    }
}
