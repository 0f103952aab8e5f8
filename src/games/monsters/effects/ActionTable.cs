/*
 * Keeps delayed actions in two parallel arrays, where a null action marks a free slot. The owner
 * must call CheckActionPlay once a frame to count down and run them. A refused Add or Remove only
 * logs an error.
 */
namespace PelmaRosk;

/// <summary>
/// Up to twenty delayed actions. Each runs once, in the first frame after its delay. An action can't be in the table twice.
/// </summary>
sealed class ActionTable
{
    const int Slots = 20;

    readonly Action[] m_actionList = new Action[Slots];
    readonly float[] m_fDelayTime = new float[Slots];

    public bool Holds(Action action) => Array.IndexOf(m_actionList, action) >= 0;

    public void Add(Action action, float delay)
    {
        var free = Array.IndexOf(m_actionList, null);
        if (Holds(action))
            Log.Error("重复添加相同的延迟事件！！！");
        else if (free < 0)
            Log.Error("添加的数据超出长度！！！");
        else
            (m_actionList[free], m_fDelayTime[free]) = (action, delay);
    }

    public void Remove(Action action)
    {
        var slot = Array.IndexOf(m_actionList, action);
        if (slot < 0)
            Log.Error("未找到需要删除的事件！！！");
        else
            m_actionList[slot] = null;
    }

    public void CheckActionPlay(float seconds)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            if (m_actionList[slot] is not { } action)
                continue;
            // Tested before subtracting: with frames of 0.04, a delay of 0.1 drops below zero in
            // the third call and runs in the fourth.
            if (m_fDelayTime[slot] > 0)
            {
                m_fDelayTime[slot] -= seconds;
                continue;
            }
            // Emptied first, so that the action can add itself again while it runs.
            m_actionList[slot] = null;
            action();
        }
    }
}
