namespace MobrixBase.AssetLoad.Interface;

/// <summary>Callbacks for a job of the <see cref="AssetFileDownloader"/>.</summary>
public interface IAssetFileDownloader
{
    /// <summary>The file list has arrived.</summary>
    void CallBackDownloadVerFileDone();
    void CallBackDownloadFileDone(string strFileName, int iHaveDoneNum, int iTotalFileNum);
    void CallBackDownloadProcessSize(string strFileName, long iHaveDoneSize, long iTotalSize, int iHaveDoneNum, int iTotalFileNum);

    /// <param name="iErrorType">101 a file failed to download, 104 the list failed to download, 105 the zip cannot be extracted.</param>
    void CallBackDownloadError(string strFileName, int iErrorType);
    void CallBackDownloadUnZipBegin(string strFileName);
    void CallBackDownloadUnZipOK(string strFileName);

    /// <summary>The whole job is done.</summary>
    void CallBackVerAllDownOK(string strFileName);
}
