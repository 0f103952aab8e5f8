/*
 * Shows the surroundings of the reels and changes them when the mediator asks. The decor follows
 * the game type passed in, while the wolf that acts is chosen from the player's state at each
 * call. Jackpot values are read from the player node for the current bet, so they have to be
 * written again when the bet changes.
 */
using ProjectBase.Common.Global;

namespace Wolf;

/// <summary>The reels and what stands around them: the farm by day and by night, the lurking wolf, and the four jackpots.</summary>
public class DVNL_MainPanel : LineMainPanel
{
    public SceneObject m_objMainGameTypeUI, m_objFreeGameTypeUI;

    /// <summary>The wolf beside the reels.</summary>
    public Skeleton m_skeMainGameBianLang, m_skeFreeGameBianLang;

    /// <summary>Mini, minor, major, grand. A frame flashes each time it is shown.</summary>
    public SceneObject[] m_objJpFrame = [];
    public Text[] m_textJpValue = [];
    public Skeleton m_skeMainBg, m_skeFreeBg;

    static DVNL_PlayerNode Player => DVNL_PlayerNode.Current;

    Skeleton LurkingWolf => Player.IsFreeGame ? m_skeFreeGameBianLang : m_skeMainGameBianLang;

    public void AllRollStop()
    {
        // Checking is switched off before the message goes out, so its receivers find the roll
        // ended.
        SetCheckRollState(false);
        SlotUi.Post(S_GameDefine.ALLROLLSTOP);
    }

    public void DoShake(float fDuration) => Object.Quake(fDuration);

    public void ChangeToMainGameBg() => ShowDecor(MainGame);

    public void ChangeToFreeGameBg()
    {
        ShowDecor(FreeGame);
        if (QualityFactory.GetQualityLevel() == QualityLevel.VeryLow)
            SlotUi.ResetPose(m_skeFreeBg);
    }

    void ShowDecor(int gameType)
    {
        m_objMainGameTypeUI.Active = gameType == MainGame;
        m_objFreeGameTypeUI.Active = gameType == FreeGame;
        // Both wolves are hidden at each change of decor, so he has to appear anew in the other
        // one.
        SlotUi.Show(false, m_skeMainGameBianLang, m_skeFreeGameBianLang);
    }

    public void PlayBianLangAppear() => LurkingWolf.ShowThenLoop("appear", "loop");
    public void PlayBianLangPay() => LurkingWolf.ShowThenLoop("pay", "pay_loop");

    public void PlayBianLangDisappear()
    {
        // A hidden wolf stays hidden, and one who is already leaving does not start over.
        if (LurkingWolf.Object.Active && LurkingWolf.Animation != "disappear")
            LurkingWolf.Set("disappear");
    }

    public void PlayJpFrameBg()
    {
        foreach (var frame in m_objJpFrame)
            frame.Replay();
    }

    public void SetJpText()
    {
        // The order must match m_textJpValue. With bet index 2, the fourth label shows
        // m_lBonusGrandInitValue[2], so each table needs an entry for that index.
        long[][] jackpots =
        [
            Player.m_lBonusMiniInitValue, Player.m_lBonusMinorInitValue, Player.m_lBonusMajorInitValue, Player.m_lBonusGrandInitValue,
        ];
        for (var i = 0; i < jackpots.Length; i++)
            m_textJpValue[i].Text = SlotUi.Money(jackpots[i][Player.iBetIndex]);
    }

    /// <summary>Lets the farm move, or stand still.</summary>
    public void SetBgRigmo(bool bActive)
    {
        Object.Get<StateMachine>().Enabled = bActive;
        if (bActive)
            m_skeMainBg.Set("day", true);
        else
            SlotUi.ResetPose(m_skeMainBg);
    }
}
