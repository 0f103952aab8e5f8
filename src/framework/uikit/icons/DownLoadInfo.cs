/// <summary>Waits for a picture file.</summary>
public interface IUIRawImageDownLoadInterface
{
    /// <param name="result">0: the file is at the path. Else there is none, and the error says why.</param>
    void CallBackRawImageDownLoad(int result, string path, string error);
}

/// <summary>A picture file to come, and who waits for it.</summary>
public sealed class DownLoadInfo
{
    public string fileName = "";
    public string url = "";
    public List<IUIRawImageDownLoadInterface> lisDownLoadInterface = [];
}
