using MobrixBase.AssetLoad;

namespace Billiards.Tests;

/// <summary>The templates and cameras that a table's view needs, without pictures.</summary>
static class BareTable
{
    /// <param name="table">The templates of the table and what lies round it.</param>
    public static void LoadTemplates<TAim>(string aimMarkers, IEnumerable<string> balls, params string[] table)
        where TAim : AimMarkers, new()
    {
        foreach (var name in table.Concat(["eff_glow", "Spr_Stick", "MoveHand"]))
            Load(name);
        foreach (var ball in balls)
            Load(ball).Add<RollingBall>();
        Load("8ball_yingzi").Add<Image>();
        var aim = Load(aimMarkers).Add<TAim>();
        aim.m_goLineToAimBall = aim.m_goAimBallCircle = aim.m_goAimBallCircleError = new SceneObject("contact", aim.Object);
        aim.m_goWhiteBallReflectLine = aim.m_goHitBallCircle = aim.m_goHitBallDirLine = new SceneObject("departure", aim.Object);
    }

    public static T AddCameras<T>(SceneObject scene) where T : TableCamera, new()
    {
        var cameras = scene.Add<T>();
        var above = new SceneObject("2D") { LocalPosition = new(0, 3, 0), LocalAngles = new(90, 0, 0) }.Add<Camera>();
        above.Orthographic = true;
        above.HalfHeight = 0.85f;
        above.LayerMask = 1;
        cameras.m_goCamera2D = above.Object;
        cameras.m_goCamera3D = new SceneObject("3D").Add<Camera>().Object;
        return cameras;
    }

    static SceneObject Load(string name)
    {
        var template = new SceneObject(name) { Active = false };
        AssetUtil.SetAsset(BLD_Define.SceneAssets, name, template);
        return template;
    }
}
