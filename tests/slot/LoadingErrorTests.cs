/*
 * Checks the repeated loading of a resource pack after errors, with a scene whose resource list
 * the test fills and a loader that counts calls of ReLoad.
 */
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using ProjectBase.Common;
using Slot_Base;

namespace Slot.Tests;

public sealed class LoadingErrorTests
{
    sealed class Scene : Slot_Base_GameScene
    {
        /// <summary>
        /// The list of resources hangs on this object, so it must exist before Add is called.
        /// </summary>
        public Scene() => m_sceneInitInfo = new SceneInitInfo();

        public void Add(IAssetLoad load) => m_sceneInitInfo.m_lisResourceDataInfos.Add(new ResourceData { assetLoad = load });
    }

    sealed class Loader : IAssetLoad
    {
        public int Repeats;

        /// <summary>
        /// Does nothing, so that first loads stay out of the count.
        /// </summary>
        public void StartLoad(IAssetLoadMode mode, IAssetLoadEvent listener, int type, SceneObject warehouse, bool async, bool debug) { }

        public void ReLoad(IAssetLoadMode mode, IAssetLoadEvent listener, int type, SceneObject warehouse, bool async, bool debug) => Repeats++;
    }

    [Fact]
    public void APackThatFailsIsLoadedTwiceMore()
    {
        using var slot = new SlotScene(0);
        var o = new SceneObject("Scene") { Active = false };
        var scene = o.Add<Scene>();
        var loader = new Loader();
        scene.Add(loader);
        // Two failures are reported for the same pack, and together they must lead to two calls of
        // ReLoad.
        scene.CallBaclLoadingError("broken", 0);
        scene.CallBaclLoadingError("broken", 4);
        o.DestroyNow();
        Assert.Equal(2, loader.Repeats);
    }
}
