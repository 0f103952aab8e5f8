/*
 * Adds the break badge and tips with a callback to the shared animations; AddRunEffects must run
 * first, as the badge methods use the object it creates.
 */
namespace Billiards;

public class SNK_GameAniLayer : GameAniLayer
{
    public delegate void AniTipsCallBack();

    SNK_AniCombo m_aniCombo;

    protected override void AddRunEffects() =>
        m_aniCombo = TableUi.Attach<SNK_AniCombo>(TableUi.Template("snooker_Combo"), "AniCombo", Object);

    public override void ClearAllAni()
    {
        base.ClearAllAni();
        m_aniCombo.Hide();
    }

    public void ShowAniScore(int iScore) => m_aniCombo.ShowAniScore(iScore);

    /// <summary>Shows a tip, and calls back after that time even if another tip has replaced it.</summary>
    public void ShowAniTip(string strText, float fTime, string strName, AniTipsCallBack callback)
    {
        ShowAniTip(strText, fTime, strName);
        // The wait runs apart from the tip's own display, so a newer tip does not cancel it. A
        // null callback starts no wait.
        if (callback != null)
            Run(CallAfter(fTime, callback));
    }

    static IEnumerator<Wait> CallAfter(float seconds, AniTipsCallBack callback)
    {
        yield return Wait.Seconds(seconds);
        callback();
    }
}
