namespace Slot_Base;

/// <summary>Creates the activity's views when the server announces it.</summary>
public partial class Slot_Active_LogicMediator
{
    /// <summary>
    /// The board's distance in drawing order above the game's bars: above the logos and effects of all games, but below the next layer.
    /// </summary>
    const int BoardLift = 8;

    static readonly string[] vokrViewNames =
    [
        "Vokr_EnterPanel", "Vokr_MainPanel", "Vokr_BullPanel", "Vokr_SettlementPanel",
        "Vokr_GuidePanel", "Vokr_RankPanel", "Vokr_RulePanel", "Vokr_MsgPanel",
    ];

    /// <summary>
    /// These two are set on <see cref="GetInstance"/>, not on the game's mediator. The manager sets itself, and later the entrance.
    /// </summary>
    public IActEntranceManager m_actEntranceManager;
    public IActEntranceView m_actEntrance;

    public IVokrEnterView m_vokrEnterPanel;
    public IVokrMainView m_vokrMainPanel;
    public IVokrRankView m_vokrRankPanel;
    public IVokrPagedView m_vokrRulePanel, m_vokrGuidePanel;
    public IVokrSettlementView m_vokrSettlementPanel;
    public IVokrBullView m_vokrBullPanel;
    public IVokrMsgView m_vokrMsgPanel;

    /// <summary>Whether the treasure hunt's eight views exist. They are created together.</summary>
    bool HasVokrViews => m_vokrMainPanel != null;

    protected bool IsBoardOpen => HasVokrViews && m_vokrMainPanel.Object.Active;

    /// <summary>Handles the server's announcement. The first one creates the views, later ones update them.</summary>
    public virtual void HandleVokrBaseNotice(int iPanelOrder)
    {
        if (HasVokrViews)
        {
            RefreshVokrViews();
            return;
        }
        if (m_global.IfGlobalApk() || !vokrViewNames.All(SlotAssets.Has))
            return;
        PlaceVokrViews(iPanelOrder);
        SlotAssets.AddAtlasIfLoaded("vokr_icon");
        SlotSounds.AddClips<Slot_Active_GameDefine.Vokr_SoundClip>();

        m_vokrEnterPanel.InitPanel();
        m_vokrMainPanel.InitPanel();
        m_vokrRankPanel.InitPanel();
        m_vokrRulePanel.InitPanel();
        m_vokrGuidePanel.InitPanel();
        m_vokrSettlementPanel.InitPanel();
        m_vokrBullPanel.CalcStartPosAndEndPos();
        // The tip is shown now, because the views did not exist yet when the player entered the room.
        m_vokrEnterPanel.PlayInletTip();
    }

    void RefreshVokrViews()
    {
        if (!IsBoardOpen)
        {
            m_vokrEnterPanel.InitPanel();
            m_vokrEnterPanel.PlayInletTip();
        }
        m_vokrMainPanel.ChangeBet();
        m_vokrMainPanel.RefreshRankNum();
    }

    void PlaceVokrViews(int order)
    {
        var layer = SlotAssets.Layer(order);
        var views = Array.ConvertAll(vokrViewNames, name => SlotAssets.Place<IActivityView>(name, layer));
        foreach (var view in views)
            view.Object.Active = false;
        foreach (var view in views.Skip(1))
            view.Object.GetOrAdd<SortingOrder>().Order = order + BoardLift;
        m_vokrEnterPanel = (IVokrEnterView)views[0];
        m_vokrMainPanel = (IVokrMainView)views[1];
        m_vokrBullPanel = (IVokrBullView)views[2];
        m_vokrSettlementPanel = (IVokrSettlementView)views[3];
        m_vokrGuidePanel = (IVokrPagedView)views[4];
        m_vokrRankPanel = (IVokrRankView)views[5];
        m_vokrRulePanel = (IVokrPagedView)views[6];
        m_vokrMsgPanel = (IVokrMsgView)views[7];
        m_vokrEnterPanel.Object.MoveFirst();
    }

    void OfferEntrance(VokrTableData activity)
    {
        // There is only one record for both kinds of activity. It now describes the other one, so the hunt's button is hidden.
        if (HasVokrViews)
            m_vokrEnterPanel.Object.Active = false;
        Log.Info("活动入口服务器消息通知");
        var shared = GetInstance();
        if (activity.m_iState == 0 || !Slot_Active_ActEntrance.GetInstance().CheckSlotActConf())
            return;
        if (Slot_Base_CocosProfiles.GetInstance().m_iActivityId != activity.m_iId || shared.m_actEntranceManager == null)
            return;
        shared.m_actEntranceManager.CheckIsDownload();
        if (shared.m_actEntrance != null)
            shared.m_actEntrance.Object.Active = true;
    }
}
