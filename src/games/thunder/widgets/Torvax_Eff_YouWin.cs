namespace Thunder;

/// <summary>Sums up a series of free games.</summary>
public class Torvax_Eff_YouWin : ConfirmCard
{
    const float WordY = 1.5f, RibbonUnrollSeconds = 3.83f;

    /// <summary>The places of the words before and after the number of games. They depend on its length.</summary>
    static readonly (int Most, float Before, float After)[] wordPlaces = [(9, -130, -1), (99, -145, 13), (999, -155, 25)];

    /// <summary>The total's size and place. Each row is for totals of up to that many characters.</summary>
    static readonly (int Most, float Scale, Vector3 Place)[] totalSizes =
    [
        (13, 0.63f, new(-16.5f, 22, 0)),
        (14, 0.6f, new(-16, 20, 0)),
        (15, 0.55f, new(-14, 18, 0)),
        (17, 0.51f, new(-15, 18, 0)),
        (18, 0.48f, new(-16, 16, 0)),
    ];

    public Text m_textFreeTimes, m_textYouWinNum;
    public Image m_imgWordIn, m_imgWordFreeSpins;
    public StateMachine m_aniYouWin;
    public Skeleton m_spiChouDuan;

    public void SetFreeTimes(int count) => m_textFreeTimes.Text = $"{count}";

    public void SetWordImgSpace(int count)
    {
        foreach (var (_, before, after) in wordPlaces.Where(row => count <= row.Most).Take(1))
        {
            m_imgWordIn.Object.AnchoredPosition = new Vector2(before, WordY);
            m_imgWordFreeSpins.Object.AnchoredPosition = new Vector2(after, WordY);
        }
    }

    public void SetWinNumTextScaleAndPos(long amount)
    {
        var length = SlotUi.Money(amount).Length;
        foreach (var (_, scale, place) in totalSizes.Where(row => length <= row.Most).Take(1))
        {
            m_textYouWinNum.Object.LocalScale = new Vector3(scale);
            m_textYouWinNum.Object.LocalPosition = place;
        }
    }

    public void PlayAnimYouWinExit() => m_aniYouWin.Play(Torvax_AnimState.torvax_anim_youwin_disappear);

    public void PlayAnimYouWinNumLoopEnd()
    {
        m_aniYouWin.Play(Torvax_AnimState.torvax_anim_youwin_numburst);
        PlaySound(Torvax_SoundClip.torvax_rewards_stop);
    }

    public void PlaySpiChousDuan() => m_spiChouDuan.PlayThenLoop("cx", "loop", RibbonUnrollSeconds);
}
