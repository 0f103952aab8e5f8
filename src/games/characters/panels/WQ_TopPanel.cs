namespace Characters;

/// <summary>The top bar with the character button, which shows how far the next character is unlocked.</summary>
public class WQ_TopPanel : Slot_Base_TopPanel
{
    public Button m_btnRoler;
    public SceneObject m_objRedPoint, m_objNews;
    public Image m_imgFillBg, m_imgFill;

    static WQ_ModelData Characters => WQ_PlayerNode.Current.m_modelData;

    public override void InitPanel()
    {
        base.InitPanel();
        m_btnRoler.Click.Add(ClickRoler);
        InitRedPoint();
        ChangSprite();
        RefreshProcess();
    }

    public override void ClickExitRoom() => LeaveMenu(Characters.GetIsGoDownPackage() ? DownPackage : "exit");

    /// <summary>Refused from the press of the spin button on: no spin may run behind the character panel.</summary>
    public void ClickRoler()
    {
        SlotUi.PlayClick();
        if (!SlotUi.Player.IsAtRest)
        {
            ShowTipMask();
            return;
        }
        SlotUi.Post(OpenRolerPanel);
        m_objRedPoint.Active = m_objNews.Active = false;
    }

    public void RefreshProcess()
    {
        ShowProcess(Characters.m_iExpModelId != 0);
        m_imgFill.FillAmount = Characters.GetModelUnlockProcess();
    }

    /// <summary>The red point stays until the player has looked at the new character.</summary>
    public void InitRedPoint() => m_objRedPoint.Active = WQ_GlobalParams.GetIsShowRedPoint() != 0;

    /// <summary>Shows the news of a new character once. Called between spins, when no big win and no question covers it.</summary>
    public void TellNews()
    {
        if (WQ_GlobalParams.GetIsShowRedPoint() != WQ_GlobalParams.Untold)
            return;
        WQ_GlobalParams.SetShowRedPoint(WQ_GlobalParams.Told);
        m_objNews.Active = false;
        m_objNews.Active = true;
    }

    public void ShowProcess(bool bShow) => SlotUi.Show(bShow, m_imgFillBg);

    public void UnlockSuc()
    {
        ShowProcess(false);
        InitRedPoint();
    }

    /// <summary>Otherwise the news would begin again when the bar is back, as after the chests' game.</summary>
    protected override void OnHide() => m_objNews.Active = false;

    protected override void CreateSpeedUp() => Slot_Base_SpeedUp.GetInstance().CreateSpeedUp(m_objSpeedUpNode, "WQ_Eff_SpeedUp");

    /// <summary>The network's delay shows on a plate in this game's look.</summary>
    void ChangSprite()
    {
        var status = Object.GetBelow<Slot_Base_DeviceInfoNode>(true);
        if (status != null)
            TransformUtil.getComponent<Image>(status, "Root/Tips/Image").Sprite = UISpriteAtlas.GetSprite("qw_wifi_bg");
    }
}
