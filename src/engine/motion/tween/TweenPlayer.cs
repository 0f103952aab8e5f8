using System.Numerics;

namespace Engine;

public enum TweenKind { Position, Scale, Turn, Alpha }

/// <summary>
/// A movement that a layout sets up: <c>&lt;Tween kind="scale" from="1" to="2" duration="0.4" curve="OutBack" finished="Done" /&gt;</c>.
/// It runs as soon as it is shown, stands still while hidden or switched off, and then goes on.
/// </summary>
public sealed class TweenPlayer : Component, IPlayer
{
    Channel channel;
    Component target;
    float time;
    int startedIn;
    bool isOver;

    public TweenKind Kind { get; set; }

    /// <summary>A local position, a scale, degrees about z, or an opacity; the last two need only one number.</summary>
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    public float Duration { get; set; } = 1;
    public float Delay { get; set; }

    /// <summary>Linear by default.</summary>
    public Curve Curve { get; set; }

    public Wrap Wrap { get; set; }

    /// <summary>Raised at the end, with this component as the argument.</summary>
    public Handlers<TweenPlayer> Finished { get; set; } = new();

    /// <summary>Goes back to the beginning at once and runs again from there.</summary>
    public void Restart()
    {
        time = 0;
        isOver = false;
        startedIn = Time.Frame;
        Show(0);
    }

    int IPlayer.RosterIndex { get; set; } = -1;

    protected override void OnShow()
    {
        if (time == 0)
            Restart();
        Players.Add(this);
    }

    protected override void OnHide() => Players.Remove(this);

    void IPlayer.Play(float seconds)
    {
        if (isOver || startedIn == Time.Frame)
            return;
        time += seconds;
        var part = time >= Delay ? 1f : 0;
        if (Duration > 0)
            part = (time - Delay + (float)Tween.Tolerance) / Duration;
        if (part < 0)
            return;
        isOver = part >= 1 && Wrap is Wrap.Once or Wrap.Hold;
        Show(Wrap switch
        {
            Wrap.Loop => part % 1,
            Wrap.PingPong => 1 - Math.Abs(part % 2 - 1),
            _ => Math.Min(1, part),
        });
        if (isOver)
            Finished.Raise(this);
    }

    void Show(float part)
    {
        if (channel == null)
            Find();
        var value = Vector3.Lerp(From, To, Curve?.At(part) ?? part);
        channel.Write(target == null ? Object : target, new Vector4(Kind == TweenKind.Turn ? new Vector3(value.Z) : value, 0));
    }

    void Find()
    {
        if (Kind == TweenKind.Alpha)
            target = Posing.Target(Object, TrackKind.Alpha);
        channel = Kind switch
        {
            TweenKind.Position => Channel.LocalPosition,
            TweenKind.Scale => Channel.Scale,
            TweenKind.Turn => Channel.Turn,
            _ => target is CanvasGroup ? Channel.GroupAlpha : Channel.Alpha,
        };
    }
}
