/*
 * Plays a round in one of two ways. At a bet of one key, each tap rattles a chest, the first also
 * sends the request, and OpenBkNotice opens the chests waiting in m_listOpen; prizes then appear,
 * letters fly to their slots, and OpenBkEnd counts the chests and has the settling request sent
 * after the last. At higher bets one request covers all chests, and Invoke_OpenAllMoreEnd posts
 * the settlement. Taps have to pass CheckActiveState and CheckKeys first. The progress is kept in
 * HuntPlayer, which the chests read and write too.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>A round on the board, from the first tap to the request that settles it.</summary>
public partial class Vokr_MainPanel
{
    const float OpenAllSeconds = 0.5f;

    static bool IsRoundRequested => HuntPlayer.m_iOpenReqEd != 0;

    /// <summary>
    /// Whether one opening plays several rounds, as at the higher bet levels. Then all chests open at once, never a single one.
    /// </summary>
    static bool IsMergedRound => HuntPlayer.m_iBetKeyNum > 1;

    static bool IsLackKey() => !IsRoundRequested && HuntPlayer.m_lKeyNum < HuntPlayer.m_iBetKeyNum;

    public void ClickBk(int iBkIndex)
    {
        if (HuntPlayer.m_szClicked[iBkIndex] == 1)
            return;
        PlaySound(Vokr_SoundClip.vq_box_open);
        if (!CheckActiveState())
            return;
        if (IsMergedRound)
        {
            ShowHand();
            return;
        }
        if (!CheckKeys())
            return;
        // Sends nothing while IsRoundRequested is true, so later taps of the same round just
        // rattle their chests.
        RequestRound(iBkIndex);
        m_szBk[iBkIndex].ClickBk(iBkIndex);
        StopRoundTip();
    }

    public void ClickOpenAll()
    {
        PlaySound(Vokr_SoundClip.vq_box_openall);
        if (!CheckActiveState() || !CheckKeys())
            return;
        // Asked before RequestRound, so that the delay is set just for a round that this press
        // starts.
        if (IsMergedRound && !IsRoundRequested)
            Later(OpenAllSeconds, Invoke_OpenAllMoreEnd);
        // When chests open singly, the request names chest 0; OpenAll is then left for the
        // settling request in Invoke_OpenBkEnd.
        RequestRound(IsMergedRound ? Slot_Active_GameSendMsg.OpenAll : 0);
        foreach (var (index, chest) in m_szBk.Index())
            if (HuntPlayer.m_szClicked[index] == 0)
                chest.ClickBk(index);
        StopRoundTip();
        StopShowHand();
        LockUntilAnswer();
    }

    public void OpenBkNotice()
    {
        ShowKeys();
        // These chests had finished their first rattle before the answer came. One still in it
        // finds m_iOpenNoticeEd set when it ends, and opens by itself.
        foreach (var index in HuntPlayer.m_listOpen)
            m_szBk[index].PlayBkHuangEnd(index);
    }

    public void PlayBkImgAppear(int iBkIndex)
    {
        var chest = m_szBk[iBkIndex];
        var prize = Pool.CreatePoolObject<Vokr_BkImg>(m_imgBkImgPre.Object, chest.Object.Position);
        prize.PlayBkImgAppear(iBkIndex, HuntPlayer.m_szGameResult[iBkIndex]);
        // PlayBkImgAppearEnd receives only the chest's index and finds the prize through the
        // chest.
        chest.NoteBkImg(prize);
    }

    public void PlayBkImgAppearEnd(int iBkIndex)
    {
        // A letter's chest is counted when its flight ends, an item's right here, so that either
        // adds one to the count.
        if (LetterIn(iBkIndex) is { } letter)
            m_szBk[iBkIndex].GetBkImg().PlayImgFly(iBkIndex, m_szJpWord[letter].Object.Position);
        else
            OpenBkEnd();
    }

    public void PlayBkImgFlyEnd(int iBkIndex)
    {
        if (LetterIn(iBkIndex) is { } letter)
        {
            // The slot must be shown first, because CheckWordComplete looks at which slots are
            // active.
            Show(true, m_szJpWord[letter]);
            PlayJpWordBurst(m_szJpWord[letter].Object.Position);
            CheckWordComplete(letter / VokrSymbols.WordLength);
        }
        OpenBkEnd();
    }

    void CheckWordComplete(int word)
    {
        // Word 0 owns the first WordLength slots, word 1 the next WordLength. A glow that is
        // already on ends the check, so a repeated letter does not play the word's sound again.
        var letters = m_szJpWord.Skip(word * VokrSymbols.WordLength).Take(VokrSymbols.WordLength);
        if (m_szWordComplete[word].Active || !letters.All(slot => slot.Object.Active))
            return;
        m_szWordComplete[word].Active = true;
        Sounds.PlayEffectSound("vq_word");
    }

    /// <summary>The index of the letter in that chest; null when the chest holds no letter.</summary>
    static int? LetterIn(int chest) =>
        HuntPlayer.m_szGameResult[chest] - VokrSymbols.FirstLetter is >= 0 and < VokrSymbols.Letters and var slot ? slot : null;

    /// <summary>Whether a round may be played. One that is already paid for may be finished after its stage has ended.</summary>
    static bool CheckActiveState()
    {
        if (IsRoundRequested)
            return true;
        if (Hunt.GetState() == Ended)
            PostTip(TextOf(Vokr_GameText.VokrEnd));
        else if (Hunt.GetCurStageState() == Ended)
            PostTip(TextOf(Vokr_GameText.VokrStayTuned, StageStart(Hunt.GetCurStage() + 1)));
        else
            return true;
        return false;
    }

    static bool CheckKeys()
    {
        if (!IsLackKey())
            return true;
        PostTip(TextOf(Vokr_GameText.VokrNeedKey));
        return false;
    }

    void RequestRound(int chest)
    {
        if (IsRoundRequested)
            return;
        Slot_Active_GameSendMsg.SendOpenBkReq(chest);
        SetBetBtnState();
    }

    /// <summary>Shows the chests that the player had opened before he left. They count as tapped, or he could open them again.</summary>
    void ReplayOpenings()
    {
        foreach (var (index, chest) in m_szBk.Index())
        {
            if (HuntPlayer.m_szOpendPos[index] != 1)
                continue;
            HuntPlayer.m_szClicked[index] = 1;
            // PlayBkHuang is called and not ClickBk, which could write the stored openings again.
            chest.PlayBkHuang(index);
        }
    }

    void LightJpWordEd(bool withBursts)
    {
        foreach (var (letter, slot) in m_szJpWord.Index())
        {
            slot.Object.Active = HuntPlayer.m_szOpendJpWord[letter] == 1;
            if (withBursts && slot.Object.Active)
                PlayJpWordBurst(slot.Object.Position);
        }
    }

    void PlayJpWordBurst(Vector3 place)
    {
        // LightJpWordEd can start several bursts in one pass; stopping the sound first keeps them
        // from piling up.
        StopSound(Vokr_SoundClip.vq_letter_show);
        PlaySound(Vokr_SoundClip.vq_letter_show);
        var burst = Pool.CreatePoolObject<Skeleton>(m_spiWordPre.Object, place);
        Restart(burst, "animation").Completed = _ => Show(false, burst);
    }

    void OpenBkEnd()
    {
        if (++HuntPlayer.m_iOpendNum == VokrSymbols.Chests)
            Invoke_OpenBkEnd();
    }

    void Invoke_OpenBkEnd()
    {
        Slot_Active_GameSendMsg.SendOpenBkReq(Slot_Active_GameSendMsg.OpenAll);
        LockUntilAnswer();
    }

    void Invoke_OpenAllMoreEnd()
    {
        if (HuntPlayer.m_iOpenNoticeEd == 1)
            Post(VokrPlaySettlement);
    }

    void LockUntilAnswer()
    {
        SetBtnClickState(false);
        // A second lock gets the full waiting time, not the rest of the first one.
        Cancel(Invoke_AnswerOverdue);
        Later(S_PlayerNode.ActivityAnswerTime, Invoke_AnswerOverdue);
    }

    /// <summary>Enables the buttons when the server has not answered in time, so that the player can leave.</summary>
    void Invoke_AnswerOverdue()
    {
        if (HuntPlayer.m_iGameState is NoRound or OpeningOneByOne)
            SetBtnClickState(true);
    }

    protected override void OnFrame()
    {
        if (!Player.LinkLost || !IsPending(Invoke_AnswerOverdue))
            return;
        // Without a link there is no point in waiting for the deadline. Cancelling it makes
        // IsPending false, so this runs once and not on every frame.
        Cancel(Invoke_AnswerOverdue);
        Invoke_AnswerOverdue();
    }
}
