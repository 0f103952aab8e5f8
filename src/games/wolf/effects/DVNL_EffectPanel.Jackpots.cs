/*
 * Shows what a blown-away house pays and adds it to the win. PayHouse runs once per house and only
 * notes a major or grand in the two flags; PlayBonusAppear reads them when the kind is done and
 * starts PlayGetJp. From there the count-up leads to PlayGetJpNumEnd and then PlayGetJpEnd, which
 * clears the flags and goes on to the summary.
 */
using static Wolf.DVNL_GameDefine.DVNL_JPValue;
using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>What lies under a house: money or a jackpot's badge. Major and grand have an award of their own at the end.</summary>
public partial class DVNL_EffectPanel
{
    const float JackpotSeconds = 4;

    /// <summary>How far a house's multiple may differ from a jackpot's and still stand for it.</summary>
    const float JackpotTolerance = 0.1f;

    static readonly (DVNL_JPValue Jackpot, int FromLevel, string Animation)[] badges =
        [(MINI, Wood, "mini"), (MINOR, Wood, "minor"), (MAJOR, Brick, "majoy"), (GRAND, Brick, "grand")];

    bool m_bGetMajor, m_bGetGrand;

    void PayHouse(int cell, HouseKind kind)
    {
        var multiple = Player.m_szGridMultiple[cell];
        var money = Player.m_szGridMoney[cell];
        var (jackpot, _, animation) = Array.Find(badges,
            badge => kind.Level >= badge.FromLevel && Math.Abs(multiple - (int)badge.Jackpot) < JackpotTolerance);
        // Without a match Find returns a default tuple, so a null animation means plain money. A
        // straw house, below each FromLevel, thus shows its number whatever its multiple.
        if (animation == null)
        {
            PutNumber(cell, kind.Level, money).PlayAppear();
            PlaySound(kind.PaySound);
        }
        else
        {
            Put(JackpotBadge, cell).Set(animation);
            PlaySound(dvnl_award_coin_4);
        }
        m_bGetMajor |= jackpot == MAJOR;
        m_bGetGrand |= jackpot == GRAND;
        // Major and grand are added later in PlayGetJp, from the jackpot value of the bet; posting
        // the money here too would count them twice.
        if (jackpot is not (MAJOR or GRAND))
            SlotUi.Post(ADDGRIDWIN, money);
    }

    void PlayGetJp()
    {
        var amount = (m_bGetGrand ? Player.m_lBonusGrandInitValue : Player.m_lBonusMajorInitValue)[Player.iBetIndex];
        SlotUi.Post(ADDGRIDWIN, amount);
        m_getJP.Object.Active = true;
        SlotUi.Sounds.StopBackGroundMusic();
        PlaySound(dvnl_jp_start);
        PlaySound(dvnl_jp_result);
        m_getJP.PlayGetJp(m_bGetGrand);
        PlaySound(dvnl_jp_num);
        CountUp(m_getJP.m_textJpValue, amount, PlayGetJpNumEnd);
    }

    void PlayGetJpNumEnd(bool bSkip)
    {
        SlotUi.Sounds.StopAllEffectSound();
        PlaySound(dvnl_jp_stop);
        m_getJP.PlayJpNumBurst(m_bGetGrand);
        SetNextDo(PlayGetJpEnd, JackpotSeconds);
    }

    void PlayGetJpEnd()
    {
        m_bGetGrand = m_bGetMajor = false;
        m_getJP.Object.Active = false;
        // No houses are left to blow at: both flags need a brick house, and brick goes last.
        CheckPlayYouWin();
    }
}
