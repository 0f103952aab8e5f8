/*
 * Builds the Stage for a camera: its matrices, light and shadow settings. Ambient lights and suns
 * enter the shared Shown list as they show and leave it as they hide; StageOf searches it from the
 * end, so the one shown last wins. Without a match, or for a canvas, default ambient colours and
 * white light from the top left apply.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds the lights that count for a camera.</summary>
static class Lighting
{
    static readonly Vector3 fromTopLeft = Vector3.Normalize(new Vector3(-0.5f, 0.65f, 0.6f));
    /// <summary>
    /// Its own inverse: Eye ends with it and Lens begins with it, so it cancels out in their
    /// product.
    /// </summary>
    static readonly Matrix4x4 flipZ = Matrix4x4.CreateScale(1, 1, -1);

    public static readonly List<Component> Shown = [];

    /// <param name="lightsOfWorld">False for figures on a canvas, which are lit like the pictures around them.</param>
    public static Stage StageOf(Camera camera, in Matrix4x4 lens, bool lightsOfWorld)
    {
        var ambient = lightsOfWorld && Last<AmbientLight>(camera) is { } own ? own : AmbientLight.Default;
        var viewport = camera.ViewportPixels;
        var stage = new Stage
        {
            Eye = camera.ViewMatrix * flipZ,
            Lens = flipZ * lens,
            Pixels = new Vector2(viewport.Z, viewport.W),
            ToLight = fromTopLeft,
            Light = Color.White,
            Sky = ambient.Sky,
            Equator = ambient.Equator,
            Ground = ambient.Ground,
            Samples = camera.Samples > 0 ? camera.Samples : RenderQuality.Samples,
            Time = Time.Now,
        };
        if (lightsOfWorld && Last<Sunlight>(camera) is { } sun)
            ApplySun(sun, ref stage);
        return stage;
    }

    static void ApplySun(Sunlight sun, ref Stage stage)
    {
        // Needs Eye set already, since it turns the direction into the view space that fromTopLeft
        // is given in.
        stage.ToLight = Vector3.TransformNormal(-sun.Object.Forward, stage.Eye);
        stage.Light = sun.Color * new Color(sun.Intensity, sun.Intensity, sun.Intensity);
        stage.HasShadowMap = sun.ShadowRange > 0 && RenderQuality.HasShadowMap;
        // ShadowView divides by ShadowRange, so a range of 0 must leave here.
        if (!stage.HasShadowMap)
            return;
        stage.ShadowView = sun.ShadowView;
        stage.ShadowWidth = 2 * sun.ShadowRange;
    }

    static T Last<T>(Camera camera) where T : Component
    {
        for (var i = Shown.Count - 1; i >= 0; i--)
            if (Shown[i] is T light && camera.Draws(light.Object))
                return light;
        return null;
    }
}
