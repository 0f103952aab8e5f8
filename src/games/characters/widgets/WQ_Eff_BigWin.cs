namespace Characters;

/// <summary>The celebration of a big, mega or super win: each grade has its own words and light.</summary>
public class WQ_Eff_BigWin : Slot_Base_Eff_BigWin
{
    public SceneObject[] m_szBigWinPart = [], m_szMegaWinPart = [], m_szSuperWinPart = [];

    /// <summary>The other characters, who arrive and then cheer in time with the music.</summary>
    public Skeleton[] Friends = [];

    /// <summary>The light on the number when it has reached its total.</summary>
    public SceneObject Total;

    public override void InitEff() => CloseBigWin();

    public override void PlayBigWin() => ShowOnly(m_szBigWinPart, pace: 1);
    public override void PlayMegaWin() => ShowOnly(m_szMegaWinPart, pace: 1.1f);
    public override void PlaySuperWin() => ShowOnly(m_szSuperWinPart, pace: 1.2f);

    public override void PlayNumStopLightEff()
    {
        Total.Replay();
        Celebrate("hurrah");
    }

    public override void SetTextScaleAndPos(long lBigWinNum) { }

    public override void CloseBigWin()
    {
        m_textBigWinText.Text = "";
        Object.Active = false;
    }

    void ShowOnly(SceneObject[] shown, float pace)
    {
        foreach (var part in m_szBigWinPart.Concat(m_szMegaWinPart).Concat(m_szSuperWinPart))
            part.Active = shown.Contains(part);
        Object.Active = true;
        foreach (var friends in Friends)
            friends.TimeScale = pace;
        Celebrate("arrive");
    }

    void Celebrate([ContentName("animation")] string first)
    {
        foreach (var friends in Friends)
            friends.PlayThenLoop(first, "cheer");
    }
}
