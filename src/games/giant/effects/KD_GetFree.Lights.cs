namespace Giant;

/// <summary>The points of light that leave the scatters and sink to where the tree grows.</summary>
public partial class KD_GetFree
{
    const float FlightDelay = 1.4f, ChoiceDelay = 0.8f;

    /// <summary>The size in pixels of one unit of the flight.</summary>
    const float Unit = 7;

    /// <summary>Speeds in units a second: for lights from the lower rows, and for those from the top row.</summary>
    const float SlowFlight = 90, FastFlight = 120;

    /// <summary>How many units the path bends to each side, and the number of points in each of its two curves.</summary>
    const float Bend = 8;
    const int BendSteps = 10;

    /// <summary>The lights' target, in rows below the middle reel.</summary>
    const int TargetDepth = 3;

    static readonly Vector3 lightOffset = new(-4, 10.1f, 0);

    /// <summary>The template of a light.</summary>
    public SceneObject m_objSilkLight;

    readonly List<SceneObject> lights = [];
    int m_iFlyComNum;

    void CreateLightPoint()
    {
        foreach (var cell in BoardCells)
            if (Player.m_szResult[cell] == Scatter)
                lights.Add(EffectPool.CreateEffect(m_objSilkLight, Player.IconOf(cell).Position + lightOffset));
        m_effectPanel.SetNextDo(LightPointFly, FlightDelay);
    }

    void LightPointFly()
    {
        PlaySound(SoundClip.kd_trigger_scatter);
        m_iFlyComNum = 0;
        var bottom = Player.IconOf(BagCell + Rows - 1).Position;
        var above = Player.IconOf(BagCell + Rows - 2).Position;
        var target = bottom - (above - bottom) * TargetDepth;
        var topRow = Player.IconOf(WindowCells[0]).Position.Y;
        foreach (var light in lights)
        {
            var speed = light.Position.Y < topRow ? SlowFlight : FastFlight;
            Tween.Path(light, GetFlyWay(light.Position, target)).With(Ease.Linear).AtSpeed(speed * Unit).OnEnd(LightPointFlyEnd);
        }
        m_effectPanel.SetNextDo(PlayGetFree, ChoiceDelay);
    }

    /// <summary>The path of a light: two curves that meet in the middle and bend to opposite sides.</summary>
    internal static Vector3[] GetFlyWay(Vector3 start, Vector3 target)
    {
        var middle = (start + target) / 2;
        var aside = Vector3.UnitX * Unit * (start.X < target.X ? -Bend : Bend);
        return [.. Curve(start, middle, aside), .. Curve(middle, target, -aside), target];

        static IEnumerable<Vector3> Curve(Vector3 from, Vector3 to, Vector3 aside)
        {
            var control = (from + to) / 2 + aside;
            for (var step = 0; step < BendSteps; step++)
            {
                var t = (float)step / BendSteps;
                yield return Vector3.Lerp(Vector3.Lerp(from, control, t), Vector3.Lerp(control, to, t), t);
            }
        }
    }

    void LightPointFlyEnd()
    {
        if (++m_iFlyComNum == ScattersForFreeGames)
            EndLightFlight();
    }

    /// <summary>
    /// Ends the flight. This is also needed when the player has chosen before the lights arrive, because it ends the giant's fright, which
    /// must be over when the free game begins.
    /// </summary>
    void EndLightFlight()
    {
        if (lights.Count == 0)
            return;
        foreach (var light in lights)
        {
            Tween.Stop(light);
            light.Active = false;
        }
        lights.Clear();
        if (!Player.IsBagOpen)
            SlotUi.Post(PlayCharaAnim, nameof(CharacterAnimState.kd_anim_fear_3));
    }
}
