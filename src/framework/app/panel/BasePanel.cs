using System.Collections.Concurrent;
using System.Reflection;

namespace ProjectBase.Common;

/// <summary>
/// Base of every panel. A panel's public buttons call <see cref="OnClick"/>; its animation can count
/// steps of 1/60 s, which follow the elapsed time and come at least one a frame.
/// </summary>
public class BasePanel : Script
{
    const BindingFlags PublicFields = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> buttons = new();

    float m_fSelfFrameUnit, m_fFrameMoreUnit;

    public virtual void ShowUI(bool bVisible, int iDepth, object pExtra)
    {
        Object.Active = bVisible;
        UIData.depth = iDepth;
    }

    /// <summary>Adds a handler to each public button field. Call it once: a second call doubles every click.</summary>
    public virtual void RegisterButtonClick()
    {
        var fields = buttons.GetOrAdd(GetType(),
            static type => [.. type.GetFields(PublicFields).Where(f => f.FieldType == typeof(Button))]);
        foreach (var field in fields)
            if (field.GetValue(this) is Button button && button != null)
                button.Click.Add(() => OnClick(button.Object));
    }

    public virtual void OnClick(SceneObject button) { }

    public void InitSelfFrame() => m_fSelfFrameUnit = 1 / 60f;

    public void ResetSelfFrame() => m_fFrameMoreUnit = 0;

    /// <summary>The steps of 1/60 s for this frame, at least one. The remainder is carried to the next frame.</summary>
    public int GetSelfFrameCount()
    {
        var overrun = Time.Delta - m_fSelfFrameUnit;
        if (overrun > 0)
            m_fFrameMoreUnit += overrun;
        var steps = (int)(m_fFrameMoreUnit / m_fSelfFrameUnit);
        if (steps < 1)
            return 1;
        m_fFrameMoreUnit -= m_fSelfFrameUnit * steps;
        return steps + 1;
    }

    public SkeletonEntry PlayRigmo(Skeleton skeleton, string name, bool loop) => skeleton.Set(name, loop);

    /// <summary>Plays up to three animations, one after the other. The delays work as in <see cref="Skeleton.Queue"/>.</summary>
    public void PlayRigmo(Skeleton skeleton, string name1, bool loop1, string name2,
        bool loop2, float delay2, string name3, bool loop3, float delay3)
    {
        if (string.IsNullOrEmpty(name1))
            return;
        skeleton.Set(name1, loop1);
        if (!string.IsNullOrEmpty(name2))
            skeleton.Queue(name2, loop2, delay2);
        if (!string.IsNullOrEmpty(name3))
            skeleton.Queue(name3, loop3, delay3);
    }

    public void StopPlayRigmo(Skeleton skeleton)
    {
        skeleton.ClearTracks();
        skeleton.ToSetup();
    }
}
