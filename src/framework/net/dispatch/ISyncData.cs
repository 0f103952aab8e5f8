namespace MobrixCommon.VO;

/// <summary>Data of a scene that takes over what it shares with the scene before it.</summary>
public interface ISyncData
{
    void SyncData(string strSceneName);
}
