namespace Slot_Base;

/// <summary>Brings up the activity's views when the server announces it.</summary>
public partial class Slot_Active_LogicMediator
{
    /// <summary>
    /// Games draw logos and effects just above their bars; the board and all on it lie above those, and below the next layer.
    /// </summary>
    const int BoardLift = 8;

    static readonly string[] vokrViewNames =
    [
        "Vokr_EnterPanel", "Vokr_MainPanel", "Vokr_BullPanel", "Vokr_SettlementPanel",
        "Vokr_GuidePanel", "Vokr_RankPanel", "Vokr_RulePanel", "Vokr_MsgPanel",
    ];

    /// <summary>Both are set on <see cref="GetInstance"/>: the manager by itself, the entrance by the manager.</summary>
    public IActEntranceManager m_actEntranceManager;
    public IActEntranceView m_actEntrance;

    public IVokrEnterView m_vokrEnterPanel;
    public IVokrMainView m_vokrMainPanel;
    public IVokrRankView m_vokrRankPanel;
    public IVokrPagedView m_vokrRulePanel, m_vokrGuidePanel;
    public IVokrSettlementView m_vokrSettlementPanel;
    public IVokrBullView m_vokrBullPanel;
    public IVokrMsgView m_vokrMsgPanel;

    /// <summary>There are all eight views or none.</summary>
    bool HasVokrViews => m_vokrMainPanel != null;

    protected bool IsBoardOpen => HasVokrViews && m_vokrMainPanel.Object.Active;

    /// <summary>The first notice makes the views; a later one only brings them up to date.</summary>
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
        // The notice comes after the entry into the room, which found no view for its tip.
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
        // There is one record for either activity, and it no longer describes the hunt.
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
