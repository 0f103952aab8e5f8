/*
 * Walks the tree depth first and flattens it into the item lists of layers, which HitTest reads
 * from back to front. Collect reads an object's components, adds its graphics, then reaches each
 * child through CollectBelow and CollectChildren. Layer and alpha go down as arguments, so what a
 * canvas or group changes holds for its own subtree only. Looks and masks become opening and
 * closing items, which must stay nested in pairs.
 */
namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The lists themselves, which can be iterated each frame without allocating an enumerator.</summary>
    internal List<SceneObject> ChildList => children;
    internal List<Component> ComponentList => components;

    /// <summary>
    /// Adds what is drawn on this object and below to its layer, in tree order. Canvases and sorting orders begin layers
    /// of their own; so does each graphic outside of all canvases, where <paramref name="layer"/> is null.
    /// </summary>
    internal void Collect(Layers layers, Layer layer, float alpha)
    {
        if (!ActiveInTree)
            return;
        Mask mask = null;
        Graphic graphic = null;
        Control look = null;
        var several = false;
        foreach (var component in components)
        {
            if (!component.Visible)
                continue;
            switch (component)
            {
                case Canvas canvas:
                    // A canvas inside another keeps the outer one as the layer's canvas, unless it
                    // is in the world; either way its own order counts.
                    layer = layers.Begin(this, canvas.InWorld || layer?.Canvas is null ? canvas : layer.Canvas, canvas.Order);
                    break;
                case SortingOrder order:
                    layer = layers.Begin(this, layer?.Canvas, order.Order);
                    break;
                case CanvasGroup group:
                    alpha *= group.Alpha;
                    break;
                case Mask m:
                    mask = m;
                    break;
                case Control control when layers.SkipsTransparent && control.HasLook(out _, out _):
                    look = control;
                    break;
                case Graphic g:
                    several = graphic is not null;
                    graphic ??= g;
                    break;
            }
        }
        // Hit testing gathers with SkipsTransparent off, so a graphic faded to zero stays in its
        // lists.
        if (alpha <= 0 && layers.SkipsTransparent)
            return;
        var own = layer;
        // Only this object uses the new layer: its children still get null.
        if (graphic is not null)
            own ??= layers.Begin(this, null, 0);
        if (look is not null && own is not null)
            own.Items.Add(new DrawItem { Kind = ItemKind.OpenLook, Object = this, Look = look });
        // A mask that hides its shape keeps the graphic out of the items here; CollectBelow still
        // passes it on as the shape.
        if (graphic is not null && mask is not { ByShape: true, ShowsShape: false })
            AddGraphics(own, graphic, several, alpha);
        if (children.Count > 0)
            CollectBelow(layers, layer, alpha, mask, graphic);
        if (look is not null && own is not null)
            own.Items.Add(new DrawItem { Kind = ItemKind.CloseLook, Object = this, Look = look });
    }

    void CollectBelow(Layers layers, Layer layer, float alpha, Mask mask, Graphic graphic)
    {
        // With no layer the graphics below begin their own, so a pair of mask items in one list
        // could not enclose them.
        if (mask is null || layer is null)
        {
            CollectChildren(layers, layer, alpha);
            return;
        }
        var shape = mask.ByShape ? graphic : null;
        layer.Items.Add(new DrawItem { Kind = ItemKind.OpenMask, Object = this, Graphic = shape });
        CollectChildren(layers, layer, alpha);
        layer.Items.Add(new DrawItem { Kind = ItemKind.CloseMask, Object = this, Graphic = shape });
    }

    void CollectChildren(Layers layers, Layer layer, float alpha)
    {
        foreach (var child in children)
            child.Collect(layers, layer, alpha);
    }

    void AddGraphics(Layer layer, Graphic first, bool several, float alpha)
    {
        layer.Items.Add(new DrawItem { Object = this, Graphic = first, Alpha = alpha });
        if (!several)
            return;
        // Here first is the earliest visible graphic, so the items keep the order of the
        // components.
        foreach (var component in components)
            if (component is Graphic { Visible: true } graphic && !ReferenceEquals(graphic, first))
                layer.Items.Add(new DrawItem { Object = this, Graphic = graphic, Alpha = alpha });
    }
}
