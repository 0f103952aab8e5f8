using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;

namespace Framework.Tests.Assets;

/// <summary>Runs one load to its end and records its callbacks.</summary>
sealed class LoadRun : IAssetLoadEvent
{
    public const int Type = 2;

    public readonly AssetBundleManifestLoad Loader = new SceneObject("warehouse").Add<AssetBundleManifestLoad>();
    public readonly List<(int Stage, int At, int Of, float Progress)> Reports = [];

    /// <summary>How each load ended: an error text, or this.</summary>
    public const string Final = "final";
    public readonly List<string> Ends = [];

    public Action<int> OnReport { get; set; } = _ => { };

    public int FrameCount { get; private set; }

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress)
    {
        Reports.Add((iType, iCurrentNum, iTotalNum, fProgress));
        OnReport(iType);
    }

    public void LoadAssetError(string error) => Ends.Add(error);
    public void LoadAssetFinal() => Ends.Add(Final);

    public LoadRun Load(IAssetLoadMode mode, bool async = false)
    {
        Loader.StartLoad(mode, this, Type, Loader.Object, async, false);
        return Run();
    }

    public LoadRun Run()
    {
        var ends = Ends.Count;
        FrameCount += Frames.Until(() => Ends.Count > ends, () => $"no end after {Reports.LastOrDefault()}");
        return this;
    }
}
