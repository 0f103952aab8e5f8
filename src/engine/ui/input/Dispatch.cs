namespace Engine;

/// <summary>Brings events to the components of an object.</summary>
static class Dispatch
{
    /// <summary>The object, or the nearest one above it, on which something handles that event.</summary>
    public static SceneObject FindHandler(SceneObject from, UiEvent kind)
    {
        for (var at = from; at != null; at = at.Parent)
            foreach (var handler in at.ComponentList)
                if (handler.Visible && handler is IUiHandler h && h.Handles(kind))
                    return at;
        return null;
    }

    public static bool IsIn(SceneObject o, SceneObject tree)
    {
        for (var at = o; at != null; at = at.Parent)
            if (ReferenceEquals(at, tree))
                return true;
        return false;
    }

    /// <summary>A handler may hide or destroy the object; the remaining handlers are then skipped.</summary>
    public static void Send(SceneObject to, UiEvent kind, UiEventData data)
    {
        if (to == null)
            return;
        var components = to.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Visible || components[i] is not IUiHandler handler || !handler.Handles(kind))
                continue;
            try { handler.OnEvent(kind, data); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
