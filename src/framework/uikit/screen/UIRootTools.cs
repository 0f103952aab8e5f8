using System.Numerics;

/// <summary>Sets up the UI of a scene.</summary>
public static class UIRootTools
{
    /// <summary>The screen for which the layouts are drawn. Another shape of screen shows more of it at two sides, never less.</summary>
    public static void SetCanvasScaler(SceneObject go, float width, float hight)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
            (canvas.Reference, canvas.Expand) = (new Vector2(width, hight), true);
    }

    /// <summary>For a scene that turns the screen for a while: its units keep their size.</summary>
    public static void LetCanvasesTurn(SceneObject go)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
            canvas.Turns = true;
    }

    /// <summary>Lets the canvases stand in the world with a place of their own, or lie on the screen.</summary>
    public static void SetCanvasRenderMode(SceneObject go, bool inWorld)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
            canvas.InWorld = inWorld;
    }

    /// <summary>Hidden objects too.</summary>
    public static void SetLayer(SceneObject go, int layer)
    {
        go.Layer = layer;
        foreach (var child in go.Children)
            SetLayer(child, layer);
    }
}
