namespace MobrixBase.AssetLoad.Interface;

/// <summary>Hears how a load goes: any number of reports, and then one error or the end.</summary>
public interface IAssetLoadEvent
{
    /// <param name="iType">The stage, from 0 to 5.</param>
    void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress);
    void LoadAssetError(string error);
    void LoadAssetFinal();
}
