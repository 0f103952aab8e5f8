namespace GameLogic.Corvessa;

/// <summary>One look of a building. It is shown and hidden by scaling its parent, which all looks of the building share.</summary>
public sealed class VZ_Build : Script
{
    Vector3 localScale;
    SortingOrder[] sortingGroups;
    Action callBack;

    SceneObject Group => Object.Parent;

    public void SetSortingLayer(int sortingOrder)
    {
        sortingGroups ??= [.. Object.Children.Prepend(Object).Select(o => o.GetOrAdd<SortingOrder>())];
        for (var i = 0; i < sortingGroups.Length; i++)
            sortingGroups[i].Order = sortingOrder - i;
    }

    /// <summary>
    /// Stores the usual scale. Must be called while nothing moves: a scale from the middle of a tween would stay for good.
    /// </summary>
    public void RememberScale() => localScale = Group.LocalScale;

    /// <summary>Ends a change that is under way, and shows or hides the look at its full size.</summary>
    public void Settle(bool isShown)
    {
        Cancel(DelayDisappear);
        Tween.Stop(Group);
        Group.LocalScale = localScale;
        Object.Active = isShown;
    }

    public void Appear(float time, float delay)
    {
        Tween.Stop(Group);
        Group.LocalScale = Vector3.Zero;
        Object.Active = true;
        Tween.Scale(Group, localScale, time).With(Ease.OutBack).After(delay);
    }

    public void Disappear(float time, float delay)
    {
        Tween.Stop(Group);
        Tween.Scale(Group, Vector3.Zero, time).With(Ease.Linear).After(delay);
    }

    public void SetCallBack(Action call, float time)
    {
        callBack = call;
        Cancel(DelayDisappear);
        Later(time, DelayDisappear);
    }

    public void DelayDisappear()
    {
        Settle(false);
        callBack?.Invoke();
    }
}
