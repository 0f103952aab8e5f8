namespace GameLogic.Corvessa;

/// <summary>Finds where points of the island appear on the canvases that lie over it.</summary>
static class BuildView
{
    /// <summary>The point of a panel's layer that covers this point of the island.</summary>
    public static bool ToPanel(Vector3 world, Component panel, out Vector3 local) =>
        Project(world, VZ_GameController.GetInstance().GetUICamera(), panel.Object.Parent, out local);

    /// <summary>The point of the world-space canvas that covers this point of the island.</summary>
    public static bool ToWorldCanvas(Vector3 world, out Vector3 local)
    {
        var controller = VZ_GameController.GetInstance();
        return Project(world, controller.GetBuildCamera(), controller.GetWorldSpaceCanvas().Object, out local);
    }

    /// <summary>How much taller than 1280 the screen is when it counts as 720 wide. Never below 0.</summary>
    public static int ExtraHeight => Math.Max(0, Screen.Height * 720 / Screen.Width - 1280);

    static bool Project(Vector3 world, Camera seenBy, SceneObject rectangle, out Vector3 local)
    {
        var pixel = VZ_GameController.GetInstance().GetBuildCamera().ToScreen(world);
        var isSeen = seenBy.ToLocal(rectangle, new Vector2(pixel.X, pixel.Y), out var point);
        local = new Vector3(point, 0);
        return isSeen;
    }
}
