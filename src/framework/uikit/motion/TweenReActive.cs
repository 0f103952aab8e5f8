/// <summary>Runs the movements of one kind on its object from their start at each showing.</summary>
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
