using System.Numerics;

namespace Engine;

/// <summary>How solids are seen and lit in one picture. Eye space has x right, y up and z towards the viewer.</summary>
public struct Stage
{
    /// <summary>From the world to eye space, and from there to -1..1 across the viewport.</summary>
    public Matrix4x4 Eye, Lens;

    /// <summary>The viewport's size in pixels.</summary>
    public Vector2 Pixels;

    /// <summary>Towards the light, in eye space.</summary>
    public Vector3 ToLight;
    public Color Light;

    /// <summary>What lights the shaded side from above, from around and from below.</summary>
    public Color Sky, Equator, Ground;

    public bool HasShadowMap;

    /// <summary>From the world to -1..1 across the shadow map, and how wide that is in the world.</summary>
    public Matrix4x4 ShadowView;
    public float ShadowWidth;

    /// <summary>Samples for each pixel; 1 leaves edges as they are.</summary>
    public int Samples;

    /// <summary>Game time, for what moves by itself.</summary>
    public float Time;
}
