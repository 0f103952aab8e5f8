using System.Numerics;

namespace Engine;

/// <summary>The camera and the lights of a 3D pass. Eye space has x right, y up and z towards the viewer.</summary>
public struct Stage
{
    /// <summary>The view and the projection matrix.</summary>
    public Matrix4x4 Eye, Lens;

    /// <summary>The viewport's size in pixels.</summary>
    public Vector2 Pixels;

    /// <summary>Towards the light, in eye space.</summary>
    public Vector3 ToLight;
    public Color Light;

    /// <summary>The ambient light from above, from the sides and from below.</summary>
    public Color Sky, Equator, Ground;

    public bool HasShadowMap;

    /// <summary>The transform from the world to -1..1 across the shadow map, and the map's width in the world.</summary>
    public Matrix4x4 ShadowView;
    public float ShadowWidth;

    /// <summary>Multisampling (MSAA) samples a pixel; 1 is none.</summary>
    public int Samples;

    /// <summary>Game time, for animated shaders.</summary>
    public float Time;
}
