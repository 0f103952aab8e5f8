using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>Money, hammers or stars, and the buttons to everything beside the slot machine.</summary>
public class VZ_TopPanel : BasePanel
{
    const float ColumnX = 302, ColumnTop = 473, ColumnStep = 100, WidestMoney = 245, TipSeconds = 1.5f;

    static readonly int[] levelsOfNewPlayer = [4, 0, 0, 0, 0];

    public UIDigitalScroll textMoney, textStar, textHammer;
    public Image imageForgingFlag, imageNewsFlag, imageTips;
    public Button btnBuy, btnHome, btnForging, btnRank, btnMap, btnNews, btnMore;
    public VZ_Menu menu;
    public SceneObject m_objSpeedUpNode;

    bool bButtonEnabled = true;
    Slot_Base_Eff_SpeedUp speedUp;

    protected override void OnStart()
    {
        NodeScreenAdapter.SetAdapterInfo(Object, NodeScreenAdapter.DIR.TOP, 1);
        RegisterButtonClick();
        btnBuy.Object.Active = AgentProfiles.GetIfShowGooglePay() > 0;
        ShowForging();
        ShowStarCounter(false);
        SlotUi.Show(false, imageForgingFlag, imageNewsFlag, imageTips);
        textMoney.SetCallBack(OnDigitalScroll);
    }

    public override void ShowUI(bool value, int depth, object objEx)
    {
        if (!value)
            SetTipsActive(false);
        base.ShowUI(value, depth, objEx);
    }

    public void InitGameInfo()
    {
        SetRankMapNewsPosition();
        SetHammerOrStarActive();
        SetMoney(Player.iMoney);
        SetStar(Player.iStar, false);
        SetHammer(Player.iHammer, false);
        SetForgingFlag(Player.iHammer);
        if (speedUp != null)
            return;
        Slot_Base_UseCocos.GetCocosRes_pwxr_frame_ui();
        speedUp = Slot_Base_SpeedUp.GetInstance().CreateSpeedUp(m_objSpeedUpNode, "VZ_SpeedUp");
    }

    /// <summary>Arranges the column of buttons, without a gap when the rank button is hidden.</summary>
    public void SetRankMapNewsPosition()
    {
        btnRank.Object.Active = AllIslandsBuilt;
        var mapY = AllIslandsBuilt ? ColumnTop - ColumnStep : ColumnTop;
        btnMap.Object.LocalPosition = new Vector3(ColumnX, mapY, 0);
        btnNews.Object.LocalPosition = new Vector3(ColumnX, mapY - ColumnStep, 0);
    }

    public void SetHammerOrStarActive() => ShowStarCounter(AllIslandsBuilt);

    public void SetMoney(long iMoney) => textMoney.SetNum(iMoney, FullDigits);

    public void AddMoney(long iAddMoney) => textMoney.AddNum(iAddMoney, FullDigits);

    public void SetStar(int iStar, bool bAdd) => textStar.RollOrSet(iStar, PlainDigits, bAdd);

    public void SetHammer(int iHammer, bool bAdd) => textHammer.RollOrSet(iHammer, PlainDigits, bAdd);

    /// <summary>Marks the island button when the hammers pay for any forging or repair; for a new player that starts the guide.</summary>
    public void SetForgingFlag(int iHammer)
    {
        imageForgingFlag.Object.Active = false;
        if (VZ_MapProfiles.GetMapInfo(Player.iMapID) is not { pBuildInfo: var buildings })
            return;
        imageForgingFlag.Object.Active = Enumerable.Range(0, buildings.Length).Any(i => IsAffordable(buildings[i], i, iHammer));
        if (imageForgingFlag.Object.Active && IsNewPlayer && IsAffordable(buildings[0], 0, Player.iHammer))
            Post(VZ_GameDefine.GUIDEFORGING, new object[] { VZ_GameDefine.GuideToIsland, btnForging });
    }

    static bool IsNewPlayer =>
        Player is { iGuideStep: 0, iMapID: 1 } && Player.iMapBuild.SequenceEqual(levelsOfNewPlayer)
            && Player.iMapBuildStatus.All(s => s == 0);

    static bool IsAffordable(VZ_BuildInfo prices, int building, int hammers)
    {
        var island = Player.Island;
        var work = island.NeedsRepair(building) ? IslandCodes.Repair : IslandCodes.Forge;
        return prices.PriceOf(work, island, building) is { } price && hammers >= price;
    }

    public void SetNewsFlagActive(bool value) => imageNewsFlag.Object.Active = value;

    /// <summary>The tip that the game is busy.</summary>
    public void SetTipsActive(bool value)
    {
        Cancel(HideTips);
        HideTips();
        if (!value)
            return;
        imageTips.Object.Active = true;
        Later(TipSeconds, HideTips);
    }

    /// <summary>Offers the way home, while the island is on the screen.</summary>
    public void ShowHome()
    {
        btnHome.Object.Active = true;
        btnForging.Object.Active = false;
    }

    /// <summary>Offers the way to the island, while the slot machine is on the screen.</summary>
    public void ShowForging()
    {
        btnHome.Object.Active = false;
        btnForging.Object.Active = true;
    }

    public void ShowMenu() => SetMenuOpen(!menu.Object.Active);

    public void CloseMenu() => SetMenuOpen(false);

    public void SetButtonEnabled(bool value) => bButtonEnabled = value;

    public void OnDigitalScroll(bool value)
    {
        var width = textMoney.m_pTextNum.PreferredWidth;
        textMoney.Object.LocalScale = new Vector3(width > WidestMoney ? WidestMoney / width : 1);
    }

    public override void OnClick(SceneObject button)
    {
        if (!bButtonEnabled && Player.iGameStatus == 0)
            SetTipsActive(true);
        else if (button == btnHome.Object)
            Send("ui_switch", VZ_GameDefine.OPEN_HOME);
        else if (button == btnForging.Object)
            Send("ui_switch", VZ_GameDefine.OPEN_FORGING);
        else if (button == btnMap.Object)
            Send("ui_button_open", VZ_GameDefine.OPEN_MAP);
        else if (PanelOf(button) is { } panel)
            Send("ui_button_open", VZ_GameDefine.OPEN_PANEL, panel);
    }

    string PanelOf(SceneObject button) =>
        button == btnBuy.Object ? "ShopPanel"
        : button == btnRank.Object ? "RankPanel"
        : button == btnNews.Object ? "NewsPanel"
        : button == btnMore.Object ? "MorePanel"
        : null;

    static void Send([ContentName("sound")] string sound, string message, string content = null)
    {
        PlaySound(sound);
        Post(message, content);
    }

    void ShowStarCounter(bool showsStars)
    {
        textStar.Object.Parent.Active = showsStars;
        textHammer.Object.Parent.Active = !showsStars;
    }

    void SetMenuOpen(bool isOpen)
    {
        menu.Object.Active = isOpen;
        SlotUi.Show(!isOpen, btnMap, btnNews);
        btnRank.Object.Active = !isOpen && AllIslandsBuilt;
    }

    void HideTips() => imageTips.Object.Active = false;
}
