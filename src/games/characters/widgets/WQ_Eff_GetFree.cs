namespace Characters;

/// <summary>The banner that tells of free games, and of more of them.</summary>
public class WQ_Eff_GetFree : Script
{
    public const int FreeGames = 15, MoreFreeGames = 5;

    public Text m_textTiems;
    public StateMachine m_aniGetFree;

    /// <summary>The other characters, who look out from behind the medal.</summary>
    public Skeleton Friends;

    public void SetTimes(int iTimes) => m_textTiems.Text = $"+{iTimes}";
    public void SetFreeGameTimes() => SetTimes(FreeGames);
    public void SetFreeGameAgainTimes() => SetTimes(MoreFreeGames);

    public void PlayExit()
    {
        m_aniGetFree.Play(WQ_AnimState.qw_anim_getfree_disappear);
        Friends.Set("duck");
    }

    public void Close() => Object.Active = false;

    protected override void OnShow() => Friends.Set("announce");
}
