/// <summary>A listener that waits for the download of a picture file.</summary>
public interface IUIRawImageDownLoadInterface
{
    /// <param name="result">0 when the file is at the path; any other value means failure, and the error gives the reason.</param>
    void CallBackRawImageDownLoad(int result, string path, string error);
}

/// <summary>A picture file that is to be downloaded, with its listeners.</summary>
public sealed class DownLoadInfo
{
    public string fileName = "";
    public string url = "";
    public List<IUIRawImageDownLoadInterface> lisDownLoadInterface = [];
}
