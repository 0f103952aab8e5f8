/*
 * Fronts the slot machine for the rest of the game: it places the machine in the world, shows bet
 * and tips, and passes spin orders on to the reels. OnCreate numbers the reels, which has to
 * precede StartRoll and SetResult, since a reel works out its stopping time and its share of the
 * board from its number. Buttons only post events; the bet text changes when SetBetValue is
 * called.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The slot machine. It stands on the beach, on the canvas in the world.</summary>
public class VZ_SlotGame : KxAnimation
{
    const float WorldScale = 0.0076f, RulesScale = 0.8f, TipsPopSeconds = 0.1f, TipsFirstScale = 0.1f;
    const int FullJackpotGrade = 2;

    static readonly Vector3 worldPlace = new(0, 3.1f, 0), rulesPlace = new(209, -305, -385), washGoldPlace = new(-160, -230, -480);

    public Button btnAdd, btnReduce, btnRules, btnWashGold;
    public Image imageBetTips;
    public Text textBet, textBetTips, textTips;
    public VZ_JackPot m_pJackPot;
    public VZ_SlotSpin m_pSlotSpin;
    public VZ_SlotRoller[] m_pSlotRoller;

    protected override void OnCreate()
    {
        RegisterAnimation();
        Object.LocalPosition = worldPlace;
        // The machine is laid out in canvas units, and this factor shrinks it to world size: 1000
        // units become 7.6.
        Object.LocalScale = new Vector3(WorldScale);
        btnRules.Object.LocalPosition = rulesPlace;
        btnRules.Object.LocalScale = new Vector3(RulesScale);
        btnWashGold.Object.LocalPosition = washGoldPlace;
        imageBetTips.Object.Active = false;
        for (var reel = 0; reel < m_pSlotRoller.Length; reel++)
            m_pSlotRoller[reel].SetIndex(reel);
        btnAdd.Click.Add(() => ChangeBet("+"));
        btnReduce.Click.Add(() => ChangeBet("-"));
        btnRules.Click.Add(OpenRules);
        btnWashGold.Click.Add(() => Post(VZ_GameDefine.CLICKWASHGOLD));
    }

    public void InitGameInfo()
    {
        foreach (var reel in m_pSlotRoller)
            reel.InitRoller();
        m_pJackPot.SetJackPotValue(Player.GetBonusGrandValue(), false);
        // The bar counts as full at the table's entry for grade 2. It is set without animation, as
        // there is no earlier state to grow from.
        m_pJackPot.SetJackPotProess(Player.iBonusAccumNum, Table.iBonusStatusGrade[FullJackpotGrade], false);
        SetBetValue(Player.GetTotalBet(), false);
        SetTips("");
    }

    public void SetBetValue(long iValue, bool bShowTips)
    {
        // The machine shows the short form of the amount, while the tip below spells it out
        // without the Abbreviated option.
        textBet.Text = MoneyText(iValue, Abbreviated);
        if (!bShowTips)
            return;
        // Hides and shows the tip to restart its animations.
        var tip = textBetTips.Object.Parent;
        tip.Active = false;
        tip.Active = true;
        textBetTips.Text = GlobeText.GetGameText("betTips", "Bet ×") + MoneyText(iValue);
        mAnimation.Stop();
        Play("BetTips", 0, 1);
    }

    public void SetTips(string strTips)
    {
        textTips.Text = strTips;
        // An empty text only clears the line; there is nothing to pop up.
        if (string.IsNullOrEmpty(strTips))
            return;
        // A pop that is still running would go on scaling the text against the new one, so it ends
        // before the scale drops back to 0.1.
        Tween.Stop(textTips.Object);
        textTips.Object.LocalScale = new Vector3(TipsFirstScale);
        Tween.Scale(textTips.Object, 1, TipsPopSeconds).With(Ease.OutBack);
    }

    public VZ_JackPot GetJackPot() => m_pJackPot;

    public VZ_SlotSpin GetSlotSpin() => m_pSlotSpin;

    /// <summary>All buttons but the spin button.</summary>
    public void SetButtonEnabled(bool value) =>
        btnAdd.Interactable = btnReduce.Interactable = btnRules.Interactable = btnWashGold.Interactable = value;

    public void StartRoll()
    {
        foreach (var reel in m_pSlotRoller)
            reel.StartRoll();
    }

    public void SetResult(int[] iResult)
    {
        foreach (var reel in m_pSlotRoller)
            reel.SetResult(iResult);
    }

    /// <summary>
    /// The time counts in reel steps of 1/60 s, so 60 adds about a second.
    /// </summary>
    public void AddRollTime(int iIndex, int iTime, bool bIfRetard) => m_pSlotRoller[iIndex].AddRollTime(iTime, bIfRetard);

    static void ChangeBet(string direction)
    {
        PlaySound("ui_button_click");
        Post(S_GameDefine.CHANGEBET, direction);
    }

    static void OpenRules()
    {
        PlaySound("ui_button_open");
        Post(VZ_GameDefine.OPEN_PANEL, "RulePanel");
    }
}
