using System.Numerics;

/// <summary>Sets up the UI of a scene.</summary>
public static class UIRootTools
{
    /// <summary>
    /// Sets the design size. On a screen with another aspect ratio the canvas is larger in one direction, never smaller.
    /// </summary>
    public static void SetCanvasScaler(SceneObject go, float width, float hight)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
        {
            canvas.Reference = new Vector2(width, hight);
            canvas.Expand = true;
        }
    }

    /// <summary>For scenes that turn the screen for a while. The size of a canvas unit stays the same.</summary>
    public static void LetCanvasesTurn(SceneObject go)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
            canvas.Turns = true;
    }

    /// <summary>Switches the canvases between world space and screen space.</summary>
    public static void SetCanvasRenderMode(SceneObject go, bool inWorld)
    {
        foreach (var canvas in go.GetAllBelow<Canvas>())
            canvas.InWorld = inWorld;
    }

    /// <summary>Sets the layer of the whole tree, hidden objects included.</summary>
    public static void SetLayer(SceneObject go, int layer)
    {
        go.Layer = layer;
        foreach (var child in go.Children)
            SetLayer(child, layer);
    }
}
