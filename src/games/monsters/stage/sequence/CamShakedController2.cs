namespace PelmaRosk;

/// <summary>
/// For a scene that stages a boss by itself: shakes its object while the boss enters, and lets the shake fade afterwards.
/// </summary>
public class CamShakedController2 : Script
{
    public float trauma = 1;
    public StateMachine animBoss1;

    /// <summary>Of the hammer blow and of the roar: delay, distance, degrees, noise speed, and strength lost in a second.</summary>
    public float timeHammer, hammerScale, hammerAngular, hammerfrequency, hammerTime;
    public float timeRoar1, roarScale, roarAngular, roarfrequency, roarTime;

    /// <summary>The game times between which the hammer shakes: the entrance, shifted by the hammer's delay.</summary>
    float hammerFrom = float.MaxValue, hammerUntil;
    bool wasEntering;

    protected override void OnFrame()
    {
        var isEntering = animBoss1 != null && animBoss1.StateOf() == nameof(YR_MonsterController.AnimName.showup);
        if (isEntering)
            HammerShaked();
        wasEntering = isEntering;
        if (Time.Now >= hammerFrom && Time.Now <= hammerUntil)
            CamMovePara(hammerTime, hammerfrequency, hammerScale, hammerAngular);
    }

    /// <summary>One step of the shake.</summary>
    public void CamMovePara(float timeDura, float freq, float scale, float angular)
    {
        trauma = Math.Clamp(trauma - Time.Delta * timeDura, 0, 1);
        CamShakedController.Displace(Object, 0, freq, scale * trauma, angular * trauma);
    }

    public IEnumerator<Wait> RoarShaked()
    {
        yield return Wait.Seconds(timeRoar1);
        trauma = 1;
        CamMovePara(roarTime, roarfrequency, roarScale, roarAngular);
    }

    void HammerShaked()
    {
        trauma = 1;
        hammerUntil = Time.Now + timeHammer;
        if (!wasEntering)
            hammerFrom = hammerUntil;
    }
}
