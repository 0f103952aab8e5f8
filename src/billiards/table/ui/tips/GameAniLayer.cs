namespace Billiards;

/// <summary>The short overlays of a table: who breaks, text tips, awards. Each game adds its effects for a run of pots.</summary>
public abstract class GameAniLayer : Script
{
    EB_AniGameTip m_aniGameStart, m_aniTip;
    BLD_AniGetAward m_aniGetAward;

    /// <summary>Attaches the game's own effects, which lie below the tips.</summary>
    protected abstract void AddRunEffects();

    protected override void OnCreate()
    {
        AddRunEffects();
        var tips = TableUi.Template("8ball_Tips");
        var secondTips = tips.Copy();
        m_aniGameStart = TableUi.Attach<EB_AniGameTip>(tips, "AniGameStart", Object);
        m_aniTip = TableUi.Attach<EB_AniGameTip>(secondTips, "AniTip", Object);
        m_aniGetAward = TableUi.Attach<BLD_AniGetAward>(TableUi.Template("bld_prfb_reward").Copy(), "AniGetAward", Object);
        ClearAllAni();
    }

    /// <summary>Hides all overlays except an award popup.</summary>
    public virtual void ClearAllAni()
    {
        m_aniGameStart.Hide();
        m_aniTip.Hide();
    }

    public void ShowAniGameStart(bool bSelfFirst) => m_aniGameStart.ShowAniGameStart(bSelfFirst);

    public void ShowAniTip(string strText, float fTime, string strName) => m_aniTip.ShowAniTip(strText, fTime, strName, false);

    public bool IsShowingAni(string strName) => m_aniTip.IsShowTip && m_aniTip.AniName == strName;

    public void ShowLevelUpAni(long liMoney) => m_aniGetAward.ShowAni(BLD_AniGetAward.AwardType.LEVEL_UP, liMoney, null);

    public void ShowGetRelief(long liMoney, BLD_AniGetAward.CallBack_AniGetAwardOK callback_ani_ok) =>
        m_aniGetAward.ShowAni(BLD_AniGetAward.AwardType.GET_RELIEF, liMoney, callback_ani_ok);
}
