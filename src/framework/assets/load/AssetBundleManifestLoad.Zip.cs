using System.Text;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Installs a zip pack with many bundles. Each local folder gets it only once; later changes are downloaded bundle by bundle.
/// </summary>
public partial class AssetBundleManifestLoad
{
    /// <summary>The name of the pack's file in the local folder. The file is deleted once it is unpacked.</summary>
    string Pack => Path.GetFileName(m_assetLoadMode.GetAssetBundleZipFile());

    /// <summary>The name of the file that marks the pack as installed.</summary>
    string Marker => Pack + ".bak";

    string PackagedPack => Path.Combine(App.PackagedFolder, m_assetLoadMode.GetAssetBundleZipFile());

    /// <summary>A failure here is not fatal: without the pack, the bundles are downloaded one by one.</summary>
    async Task StartRequestZipFile()
    {
        if (AssetUtil.Exists(m_strAssetBundlePath, Marker))
            return;
        var zip = m_assetLoadMode.GetAssetBundleZipFile();
        var isThere = (File.Exists(PackagedPack) && await CopyZipFileAsync())
            || await Request(route => Fetch(UrlOfFile(route, zip), route.Proxy, Pack, new ProgressStep(FetchingListOrZip), AcceptAny));
        if (isThere && await ExtractZipFile() && await RecordExtractedHashes())
            MarkInstalled();
    }

    /// <summary>Without servers the pack must be packaged, unless it was installed before.</summary>
    async Task LoadZipFile()
    {
        if (AssetUtil.Exists(m_strAssetBundlePath, Marker))
            return;
        var zip = m_assetLoadMode.GetAssetBundleZipFile();
        if (m_assetLoadMode.GetAssetBundlePath() != "streamingAssetsPath")
            throw new LoadFailure($"{zip},Load Error");
        if (!await CopyZipFileAsync())
            throw new LoadFailure(m_strWebRequestError);
        if (!await ExtractZipFile() || !MarkInstalled())
            throw new LoadFailure($"{zip},Extract Error");
    }

    /// <summary>If the marker cannot be written, the pack stays and the next load tries again.</summary>
    bool MarkInstalled()
    {
        try
        {
            AssetUtil.SaveAssetBundle(Encoding.UTF8.GetBytes(Pack), m_strAssetBundlePath, Marker);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{Pack},{e.Message}");
            return false;
        }
        AssetUtil.Delete(m_strAssetBundlePath, Pack);
        return true;
    }

    async Task<bool> CopyZipFileAsync()
    {
        var from = PackagedPack;
        var to = m_strAssetBundlePath + Pack;
        _log(from);
        try
        {
            using var pack = File.OpenRead(from);
            var copy = Task.Run(() => SafeFile.Write(to, pack.CopyTo));
            while (!copy.IsCompleted)
            {
                Report(CopyingZip, 0, 1, (float)pack.Position / Math.Max(1, pack.Length));
                await NextFrame();
            }
            await copy;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            m_strWebRequestError = $"{from},{e.Message}";
            Log.Error(m_strWebRequestError);
            return false;
        }
        Report(CopyingZip, 0, 1, 1);
        return true;
    }

    async Task<bool> ExtractZipFile()
    {
        var stop = m_stop.Token;
        var problem = await ZipFileHelper.Unpack(m_strAssetBundlePath + Pack, m_strAssetBundlePath, part =>
        {
            stop.ThrowIfCancellationRequested();
            Report(ExtractingZip, 0, 1, part);
        });
        stop.ThrowIfCancellationRequested();
        if (problem != null)
            Log.Error($"{Pack},{problem}");
        return problem == null;
    }

    bool IsExtracted(string bundle) =>
        AssetUtil.Exists(m_strAssetBundlePath, bundle) && AssetUtil.Exists(m_strAssetBundlePath, bundle + ".manifest");

    /// <summary>Notes which versions the pack brought, so that only newer ones are fetched next.</summary>
    async Task<bool> RecordExtractedHashes()
    {
        if (ReadManifest(m_strAssetBundlePath + m_assetLoadMode.GetAssetBundleName(), out var manifest) is { } problem)
        {
            Log.Error($"{Pack},{problem}");
            return false;
        }
        var hashes = AssetFileHash.OpenAssetBundleData(m_strAssetBundlePath, m_assetLoadMode.GetAssetFileHashName());
        var names = m_assetLoadMode.GetAssetName().Where(IsExtracted).ToArray();
        var found = m_assetLoadMode.GetAssetBundleMD5File() != "" ? await HashFiles(names) : Array.ConvertAll(names, manifest.GetHash);
        for (var i = 0; i < names.Length; i++)
            hashes.SetAssetBundleData(names[i], found[i]);
        hashes.SaveAssetBundleData();
        return true;
    }
}
