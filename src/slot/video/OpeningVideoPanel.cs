namespace Slot_Base;

/// <summary>Shows the opening video on the whole screen. A player who has seen it before can end it with a touch.</summary>
public abstract class OpeningVideoPanel : Script
{
    const float StartDelay = 0.1f, SkipDelay = 1;

    /// <summary>The longest time until the first frame, in real seconds.</summary>
    const float LongestPreparation = 5;

    /// <summary>The number of frames at the end that are cut off.</summary>
    const int CutFrames = 7;

    public RawImage m_rawCg;
    public VideoPlayer m_vpCgPlayer;
    public Image m_imgSkipTip;

    /// <summary>Whether the video is playing, whether it can be skipped now, and whether the player has asked for it.</summary>
    bool m_bPlay, m_bSkipCg, m_bClickPlayCG;

    /// <summary>The real time by which the video must have started; null when none is about to start.</summary>
    float? startDue;

    protected override void OnCreate() => SlotUi.Show(false, m_rawCg, m_imgSkipTip);

    public void ClickPlayCG()
    {
        m_bClickPlayCG = true;
        PlayCG1();
    }

    /// <summary>Sets the clip of the video player, which then starts by itself.</summary>
    public void PlayCG1()
    {
        if (m_vpCgPlayer.Target is not { } target || (target.Width, target.Height) != (Screen.Width, Screen.Height))
            m_rawCg.Texture = m_vpCgPlayer.Target = new RenderTarget(Screen.Width, Screen.Height);
        m_vpCgPlayer.Audio = Object.GetOrAdd<AudioSource>();
        m_vpCgPlayer.Audio.Volume = SlotUi.Sounds.GetEffectSoundVolume();
        m_vpCgPlayer.Clip = OpeningVideoManager.GetInstance().Clip;
        var speedUp = Slot_Base_SpeedUp.GetInstance();
        m_vpCgPlayer.Speed = speedUp.IsUsable ? speedUp.GetSpeed() : 1;
        SlotUi.Show(true, m_rawCg);
        startDue = Time.Real + LongestPreparation;
    }

    protected override void OnFrame()
    {
        if (!m_bPlay)
            AwaitStart();
        else if (m_bSkipCg && PointerInput.IsHeld)
            StopCG(true);
        else if (m_vpCgPlayer.Frame >= m_vpCgPlayer.FrameCount - CutFrames)
            StopCG(false);
    }

    void AwaitStart()
    {
        if (startDue == null)
            return;
        if (m_vpCgPlayer.IsPrepared)
        {
            m_bPlay = true;
            if (!m_bClickPlayCG)
                Later(StartDelay, StartCG);
            Later(SkipDelay, CheckShowSkip);
        }
        else if (m_vpCgPlayer.Clip == null || Time.Real > startDue)
        {
            Log.Warning("The opening video does not start");
            StopCG(false);
        }
    }

    void StartCG() => SlotUi.Post(OpeningVideo.StartCG);

    void CheckShowSkip()
    {
        m_bSkipCg = OpeningVideo.GetIsSkipCG();
        SlotUi.Show(m_bSkipCg, m_imgSkipTip);
        if (!m_bSkipCg)
            OpeningVideo.NoteSeen();
    }

    public void StopCG(bool skipped)
    {
        m_bPlay = m_bSkipCg = false;
        startDue = null;
        CancelAll();
        SlotUi.Show(false, m_imgSkipTip);
        SlotUi.Post(OpeningVideo.StopCG, new[] { m_bClickPlayCG, skipped });
        Object.Active = false;
    }
}
