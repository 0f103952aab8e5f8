namespace MobrixCommon.VO;

/// <summary>Per-scene data that copies its shared values from the previous scene.</summary>
public interface ISyncData
{
    void SyncData(string strSceneName);
}
