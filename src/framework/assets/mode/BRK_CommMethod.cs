/// <summary>The packaged files, and whether bundles are taken from there.</summary>
public class BRK_CommMethod : Script
{
    public static string BrkAssets_RootPath() => App.PackagedFolder;

    public static string BrkAssets_FilePathCombine(string strAbsoluteFilePath) => Path.Combine(App.PackagedFolder, strAbsoluteFilePath);

    /// <summary>False: bundles are downloaded, so that they can change without a new program.</summary>
    public static bool IsUseStreamingAsset() => false;
}
