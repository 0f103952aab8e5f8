#nullable enable
using MobrixCommon.Util;

namespace Billiards;

/// <summary>Showing a shot, own or received, from the balls' paths on a clock of its own.</summary>
public sealed partial class PhysicsManager
{
    /// <summary>
    /// Inside messages for the end of a replay, and for a ball whose replay has ended in a pocket; the latter contains its id.
    /// </summary>
    public const string AllBallsStop = "all_balls_stop", BallToPocketBottom = "ball_to_pocket_bottom";

    const float PauseAfterOwnShot = 0.5f;

    /// <summary>The sound of each <see cref="SoundType"/>.</summary>
    static readonly string[] soundKeys = ["ball_hit_ball", "ball_hit_board", "ball_hit_pocket", "ball_hit_pocket_bottom"];

    /// <summary>True while a replay runs.</summary>
    public bool m_bIsSyncToRender;

    public float m_fSyncTime;

    /// <summary>The volume of each kind of sound in this frame. Each kind plays once, however many contacts the frame has.</summary>
    readonly float[] m_dicSoundInfo = new float[soundKeys.Length];

    bool m_bSimulateToSlow, m_bMovingByNetMsg;

    /// <summary>Plays an impact by its key and strength.</summary>
    internal Action<string, float> PlaySound { get; set; } = BLD_SoundManage.PlaySegmentationSound;

    /// <summary>Starts the replay, when the cue has struck the ball on the screen.</summary>
    public void ShootOnWhiteBall(float fPowerPercent)
    {
        m_fSyncTime = 0;
        m_bIsSyncToRender = true;
        PlaySound("stick_hit_ball", fPowerPercent);
    }

    public void SetMoveTimeByNet(float fTime)
    {
        m_fMoveTime = fTime;
        m_bMovingByNetMsg = true;
    }

    public void AddPlaySound(SoundType soundType, float fVolume) =>
        m_dicSoundInfo[(int)soundType] = Math.Clamp(m_dicSoundInfo[(int)soundType] + fVolume, 0, 1);

    public void CheckAndPlaySound(SoundType soundType)
    {
        var volume = m_dicSoundInfo[(int)soundType];
        if (volume <= 0)
            return;
        PlaySound(soundKeys[(int)soundType], volume);
        if (soundType == SoundType.BALL_HIT_POCKET_BOTTOM && IsLogging)
            Log.Info($"pocket bottom sound volume : {volume}");
    }

    public void OnClick_NextFrame() => ShowAt(m_fSyncTime + MIN_STEP_TIME);

    public void OnClick_PreFrame() => ShowAt(Math.Max(0, m_fSyncTime - MIN_STEP_TIME));

    void ReplayFrame()
    {
        var time = m_fSyncTime + Time.Delta;
        if (InMove)
            time = WaitForSimulation(time);
        if (time != m_fSyncTime)
        {
            Array.Clear(m_dicSoundInfo);
            ShowAt(time);
            for (var type = 0; type < soundKeys.Length; type++)
                CheckAndPlaySound((SoundType)type);
        }
        if (InMove || time < m_fMoveTime + (m_bMovingByNetMsg ? 0 : PauseAfterOwnShot))
            return;
        m_bIsSyncToRender = false;
        if (Game?.TakeAllBallsStop() != true)
            InsideMsgUtil.SendInsideMsg(AllBallsStop, null);
    }

    float WaitForSimulation(float time)
    {
        var wasTooSlow = m_bSimulateToSlow;
        m_bSimulateToSlow = time > m_fMoveTime;
        if (!m_bSimulateToSlow)
            return time;
        Action<string> write = wasTooSlow ? Log.Info : Log.Error;
        write($"PhysicsManager::update simulate too slow {time} > {m_fMoveTime}");
        return m_fMoveTime;
    }

    void ShowAt(float time)
    {
        m_fSyncTime = time;
        foreach (var ball in m_allBallsListener)
            ball.SyncToTargetByTime(time);
    }
}
