namespace Characters;

/// <summary>The player's characters: one is equipped, and spins gather experience for one that is still locked.</summary>
public class WQ_ModelData
{
    public readonly WQ_ModelConf m_modelConf = new();
    public readonly WQ_ModelServer m_modelServer = new();

    public int m_iEquipId { get; private set; } = BuiltInCharacter;

    /// <summary>The character that gathers experience; 0 for none.</summary>
    public int m_iExpModelId { get; private set; }

    /// <summary>True from a character's unlocking to the next spin, with which the server goes on to the next character.</summary>
    public bool HasJustUnlocked => GetModelUnlockProcess() == 1;

    public void InitConfData() =>
        m_modelConf.AnalyConfData(SlotAssets.Optional<TextAsset>("qw_model_info")?.Text ?? "", GDUtil.globalParams.m_iLanguageType);

    /// <summary>Equips the character that the server names, or the built-in one if this device cannot show it.</summary>
    public void InitEquipModelId(int id)
    {
        var isUsable = m_modelConf.GetContainModel(id) && m_modelServer.GetOwn(id) && WQ_ModelRes.GetIsDownLoadModel(id);
        m_iEquipId = isUsable ? id : BuiltInCharacter;
    }

    public void InitExpModelId(int id) => m_iExpModelId = m_modelConf.GetContainModel(id) ? id : 0;

    public void SetExpProgress(int id, int experience)
    {
        InitExpModelId(id);
        if (m_iExpModelId != 0)
            m_modelServer.SetExpProgress(id, experience);
    }

    public void EquipSuc(int id) => m_iEquipId = id;

    public float GetModelUnlockProcess() => m_iExpModelId == 0 ? 0 : m_modelServer.GetUnlockProgress(m_iExpModelId);

    /// <summary>True when the server knows characters that this build lacks.</summary>
    public bool GetIsGoDownPackage() => m_modelConf.GetListModelId().Count < m_modelServer.GetModelCount();
}
