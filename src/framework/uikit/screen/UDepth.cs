/// <summary>At start, raises the sorting orders in this tree above that of its canvas.</summary>
public sealed class UDepth : Script
{
    protected override void OnStart()
    {
        var canvas = Object.GetAbove<Canvas>();
        if (canvas == null)
            return;
        var sortingOrder = canvas.Order;
        foreach (var ordered in Object.GetAllBelow<IOrdered>())
            if (ordered.Order < sortingOrder)
                ordered.Order += sortingOrder;
    }
}
