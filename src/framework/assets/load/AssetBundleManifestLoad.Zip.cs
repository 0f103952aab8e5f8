using System.Text;

namespace MobrixBase.AssetLoad;

/// <summary>A zip pack brings many bundles at once. Each folder takes it once; after that, changed bundles come one by one.</summary>
public partial class AssetBundleManifestLoad
{
    /// <summary>The pack in the local folder, until it is unpacked.</summary>
    string Pack => Path.GetFileName(m_assetLoadMode.GetAssetBundleZipFile());

    /// <summary>Tells by being there that the pack was installed.</summary>
    string Marker => Pack + ".bak";

    string PackagedPack => Path.Combine(App.PackagedFolder, m_assetLoadMode.GetAssetBundleZipFile());

    /// <summary>With servers at hand nothing here is an error: without a pack all bundles come one by one.</summary>
    async Task StartRequestZipFile()
    {
        if (AssetUtil.Exists(m_strAssetBundlePath, Marker))
            return;
        var zip = m_assetLoadMode.GetAssetBundleZipFile();
        var isThere = (File.Exists(PackagedPack) && await CopyZipFileAsync())
            || await Request(way => Fetch(UrlOfFile(way, zip), way.Proxy, Pack, new Stage(0), Anything));
        if (isThere && await ExtractZipFile() && await NoteExtracted())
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

    /// <summary>Without its mark the pack stays, and the next load tries again.</summary>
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
        var (from, to) = (PackagedPack, m_strAssetBundlePath + Pack);
        _log(from);
        try
        {
            using var pack = File.OpenRead(from);
            var copy = Task.Run(() => SafeFile.Write(to, pack.CopyTo));
            while (!copy.IsCompleted)
            {
                Report(1, 0, 1, (float)pack.Position / Math.Max(1, pack.Length));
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
        Report(1, 0, 1, 1);
        return true;
    }

    async Task<bool> ExtractZipFile()
    {
        var stop = m_stop.Token;
        var problem = await ZipFileHelper.Unpack(m_strAssetBundlePath + Pack, m_strAssetBundlePath, part =>
        {
            stop.ThrowIfCancellationRequested();
            Report(2, 0, 1, part);
        });
        stop.ThrowIfCancellationRequested();
        if (problem != null)
            Log.Error($"{Pack},{problem}");
        return problem == null;
    }

    /// <summary>Notes which versions the pack brought, so that only newer ones are fetched next.</summary>
    async Task<bool> NoteExtracted()
    {
        if (ReadManifest(m_strAssetBundlePath + m_assetLoadMode.GetAssetBundleName(), out var manifest) is { } problem)
        {
            Log.Error($"{Pack},{problem}");
            return false;
        }
        var hashes = AssetFileHash.OpenAssetBundleData(m_strAssetBundlePath, m_assetLoadMode.GetAssetFileHashName());
        var names = m_assetLoadMode.GetAssetName().FindAll(name => AssetUtil.Exists(m_strAssetBundlePath, name) && AssetUtil.Exists(m_strAssetBundlePath, name + ".manifest")).ToArray();
        var found = m_assetLoadMode.GetAssetBundleMD5File() != "" ? await HashFiles(names) : Array.ConvertAll(names, manifest.GetHash);
        for (var i = 0; i < names.Length; i++)
            hashes.SetAssetBundleData(names[i], found[i]);
        hashes.SaveAssetBundleData();
        return true;
    }
}
