using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;

namespace Characters;

/// <summary>
/// The character's offer of a spin that keeps the orbs. Accepted, the whole board plays like a win and is refilled around them.
/// </summary>
public partial class WQ_EffectPanel
{
    /// <summary>Real seconds until an unanswered offer is declined.</summary>
    const float OfferSeconds = 5;

    /// <summary>From the player's acceptance until the symbols burst.</summary>
    bool isBoardMarkedForHelp;

    /// <summary>Restores the board's look from before the offer, when the accepted spin has not started.</summary>
    public void TakeBackModelHelp()
    {
        if (!isBoardMarkedForHelp)
            return;
        isBoardMarkedForHelp = false;
        StopPlayBonusHelpAnim();
        HideWinners();
        Pool.ClearList(m_objLine);
        foreach (var icon in Player.m_szResultIcon)
            icon.Object.Active = !icon.GetImgScatterEd() && !icon.GetImgBonusEd();
    }

    /// <summary>
    /// Requests an accepted help like an auto spin. It only becomes one here, so that the stop button can't cancel it before.
    /// </summary>
    public override void ReqNextSpin()
    {
        if (Player.GetIfUseModelHelp() && Player.iAutoSpinTimes == 0)
            Player.iAutoSpinTimes = 1;
        base.ReqNextSpin();
    }

    static IEnumerable<CascadeIcon> Orbs => Player.m_szResultIcon.Where(icon => icon.GetImgBonusEd());

    static int CalModelHelpMul() => Player.m_szPosItems.Sum();

    static void PlayBonusHelpAnim()
    {
        foreach (var orb in Orbs)
            orb.GetImgBonus().Set(OrbAnimations.Of(orb).Beckons, true);
    }

    static void StopPlayBonusHelpAnim()
    {
        foreach (var orb in Orbs)
            orb.GetImgBonus().Set(OrbAnimations.Of(orb).Rests, true);
    }

    /// <summary>No help is offered while free games wait: they would begin on the board that the help keeps.</summary>
    void CheckUseModeHelp()
    {
        var player = Player;
        if (player.m_iAllowUseModelHelp == 1 && player.iFreeTimes < 1 && !player.LinkLost)
            OfferModelHelp();
        else if (player.m_lSpinWin > 0)
            CheckReqNextSpin();
        else
            SetNextDo(CheckReqNextSpin, PauseAfterLoss);
    }

    void OfferModelHelp()
    {
        PlaySound(WQ_SoundClip.pepo_pop_open);
        PlayBonusHelpAnim();
        SlotUi.Post(ChangeSureBtnPos, 1);
        var name = Player.m_modelData.m_modelConf.GetName(Player.GetModelEquipId());
        var offer = string.Format(GameText(WQ_LanguageText.WQ_ModelHelpTip), name, CalModelHelpMul());
        CMsgBox.ShareMsgBox().Show(offer, MsgBoxType.MESSAGE_ASK, UseModelHelpCallBack, NotUseModelHelpCallBack);
        SetNextDo(AutoNotUseModelHelpCallBack, OfferSeconds * Time.Scale);
    }

    void UseModelHelpCallBack()
    {
        SlotUi.Post(ChangeSureBtnPos, 0);
        SlotUi.Post(UseModelHelp);
        isBoardMarkedForHelp = true;
        ShowWinners();
        PlayLineScatter();
        SetNextDo(CheckReqNextSpin, WinSeconds);
        m_mainModel.WhenUseModelHelpCallModel();
    }

    void NotUseModelHelpCallBack()
    {
        SlotUi.Post(ChangeSureBtnPos, 0);
        SetNextDo(null, 0);
        StopPlayBonusHelpAnim();
        m_mainModel.WhenNotUseModelHelpCallModel();
        CheckReqNextSpin();
    }

    /// <summary>
    /// Declines an offer that nobody has answered. A message about a lost connection that has replaced the offer stays open.
    /// </summary>
    void AutoNotUseModelHelpCallBack()
    {
        if (!Player.LinkLost)
            SlotUi.Post(CloseMsgBox);
        NotUseModelHelpCallBack();
    }

    void PlayLineScatter()
    {
        for (var cell = 0; cell < CellCount; cell++)
            if (IconOf(cell).GetImgScatterEd())
                Spawn(m_objLine, PlaceOf(cell));
    }

    /// <summary>
    /// Clears the board. The cells return their scatters to the pool now, because the first columns to be refilled may need them.
    /// </summary>
    void ClearBoardForHelp()
    {
        isBoardMarkedForHelp = false;
        StopPlayBonusHelpAnim();
        foreach (var icon in Player.m_szResultIcon.Where(icon => icon.GetImgScatterEd()))
        {
            icon.ClearImgScatter();
            icon.Object.Active = false;
        }
    }
}
