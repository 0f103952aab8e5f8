/// <summary>Restarts the object's tweens of one kind each time it is shown.</summary>
public abstract class TweenReActive(TweenKind kind) : Script
{
    TweenPlayer[] tweens;

    protected override void OnCreate() => tweens = [.. Object.Components.OfType<TweenPlayer>().Where(tween => tween.Kind == kind)];

    protected override void OnShow()
    {
        foreach (var tween in tweens)
        {
            tween.Restart();
            tween.Enabled = true;
        }
    }

    protected override void OnHide()
    {
        foreach (var tween in tweens)
            tween.Enabled = false;
    }
}

public sealed class AlphaTweenReActive() : TweenReActive(TweenKind.Alpha);

public sealed class PositionTweenReActive() : TweenReActive(TweenKind.Position);

public sealed class ScaleTweenReActive() : TweenReActive(TweenKind.Scale);
