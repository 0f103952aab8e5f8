namespace Characters;

/// <summary>The player's state of one character.</summary>
public class WQ_ModelServerData(ModelInfoNotice notice)
{
    /// <summary>The experience that unlocks it.</summary>
    public readonly int m_iUnLockExp = notice.iUnLockExp;

    /// <summary>1 shows that badge on its avatar.</summary>
    public readonly int m_iNew = notice.m_iNew, m_iHot = notice.m_iHot;

    public int m_iOwn = notice.iOwn, m_iExp = notice.iExp;
}

/// <summary>What the server says about the player's characters. One that it has not named is locked and has gathered nothing.</summary>
public class WQ_ModelServer
{
    static readonly WQ_ModelServerData unknown = new(new ModelInfoNotice());

    readonly Dictionary<int, WQ_ModelServerData> m_dicData = [];

    WQ_ModelServerData this[int id] => m_dicData.GetValueOrDefault(id, unknown);

    public int GetModelCount() => m_dicData.Count;

    /// <summary>Whether the player owns more than the character that comes with the game.</summary>
    public bool HasUnlocked => m_dicData.Any(character => character.Key != BuiltInCharacter && character.Value.m_iOwn != 0);

    public bool GetOwn(int id) => this[id].m_iOwn != 0;

    public bool GetShowNewWord(int id) => this[id].m_iNew == 1;

    public bool GetShowHotWord(int id) => this[id].m_iHot == 1;

    /// <summary>The experience that unlocks it.</summary>
    public int GetUnlockExp(int id) => this[id].m_iUnLockExp;

    /// <summary>The experience that it has gathered.</summary>
    public int GetUnlockExpNum(int id) => this[id].m_iExp;

    /// <summary>From 0 to 1.</summary>
    public float GetUnlockProgress(int id) => GetUnlockExp(id) > 0 ? Math.Clamp((float)GetUnlockExpNum(id) / GetUnlockExp(id), 0, 1) : 0;

    public void InitData(int count, byte[] message, ref int offset)
    {
        foreach (var notice in XConvert.ToList<ModelInfoNotice>(message, count, ref offset))
            m_dicData[notice.iId] = new WQ_ModelServerData(notice);
    }

    public void SetExpProgress(int id, int experience)
    {
        if (!m_dicData.TryGetValue(id, out var character))
            return;
        character.m_iExp = Math.Min(experience, character.m_iUnLockExp);
        if (experience >= character.m_iUnLockExp)
            character.m_iOwn = 1;
    }
}
