/*
 * Writes single values into the renderer's settings table, under the name of the public method
 * without its "Set". The methods share one private helper that takes the key from its caller, so a
 * method's name is part of its behaviour: renaming one changes the key that it writes. The saved
 * quality level and the listeners are not touched.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace ProjectBase.Common.Global;

/// <summary>Single settings of the renderer, for the games' own listeners.</summary>
public static partial class QualityFactory
{
    /// <summary>
    /// The compiler fills in the caller's name, so SetVSyncCount(1) stores 1 under "VSyncCount".
    /// The first three characters are cut without a check, so a caller's name has to begin with
    /// "Set". The value is stored as an object and keeps the type that the caller passed.
    /// </summary>
    static void Set(object value, [CallerMemberName] string setter = "") => RenderQuality.Settings[setter["Set".Length..]] = value;

    public static void SetRenderPipelineAsset(string name) => Set(name);
    public static void SetPixelLightCount(int count) => Set(count);
    public static void SetMasterTextureLimit(int halvings) => Set(halvings);
    public static void SetMaxQueuedFrames(int count) => Set(count);
    public static void SetAnisotropicFiltering(int mode) => Set(mode);
    public static void SetSoftVegetation(bool on) => Set(on);
    public static void SetStreamingMipmapsActive(bool on) => Set(on);
    public static void SetStreamingMipmapsAddAllCameras(bool on) => Set(on);
    public static void SetStreamingMipmapsMaxFileIORequests(int count) => Set(count);
    public static void SetStreamingMipmapsMaxLevelReduction(int levels) => Set(levels);
    public static void SetStreamingMipmapsMemoryBudget(float megabytes) => Set(megabytes);
    public static void SetAntiAliasing(int samples) => Set(samples);
    public static void SetSoftParticles(bool on) => Set(on);
    public static void SetRealtimeReflectionProbes(bool on) => Set(on);
    public static void SetBillboardsFaceCameraPosition(bool on) => Set(on);
    public static void SetResolutionScalingFixedDPIFactor(float factor) => Set(factor);
    public static void SetShadowmaskMode(int mode) => Set(mode);
    public static void SetShadowQuality(int mode) => Set(mode);
    public static void SetShadowResolution(int mode) => Set(mode);
    public static void SetShadowProjection(int mode) => Set(mode);
    public static void SetShadowDistance(float distance) => Set(distance);
    public static void SetShadowNearPlaneOffset(float offset) => Set(offset);
    public static void SetShadowCascades(int count) => Set(count);
    public static void SetShadowCascade2Split(float split) => Set(split);
    /// <summary>
    /// Three borders divide the shadow distance among four cascades, where two cascades need a
    /// single number.
    /// </summary>
    public static void SetShadowCascade4Split(Vector3 splits) => Set(splits);
    public static void SetSkinWeights(int bones) => Set(bones);
    public static void SetVSyncCount(int count) => Set(count);
    /// <summary>
    /// Cast so that the table holds a float: a boxed int can't be unboxed as a float.
    /// </summary>
    public static void SetLODBias(int bias) => Set((float)bias);
    public static void SetMaximumLODLevel(int level) => Set(level);
    public static void SetParticleRaycastBudget(int count) => Set(count);
    public static void SetAsyncUploadTimeSlice(int milliseconds) => Set(milliseconds);
    public static void SetAsyncUploadBufferSize(int megabytes) => Set(megabytes);
    public static void SetAsyncUploadPersistentBuffer(bool on) => Set(on);
}
