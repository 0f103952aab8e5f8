using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// Panels, purchases, the quality check, and leaving.
public sealed partial class VZ_GameLogicMediator
{
    const string QualityVerdictKey = "vzQualityAnalyzeLevel";

    bool hasUnshownBalance;

    /// <summary>The server has told the player to exit.</summary>
    static bool MustLeave => Player.iGameStatus != 0;

    protected override bool LeavesByMenu => MustLeave;

    void DoOpenPanel(string panelName)
    {
        if (!IsIdle && !MustLeave)
        {
            topPanel.SetTipsActive(true);
            return;
        }
        switch (panelName)
        {
            case "ShopPanel": Open(shopPanel); break;
            case "RankPanel": Open(rankPanel); break;
            case "RulePanel": Open(rulePanel); break;
            case "SettingPanel": Open(settingPanel); break;
            case "MorePanel": topPanel.ShowMenu(); break;
            case "NewsPanel":
                Open(newsPanel);
                topPanel.SetNewsFlagActive(false);
                break;
        }
    }

    void OfferTopUp()
    {
        if (AgentProfiles.GetIfShowGooglePay() >= 1)
            Ask(GlobeText.GetBaseText(nameof(Tips.lackOfGold), "Lack of gold coins,please recharge or switch to other rooms."), OnRecharge);
        else
            Ask(GlobeText.GetBaseText(nameof(Tips.lackOfGoldLobby), "Please topup at the lobby!"), OnLobbyRecharge);
    }

    public void OnRecharge() => Post(OPEN_PANEL, "ShopPanel");

    public override void HandleInsideBuySuccess(object msgContent)
    {
        ShowBalance();
        CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseText(nameof(Tips.paySuccess), "Successful top-up"), MsgBoxType.MESSAGE_WORNING);
    }

    /// <summary>
    /// Shows the balance. During a round this waits for the end, because the money may include a win that is yet to be counted up.
    /// </summary>
    void ShowBalance()
    {
        hasUnshownBalance = !IsIdle;
        if (hasUnshownBalance)
            return;
        topPanel.SetMoney(Player.iMoney);
        shopPanel.SetMoney(Player.iMoney);
    }

    /// <summary>Measures the frame rate, on the first island only.</summary>
    public override void SetQualityAnalyze()
    {
        if (Player.iMapID == 1)
            AnalyzeQuality(gameContain.Object, QualityVerdictKey);
    }

    void ProposeLowerQuality()
    {
        if (Player.iMapID != 1 || !TakeQualityVerdict(QualityVerdictKey))
            return;
        CancelAutoSpin();
        Ask(GlobeText.GetBaseText(nameof(Tips.reduceQuality), "Reduce quality, improve performance."), OnQualitySetting);
    }

    public override void OnQualitySetting() => Post(OPEN_PANEL, "SettingPanel");

    public override void QuitGame() => QuitGameWithBackScene(ToLobby, 0);

    public override void QuitGameToLogin() => QuitGameWithBackScene(ToLogin, 0);

    public override void ExitGame()
    {
        Player.iGameStatus = 1;
        // The guide would cover the menu, and its button is refused from now on.
        Close(guidePanel);
    }

    public override void QuitGameWithBackScene(int iBackScene, int iBackEventType)
    {
        Sounds.StopAllEffectSound();
        Sounds.StopBackGroundMusic();
        base.QuitGameWithBackScene(iBackScene, iBackEventType);
    }
}
