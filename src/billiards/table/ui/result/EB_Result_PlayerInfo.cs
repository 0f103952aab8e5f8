/*
 * Fills one player's card on the result screen and, after a short delay, adds a badge if the
 * longest run is worth one. SetPlayerInfo resets the badges, shows the card and starts ShowRun,
 * which picks between the clean-table badge and a numbered one. The loss badge is a separate child
 * that SetLossType and ShowLossTip only pass calls on to.
 */
namespace Billiards;

/// <summary>One player on the result screen, with the badges for his longest run and for the way he lost.</summary>
public class EB_Result_PlayerInfo : Script
{
    const float BadgeDelay = 1;

    HeadIcon m_headIcon;
    Text m_textName;
    SceneObject m_tsAniRing, m_tsAniWin, m_goComboAni, m_goCleanTableAni, m_goRegame;
    Image m_imgComboNum;
    EB_GameResult_PlayerLossTip m_lossTip;
    int m_iMaxComboNum = -1, m_iNowUserID;

    protected override void OnCreate()
    {
        m_headIcon = Object.Child("HeadIcon_Mask").Add<HeadIcon>();
        m_textName = Object.Child("TextName").Get<Text>();
        m_tsAniRing = Object.Child("eff_ring_loop");
        m_tsAniWin = Object.Child("winner");
        m_goComboAni = Object.Child("combo/combo");
        m_imgComboNum = Object.Child("combo/combo/ImgNum").Get<Image>();
        m_goCleanTableAni = Object.Child("combo/CleanTable");
        m_goRegame = Object.Child("regame");
        m_lossTip = Object.Child("TX_tips").Add<EB_GameResult_PlayerLossTip>();
        // The card stays hidden until SetPlayerInfo is called, so a seat without a player shows
        // nothing.
        Object.Active = false;
    }

    public void SetPlayerInfo(CuePlayerNode playerNode, bool bIsWin, int iMaxComboNum)
    {
        m_iNowUserID = playerNode.iUserID;
        m_iMaxComboNum = iMaxComboNum;
        m_tsAniRing.Active = m_tsAniWin.Active = bIsWin;
        // Removes what the previous match may have left, including the rematch mark.
        m_goComboAni.Active = m_goCleanTableAni.Active = m_goRegame.Active = false;
        Object.Active = true;
        TableUi.ShowPlayer(playerNode, m_headIcon, m_textName);
        // Runs below Shortest or above CleanTable get no badge.
        if (iMaxComboNum is >= PotRun.Shortest and <= PotRun.CleanTable)
            Run(ShowRun());
    }

    public void SetLossType(bool bShow, int iType, string strTip) => m_lossTip.SetLossType(bShow, iType, strTip);

    public void ShowLossTip() => m_lossTip.OnClick_Tip();

    public void SetPlayerRegame(int iUserID)
    {
        // Compared by user id, so a wish from someone other than the player on this card is
        // ignored.
        if (iUserID == m_iNowUserID)
            m_goRegame.Active = true;
    }

    IEnumerator<Wait> ShowRun()
    {
        yield return Wait.Seconds(BadgeDelay);
        // CleanTable is the top of the accepted range and has its own badge without a number.
        if (m_iMaxComboNum == PotRun.CleanTable)
        {
            m_goCleanTableAni.Active = true;
            yield break;
        }
        var ground = m_iMaxComboNum < PotRun.Long ? "8ball_combo_bg1" : "8ball_combo_bg2";
        CommonMethod.ChangeSpriteFromAssets(m_goComboAni.Get<Image>(), ground, true);
        PotRun.ShowNumber(m_imgComboNum, m_iMaxComboNum);
        // Shown last, when background and number are already those of this run.
        m_goComboAni.Active = true;
    }
}
