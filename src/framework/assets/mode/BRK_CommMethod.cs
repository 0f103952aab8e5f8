/// <summary>Gives access to the packaged files, and decides whether bundles are loaded from them.</summary>
public class BRK_CommMethod : Script
{
    public static string BrkAssets_RootPath() => App.PackagedFolder;

    public static string BrkAssets_FilePathCombine(string strAbsoluteFilePath) => Path.Combine(App.PackagedFolder, strAbsoluteFilePath);

    /// <summary>Always false: bundles are downloaded, so that they can change without a new version of the program.</summary>
    public static bool IsUseStreamingAsset() => false;
}
