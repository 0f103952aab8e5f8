/*
 * Runs the result screen from the stored result message to the player's choice of what comes next.
 * Show asks the subclass for the outcome through ReadOutcome, fills both cards, starts the leave
 * timer and runs WaitForCoins, which later releases the button layer and any level-up award. The
 * way out is Continue, which hides the screen and posts, or OnClick_Quit, which posts and leaves
 * it visible. Hide must have run before Show, because it is what switches the button layer off;
 * OnCreate sees to that the first time.
 */
using MobrixCommon.Util;
using MobrixCommon.VO;
using static Billiards.CueTableItem;

namespace Billiards;

/// <summary>The result screen: both players, the winner, the prize. The buttons show once the coins have landed.</summary>
public abstract class GameResult : Script
{
    /// <summary>
    /// Despite its name, this timer makes the player leave the table when it ends.
    /// </summary>
    const int AUTO_CONTINUE_TIMER = 1;
    const int FullMoney = 1;
    const float LeaveSeconds = 30, CoinSeconds = 3, DrawSeconds = 1.5f;

    /// <summary>
    /// Set by Show. When both are false the match is treated as a draw: no win or loss sound, and a
    /// shorter wait.
    /// </summary>
    protected bool m_bSelfWin, m_bOtherWin;

    SceneObject m_goSelfCoin, m_goOtherCoin, m_goWin, m_goLose, m_goBtnLayer;
    Text m_textResultMoney;
    EB_Result_PlayerInfo m_selfPlayerInfo, m_otherPlayerInfo;
    PlayerUpdateLvdDef m_msgLevelUp;
    /// <summary>
    /// The first holds the level-up award back until the coins have landed; the second keeps a quit
    /// from being posted twice.
    /// </summary>
    bool m_bCanShowLevelUpAni, m_bClickQuit;

    /// <summary>Reads the outcome from the result message, which the table stores.</summary>
    public abstract MatchOutcome ReadOutcome();

    protected override void OnCreate()
    {
        var root = Object.Child("root");
        m_goWin = root.Child("icon_victory");
        m_goLose = root.Child("icon_lose");
        m_goSelfCoin = root.Child("gold/eff_jinbi_get_l");
        m_goOtherCoin = root.Child("gold/eff_jinbi_get_r");
        m_textResultMoney = root.Child("gold_num/Text").Get<Text>();
        m_selfPlayerInfo = root.Child("TX/tx_left").Add<EB_Result_PlayerInfo>();
        m_otherPlayerInfo = root.Child("TX/tx_right").Add<EB_Result_PlayerInfo>();
        SetUpButtons(root);
        // The callback doesn't look at the timer's id, so a second timer on this object would also
        // quit.
        Object.InitTimer_CallBack((_, _) => OnClick_Quit());
        // Comes after SetUpButtons because Hide uses the button layer found there.
        Hide();
    }

    public virtual void Show()
    {
        if (IsShow())
            return;
        Object.Active = true;
        // Forgets the last match's award, so ShowLevelUp has to be called after Show.
        m_msgLevelUp = null;
        m_bCanShowLevelUpAni = m_bClickQuit = false;
        var outcome = ReadOutcome();
        m_goWin.Active = m_goSelfCoin.Active = m_bSelfWin = outcome.SelfWins;
        m_goLose.Active = m_goOtherCoin.Active = m_bOtherWin = outcome.OtherWins;
        ShowCard(m_selfPlayerInfo, OwnSeat, outcome, won: m_bSelfWin, lost: m_bOtherWin);
        ShowCard(m_otherPlayerInfo, OtherSeat, outcome, won: m_bOtherWin, lost: m_bSelfWin);
        if (m_bSelfWin)
            BLD_SoundManage.PlayEffectSound("sound_8ball_win");
        if (m_bOtherWin)
            BLD_SoundManage.PlayEffectSound("sound_8ball_loss");
        m_textResultMoney.Text = CommonMethod.MoneyString(outcome.Prize, FullMoney);
        // Counted from here, not from the buttons: after a 3 second wait, 27 seconds remain to
        // choose.
        Object.SetTimer(AUTO_CONTINUE_TIMER, LeaveSeconds, 1);
        Run(WaitForCoins());
    }

    public virtual void Hide()
    {
        Object.Active = m_goBtnLayer.Active = false;
        m_goWin.Active = m_goLose.Active = m_goSelfCoin.Active = m_goOtherCoin.Active = false;
        m_selfPlayerInfo.Object.Active = m_otherPlayerInfo.Object.Active = false;
    }

    public bool IsShow() => Object.Active;

    public void ShowLevelUp(byte[] pMsg)
    {
        // A message that can't be read leaves null, and then no award is posted.
        m_msgLevelUp = XConvert.TryToObject(pMsg, out PlayerUpdateLvdDef levelUp) ? levelUp : null;
        CheckShowLevelUpAni();
    }

    /// <summary>
    /// Called from both sides, when the message arrives and when the coins have landed; whichever
    /// comes second posts. Awards below 1 post nothing.
    /// </summary>
    public void CheckShowLevelUpAni()
    {
        if (m_bCanShowLevelUpAni && m_msgLevelUp is { iAwardMoney: >= 1 })
            TableUi.Post(EB_GameDefine.LEVEL_UP_ANI, (long)m_msgLevelUp.iAwardMoney);
    }

    /// <summary>Shows that the opponent wants a rematch. The player's own wish is not shown.</summary>
    public void SetPlayerRegame(int iLocalTablePos, int iUserID)
    {
        if (iLocalTablePos == OtherSeat)
            m_otherPlayerInfo.SetPlayerRegame(iUserID);
    }

    public void OnClick_ChangeTable() => Continue(EB_GameDefine.ChangeTable);

    /// <summary>Asks for another match against the same player. The button for it is hidden.</summary>
    public void OnClick_Continue() => Continue(EB_GameDefine.Regame);

    /// <summary>Leaves the table. The result stays visible until the scene changes.</summary>
    public void OnClick_Quit()
    {
        // A tap and the leave timer can both arrive here; only the first posts. Show clears the
        // flag.
        if (m_bClickQuit)
            return;
        BLD_SoundManage.PlayBtnSound();
        m_bClickQuit = true;
        TableUi.Post(EB_GameDefine.CLICK_QUIT);
    }

    public void OnClick_ShowSelfLossTip() => m_selfPlayerInfo.ShowLossTip();

    public void OnClick_ShowOtherLossTip() => m_otherPlayerInfo.ShowLossTip();

    /// <summary>The result record, and the server's tips where they follow it.</summary>
    protected static T ReadResult<T>(Func<T, bool> hasTips, out EB_GameResultExTipDef tips) where T : WireRecord, new()
    {
        var message = CueTableItem.Instance.m_msgResult_orgMsg;
        var offset = 0;
        var result = XConvert.ToObject<T>(message, ref offset);
        // The first read moves offset to the end of the result record, where the tips begin.
        // hasTips decides from that record whether to read on; otherwise tips is null.
        tips = hasTips(result) ? XConvert.ToObject<EB_GameResultExTipDef>(message, ref offset) : null;
        return result;
    }

    void SetUpButtons(SceneObject root)
    {
        m_goBtnLayer = root.Child("Btn_Layer");
        m_goBtnLayer.Child("change").GetOrAdd<Button>().Click.Add(OnClick_ChangeTable);
        // Only the change button of this layer is offered. The back button lies outside the layer,
        // so it is there before the coins land.
        m_goBtnLayer.Child("again").Active = m_goBtnLayer.Child("share").Active = false;
        var back = root.Child("Btn_back");
        back.Get<Button>().Click.Add(OnClick_Quit);
        NodeScreenAdapter.SetAdapterInfo(back, NodeScreenAdapter.DIR.LEFT, MatchLayer.BackEdgeShare);
        root.Child("btn_loss_type_left").Get<Button>().Click.Add(OnClick_ShowSelfLossTip);
        root.Child("btn_loss_type_right").Get<Button>().Click.Add(OnClick_ShowOtherLossTip);
    }

    static void ShowCard(EB_Result_PlayerInfo card, int localSeat, MatchOutcome outcome, bool won, bool lost)
    {
        // Cards go by local seat but Runs by server seat, hence the player's own index. An empty
        // seat's card stays hidden.
        if (TableUi.Player(localSeat) is { } player)
            card.SetPlayerInfo(player, won, outcome.Runs[player.m_iServerTablePos]);
        // Called for winners and draws too, where it hides a badge left from an earlier match.
        card.SetLossType(lost && outcome.EndsWithFoul, outcome.LossType, outcome.LossTip);
    }

    IEnumerator<Wait> WaitForCoins()
    {
        yield return Wait.Seconds(m_bSelfWin || m_bOtherWin ? CoinSeconds : DrawSeconds);
        m_goBtnLayer.Active = m_bCanShowLevelUpAni = true;
        CheckShowLevelUpAni();
    }

    void Continue(string how)
    {
        // Once the player has quit, the screen is still visible but must not ask for another
        // match.
        if (m_bClickQuit)
            return;
        BLD_SoundManage.PlayBtnSound();
        Hide();
        TableUi.Post(EB_GameDefine.CLICK_CONTINUE, how);
    }
}
