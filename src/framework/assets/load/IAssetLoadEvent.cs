namespace MobrixBase.AssetLoad.Interface;

/// <summary>Callbacks of a load: any number of progress reports, then either an error or the end.</summary>
public interface IAssetLoadEvent
{
    /// <param name="iType">
    /// The stage: 0 list or zip pack on its way, 1 pack copied from the packaged files, 2 pack unpacked,
    /// 3 the server's list of bundles, 4 bundles on their way, 5 bundles opened.
    /// </param>
    /// <param name="fProgress">From 0 to 1 within number <paramref name="iCurrentNum"/> of <paramref name="iTotalNum"/>.</param>
    void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress);

    /// <summary>The load failed; it can be started again.</summary>
    void LoadAssetError(string error);
    void LoadAssetFinal();
}
