namespace Characters;

/// <summary>What the server says about the player's characters. One that it has not named is locked and has gathered nothing.</summary>
public class WQ_ModelServer
{
    static readonly ModelInfoNotice unknown = new();

    readonly Dictionary<int, ModelInfoNotice> m_dicData = [];

    ModelInfoNotice this[int id] => m_dicData.GetValueOrDefault(id, unknown);

    public int GetModelCount() => m_dicData.Count;
    public bool GetOwn(int id) => this[id].iOwn != 0;
    public bool GetShowNewWord(int id) => this[id].m_iNew == 1;
    public bool GetShowHotWord(int id) => this[id].m_iHot == 1;

    /// <summary>The experience that unlocks it.</summary>
    public int GetUnlockExp(int id) => this[id].iUnLockExp;

    /// <summary>The experience that it has gathered.</summary>
    public int GetUnlockExpNum(int id) => this[id].iExp;

    /// <summary>From 0 to 1.</summary>
    public float GetUnlockProgress(int id) => GetUnlockExp(id) > 0 ? Math.Clamp((float)GetUnlockExpNum(id) / GetUnlockExp(id), 0, 1) : 0;

    public void InitData(int count, byte[] message, ref int offset)
    {
        foreach (var character in XConvert.ToList<ModelInfoNotice>(message, count, ref offset))
            m_dicData[character.iId] = character;
    }

    public void SetExpProgress(int id, int experience)
    {
        if (!m_dicData.TryGetValue(id, out var character))
            return;
        character.iExp = Math.Min(experience, character.iUnLockExp);
        if (experience >= character.iUnLockExp)
            character.iOwn = 1;
    }
}
