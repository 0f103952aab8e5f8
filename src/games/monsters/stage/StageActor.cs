namespace PelmaRosk;

/// <summary>Something on the battle stage whose clips call its operations.</summary>
public abstract class StageActor : KxAnimator
{
    /// <summary>Event times. 0 means a clip's end, so its start is a moment later.</summary>
    public const float ClipStart = 0.01f, ClipEnd = 0;

    protected static YR_PlayerNode m_playerNode => YR_PlayerNode.Current;

    /// <summary>In seconds; -1 when there is no such clip.</summary>
    public float GetAnimTime(string clip) => Clips.FirstOrDefault(one => one.Name == clip)?.Length ?? -1;

    public void SetWait(Action operation, float seconds)
    {
        if (!IsPending(operation))
            Later(seconds, operation);
    }

    /// <summary>Makes the clip call the operation at that second.</summary>
    public void SetAnimationEvent(string clip, float time, [ContentName("operation")] string operation)
    {
        RegisterAnimator();
        RegisterAnimationEvent(clip, operation, time, clip);
    }

    protected override void OnCreate() => RegisterAnimator();

    protected static void SetActive(IEnumerable<SceneObject> objects, bool active)
    {
        foreach (var one in objects)
            one.Active = active;
    }

    /// <summary>Also before the actor was first shown.</summary>
    IReadOnlyList<Clip> Clips => Object.Get<StateMachine>().Controller.Clips;
}
