using System.IO.Compression;
using MobrixBase.AssetLoad;

/// <summary>Extracts a zip on a worker thread and reports the progress once a frame.</summary>
public class ZipFileHelper : Script, IDisposable
{
    const int Idle = 0, Running = 1, Done = 2, Failed = 3;

    /// <summary>
    /// Called once a frame with the bytes done and the total of the current entry, and the status: 1 running, 2 done, 3 failed. The
    /// last call has status 2 or 3.
    /// </summary>
    public Action<long, long, int> onExtractProgress;

    readonly Lock m_lock = new();
    readonly CancellationTokenSource stop = new();
    ZipArchive m_pZipFile;
    long m_iPackedBytes;
    Thread m_pExtractThread;
    long m_iTotalBytes, m_iCurrentBytes;
    int m_iStatus;
    string m_sErrorReason;

    /// <summary>Opens a zip file. Throws when the file is not a readable zip.</summary>
    public static ZipFileHelper create(string path)
    {
        var helper = new SceneObject("ZipFileHelper") { Stays = true }.Add<ZipFileHelper>();
        try
        {
            helper.init(path);
            return helper;
        }
        catch
        {
            helper.Dispose();
            throw;
        }
    }

    /// <summary>Extracts the zip, reporting the current entry's progress once a frame. Returns the error, or null.</summary>
    public static async Task<string> Unpack(string path, string destPath, Action<float> progress)
    {
        try
        {
            using var worker = create(path);
            (long Done, long Total, int Status) state = default;
            worker.onExtractProgress = (done, total, status) => state = (done, total, status);
            worker.extract(destPath);
            while (state.Status == Running)
            {
                progress((float)state.Done / state.Total);
                await Task.Yield();
            }
            return worker.ErrorReason;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    public void init(string path)
    {
        m_iPackedBytes = new FileInfo(path).Length;
        m_pZipFile = ZipFile.OpenRead(path);
        m_iStatus = Idle;
    }

    public void extract(string destPath)
    {
        m_pExtractThread = new Thread(() => _extractImp(destPath)) { IsBackground = true, Name = nameof(ZipFileHelper) };
        m_iStatus = Running;
        m_pExtractThread.Start();
        Run(_checkExtraStatus());
    }

    /// <summary>Why the extraction failed; null when it did not fail.</summary>
    public string ErrorReason
    {
        get
        {
            lock (m_lock)
                return m_sErrorReason;
        }
    }

    /// <summary>Stops the extraction if it is still running. Files that are already unpacked stay.</summary>
    public void Dispose()
    {
        StopAll();
        Release();
        Object.Destroy();
        GC.SuppressFinalize(this);
    }

    protected override void OnDestroy() => Release();

    void Release()
    {
        stop.Cancel();
        m_pExtractThread?.Join();
        m_pZipFile?.Dispose();
    }

    IEnumerator<Wait> _checkExtraStatus()
    {
        while (true)
        {
            long done, total;
            int status;
            lock (m_lock)
            {
                done = m_iCurrentBytes;
                total = m_iTotalBytes;
                status = m_iStatus;
            }
            onExtractProgress?.Invoke(done, Math.Max(1, total), status);
            if (status != Running)
                yield break;
            yield return Wait.Frame;
        }
    }

    void _extractImp(string destPath)
    {
        try
        {
            ZipFiles.Extract(m_pZipFile, m_iPackedBytes, destPath, SetProgress, stop.Token);
            lock (m_lock)
                m_iStatus = Done;
        }
        catch (Exception e)
        {
            lock (m_lock)
            {
                m_iStatus = Failed;
                m_sErrorReason = e.Message;
            }
        }
    }

    void SetProgress(long done, long total)
    {
        lock (m_lock)
        {
            m_iCurrentBytes = done;
            m_iTotalBytes = total;
        }
    }
}
