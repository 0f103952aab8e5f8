using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;

namespace Characters;

public class WQ_AssetLoadXmlMode : BRK_AssetLoadXmlMode;

/// <summary>Runs the loader for one character's pack at a time, and passes its reports on.</summary>
public abstract class CharacterLoader(WQ_DownLoadState success, WQ_DownLoadState failure) : IAssetLoadEvent
{
    int m_iDownLoadModelId;
    DownLoadCall m_downLoadCall;

    /// <summary>The character whose pack is loading; 0 for none.</summary>
    public int GetDownId() => m_iDownLoadModelId;

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress) =>
        m_downLoadCall(m_iDownLoadModelId, iType, iCurrentNum, iTotalNum, fProgress);

    public virtual void LoadAssetFinal() => End(success);

    public void LoadAssetError(string error)
    {
        Log.Warning($"The pack of character {m_iDownLoadModelId} is not loaded: {error}");
        End(failure);
    }

    protected void Start(int id, BRK_AssetLoadXmlMode mode, DownLoadCall callback)
    {
        m_iDownLoadModelId = id;
        m_downLoadCall = callback;
        var holder = new SceneObject(WQ_ModelRes.TagOf(id));
        holder.Add<AssetBundleManifestLoad>().StartLoad(mode, this, SlotAssets.Type, holder, true, false);
    }

    /// <summary>Ends the job. The loader must be free before the report, because the receiver may start the next job.</summary>
    void End(WQ_DownLoadState state)
    {
        var id = m_iDownLoadModelId;
        m_iDownLoadModelId = 0;
        if (id != 0)
            m_downLoadCall(id, (int)state, 0, 0, 0);
    }
}

public class WQ_DownLoadModel() : CharacterLoader(WQ_DownLoadState.DownSuc, WQ_DownLoadState.DownFail)
{
    public void DownLoad(int id, DownLoadCall callback) =>
        Start(id, WQ_GameController.GetInstance().gameScene.CharacterDownload(id), callback);

    public override void LoadAssetFinal()
    {
        if (GetDownId() != 0)
            WQ_ModelRes.SaveDownLoadSucModelId(GetDownId());
        base.LoadAssetFinal();
    }
}

public class WQ_LoadModelMemory() : CharacterLoader(WQ_DownLoadState.LoadSuc, WQ_DownLoadState.LoadFail)
{
    public void LoadToMemory(int id, DownLoadCall callback) =>
        Start(id, new WQ_AssetLoadXmlMode().FromCache(WQ_ModelRes.Config, WQ_ModelRes.TagOf(id)), callback);
}
