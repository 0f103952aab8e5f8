using System.Numerics;

namespace Showcase;

public enum RoadState { Good, Waiting, Broken }

/// <summary>The way between the player and a server: its colour tells its state, sparks on it are messages.</summary>
public sealed class Road : Script
{
    const float Half = 140, Seconds = 0.4f;

    public Image Way, Out, Back, Break;
    public List<Sprite> States;

    public void Show(RoadState state)
    {
        Way.Sprite = States[(int)state];
        Break.Object.Active = state == RoadState.Broken;
    }

    public void Ask() => Fly(Out.Object, Half, 0);

    /// <summary>Shows an answer. It starts later, because most answers arrive before the spark of their question.</summary>
    public void Answer() => Fly(Back.Object, -Half, Seconds);

    static void Fly(SceneObject spark, float to, float delay)
    {
        Tween.Stop(spark);
        spark.Active = false;
        spark.AnchoredPosition = new Vector2(-to, 0);
        Tween.AnchoredPosition(spark, new Vector2(to, 0), Seconds).With(Ease.InOutQuad).After(delay)
            .OnEach(() => spark.Active = true).OnEnd(() => spark.Active = false);
    }
}
